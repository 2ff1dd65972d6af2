import { call, type FixedTask, join, put, type SagaGenerator, select } from 'typed-redux-saga';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { addToQuiz } from '@/data/content/open_playlist/createPlaylistSlice';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { patchCover } from '@/data/content/intro/introSaveSagas';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import type { IntroPipelineState, IntroVideo } from './pipeline/introPipelineState';
import { report, reportError } from './pipeline/runRecords';
import { noteUpload } from './uploads/lostUploads';
import { retried } from '@/core/workflows/retried';

/** The creator has chosen a cover since the run began. */
const hasOtherCover =
  ({ veskId, coverBefore }: IntroPipelineState) =>
  ({ vesk, createVesk }: { vesk: VeskState; createVesk: CreateVeskState }) => {
    const isOpen = !veskId || vesk.selectedVesk?.id === veskId;
    const shown = isOpen ? createVesk : vesk.vesksMap[veskId];
    return shown !== undefined && (shown.linked_cover_url || null) !== coverBefore;
  };

/**
 * A picture of the video becomes the vesk's cover, unless the creator chooses one meanwhile. The
 * intro does not depend on it. Answers whether it went well.
 */
export function* processThumbnailSaga(
  run: IntroPipelineState,
  { file, thumbnail, inQuiz }: IntroVideo,
  /** Makes the vesk that the run is for, unless it is there. */
  vesk?: FixedTask<void>,
): SagaGenerator<boolean> {
  const { processId } = run;
  yield* report(run, 'process_thumbnail', { data: { thumbnailExists: Boolean(thumbnail) } });
  try {
    const errorContext = { processId, data: { action: 'processThumbnailSaga' } };
    const source = file ?? run.videoUri ?? '';
    const picture = thumbnail ?? (yield* retried(() => extractThumbnail(source), { errorContext }));
    const image = { uri: picture, type: 'image/jpeg', path: 'upload_cover' } as const;
    const cover = yield* retried(() => uploadPickedImage(image), { errorContext });

    if (vesk) yield* join(vesk);
    if (!run.veskId || (yield* select(hasOtherCover(run)))) {
      yield* report(run, 'processThumbnailSaga: another cover was chosen');
      return true;
    }
    const changes = { cover: cover.id, linked_cover_url: cover.image };
    yield* call(patchCover, run.veskId, changes);
    if (inQuiz) yield* put(addToQuiz({ veskId: run.veskId, inQuiz }));
    run.coverBefore = cover.image;
    if (!run.introBefore)
      noteUpload({ veskId: run.veskId, processId, introBefore: '', coverUrl: cover.image });
    yield* report(run, 'process_thumbnail_updated_store');
    return true;
  } catch (error) {
    yield* reportError(run, 'process_thumbnail_failed', error);
    return false;
  }
}
