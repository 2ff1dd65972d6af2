import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setVeskIntro } from '@/data/content/open_vesk/createVeskActions';
import { selectVeskIntroMedia } from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroMedia } from '@/data/content/open_vesk/createVeskState';

/**
 * A new intro stands in the store before it is saved: the saves read it there. A creator who then
 * keeps the old one and leaves gets that back. Answers what to call before the new one is set.
 */
export function useKeptIntro(isIntroUpdated: boolean, isBusy: boolean) {
  const dispatch = useDispatch();
  const introMedia = useSelector(selectVeskIntroMedia);
  const kept = useRef<IntroMedia | null>(undefined);
  const isLeftUnsaved = useRef(false);

  useEffect(() => {
    isLeftUnsaved.current = isIntroUpdated && !isBusy;
    if (!isIntroUpdated) kept.current = undefined;
  }, [isIntroUpdated, isBusy]);
  useEffect(
    () => () => {
      if (isLeftUnsaved.current && kept.current !== undefined) {
        dispatch(setVeskIntro(kept.current));
      }
    },
    [dispatch],
  );

  return () => {
    if (kept.current === undefined) kept.current = introMedia;
  };
}
