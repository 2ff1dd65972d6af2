import { useState } from 'react';
import { useStore } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { RootState } from '@/root/store/rootReducer';
import type { EExpectation } from './expectation';

/** Notes how long the creator stayed on a waiting screen, and what it said when they went on. */
export function useContinueLog(
  screen: string,
  getExpectation: (status: IntroMediaProcessingStatus) => EExpectation,
) {
  const { dispatch, getState } = useStore<RootState>();
  const [since] = useState(Date.now);
  return (details: object) => {
    const introMediaProcessingStatus = introMediaProcessingStatusSelector(getState());
    const statusLabel = getExpectation(introMediaProcessingStatus);
    const times = { introMediaProcessingStatus, statusLabel, screenTs: Date.now() - since };
    const event = `${screen}: continue from ${statusLabel}`;
    dispatch(log({ event, data: { ...times, ...details } }));
  };
}
