import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType, ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { navigationRef } from '@/core/navigation/navigate';
import type { RouteParams, ScreenOf, ScreenRoute, Stacks } from '@/core/routes/routeParams';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { ErrorBoundary } from '@/ui/error_boundary/ErrorBoundary';
import { screenAnimation } from '@/ui/motion/screenAnimation';
import { Notice } from '@/ui/page/Notice';
import { colors } from '@/ui/theme/theme';

const Stack = createStackNavigator<RouteParams>();

type Screen<Name extends keyof RouteParams> = ComponentType<{
  route: ScreenRoute<Name>;
  navigation: never;
}>;

/** In their order, each under the name of its route. Some have options of their own. */
export type Screens = {
  [Name in keyof RouteParams]?: Screen<Name> | [Screen<Name>, StackNavigationOptions] | false;
};

interface Props<Stack extends keyof Stacks> {
  /** With the stack's name none of its routes can be left out. */
  screens: Screens & Record<ScreenOf<Stack>, unknown>;
  /** Of all of them. Without any they draw their own headers. */
  options?: StackNavigationOptions | (() => StackNavigationOptions);
  initialParams?: object;
  /** Else the first one. */
  initialRouteName?: keyof RouteParams;
}

export const withoutHeader = { headerShown: false };

export const ScreenStack = <Stack extends keyof Stacks = never>({
  screens,
  options = plainOptions,
  initialParams,
  ...rest
}: Props<Stack>) => (
  <Stack.Navigator {...rest} screenLayout={guardedScreen} screenOptions={options}>
    {Object.entries(screens).flatMap(([name, screen]) => {
      if (!screen) return [];
      const [component, own] = Array.isArray(screen) ? screen : [screen];
      return (
        <Stack.Screen
          key={name}
          component={component as ComponentType}
          initialParams={initialParams}
          name={name as keyof RouteParams}
          options={own}
        />
      );
    })}
  </Stack.Navigator>
);

/** Asked anew for each screen: its user may want less motion by now. */
const plainOptions = (): StackNavigationOptions => ({
  ...withoutHeader,
  animation: screenAnimation(),
  // Without `flex` a card grows with its list, which then draws every row.
  cardStyle: { flex: 1, backgroundColor: colors.white },
});

/** A screen that can't be drawn says so, and the rest goes on. */
const guardedScreen = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary renderFailed={retry => <ScreenFailed onRetry={retry} />}>{children}</ErrorBoundary>
);

function ScreenFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice isFailure isWhole style={styles.screen} text={t('start.screenFailed')}>
      <GenericButton content={t('start.tryAgain')} onPress={onRetry} width={200} />
      {navigationRef.canGoBack() && (
        <GenericButton
          look="quiet"
          color={colors.primaryBlue}
          content={t('buttons.home')}
          onPress={leaveForHome}
          width={200}
        />
      )}
    </Notice>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: colors.white } });
