import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { getIsRtl } from '@/core/texts/i18n';
import { startTrackingViews } from '@/core/tracking/monitoringLog';
import { isMotionReduced } from '@/platform/motion/reducedMotion';
import { isWeb } from '@/platform/os';
import { colors } from '@/ui/theme/theme';
import { AuthStack } from '@/root/stacks/AuthStack';
import { MainStack } from '@/root/main/lazyMainStack';
import { useHeadingFocus } from '@/root/browser/useHeadingFocus';
import { useNavigationShown } from './useNavigationShown';

const Stack = createStackNavigator();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.white } };

const screenOptions = () =>
  ({
    headerShown: false,
    animation: isWeb || isMotionReduced() ? 'none' : 'default',
    // As high as the window, whatever stands in it: else a long side column pushes buttons out of sight.
    cardStyle: { flex: 1 },
  }) as const;

/**
 * The phone app's sign-in screens until somebody is fully signed in, then the app. The page address
 * opens no screen: there is no linking.
 */
export function Navigation({ isSignedIn }: { isSignedIn: boolean }) {
  const onShown = useNavigationShown();
  useHeadingFocus();
  // With unsaved work a browser speaks another language without a restart: the menu changes its side.
  useTranslation();

  const onReady = () => {
    onShown();
    if (!isWeb) startTrackingViews(navigationRef);
  };

  return (
    <NavigationContainer
      direction={getIsRtl() ? 'rtl' : 'ltr'}
      documentTitle={{ enabled: false }}
      onReady={onReady}
      ref={navigationRef}
      theme={theme}
    >
      <Stack.Navigator screenOptions={screenOptions}>
        {isSignedIn ? (
          <Stack.Screen
            component={MainStack}
            name={Routes.MainStack.StackName}
            options={{ animation: 'none' }}
          />
        ) : (
          <Stack.Screen component={AuthStack} name={Routes.AuthStack.StackName} />
        )}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
