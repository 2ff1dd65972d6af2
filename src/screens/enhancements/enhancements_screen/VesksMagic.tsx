import type { StackScreenProps } from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { IntroEnhancements } from './IntroEnhancements';

type Props = StackScreenProps<RouteParams, 'VesksMagic'>;

const { FinalScreen } = Routes.CreateVeskStack;

/** The last step of a creation before the vesk is done. */
export function VesksMagic({ navigation, route }: Props) {
  // No way leads back from the end into the steps.
  const finish = () => navigation.reset({ index: 0, routes: [{ name: FinalScreen }] });
  return <IntroEnhancements useVimeo={route.params?.isPrefilled} onSaved={finish} />;
}
