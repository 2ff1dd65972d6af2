import { videoEditorModule } from '@/platform/video_editor/videoEditorModule';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import { editorPath } from './editorPath';

/** Fetches the sound of the video that the editor finished last; fails without one. */
export async function exportAudio() {
  try {
    writeLog('banuba_export_audio');
    const response = await (await videoEditorModule()).exportAudio();
    writeLog('banuba_export_audio_response', { response });
    const result = { audioUri: editorPath(response.audioUri) };
    writeLog('banuba_export_audio_result', { result });
    return result;
  } catch (error) {
    writeError('banuba_export_audio_failed', { error });
    throw error;
  }
}
