/*
 * Builds what a signed-in user sees: the stack of screens, with the bottom panel and the app's
 * modals beside it so that they are not tied to one screen. Mounting it dispatches runInit and
 * then hides the splash.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { runInit } from '@/app/core/activity/appActivitySlice';
import { Routes } from '@/app/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { hideSplash } from '@/platform/splash/hideSplash';
import { BottomPanel } from '@/ui/bottom_panel/BottomPanel';
import { colors } from '@/ui/theme/theme';
import { AppModals } from '../app_modals/AppModals';
import { registerMenus } from '../bottom_panel_menus/registerMenus';
import { Home } from './Home';

const Stack = createStackNavigator();

// Runs when the module is loaded, so the menus are known before BottomPanel first renders.
registerMenus();

/** The signed-in stack: the home, and every flow that exists. */
export function MainStack() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(runInit());
    // Deferred until the code now running has finished.
    setTimeout(hideSplash, 0);
  }, [dispatch]);
  return (
    <>
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          animation: isWeb ? 'none' : 'slide_from_right',
          cardStyle: { backgroundColor: colors.defaultGrayBg },
        }}
      >
        <Stack.Screen component={Home} name={Routes.HomeStack.StackName} />
      </Stack.Navigator>
      <BottomPanel />
      <AppModals />
    </>
  );
}
