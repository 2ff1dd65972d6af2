import { createStackNavigator } from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { screenAnimation } from '@/ui/motion/screenAnimation';
import { colors } from '@/ui/theme/theme';
import { Home } from '@/screens/home/home_screen/Home';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();

const screenOptions = () =>
  ({
    headerShown: false,
    animation: screenAnimation(),
    // Without `flex` the card grows with its list, which then draws every row.
    cardStyle: { flex: 1, backgroundColor: colors.white },
  }) as const;

export function HomeStack() {
  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={screenOptions}>
      <Stack.Screen component={Home} name={Routes.HomeStack.Home} />
    </Stack.Navigator>
  );
}
