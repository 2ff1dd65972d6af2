import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { runExternalAction } from '@/core/activity/appActivitySlice';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { guardedScreen } from '@/root/stacks/guardedScreen';
import { HomeStack } from '@/root/stacks/HomeStack';
import { plainScreens } from '@/root/stacks/plainScreens';
import { isWeb } from '@/platform/os';
import { useHideSplash } from '@/platform/splash/useHideSplash';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { useUploadBanubaFiles } from '@/root/app_modals/useUploadBanubaFiles';
import { registerMenus } from '@/root/bottom_panel_menus/registerMenus';
import { registerModals } from '@/root/drawer_modals/registerModals';
import { AboveRefusedSaves } from './AboveRefusedSaves';
import { lateParts, loadLateParts } from './lateParts';
import { useInitialData } from './useInitialData';
import { WithSideColumn } from './WithSideColumn';

registerMenus();
registerModals();

const Stack = createStackNavigator<RouteParams>();

/** Only the phone app has it. */
const HomeDrawer = lazyScreen(() => import('./HomeDrawer').then(part => part.HomeDrawer));
const JoinOrganizationScreen = lazyScreen(async () => {
  return (await import('@/screens/organizations/JoinOrganizationScreen')).JoinOrganizationScreen;
});
const CreateVeskStack = lazyScreen(() =>
  import('@/root/stacks/CreateVeskStack').then(part => part.CreateVeskStack),
);
const PreviewStack = lazyScreen(() =>
  import('@/root/stacks/PreviewStack').then(part => part.PreviewStack),
);

const EditVeskStack = lazyScreen(() =>
  import('@/root/stacks/EditVeskStack').then(part => part.EditVeskStack),
);

const CreatePlaylistStack = lazyScreen(() =>
  import('@/root/stacks/CreatePlaylistStack').then(part => part.CreatePlaylistStack),
);
const EditPlaylistStack = lazyScreen(() =>
  import('@/root/stacks/EditPlaylistStack').then(part => part.EditPlaylistStack),
);
const CreateQuizStack = lazyScreen(() =>
  import('@/root/stacks/CreateQuizStack').then(part => part.CreateQuizStack),
);
const EditQuizStack = lazyScreen(() =>
  import('@/root/stacks/EditQuizStack').then(part => part.EditQuizStack),
);
const AnalyticsStack = lazyScreen(() =>
  import('@/root/stacks/AnalyticsStack').then(part => part.AnalyticsStack),
);

/** Until the home has settled, ms. */
const REST = 2000;

/** What is likely to be opened next, and nearly all that the other flows share with it. */
function preloadFlows() {
  AnalyticsStack.preload();
  CreateVeskStack.preload();
}

const screens = (
  <Stack.Navigator screenLayout={guardedScreen} screenOptions={plainScreens}>
    {isWeb ? (
      <Stack.Screen component={HomeStack} name={Routes.HomeStack.StackName} />
    ) : (
      <Stack.Screen component={HomeDrawer} name={Routes.HomeDrawer.StackName} />
    )}
    <Stack.Screen component={JoinOrganizationScreen} name={Routes.MainStack.JoinOrganization} />
    <Stack.Screen component={CreateVeskStack} name={Routes.CreateVeskStack.StackName} />
    <Stack.Screen component={EditVeskStack} name={Routes.EditVeskStack.StackName} />
    <Stack.Screen component={CreatePlaylistStack} name={Routes.CreatePlaylistStack.StackName} />
    <Stack.Screen component={EditPlaylistStack} name={Routes.EditPlaylistStack.StackName} />
    <Stack.Screen component={CreateQuizStack} name={Routes.CreateQuizStack.StackName} />
    <Stack.Screen component={EditQuizStack} name={Routes.EditQuizStack.StackName} />
    <Stack.Screen component={PreviewStack} name={Routes.PreviewStack.StackName} />
    <Stack.Screen component={AnalyticsStack} name={Routes.AnalyticsStack.StackName} />
  </Stack.Navigator>
);

/** The signed-in app: the home and every flow, with the queued dialogs over them. */
export function MainStack() {
  useUploadBanubaFiles();
  const { isLoading } = useInitialData();
  useExternalAction(isLoading);
  useHideSplash(!isLoading);
  const latePanels = useLatePanels(isLoading);
  useEffect(() => {
    if (isLoading) return;
    const timer = setTimeout(preloadFlows, REST);
    return () => clearTimeout(timer);
  }, [isLoading]);

  return (
    <>
      {isLoading ? (
        <FullScreenLoader />
      ) : isWeb ? (
        <WithSideColumn>
          <AboveRefusedSaves>{screens}</AboveRefusedSaves>
        </WithSideColumn>
      ) : (
        <AboveRefusedSaves>{screens}</AboveRefusedSaves>
      )}
      {latePanels}
    </>
  );
}

/** Whoever has to sign in again needs them before the home has anything to show, ms. */
const PATIENCE = 1500;

function useLatePanels(isLoading: boolean) {
  const [panels, setPanels] = useState<ReactNode>();
  useEffect(() => void lateParts.wait().then(({ LatePanels }) => setPanels(<LatePanels />)), []);
  useEffect(() => {
    const timer = setTimeout(loadLateParts, isLoading ? PATIENCE : 0);
    return () => clearTimeout(timer);
  }, [isLoading]);
  return panels;
}

/** Runs what a link or a message asked for, once there are screens to open. */
function useExternalAction(isLoading: boolean) {
  const dispatch = useDispatch();
  const action = useSelector(externalActionSelector);
  useEffect(() => {
    if (action && !isLoading) dispatch(runExternalAction());
  }, [dispatch, isLoading, action]);
}
