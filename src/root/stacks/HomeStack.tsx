import { Home } from '@/screens/home/home_screen/Home';
import { ScreenStack } from './ScreenStack';

export const HomeStack = () => <ScreenStack screens={{ Home }} />;
