import { CANCEL } from '@/core/workflows/CANCEL';
import { withRetry, type Attempt } from '@/core/http/withRetry';
import { isOffline, untilOnline } from '@/core/http/untilOnline';

export class UploadAborted extends Error {
  name = 'UploadAborted';
}

export interface Retried {
  signal: AbortSignal;
  /** A try has failed, and another one follows. */
  onTryAgain?: () => void;
}

/**
 * As `withRetry`, until the signal ends it: at once, and without an error record. Without a connection
 * it waits: that costs no try.
 */
export function retryUntilAborted<Result>(
  { signal, onTryAgain }: Retried,
  step: (attempt: Attempt) => Promise<Result>,
  maxAttempts = 5,
): Promise<Result> {
  const tryOnce = async (attempt: Attempt): Promise<Result> => {
    if (isOffline()) {
      onTryAgain?.();
      await untilOnline(signal);
    }
    try {
      return await step(attempt);
    } catch (error) {
      // Whoever waits has been told already.
      if (signal.aborted) return new Promise<Result>(() => undefined);
      if (isOffline()) return tryOnce(attempt);
      if (!attempt.isLastAttempt) onTryAgain?.();
      throw error;
    }
  };
  return new Promise((resolve, reject) => {
    if (signal.aborted) {
      reject(new UploadAborted());
      return;
    }
    const run = withRetry(tryOnce, { maxAttempts });
    const stop = () => {
      (run as unknown as Record<typeof CANCEL, () => void>)[CANCEL]();
      reject(new UploadAborted());
    };
    signal.addEventListener('abort', stop);
    const settle = (end: () => void) => {
      signal.removeEventListener('abort', stop);
      end();
    };
    run.then(
      result => settle(() => resolve(result)),
      error => settle(() => reject(error)),
    );
  });
}
