import { useEffect, useRef, useState } from 'react';
import type { TimedSubtitlesLine } from '@/shared/media/players/formatSubtitles';
import type { PlayerMethods, VideoProgress } from '@/shared/media/players/mediaViewerProps';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

/** From the start of a line until it stands over the picture, in seconds. */
const SHOWN_AFTER = 0.15;

/** Video and lines go together: the one that is said is marked, the one that is pressed is played. */
export function usePlayback(lines: readonly TimedSubtitlesLine[] | undefined) {
  const player = useRef<PlayerMethods>(undefined);
  const position = useRef(0);
  /** Chosen by hand: until the video has got there, no other line is marked. */
  const awaited = useRef<number>(undefined);
  const isGoingOn = useRef(false);
  const [currentNum, setCurrentNum] = useState<number>();
  const [isPlaying, setIsPlaying] = useState(false);
  const { keyboardHeight } = useKeyboardHeight();

  const pause = () => player.current?.pause();
  const pauseForTyping = useEffectEvent(pause);
  useEffect(() => {
    if (keyboardHeight) pauseForTyping();
  }, [keyboardHeight]);

  const onProgress = ({ currentTime }: VideoProgress) => {
    position.current = currentTime;
    if (keyboardHeight) return;
    const now = Math.round(currentTime * 10) / 10;
    const said = lines?.find(({ startTime, endTime }) => startTime <= now && now < endTime);
    if (!said || (awaited.current !== undefined && awaited.current !== said.num)) return;
    awaited.current = undefined;
    setCurrentNum(said.num);
  };

  return {
    currentNum,
    isPlaying,
    pause,
    /** The same film in another version follows: it takes over where this one is. */
    changeVersion() {
      isGoingOn.current = isPlaying;
    },
    selectLine({ num, startTime }: TimedSubtitlesLine) {
      awaited.current = num;
      setCurrentNum(num);
      pause();
      player.current?.seek?.(startTime + SHOWN_AFTER);
    },
    events: {
      onProgress,
      onMethods(methods: PlayerMethods) {
        player.current = methods;
      },
      onMediaDetails() {
        if (position.current > 0) player.current?.seek?.(position.current);
        if (isGoingOn.current) player.current?.play();
        isGoingOn.current = false;
      },
      onPlay: () => setIsPlaying(true),
      onPause: () => setIsPlaying(false),
      onEnd() {
        setIsPlaying(false);
        player.current?.seek?.(0);
        position.current = 0;
      },
    },
  };
}
