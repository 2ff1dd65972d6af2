import type { LearnerTexts } from '../learnerTexts';
import type { Message } from './said';

/** What the page's one main button does before it leads on. */
export interface Task {
  label: keyof LearnerTexts & ('check' | 'send');
  /** Answers what is to be told then. */
  run: () => Promise<Message>;
}

export interface Step {
  element: HTMLElement;
  /** While there is something to send. */
  task?: () => Task | undefined;
  /** Until then the way on is offered, but doesn't call for attention. */
  isDone?: () => boolean;
  onShow?: (isForward: boolean) => void;
  onLeave?: () => void;
}
