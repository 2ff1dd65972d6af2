import { useEffect } from 'react';
import { isPlayingSeletor } from '@/data/video_editor/videoEditorSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { type EditorStore, useEditorStore } from './editorStore';
import { getPlayhead } from './playback';

type Follower = (seconds: number, isPlaying: boolean) => void;

/**
 * Tells where the playhead is: in every frame while the film plays, else when it was moved. It goes
 * past React, which would draw whole components sixty times a second.
 */
export function useFollowPlayhead(onMove: Follower) {
  const store = useEditorStore();
  const tell = useEffectEvent(onMove);
  useEffect(() => follow(store, (...where) => tell(...where)), [store]);
}

/** Of each store; one look at the clock serves all that is on the canvas. */
const lookouts = new WeakMap<EditorStore, ReturnType<typeof watchPlayhead>>();

function follow(store: EditorStore, follower: Follower) {
  let lookout = lookouts.get(store);
  if (!lookout) lookouts.set(store, (lookout = watchPlayhead(store)));
  return lookout.add(follower);
}

function watchPlayhead(store: EditorStore) {
  const followers = new Set<Follower>();
  let frame = 0;
  let stopListening = () => {};
  let told: { seconds?: number; isPlaying?: boolean } = {};

  const where = () => [getPlayhead(store), isPlayingSeletor(store.getState())] as const;
  const look = () => {
    frame = 0;
    const [seconds, isPlaying] = where();
    const isNews = seconds !== told.seconds || isPlaying !== told.isPlaying;
    told = { seconds, isPlaying };
    if (isNews) followers.forEach(tell => tell(seconds, isPlaying));
    if (isPlaying) frame = requestAnimationFrame(look);
  };
  const wake = () => {
    if (frame === 0) frame = requestAnimationFrame(look);
  };
  return {
    /** Gives back what ends it. */
    add(follower: Follower) {
      if (followers.size === 0) stopListening = store.subscribe(wake);
      followers.add(follower);
      follower(...where());
      wake();
      return () => {
        followers.delete(follower);
        if (followers.size > 0) return;
        stopListening();
        cancelAnimationFrame(frame);
        frame = 0;
      };
    },
  };
}
