import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { sectionOf, ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { useFrontEffect } from '@/platform/lifecycle/useScreenFocus';

/** ms. Each pause is longer than the one before: most videos are ready soon, and some never. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;
const underWay: readonly unknown[] = [PROCESSING, PARTIAL_SUCCESS];

/** Lists leave out how far the server is with a video. */
const isVideoKnown = (vesk: VeskRecord) => {
  const taskId = sectionOf(vesk, ESectionType.INTRO)?.task_id;
  return !taskId || !!vesk.extend?.enhancements?.some(({ task_id }) => task_id === taskId);
};

/** A vesk in sight is asked for once if its list has left something out, and again as long as its video is in work. */
export function useVeskUnderWay(vesk: VeskRecord, status?: EIntroMediaProcessingStatus) {
  const dispatch = useDispatch();
  const isLacking = !isVideoKnown(vesk);
  const isFollowed = underWay.includes(status);
  const ask = useCallback(() => void dispatch(fetchFullVesks([vesk.id])), [dispatch, vesk.id]);
  useFrontEffect(
    useCallback(() => {
      if (isLacking) ask();
    }, [ask, isLacking]),
  );
  useFrontEffect(
    useCallback(() => {
      if (!isFollowed) return undefined;
      let pause = FIRST_PAUSE;
      let timer: ReturnType<typeof setTimeout>;
      const wait = () => {
        timer = setTimeout(() => {
          ask();
          pause = Math.min(1.5 * pause, LONGEST_PAUSE);
          wait();
        }, pause);
      };
      wait();
      return () => clearTimeout(timer);
    }, [ask, isFollowed]),
  );
}
