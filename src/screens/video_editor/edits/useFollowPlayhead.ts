import { useEffect } from 'react';
import { isPlayingSeletor } from '@/data/video_editor/videoEditorSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from './editorStore';
import { getPlayhead } from './playback';

/**
 * Tells where the playhead is: in every frame while the film plays, else when it was moved. It goes
 * past React, which would draw whole components sixty times a second.
 */
export function useFollowPlayhead(onMove: (seconds: number, isPlaying: boolean) => void) {
  const store = useEditorStore();
  const tell = useEffectEvent(onMove);

  useEffect(() => {
    let frame = 0;
    let told: { seconds?: number; isPlaying?: boolean } = {};
    const look = () => {
      frame = 0;
      const seconds = getPlayhead(store);
      const isPlaying = isPlayingSeletor(store.getState());
      if (seconds !== told.seconds || isPlaying !== told.isPlaying) tell(seconds, isPlaying);
      told = { seconds, isPlaying };
      if (isPlaying) frame = requestAnimationFrame(look);
    };
    const wake = () => {
      if (frame === 0) frame = requestAnimationFrame(look);
    };
    look();
    const stop = store.subscribe(wake);
    return () => {
      stop();
      cancelAnimationFrame(frame);
    };
  }, [store]);
}
