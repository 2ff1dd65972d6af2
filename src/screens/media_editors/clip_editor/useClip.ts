import { nanoid } from 'nanoid/non-secure';
import { useState } from 'react';
import { clipDrafts } from '@/platform/clip_drafts/clipDrafts';
import type { ClipDraft } from '@/platform/clip_drafts/clipDraftsType';
import { newClip, type Clip } from './clip';

/** The clip in the editor, and its draft: kept from the first moment on, so that no restart loses it. */
export function useClip() {
  const [clip, setClip] = useState<Clip | null>(null);

  /** Fails when there is no room for it. */
  const save = async (changed: Clip) => {
    const { id, duration, start, end, source, music, address } = changed;
    const draft = { id, duration, start, end, source, music, savedAt: Date.now() };
    await clipDrafts.save(draft, address);
    setClip(now => (now === changed ? { ...now, isChanged: false } : now));
  };

  const change = (changes: Partial<Clip>) => {
    if (!clip) return;
    const next = { ...clip, ...changes, isChanged: true };
    setClip(next);
    // What fails now is tried again, and told, when the creator leaves.
    save(next).catch(() => undefined);
  };

  return {
    clip,
    take: (address: string, source: Clip['source']) =>
      setClip(newClip(address, source, nanoid(12))),
    async reopen(id: string) {
      const drafts = await clipDrafts.list();
      const draft = drafts.find(each => each.id === id) as ClipDraft | undefined;
      if (!draft) throw new Error('This draft is gone.');
      const address = await clipDrafts.open(id);
      setClip({
        ...newClip(address, draft.source, id),
        ...draft,
        isChanged: false,
        isReopened: true,
      });
    },
    /** The player knows its sizes. */
    loaded(sizes: Pick<Clip, 'duration' | 'width' | 'height'>) {
      if (!clip) return;
      const end = clip.end || sizes.duration;
      if (clip.isChanged || end !== clip.end) change({ ...sizes, end });
      else setClip({ ...clip, ...sizes });
    },
    trim: (start: number, end: number) => change({ start, end }),
    setMusic: (music: Clip['music']) => change({ music }),
    save,
    async discard() {
      if (clip) await clipDrafts.remove(clip.id);
      setClip(null);
    },
    drop: () => setClip(null),
  };
}

export type ClipControls = ReturnType<typeof useClip>;
