import type { PickedMedia } from '@/data/uploads/media_files/storeMedia';
import type { EditedVideo, VideoMeta } from '@/shared/media/media_controller/mediaControls';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';

/** A video that the creator wants as the intro; nothing of it has been uploaded yet. */
interface PickedVideo {
  /** Web only. */
  file: File | null;
  videoUri: string | null;
  videoMeta: VideoMeta | null;
  /** A picture of it, if one could be made: an address on the device, in browsers a file. */
  thumbnail?: string | File;
}

/** What the screens around the intro step decide: of a vesk, or of a quiz. */
export interface TellYourStoryProps {
  navigation: VeskScreenNavigation;
  /** The screen's name in tracked events. */
  from: string;
  onSkip: () => void;
  /** Takes a clip, slides or a picture. `coverUrl` is that of a clip's still. */
  onMediaSelect: (media: PickedMedia, coverUrl?: string) => void;
  onUploadVideo: (video: PickedVideo) => void;
  /** Goes on; there is nothing to save. */
  handleRedirectToNextScreen: () => void;
  /** What was handed over is being saved. */
  isSaving: boolean;
  /** It is safe wherever the creator goes, though the server hasn't got it yet. */
  isKept?: boolean;
  /** The intro has changed since it was last saved. */
  isIntroUpdated: boolean;
  setIntroUpdated: (isUpdated: boolean) => void;

  /** Of a quiz, not of a vesk. */
  isQuiz?: boolean;
  /** It has been saved before. */
  isEditMode?: boolean;
  /** The vesk is a copy, made to start from. */
  isPrefilled?: boolean;
  launchVideoEditorWithDrafts?: boolean;
  timelineVideoId?: string;
  openImportMediaPanel?: boolean;
  /** Asks at once where another story comes from. */
  isReplacing?: boolean;
  /** Takes a video over from the phone's editor; otherwise the step shows it and waits. */
  onVideoEditorResult?: (video: EditedVideo) => void;
  /** Web only: there is a timeline editor, and this is where it leads to. */
  onWebVideoEditorContinue?: () => void;
  isVideoUploading?: boolean;
}
