import { setIsVideoEditorOpen, trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { IS_ANDROID, IS_IOS } from '@/platform/os';
import { askToReadStorage } from '@/platform/permissions/askToReadStorage';
import {
  videoEditorModule,
  type VideoEditorReply,
} from '@/platform/video_editor/videoEditorModule';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import {
  EExportType,
  EVideoEditorEntryPoint,
  type VideoEditorAnalytics,
  type VideoEditorResult,
} from './videoEditorRecords';
import { editorPath } from './editorPath';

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

/** Null when the creator left the editor without a video. */
function getVideoEditorResult(
  reply: VideoEditorReply | null | undefined,
  exportType: EExportType,
): VideoEditorResult | null {
  writeLog('banuba_get_video_editor_result', { banubaResponse: reply });
  const { dispatch } = coreHost();
  if (!reply) {
    writeLog('banuba_get_video_editor_result_no_data');
    dispatch(setIsVideoEditorOpen(false));
    return null;
  }
  const result: VideoEditorResult = {
    audioUri: reply.audioUri ? editorPath(reply.audioUri) : null,
    videoUri: reply.videoUri ? editorPath(reply.videoUri) : null,
    analytics: reply.analytics ? (JSON.parse(reply.analytics) as VideoEditorAnalytics) : null,
  };
  if (result.analytics) {
    const props = closeProps(result.analytics, Boolean(reply.videoUri));
    dispatch(trackEvent({ event: 'video_editor_close', props }));
  }
  writeLog('banuba_get_video_editor_result_result', { result });
  // There the export goes on; it clears the flag in the end.
  if (!IS_IOS || exportType !== EExportType.ASYNCHRONOUS) dispatch(setIsVideoEditorOpen(false));
  return result;
}

const above0 = (count: number | undefined) => (count ?? 0) > 0;

const closeProps = (analytics: VideoEditorAnalytics, withVideoUri: boolean) => ({
  with_video_uri: withVideoUri,
  ve_export_success: analytics.export_success,
  ve_video_count: analytics.video_count,
  ve_video_sources: Object.keys(analytics.sources ?? {}).length,
  ve_camera_used: above0(analytics.sources?.camera),
  ve_gallery_used: above0(analytics.sources?.gallery),
  ve_slide_show_used: above0(analytics.sources?.slideshow),
  ve_video_resolutions: analytics.video_resolutions?.join(','),
  ve_video_duration: analytics.video_duration,
  ve_sdk_version: analytics.sdk_version,
  ve_post_processing_effects_used: Object.values(analytics.ppt_effects ?? {}).some(above0),
  ve_camera_effects_used: analytics.camera_effects && analytics.camera_effects.length > 0,
});
