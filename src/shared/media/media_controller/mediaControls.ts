import type { ReactNode } from 'react';
import type { EFileType, MediaRecord } from '@/data/content/records/veskRecords';
import type { UploadRequest } from '@/data/uploads/uploader/uploadRecords';
import type { FileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import type {
  EExportType,
  EVideoEditorEntryPoint,
  VideoEditorDraft,
  VideoEditorResult,
} from '@/data/uploads/video_editor_bridge/videoEditorRecords';

/** A YouTube clip as chosen; the server's record calls the end `video_ends_at`. */
export interface YoutubeClip {
  /** As the creator entered it. */
  url: string;
  /** Seconds from the start of the video. */
  video_start_at: number | null;
  video_end_at: number | null;
  is_cc_enabled: boolean;
}

/** Seconds of an edited video, or megabytes of a chosen file. */
export interface VideoMeta {
  duration?: number;
  size?: number;
}

/** Stands between a pick and its owner: `proceed` hands the pick on. */
export type ConfirmationHook = (finalUri: string, proceed: () => void) => void;

/**
 * What was picked: the path of the picked file, on the web the file itself, of an online image its
 * address. `finalUri` is what can be shown: the edited picture, an address of the file, the local copy.
 * Edited videos come with their address alone, and the type "video".
 */
export type OnMediaSelection = (
  source: string | File,
  mimeType?: string,
  finalUri?: string,
) => void;

export interface UseMediaOptions {
  onMediaSelectionCB?: OnMediaSelection;
  onYoutubeSuccess?: (clip: YoutubeClip) => void;
  /** Shown at first, and followed when it changes. */
  initialMediaUri?: string | null;
  initialMedia?: MediaRecord | null;
  fileTypesForWeb?: FileTypesForWeb;
  /** In bytes. */
  maxFileSize?: number;
  /** The screen's name in tracked events. */
  from?: string;
  /** Tells, after the video editor, which draft it left: `lastDraft`. */
  withVideoEditorDrafts?: boolean;
}

export interface VideoEditorLaunch {
  entryPoint?: EVideoEditorEntryPoint;
  /** Opens this draft in place of an entry screen. */
  draftId?: string;
  /** A local video to begin with. */
  localVideoUri?: string;
  exportType?: EExportType;
}

export type EditedVideo = VideoEditorResult & { videoMeta: VideoMeta | null };

/** What `useMedia` gives to its screen, and the screen to the dialogs that act on it. */
export interface MediaControls {
  media: MediaRecord | null;
  mediaURI: string | null;
  mediaType: EFileType | null;
  mimeType: string | null;
  videoMeta: VideoMeta | null;
  youtubeMedia: YoutubeClip | null;
  mediaFileForWeb: File | null;
  lastDraft: VideoEditorDraft | null;
  /** Null while it is not decided. */
  isMediaSizeExceeded: boolean | null;

  /** A hook is a function; anything else, such as the press that called this, is none. */
  launchImageCamera(hook?: unknown): void;
  launchImageLibrary(hook?: unknown): Promise<void>;
  launchLibrary(): void;
  /** Nothing when the creator left without a video. Phones only. */
  launchVideoEditor(launch?: VideoEditorLaunch): Promise<EditedVideo | undefined>;
  handleSelectOnlineMedia(url: string): Promise<void>;
  setYoutubeMedia(clip: YoutubeClip): void;
  setGoogleSlidesMedia(record: MediaRecord): void;
  clearState(): void;

  // Each answers nothing when nothing was picked.
  uploadImage(): Promise<{ media: MediaRecord } | undefined>;
  uploadVideo(
    options?: Pick<UploadRequest, 'signal' | 'onTryAgain' | 'onProgress'>,
  ): Promise<{ taskId: string; mediaUri: string | null } | undefined>;
  uploadYoutube(): Promise<{ media: MediaRecord; thumbnailUrl: string } | undefined>;

  /** The file dialog of the web app, to be placed in the screen's tree; null on phones. */
  dropZoneUploadingForWeb: ReactNode;
}
