/*
 * Asks the editor module for the finished video, turns its path into an address and its statistics
 * from JSON text into an object, and marks the editor as closed.
 */
import { setIsVideoEditorOpen } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { videoEditorModule } from '@/platform/video_editor/videoEditorModule';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import { editorPath } from './editorPath';
import type { VideoEditorAnalytics } from './videoEditorRecords';

/** Fetches the video that the editor finished last; fails without one. */
export async function exportVideo() {
  try {
    writeLog('banuba_export_video');
    const asyncExportResponse = await (await videoEditorModule()).exportVideo();
    writeLog('banuba_export_video_response', { asyncExportResponse });
    const result = {
      videoUri: editorPath(asyncExportResponse.videoUri),
      analytics: JSON.parse(asyncExportResponse.analytics) as VideoEditorAnalytics,
    };
    writeLog('banuba_export_video_result', { result });
    return result;
  } catch (error) {
    writeError('banuba_export_video_failed', { error });
    throw error;
  } finally {
    // Runs on success and failure alike, broken JSON included, so a failed export doesn't leave
    // the editor marked as open.
    coreHost().dispatch(setIsVideoEditorOpen(false));
  }
}
