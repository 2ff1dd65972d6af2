import { setBanubaDraftIds } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { videoEditorModule } from '@/platform/video_editor/videoEditorModule';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import type { VideoEditorDraft } from './videoEditorRecords';

/** The editor's unfinished videos, none when they can't be read. Their ids are kept for the next start. */
export async function getDrafts(): Promise<VideoEditorDraft[]> {
  try {
    writeLog('banuba_get_drafts');
    const drafts = await (await videoEditorModule()).getDrafts();
    writeLog('banuba_get_drafts_response', { drafts });
    if (!drafts) return [];
    coreHost().dispatch(setBanubaDraftIds(drafts.map(({ sequenceId }) => sequenceId)));
    return drafts.map(draft => ({ ...draft, modificationDate: Number(draft.modificationDate) }));
  } catch (error) {
    writeError('banuba_get_drafts_error', { error });
    return [];
  }
}
