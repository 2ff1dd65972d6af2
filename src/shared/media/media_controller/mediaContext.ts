import isEqual from 'fast-deep-equal';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import type { VideoEditorDraft } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import type { ConfirmationHook, UseMediaOptions } from './mediaControls';
import { initialMediaState, youtubeClipOf, type MediaState } from './mediaState';

/** What the actions of one controller share. It lives as long as its screen. */
export interface MediaContext {
  /** As of now, also between a change and the redraw that shows it. */
  state: () => MediaState;
  change: (fields: Partial<MediaState>) => void;
  subscribe: (listener: () => void) => () => void;
  /** The screen's latest wishes, and its way to show an error. */
  follow: (latest: Pick<MediaContext, 'options' | 'showError'>) => void;
  options: UseMediaOptions;
  showError: (message?: string) => void;
  /** Takes over the screen's media when it is another one; a mere copy changes nothing. */
  followMedia: (media: MediaRecord | null) => void;
  /** Gives the end. */
  mount: () => () => void;
  isMounted: boolean;
  /** The web app's; gives its removal. */
  setFileDialog: (open: () => void) => () => void;
  openFileDialog?: () => void;
  /** Of the latest pick of an image; it stays for later ones. */
  confirm?: ConfirmationHook;
  /** As they were before the video editor opened. */
  drafts: VideoEditorDraft[];
  isEditorLaunched: boolean;
}

export function createMediaContext(options: UseMediaOptions): MediaContext {
  let state = initialMediaState(options);
  let followed = options.initialMedia ?? null;
  const listeners = new Set<() => void>();
  const context: MediaContext = {
    state: () => state,
    change(fields) {
      const next = { ...state, ...fields };
      const names = Object.keys(fields) as Array<keyof MediaState>;
      if (names.every(name => next[name] === state[name])) return;
      state = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    follow: latest => void Object.assign(context, latest),
    options,
    showError: () => undefined,
    followMedia(media) {
      if (isEqual(media, followed)) return;
      followed = media;
      const youtubeMedia = youtubeClipOf(media);
      context.change({ media, ...(youtubeMedia && { youtubeMedia }) });
    },
    mount() {
      context.isMounted = true;
      return () => {
        context.isMounted = false;
      };
    },
    isMounted: true,
    setFileDialog(open) {
      context.openFileDialog = open;
      return () => {
        context.openFileDialog = undefined;
      };
    },
    drafts: [],
    isEditorLaunched: false,
  };
  return context;
}
