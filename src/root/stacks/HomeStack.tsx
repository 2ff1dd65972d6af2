import { createStackNavigator } from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { Home } from '@/screens/home/home_screen/Home';
import { guardedScreen } from './guardedScreen';
import { plainScreens } from './plainScreens';

const Stack = createStackNavigator<RouteParams>();

export function HomeStack() {
  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={plainScreens}>
      <Stack.Screen component={Home} name={Routes.HomeStack.Home} />
    </Stack.Navigator>
  );
}
