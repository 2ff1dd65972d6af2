import type { AxiosError } from 'axios';
import { CANCEL } from '@/core/workflows/CANCEL';
import type { LogRecord } from '@/core/activity/appActivityRecords';
import { logError } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { failureOf } from '@/core/errors/failureOf';
import { coreHost } from '@/core/host/host';
import { isOffline, untilOnline } from './untilOnline';

type ErrorContext = Partial<LogRecord> & { data?: object };

export interface Attempt {
  /** From 1. */
  attempt: number;
  isLastAttempt: boolean;
  /** Says what the step is at, for the record of a later failure. */
  setErrorContext(context: ErrorContext): void;
}

export interface RetryOptions {
  maxAttempts?: number;
  errorContext?: ErrorContext;
  onError?(error: unknown): void;
  /** Base wait in ms: after attempt n the wait is n times this. */
  delayTs?: number;
}

/**
 * Runs a step until it succeeds or is forbidden, at most `maxAttempts` times; then its last error is thrown. A
 * lost connection is waited out and costs no attempt. A workflow that is cancelled while it waits for this
 * ends the attempts, and what the step waits for.
 */
export function withRetry<Result>(
  step: (attempt: Attempt) => Promise<Result>,
  { maxAttempts = 5, errorContext = {}, onError, delayTs = 1000 }: RetryOptions = {},
): Promise<Result> {
  let context = errorContext;
  const setErrorContext = (next: ErrorContext) => {
    context = next;
  };
  const cancelling = new AbortController();
  let pause: ReturnType<typeof setTimeout> | undefined;
  let running: (Promise<Result> & { [CANCEL]?: () => void }) | undefined;

  async function run(attempt: number): Promise<Result> {
    const isLastAttempt = attempt >= maxAttempts;
    try {
      running = step({ attempt, isLastAttempt, setErrorContext });
      return await running;
    } catch (error) {
      report(error, context, { attempt, isLastAttempt });
      notify(onError, error);
      const failure = failureOf(error);
      // A missing right doesn't come by asking again.
      const isHopeless = failure === 'refused';
      const isCutOff = failure === 'connection' && isOffline();
      if (isCutOff) await untilOnline(cancelling.signal);
      if (cancelling.signal.aborted || isHopeless || (isLastAttempt && !isCutOff)) throw error;
      if (isCutOff) return run(attempt);
    }
    await new Promise<void>(resolve => {
      pause = setTimeout(resolve, attempt * delayTs);
    });
    return run(attempt + 1);
  }

  return Object.assign(run(1), {
    [CANCEL]() {
      cancelling.abort();
      clearTimeout(pause);
      running?.[CANCEL]?.();
    },
  });
}

function report(error: unknown, context: ErrorContext, attempt: object) {
  const errorResponse = (error as Partial<AxiosError>).response && describeError(error).body;
  coreHost().dispatch(
    logError({
      ...context,
      event: 'withRetry: error',
      error,
      data: { ...context.data, ...attempt, error: describeError(error), errorResponse },
    }),
  );
}

function notify(onError: RetryOptions['onError'], error: unknown) {
  try {
    onError?.(error);
  } catch {
    // A listener's own fault must not end the retries.
  }
}
