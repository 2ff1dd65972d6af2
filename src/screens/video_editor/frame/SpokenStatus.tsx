import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { UnseenStatus } from '@/ui/text/UnseenStatus';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { spoken } from '../kit/spoken';
import { formatSeconds } from './formatSeconds';
import { useSelector } from 'react-redux';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { useSelection } from '../edits/selection';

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

/** Tells screen readers where the selected item stands in the picture; the eye has its frame. */
export function PlaceStatus() {
  const { t } = useTranslation();
  const [id] = useSelection();
  const item = useSelector(timelineItemSeletor(id));
  const frame = useSelector(videoResolutionSeletor);
  const isSeen = item && frame && item.type !== 'audio';
  const { x, y } = isSeen ? getItemLook(item, frame) : { x: 0, y: 0 };
  return (
    <UnseenStatus>
      {isSeen &&
        t('videoEditor.stands', {
          across: Math.round((100 * x) / frame.width),
          down: Math.round((100 * y) / frame.height),
        })}
    </UnseenStatus>
  );
}
