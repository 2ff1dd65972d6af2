import type {
  CloudAssetFileMeta,
  CloudAssetFileType,
} from '@/data/video_editor/assets/cloudAssetRecords';
import type { Size } from '@/data/video_editor/timelineVideoRecords';

/** As far as it could be read from the file. */
type SourceSize = Pick<CloudAssetFileMeta, 'width' | 'height'>;

/** How far from the frame's proportions a film may be and still fill it. */
const NEARLY = 1.25;

/**
 * How large a picture or film starts out: over the whole frame when it is nearly of its shape. Other
 * films are as large as the frame lets them be; other pictures, logos above all, leave some room.
 */
export function newMediaSize(type: string, source: SourceSize, frame: Size): Size {
  const [width, height] = [source.width || frame.width, source.height || frame.height];
  const [across, down] = [frame.width / width, frame.height / height];
  const least = Math.min(across, down);
  if (Math.max(across, down) / least <= NEARLY && (type === 'video' || least <= 1))
    return { ...frame };
  // A small logo is not blown up, and not too small to be taken hold of.
  const scale = type === 'video' ? least : Math.max(Math.min(least * 0.8, 1), least * 0.3);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

export const lookOf = (fileType: CloudAssetFileType, source: SourceSize, frame: Size) =>
  fileType === 'audio' ? {} : newMediaSize(fileType, source, frame);
