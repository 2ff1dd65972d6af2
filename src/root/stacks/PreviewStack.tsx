import { createStackNavigator } from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { Dashboard } from '@/screens/previews/Dashboard';
import { PreviewExploreVesk } from '@/screens/previews/explore_preview/PreviewExploreVesk';
import { PreviewPlaylist } from '@/screens/previews/PreviewPlaylist';
import { PreviewVesk } from '@/screens/previews/vesk_preview/PreviewVesk';
import { guardedScreen } from './guardedScreen';
import { plainScreens } from './plainScreens';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.PreviewStack;

/** Pages of learners and of the dashboard, shown inside the app. The openers give the parameters. */
export const PreviewStack = () => (
  <Stack.Navigator screenLayout={guardedScreen} screenOptions={plainScreens}>
    <Stack.Screen component={PreviewVesk} name={screens.PreviewVesk} />
    <Stack.Screen component={PreviewPlaylist} name={screens.PreviewPlaylist} />
    <Stack.Screen component={PreviewExploreVesk} name={screens.PreviewExploreVesk} />
    <Stack.Screen component={Dashboard} name={screens.Dashboard} />
  </Stack.Navigator>
);
