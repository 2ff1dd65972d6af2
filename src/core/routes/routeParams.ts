import type { NavigatorScreenParams, RouteProp } from '@react-navigation/native';
import type { Failure } from '@/core/errors/failureOf';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import type { MediaRecord, VeskRecord } from '@/data/content/records/veskRecords';
import type { Routes } from './Routes';

interface EditParams {
  /** Of something that exists already. */
  isEditMode?: boolean;
  /** Opened ahead of its vesk, which is loaded first. */
  veskId?: number;
}

interface StepParams extends EditParams {
  /** Made from another vesk: each step has something already. */
  isPrefilled?: boolean;
}

interface IntroParams extends StepParams {
  openImportMediaPanel?: boolean;
  launchVideoEditorWithDrafts?: boolean;
  /** Opens in the timeline editor at once. */
  timelineVideoId?: string;
  /** Asks at once where another story comes from. */
  isReplacing?: boolean;
}

interface VideoParams {
  /** The creator has finished the film. */
  onContinue: () => void;
}

interface PreviewParams {
  /** Opens the share panel once, when the screen shows. */
  shareOnMount?: boolean;
}

/** An access code that let nobody in. */
export interface RefusedCode {
  code: string;
  failure: Failure;
}

/** What a screen is told when it is opened. One without an entry is told nothing. */
export interface ScreenParams {
  JoinOrganization: { refused?: RefusedCode } | undefined;
  VeskTellYourStory: IntroParams | undefined;
  QuizTellYourStory: IntroParams | undefined;
  EditMedia: IntroParams | undefined;
  AddQuestion: (StepParams & { isQuiz?: boolean }) | undefined;
  VeskEditQuestion: StepParams | undefined;
  QuizEditQuestion: StepParams | undefined;
  SummaryNotes: StepParams | undefined;
  CreateSummaryNotes: StepParams | undefined;
  EditSummaryNotes: StepParams | undefined;
  EditEnhancements: StepParams | undefined;
  AIExpectationFirst: StepParams | undefined;
  AIExpectationSecond: StepParams | undefined;
  VesksMagic: StepParams | undefined;
  VeskGoogleSlides: {
    /** The presentation chosen before. */
    initialMedia?: MediaRecord;
    setGoogleSlidesMedia: (media: MediaRecord) => void;
  };
  ExistingVideos: VideoParams;
  VeskVideoEditor: VideoParams & {
    /** Of the film that was asked for before this screen opened; a new one has none. */
    videoId?: string;
    /** A copy of it was asked for. */
    isCopy?: boolean;
  };
  EditMain: EditParams & {
    veskId: number;
    /** `prepareVeskEditScreen` was dispatched with the press: the vesk comes while the hub's code does. */
    isAsked?: boolean;
    /** Opened from a screen of the vesk: back leads there. */
    isGoBack?: boolean;
    /** A fresh copy: says what it is. */
    isCloned?: boolean;
  };
  /** With the name of one that was only begun. */
  NameYourQuiz: (EditParams & { subject?: string }) | undefined;
  PreviewVesk: PreviewParams & {
    veskId: number;
    withoutEdit?: boolean;
    withoutDelete?: boolean;
    withoutClone?: boolean;
  };
  PreviewPlaylist: PreviewParams & {
    /** Of a playlist or a quiz. */
    playlistId: number;
    /** Opened from an edit flow. */
    isEdit?: boolean;
  };
  /** An entry of the explore list, or a whole vesk. */
  PreviewExploreVesk: { vesk: VeskShare | VeskRecord };
  Dashboard: { path: string };
  VeskPreview: { veskId: number };
  /** A tab of the statistics. */
  Stats: { initialRouteName?: string } | undefined;
}

export type Stacks = typeof Routes;
export type ScreenOf<Stack extends keyof Stacks> = Exclude<keyof Stacks[Stack], 'StackName'>;
type ParamsOf<Screen> = Screen extends keyof ScreenParams ? ScreenParams[Screen] : undefined;

type StackParams = {
  [Stack in keyof Stacks]:
    NavigatorScreenParams<{ [Screen in ScreenOf<Stack>]: ParamsOf<Screen> }> | undefined;
};

/** What each route takes: a stack its screen, a screen of the stack in front its own. */
export type RouteParams = StackParams & {
  [Screen in { [Stack in keyof Stacks]: ScreenOf<Stack> }[keyof Stacks]]: ParamsOf<Screen>;
};

/** The parameters may be left out where none are needed. */
export type ParamsIfAny<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** For `useRoute` and the `route` of a screen. */
export type ScreenRoute<Name extends keyof RouteParams> = RouteProp<RouteParams, Name>;
