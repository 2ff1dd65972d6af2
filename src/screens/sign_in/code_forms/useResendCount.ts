import { useCallback, useEffect, useState } from 'react';

const WAIT_MS = 60_000;

/**
 * The seconds until another code may be asked for. They go by the clock: timers stand still while
 * the user looks for the code in another app.
 */
export function useResendCount() {
  const [end, setEnd] = useState(() => Date.now() + WAIT_MS);
  const [seconds, setSeconds] = useState(WAIT_MS / 1000);
  useEffect(() => {
    const timer = setInterval(() => {
      const left = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setSeconds(left);
      if (left === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  const restart = useCallback(() => {
    setEnd(Date.now() + WAIT_MS);
    setSeconds(WAIT_MS / 1000);
  }, []);
  return { seconds, restart };
}
