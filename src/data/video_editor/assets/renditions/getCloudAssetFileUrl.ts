import { select, type SagaGenerator } from 'typed-redux-saga';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { getResizeTarget, getStorageForResolution } from './resizeTarget';

/** The copy of a picture or film that fits the open video. */
export function* getCloudAssetFileUrl(cloudAsset: CloudAsset): SagaGenerator<string> {
  const resolution = yield* select(videoResolutionSeletor);
  const fitting = resolution && getStorageForResolution(cloudAsset, getResizeTarget(resolution));
  return (fitting ?? cloudAsset.storage).url;
}
