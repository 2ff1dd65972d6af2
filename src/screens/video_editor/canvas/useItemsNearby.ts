import { useMemo, useState } from 'react';
import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import { videoEditorData } from '@/data/video_editor/model/videoEditorData';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';

/** By layers, then by time, at every depth: the order in which items are drawn. */
function compareDepth(a: TimelineItemMeta, b: TimelineItemMeta) {
  const [left, right] = [a, b].map(meta => [...meta.parentGroupsPath, meta]);
  for (let depth = 0; depth < Math.min(left.length, right.length); depth++) {
    const [one, other] = [left[depth], right[depth]];
    const difference =
      one.timelineLayerIndex - other.timelineLayerIndex ||
      one.timelineItemIndex - other.timelineItemIndex;
    if (difference !== 0) return difference;
  }
  return left.length - right.length;
}

/**
 * What is on screen, together with what comes within the next second: films need that long to find
 * their first frame. Items keep their place in the list when they appear, as a film that is moved in
 * the page stops.
 */
export function useItemsNearby(onScreen: readonly TimelineItemMeta[]) {
  const [second, setSecond] = useState(0);
  useFollowPlayhead(seconds => setSecond(Math.floor(seconds)));
  return useMemo(() => {
    const shown = new Set(onScreen.map(({ timelineItemId }) => timelineItemId));
    const found = new Map(onScreen.map(meta => [meta.timelineItemId, meta]));
    const { timelineItemsPositionsMap: places } = videoEditorData;
    for (const at of [second, second + 1])
      for (const meta of places[`${at}-${at + 1}`] ?? [])
        if (!found.has(meta.timelineItemId)) found.set(meta.timelineItemId, meta);
    return [...found.values()]
      .sort(compareDepth)
      .map(meta => ({ meta, isShown: shown.has(meta.timelineItemId) }));
  }, [onScreen, second]);
}
