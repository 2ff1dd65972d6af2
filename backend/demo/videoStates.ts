import { EUploadStatus } from '@/data/content/records/veskRecords';

const { in_progress, done, failed, not_applicable } = EUploadStatus;

interface State {
  original: EUploadStatus;
  speech: EUploadStatus;
  /** Null: there is no record. */
  subtitles: EUploadStatus | null;
  /** Null: the language was not detected. */
  locale?: null;
}

/** Where the processing of a demo video has stopped: each is another card on the home screen. */
export const videoStates = {
  ready: { original: done, speech: done, subtitles: done },
  started: { original: in_progress, speech: in_progress, subtitles: null },
  speechRunning: { original: done, speech: in_progress, subtitles: done },
  withoutSubtitles: { original: done, speech: done, subtitles: null },
  broken: { original: failed, speech: in_progress, subtitles: null },
  silent: { original: done, speech: failed, subtitles: not_applicable },
  languageUnknown: {
    original: done,
    speech: not_applicable,
    subtitles: done,
    locale: null,
  },
  subtitlesFailed: { original: done, speech: done, subtitles: failed },
} satisfies Record<string, State>;

export type VideoState = keyof typeof videoStates;

export const videoState = (name: VideoState = 'ready'): State => videoStates[name];
