import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { UnseenStatus } from '@/ui/text/UnseenStatus';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { spoken } from '../kit/spoken';
import { formatSeconds } from './formatSeconds';

/** A playhead that stays for so long is where it was meant to go, in ms. */
const REST = 600;

/** Tells screen readers where the playhead has come to rest, and what has no other place to be told. */
export function SpokenStatus() {
  const { t } = useTranslation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOpening = useRef(true);
  useFollowPlayhead((seconds, isPlaying) => {
    clearTimeout(timer.current);
    const isNews = !isPlaying && !isOpening.current;
    isOpening.current = false;
    if (!isNews) return;
    const text = t('videoEditor.playheadAt', { time: formatSeconds(seconds) });
    timer.current = setTimeout(() => spoken.set(text), REST);
  });
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      spoken.set('');
    },
    [],
  );
  return <UnseenStatus>{spoken.use()}</UnseenStatus>;
}
