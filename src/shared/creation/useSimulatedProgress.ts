import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { introMediaDurationSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { nextProgress } from './nextProgress';

/** Seconds, until the length of the intro is known. */
const USUAL_LENGTH = 240;

/** Counts on while nobody looks, and draws only when somebody does. */
export function useSimulatedProgress(initialProgress: number, isVisible: boolean) {
  const length = useSelector(introMediaDurationSelector) || USUAL_LENGTH;
  // A hundredth of the length, in ms.
  const period = length * 10;
  const counted = useRef(initialProgress);
  const [progress, setProgress] = useState(initialProgress);

  const tick = useEffectEvent(() => {
    counted.current = nextProgress(counted.current);
    if (isVisible) setProgress(counted.current);
  });
  useEffect(() => {
    const timer = setInterval(() => tick(), period);
    return () => clearInterval(timer);
  }, [period]);
  useEffect(() => {
    if (isVisible) setProgress(counted.current);
  }, [isVisible]);

  return { progress, period };
}
