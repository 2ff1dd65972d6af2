import { CANCEL } from '@/core/workflows/CANCEL';
import { withRetry, type Attempt } from '@/core/http/withRetry';

export class UploadAborted extends Error {
  name = 'UploadAborted';
}

/** As `withRetry`, until the signal ends it: at once, and without an error record. */
export function retryUntilAborted<Result>(
  signal: AbortSignal,
  step: (attempt: Attempt) => Promise<Result>,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    if (signal.aborted) {
      reject(new UploadAborted());
      return;
    }
    const run = withRetry(async attempt => {
      try {
        return await step(attempt);
      } catch (error) {
        // Whoever waits has been told already.
        if (signal.aborted) return new Promise<Result>(() => undefined);
        throw error;
      }
    });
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
