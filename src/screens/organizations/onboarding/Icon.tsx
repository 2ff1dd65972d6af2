import { SvgUri } from 'react-native-svg';
import { calcWidth } from '@/ui/scaling/scaling';

const size = calcWidth(36);

/** The picture of an option. */
export const Icon = ({ uri }: { uri?: string }) =>
  uri ? <SvgUri uri={uri} width={size} height={size} /> : null;
