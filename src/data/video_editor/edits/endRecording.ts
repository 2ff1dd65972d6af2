import {
  findItem,
  getLayersDuration,
  removeEmptyLayers,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { fitSounds } from './fitSounds';

export interface RecordingEnd {
  id: string;
  /** How long it has become; null when nothing was recorded, and its item goes. */
  seconds: number | null;
}

export function endRecording(
  config: TimelineVideoConfig,
  { id, seconds }: RecordingEnd,
): TimelineVideoConfig {
  const item = findItem(config.itemsMap, id);
  if (!item) return config;
  const ended =
    seconds === null
      ? removeEmptyLayers(takeOffLayers(config, [id]))
      : {
          ...config,
          itemsMap: { ...config.itemsMap, [id]: { ...item, end: item.start + seconds } },
        };
  return fitSounds({ ...ended, duration: getLayersDuration(ended) });
}
