import { nanoid } from 'nanoid/non-secure';
import { select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import { nameOfIntro } from '@/data/content/intro/nameOfIntro';
import type { editVeskIntroVideo } from '@/data/content/open_vesk/createVeskActions';
import { linkedCoverUrlSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { introRunSelector, isIntroRun } from '@/data/content/intro/introRun';
import {
  type IntroTrackingMeta,
  type IntroTrackingOptions,
  newTrackingMeta,
  newTrackingOptions,
} from '@/data/content/subtitles/introTracking';
import type { OrderedFilm, TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import {
  selectedVeskIdSelector,
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from '@/data/content/vesks/veskSelectors';

const { PROCESSING } = EIntroMediaProcessingStatus;

/** What the intro is made of, as the intro step hands it over. */
export type IntroVideo = Omit<Parameters<typeof editVeskIntroVideo>[0], 'isCancel'> & {
  /** Of a video that the editor still has to export. */
  edit?: number;
  /** In place of a file: what the server has to render, or null when the editor was empty. */
  timelineVideo?: TimelineVideo | null;
  /** The server has been asked to render it already. */
  film?: OrderedFilm;
};

/**
 * Where one run stands. Its steps share this record, and every log record carries a copy of it, so
 * no file may get in here.
 */
export interface IntroPipelineState {
  /** Ties the log records of the run together. */
  processId: string;
  /** Null until the server has the vesk. */
  veskId: number | null;
  /** The vesk has this one until the video has arrived; '' for none. See `nameOfIntro`. */
  introBefore: string;
  coverBefore: string | null;
  /** The vesk's, whichever one is active by now. */
  organizationId: number;
  edit?: number;
  audioUri?: string;
  videoUri?: string;
  /** Of the timeline editor. */
  videoId?: string;
  film?: OrderedFilm;
  /** The server couldn't make it. */
  isFilmBroken?: boolean;
  /** Seconds and megabytes. */
  videoMeta: { duration?: number; size?: number };
  /** The server's, which processes the video. */
  taskId: string | null;
  startedSubtitlesPolling: boolean;
  /** What the screen shows while this run is in front: see `isCurrentRun`. */
  introRun: string;
  veskNumber: number;
  trackingOptions: IntroTrackingOptions;
  trackingMeta: IntroTrackingMeta;
}

type LeftVesk = 'veskId' | 'introBefore' | 'coverBefore' | 'organizationId' | 'veskNumber';

/** For the vesk in front, or for one that was left. Begins after the store has made room for it. */
export function* prepareState(
  { edit, audioUri, videoUri, timelineVideo, film, videoMeta = {} }: IntroVideo,
  left?: Pick<IntroPipelineState, LeftVesk>,
): SagaGenerator<IntroPipelineState> {
  const { id: organizationId = 0 } = yield* select(activeOrganizationSelector);
  const vesk = left ?? {
    veskId: yield* select(selectedVeskIdSelector),
    introBefore: nameOfIntro(yield* select(selectedVeskSelector)),
    coverBefore: (yield* select(linkedCoverUrlSelector)) || null,
    organizationId,
    veskNumber: yield* select(selectedVeskNumberSelector),
  };
  return {
    ...vesk,
    processId: nanoid(10),
    edit,
    audioUri,
    videoUri,
    videoId: timelineVideo?.id ?? undefined,
    film,
    videoMeta: { ...videoMeta },
    taskId: null,
    startedSubtitlesPolling: false,
    introRun: left ? '' : yield* select(introRunSelector),
    trackingOptions: newTrackingOptions(yield* select(userIdSelector), vesk.veskId),
    trackingMeta: {
      ...newTrackingMeta(vesk.veskId, { all: PROCESSING, s3: PROCESSING }),
      withStatusUpdateOnSubtitlesFailure: true,
      withMetricsTracking: true,
      withSuggestions: true,
    },
  };
}

/** The creator still has the intro in front that this run makes. */
export function* isCurrentRun({ introRun }: IntroPipelineState): SagaGenerator<boolean> {
  return yield* select(isIntroRun(introRun));
}
