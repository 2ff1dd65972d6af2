import { clipDrafts } from '@/platform/clip_drafts/clipDrafts';
import type {
  VideoEditorModule,
  VideoEditorReply,
} from '@/platform/video_editor/videoEditorModule';
import type { ClipExport } from './exportClip';

/** One opening of the editor. */
export interface ClipSession {
  entryPoint: string;
  /** A local video to begin with. */
  uri?: string;
  draftId?: string;
  /** Answers with the finished video, not before it. */
  isSynchronous: boolean;
  /** Closes the editor; null when there is no video. */
  end(exported: ClipExport | null): Promise<void>;
}

/** Answers the calls of the bridge. `show` puts a session on the screen, and `close` takes it away. */
export function createClipEditorModule(
  show: (session: ClipSession) => void,
  close: () => void,
): VideoEditorModule {
  let last: ClipExport | undefined;

  const open = (session: Omit<ClipSession, 'end' | 'isSynchronous'>, exportType: string) =>
    new Promise<VideoEditorReply | null>(resolve => {
      const isSynchronous = exportType === 'VIDEO_SYNCHRONOUS';
      show({
        ...session,
        isSynchronous,
        async end(exported) {
          const videoUri = isSynchronous ? await exported?.getFile() : null;
          close();
          if (exported) last = exported;
          resolve(exported && { videoUri, analytics: exported.analytics });
        },
      });
    });

  return {
    openVideoEditor: (entryPoint, [uri], exportType) => open({ entryPoint, uri }, exportType),
    openVideoEditorWithDraft: (draftId, exportType) =>
      open({ entryPoint: 'drafts', draftId }, exportType),
    getDrafts: async () =>
      (await clipDrafts.list()).map(({ id, savedAt }) => ({
        sequenceId: id,
        modificationDate: savedAt,
      })),
    async exportAudio() {
      throw new Error('The sound can’t be taken out of a video here.');
    },
    async exportVideo() {
      if (!last) throw new Error('No video was finished.');
      return { videoUri: await last.getFile(), analytics: last.analytics };
    },
  };
}
