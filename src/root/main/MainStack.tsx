import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { runExternalAction } from '@/core/activity/appActivitySlice';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { EFeatureFlag, useFeatureFlag } from '@/core/flags/featureFlags';
import { HomeStack } from '@/root/stacks/HomeStack';
import { ScreenStack } from '@/root/stacks/ScreenStack';
import { isWeb } from '@/platform/os';
import { useHideSplash } from '@/platform/splash/useHideSplash';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { registerMenus } from '@/root/bottom_panel_menus/registerMenus';
import { AboveRefusedSaves } from './AboveRefusedSaves';
import { lateParts, loadLateParts } from './lateParts';
import { useInitialData } from './useInitialData';
import { WithSideColumn } from './WithSideColumn';

registerMenus();

/** Only the phone app has it. */
const HomeDrawer = lazyScreen(() => import('./HomeDrawer').then(part => part.HomeDrawer));

const loadFlows = () => import('@/root/stacks/flows');
const flow = (name: keyof Awaited<ReturnType<typeof loadFlows>>) =>
  lazyScreen(async () => (await loadFlows())[name] as ComponentType);

const screens = (
  <AboveRefusedSaves>
    <ScreenStack
      screens={{
        ...(isWeb ? { HomeStack } : { HomeDrawer }),
        JoinOrganization: flow('JoinOrganization'),
        CreateVeskStack: flow('CreateVeskStack'),
        EditVeskStack: flow('EditVeskStack'),
        CreatePlaylistStack: flow('CreatePlaylistStack'),
        EditPlaylistStack: flow('EditPlaylistStack'),
        CreateQuizStack: flow('CreateQuizStack'),
        EditQuizStack: flow('EditQuizStack'),
        PreviewStack: flow('PreviewStack'),
        AnalyticsStack: flow('AnalyticsStack'),
      }}
    />
  </AboveRefusedSaves>
);

/** Until the home has settled, ms. */
const REST = 2000;

/** The signed-in app: the home and every flow, with the queued dialogs over them. */
export function MainStack() {
  useUploadBanubaFiles();
  const { isLoading } = useInitialData();
  useExternalAction(isLoading);
  useHideSplash(!isLoading);
  const latePanels = useLatePanels(isLoading);
  useEffect(() => {
    if (isLoading) return;
    // One that fails is asked for again when it is opened.
    const timer = setTimeout(() => loadFlows().catch(() => undefined), REST);
    return () => clearTimeout(timer);
  }, [isLoading]);

  return (
    <>
      {isLoading ? (
        <FullScreenLoader />
      ) : isWeb ? (
        <WithSideColumn>{screens}</WithSideColumn>
      ) : (
        screens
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

/** Offers to send the video editor's files to support, while the flag asks for them. */
function useUploadBanubaFiles() {
  const dispatch = useDispatch();
  const isAsked = useFeatureFlag(EFeatureFlag.uploadBanubaFiles);
  useEffect(() => {
    if (isAsked) dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_BANUBA_FILES }));
  }, [dispatch, isAsked]);
}
