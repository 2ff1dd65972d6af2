import type { TellYourStoryProps } from './tellYourStoryProps';
import type { IntroDialogs } from './useIntroDialogs';
import type { IntroPick } from './useIntroPick';

/** What the parts of the step share. */
export interface IntroStep {
  props: TellYourStoryProps;
  pick: IntroPick;
  dialogs: IntroDialogs;
  pausePlayer: () => void;
  openReplaceDialog: () => void;
}
