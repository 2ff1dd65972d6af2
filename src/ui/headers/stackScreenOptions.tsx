import type { NavigationProp, NavigationState } from '@react-navigation/native';
import type {
  StackHeaderProps,
  StackNavigationEventMap,
  StackNavigationOptions,
} from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';
import { Header } from './Header';
import { screenAnimation } from '@/ui/motion/screenAnimation';
import { colors } from '@/ui/theme/theme';

/** What a screen of the creation and edit stacks can say of its header. */
interface VeskScreenOptions extends StackNavigationOptions {
  onBackButtonPress?: () => void;
  withShadow?: boolean;
}

export type VeskScreenNavigation = NavigationProp<
  RouteParams,
  keyof RouteParams,
  undefined,
  NavigationState,
  VeskScreenOptions,
  StackNavigationEventMap
>;

const getHeader = ({ options }: { options: VeskScreenOptions }) => {
  const { headerTitle: title, headerLeft, headerRight } = options;
  return (
    <Header
      onBackButtonPress={options.onBackButtonPress}
      title={typeof title === 'function' ? () => <>{title({ children: '' })}</> : title}
      headerLeft={headerLeft && (() => <>{headerLeft({})}</>)}
      headerRight={headerRight && (() => <>{headerRight({})}</>)}
      withShadow={options.withShadow}
    />
  );
};

/** Each screen has a header of its own, which moves with it. */
export const getScreenOptions = (): VeskScreenOptions => ({
  cardStyle: { flex: 1, backgroundColor: colors.white },
  header: (props: StackHeaderProps) => getHeader(props),
  headerMode: 'screen',
  animation: screenAnimation(),
});
