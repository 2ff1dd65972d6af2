import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { EAppFlow } from '@/core/activity/appActivityRecords';
import { currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { setCurrentFlow } from '@/core/activity/appActivitySlice';
import { keepAwake, letSleep } from '@/platform/keep_awake/keepAwake';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { RootState } from '@/root/store/rootReducer';

/**
 * While a stack is in front it owns the current flow, which is what a restart finds of an
 * interrupted creation, and the screen stays on.
 */
export function useFlowInFront(flow: EAppFlow, veskId: number | null = null) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isFocused = useIsFocused();

  const take = useEffectEvent(() => {
    dispatch(setCurrentFlow({ flow, hasIntroVideo: false, videoUploadedToS3: false, veskId }));
    keepAwake();
  });

  useEffect(() => {
    if (!isFocused) return;
    take();
    return () => {
      // The flow that comes next may have written its own already.
      if (currentFlowSelector(store.getState())?.flow !== flow) return;
      dispatch(setCurrentFlow(null));
      letSleep();
    };
  }, [dispatch, flow, isFocused, store]);
}
