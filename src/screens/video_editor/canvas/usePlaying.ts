import { useEffect, useRef } from 'react';
import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { isPlayingSeletor } from '@/data/video_editor/videoEditorSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from '../edits/editorStore';
import { FRAMES_PER_SECOND, getPlayhead } from '../edits/playback';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';

/** All but `trimStart` in seconds of the film. */
interface Times {
  start: number;
  end: number;
  /** What the groups around the item leave of it. */
  from: number;
  to: number;
  /** Where the source is at `start`. */
  trimStart: number;
}

export function getTimes(item: TimelineItem, meta: TimelineItemMeta): Times {
  const { startSecondsOffset: offset, minStart = -Infinity, maxEnd = Infinity } = meta;
  const [start, end] = [item.start + offset, item.end + offset];
  const { trimStart = 0 } = item;
  return { start, end, from: Math.max(start, minStart), to: Math.min(end, maxEnd), trimStart };
}

/** A player may be this far from the playhead before it is set right, which one can hear. */
const TOLERANCE = 0.2;
/** Half a frame. */
const STILL_TOLERANCE = 0.015;

type SoundLook = Pick<ItemLook, 'volume' | 'isMuted' | 'fadeIn' | 'fadeOut'>;

/** Keeps a film or a sound at the playhead, whether that runs or is moved. */
export function usePlaying(
  player: HTMLMediaElement | null,
  { start, end, from, to, trimStart }: Times,
  look: SoundLook,
) {
  const store = useEditorStore();
  const wanted = useRef(0);
  const follow = (seconds: number, isPlaying: boolean) => {
    // Behind its end stands its last frame, not what was cut off there.
    const last = to - 1 / FRAMES_PER_SECOND;
    wanted.current = trimStart + Math.max(Math.min(seconds, last), from) - start;
    const volume = look.isMuted ? 0 : look.volume * fade(seconds - start, end - seconds, look);
    const isHeard = isPlaying && seconds >= from && seconds < to;
    if (player) steer(player, wanted.current, isHeard, volume);
  };
  useFollowPlayhead(follow);

  useEffect(() => {
    if (!player) return undefined;
    // A playhead that is dragged on while the player still looks for a place is caught up with.
    const catchUp = () => {
      if (!player.paused) return;
      steer(player, wanted.current, false, player.volume);
      // Of several quick seeks Chromium may leave the last picture out when nobody waits for it.
      if (player instanceof HTMLVideoElement) player.requestVideoFrameCallback(() => undefined);
    };
    player.addEventListener('seeked', catchUp);
    return () => {
      player.removeEventListener('seeked', catchUp);
      player.pause();
    };
  }, [player]);

  // Trimmed, moved or changed in volume it is elsewhere under the same playhead.
  const followAgain = useEffectEvent(() =>
    follow(getPlayhead(store), isPlayingSeletor(store.getState())),
  );
  useEffect(() => followAgain(), [player, start, from, to, trimStart, look.volume, look.isMuted]);
}

function steer(player: HTMLMediaElement, seconds: number, isHeard: boolean, volume: number) {
  player.volume = Math.min(Math.max(volume, 0), 1);
  const distance = Math.abs(player.currentTime - seconds);
  if (distance > (isHeard ? TOLERANCE : STILL_TOLERANCE) && !player.seeking)
    player.currentTime = seconds;
  if (isHeard && player.paused && !player.ended) player.play().catch(() => undefined);
  if (!isHeard && !player.paused) player.pause();
}

const fade = (sinceStart: number, untilEnd: number, { fadeIn, fadeOut }: SoundLook) =>
  Math.min(
    fadeIn > 0 ? Math.max(sinceStart / fadeIn, 0) : 1,
    fadeOut > 0 ? Math.max(untilEnd / fadeOut, 0) : 1,
    1,
  );
