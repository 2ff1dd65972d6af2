import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { useSimulatedProgress } from '@/shared/creation/useSimulatedProgress';
import type { RootState } from '@/root/store/rootReducer';
import { AINotApplicable, AIReady } from './AIResults';
import { EExpectation } from './expectation';
import type { EImproves } from './improves';
import { VideoFailed } from './VideoFailed';
import { WaitingForAI } from './WaitingForAI';

interface Props {
  /** Its name in the log. */
  screen: string;
  getExpectation: (status: IntroMediaProcessingStatus) => EExpectation;
  /** From 0 to 100. */
  initialProgress?: number;
  improves: readonly EImproves[];
  /** Leads on, and logs where to. */
  onContinue: (logContinue: (details: object) => void) => void;
}

/**
 * Waits with the creator for what the AI makes of their video, then says how it went. It never moves
 * on by itself, and the creator never has to wait.
 */
export function AIExpectation({
  screen,
  getExpectation,
  initialProgress = 1,
  improves,
  onContinue: leadOn,
}: Props) {
  const expectation = useSelector((state: RootState) =>
    getExpectation(introMediaProcessingStatusSelector(state)),
  );
  const logContinue = useLoggedExpectation(screen, expectation);
  const onContinue = () => leadOn(logContinue);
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

/** Notes how long the creator has seen each of them, in ms. Gives what notes that they go on, and from where. */
function useLoggedExpectation(screen: string, statusLabel: EExpectation) {
  const store = useStore<RootState>();
  const [opened] = useState(Date.now);
  const since = useRef(opened);
  const write = useCallback(
    (event: string, details: object) => {
      const introMediaProcessingStatus = introMediaProcessingStatusSelector(store.getState());
      const data = { introMediaProcessingStatus, statusLabel, ...details };
      store.dispatch(log({ event, data }));
    },
    [store, statusLabel],
  );
  useEffect(() => {
    const now = Date.now();
    write(`AIExpectation: ${statusLabel}`, { statusTs: now - since.current });
    since.current = now;
  }, [write, statusLabel]);
  return (details: object) =>
    write(`${screen}: continue from ${statusLabel}`, { screenTs: Date.now() - opened, ...details });
}
