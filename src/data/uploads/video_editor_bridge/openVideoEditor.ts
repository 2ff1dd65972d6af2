import { setIsVideoEditorOpen } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { IS_ANDROID } from '@/platform/os';
import { askToReadStorage } from '@/platform/permissions/askToReadStorage';
import {
  videoEditorModule,
  type VideoEditorReply,
} from '@/platform/video_editor/videoEditorModule';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import { getVideoEditorResult } from './getVideoEditorResult';
import { EExportType, EVideoEditorEntryPoint } from './videoEditorRecords';

interface OnScreen {
  entryPoint?: EVideoEditorEntryPoint;
  /** Local videos to begin with. */
  videoURIs?: string[];
  exportType?: EExportType;
}

interface OnDraft {
  sequenceId: string;
  exportType?: EExportType;
}

/** Null when the creator left without a video, or when the editor failed: then a toast says so. */
export async function openVideoEditor({
  entryPoint = EVideoEditorEntryPoint.CAMERA,
  videoURIs = [],
  exportType = EExportType.VIDEO_SYNCHRONOUS,
}: OnScreen = {}) {
  writeLog('banuba_open_video_editor', { videoURIs, entryPoint, exportType });
  if (IS_ANDROID) writeLog('banuba_open_video_vditor_android_ask_permissions');
  await askToReadStorage();
  writeLog('banuba_open_video_editor_start_native');
  const events = { answered: 'banuba_response', failed: 'banuba_response' };
  return whileOpen(exportType, events, async () =>
    (await videoEditorModule()).openVideoEditor(entryPoint, videoURIs, exportType),
  );
}

/** The same, on a video that was left unfinished. */
export async function openVideoEditorWithDraft({
  sequenceId,
  exportType = EExportType.VIDEO_SYNCHRONOUS,
}: OnDraft) {
  const event = 'banuba_open_video_editor_with_draft';
  writeLog(event, { sequenceId, exportType });
  if (IS_ANDROID) writeLog(`${event}_android_ask_permissions`);
  await askToReadStorage();
  writeLog(`${event}_start_native`);
  const events = { answered: `${event}_response`, failed: `${event}_failed` };
  return whileOpen(exportType, events, async () =>
    (await videoEditorModule()).openVideoEditorWithDraft(sequenceId, exportType),
  );
}

async function whileOpen(
  exportType: EExportType,
  events: { answered: string; failed: string },
  open: () => Promise<VideoEditorReply | null>,
) {
  const { dispatch } = coreHost();
  try {
    dispatch(setIsVideoEditorOpen(true));
    const response = await open();
    writeLog(events.answered, { response });
    return getVideoEditorResult(response, exportType);
  } catch (error) {
    writeError(events.failed, { error });
    tellFailure(error);
    dispatch(setIsVideoEditorOpen(false));
    return null;
  }
}
