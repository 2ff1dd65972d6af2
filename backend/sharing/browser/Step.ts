import type { LearnerTexts } from '../learnerTexts';

/** What the page's one main button does before it leads on. */
export interface Task {
  label: keyof LearnerTexts & ('check' | 'send');
  run: () => Promise<void>;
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
