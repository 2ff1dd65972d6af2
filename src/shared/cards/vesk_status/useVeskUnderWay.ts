import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';

/** ms. Each pause is longer than the one before: most videos are ready soon, and some never. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;
const underWay: readonly unknown[] = [PROCESSING, PARTIAL_SUCCESS];

/** As long as the server works on the video of a vesk in sight, its record is asked for again. */
export function useVeskUnderWay(veskId: number, status: EIntroMediaProcessingStatus) {
  const dispatch = useDispatch();
  const isFollowed = useScreenFocus() && underWay.includes(status);
  useEffect(() => {
    if (!isFollowed) return undefined;
    let pause = FIRST_PAUSE;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(() => {
        dispatch(fetchFullVesks([veskId]));
        pause = Math.min(1.5 * pause, LONGEST_PAUSE);
        wait();
      }, pause);
    };
    wait();
    return () => clearTimeout(timer);
  }, [dispatch, veskId, isFollowed]);
}
