import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { useSimulatedProgress } from '@/shared/creation/useSimulatedProgress';
import type { RootState } from '@/root/store/rootReducer';
import { AINotApplicable } from './AINotApplicable';
import { AIReady } from './AIReady';
import { EExpectation } from './expectation';
import type { EImproves } from './improves';
import { VideoFailed } from './VideoFailed';
import { WaitingForAI } from './WaitingForAI';

interface Props {
  getExpectation: (status: IntroMediaProcessingStatus) => EExpectation;
  /** From 0 to 100. */
  initialProgress?: number;
  improves: readonly EImproves[];
  onContinue: () => void;
}

/**
 * Waits with the creator for what the AI makes of their video, then says how it went. It never moves
 * on by itself, and the creator never has to wait.
 */
export function AIExpectation({
  getExpectation,
  initialProgress = 1,
  improves,
  onContinue,
}: Props) {
  const expectation = useSelector((state: RootState) =>
    getExpectation(introMediaProcessingStatusSelector(state)),
  );
  useLoggedExpectation(expectation);
  const isWaiting = expectation === EExpectation.processing;
  // Goes on behind a result: more may come after it.
  const progress = useSimulatedProgress(initialProgress, isWaiting);
  const props = { improves, onContinue };
  switch (expectation) {
    case EExpectation.failed:
      return <VideoFailed onContinue={onContinue} />;
    case EExpectation.notApplicable:
      return <AINotApplicable {...props} />;
    case EExpectation.success:
      return <AIReady {...props} />;
    default:
      return <WaitingForAI {...progress} {...props} />;
  }
}

/** How long the creator has seen each of them, in ms. */
function useLoggedExpectation(statusLabel: EExpectation) {
  const store = useStore<RootState>();
  const since = useRef(0);
  useEffect(() => {
    const now = Date.now();
    const data = {
      introMediaProcessingStatus: introMediaProcessingStatusSelector(store.getState()),
      statusLabel,
      statusTs: now - (since.current || now),
    };
    since.current = now;
    store.dispatch(log({ event: `AIExpectation: ${statusLabel}`, data }));
  }, [store, statusLabel]);
}
