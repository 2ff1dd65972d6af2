import { useCallback, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { getUnsavedParts, leaveWork } from '@/core/unsaved_work/unsavedWork';
import { draftsSelector } from '@/data/content/drafts/draftsSlice';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { listPlaces } from '../listPlaces';
import type { RootState } from '@/root/store/rootReducer';

/** The vesk that is being made exists on this device only. */
function isMakingDraft(state: RootState) {
  const { flow, veskId } = currentFlowSelector(state) ?? {};
  return flow === EAppFlow.VESK_CREATION && Boolean(draftsSelector(state).draftsMap?.[veskId ?? 0]);
}

/** Leads to a tab of the home, and asks first who would leave a new vesk behind. */
export function useTabChange() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [asked, setAsked] = useState<Tabs | null>(null);

  const change = useCallback(
    (tab: Tabs) => {
      setAsked(null);
      // Only the list of the tab in front is there to scroll.
      listPlaces[tab].scrollUp();
      dispatch(setHomeActiveTab(tab));
      const props = { tab: tab === Tabs.FEED ? 'FEED' : 'EXPLORE' };
      dispatch(trackEvent({ event: 'home_screen_tab', props }));
      navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
      closeSideMenu();
    },
    [dispatch],
  );

  const choose = useCallback(
    (tab: Tabs) => {
      const isAllSaved = getUnsavedParts().length === 0;
      if (isAllSaved && isMakingDraft(store.getState())) setAsked(tab);
      else leaveWork(() => change(tab));
    },
    [store, change],
  );

  return {
    choose,
    isAsking: asked !== null,
    stay: () => setAsked(null),
    leave: () => asked !== null && change(asked),
  };
}
