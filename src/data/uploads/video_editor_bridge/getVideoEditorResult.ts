import { setIsVideoEditorOpen, trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { IS_IOS } from '@/platform/os';
import type { VideoEditorReply } from '@/platform/video_editor/videoEditorModule';
import { writeLog } from '@/data/uploads/uploadLog';
import { editorPath } from './editorPath';
import {
  EExportType,
  type VideoEditorAnalytics,
  type VideoEditorResult,
} from './videoEditorRecords';

/** Null when the creator left the editor without a video. */
export function getVideoEditorResult(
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
