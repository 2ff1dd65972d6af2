import { nanoid } from 'nanoid/non-secure';
import { clipDrafts } from '@/platform/clip_drafts/clipDrafts';
import { rescueFilm } from '@/platform/media_picker/rescueFilm';
import { isWeb } from '@/platform/os';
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

/** Once for each start of the app. */
let rescued: Promise<void> | undefined;

const keepFilm = (address: string) =>
  clipDrafts.save(
    {
      id: nanoid(12),
      savedAt: Date.now(),
      // Its player will tell how long it is.
      duration: 0,
      start: 0,
      end: 0,
      source: 'camera',
      music: null,
    },
    address,
  );

/** Answers the calls of the bridge. `show` puts a session on the screen, and `close` takes it away. */
export function createClipEditorModule(
  show: (session: ClipSession) => void,
  close: () => void,
): VideoEditorModule {
  let last: ClipExport | undefined;
  // Without it the drafts are there all the same.
  if (!isWeb) rescued ??= rescueFilm(keepFilm).catch(() => undefined);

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
    async getDrafts() {
      await rescued;
      const drafts = await clipDrafts.list();
      return drafts.map(({ id, savedAt }) => ({ sequenceId: id, modificationDate: savedAt }));
    },
    async exportAudio() {
      throw new Error('The sound can’t be taken out of a video here.');
    },
    async exportVideo() {
      if (!last) throw new Error('No video was finished.');
      return { videoUri: await last.getFile(), analytics: last.analytics };
    },
  };
}
