import { find } from './find';
import { say, type Message } from './said';
import { settings } from './settings';
import type { Step, Task } from './Step';
import { tell } from './tell';
import { keepVisit, visit } from './visit';

const { texts, isPreview, isQuiz } = settings;

const COMMENT = 'comment';

interface Before {
  /** Nothing was left out. */
  isAllSeen: () => boolean;
  /** What couldn't be sent when it was answered. */
  sendRest: () => Promise<void>;
}

/** The last step: how it went, and room for a comment. */
export function doneStep(
  element: HTMLElement,
  update: () => void,
  { isAllSeen, sendRest }: Before,
): Step {
  const score = element.querySelector<HTMLElement>('.score');
  const form = element.querySelector<HTMLFormElement>('.comment');
  const words = form?.querySelector('textarea');
  let hasResultFailed = false;

  function showScore() {
    find('h2 + p', element).hidden = !isAllSeen();
    // Only what can be right counts.
    const judged = [...document.querySelectorAll<HTMLElement>('form[data-task=check]')];
    if (!score || judged.length === 0) return;
    const vesks = judged.map(question => question.closest<HTMLElement>('.step')!.dataset.vesk!);
    const right = vesks.filter(vesk => visit.answers[vesk]?.result.isRight).length;
    const share = right / judged.length;
    find('b', score).textContent = `${right} / ${judged.length}`;
    score.hidden = false;
    find('h2', element).textContent =
      share === 1 ? texts.allRight : share >= 0.5 ? texts.mostRight : texts.fewRight;
    find('h2 + p', element).hidden = true;
  }

  async function sendResult(): Promise<Message> {
    await sendRest();
    showScore();
    await tell('finish');
    hasResultFailed = false;
    return [''];
  }
  async function sendComment(): Promise<Message> {
    if (isPreview) return [texts.notInPreview];
    await tell('comment', { vesk: form!.dataset.vesk, text: words!.value.trim() });
    words!.value = '';
    delete visit.drafts[COMMENT];
    keepVisit();
    return [texts.commented, 'good'];
  }

  if (words) {
    words.value = visit.drafts[COMMENT]?.text ?? '';
    words.oninput = () => {
      visit.drafts[COMMENT] = { choices: [], text: words.value };
      keepVisit();
      update();
    };
  }

  const result: Task = { label: 'send', run: sendResult };
  const comment: Task = { label: 'send', run: sendComment };
  return {
    element,
    task: () => (hasResultFailed ? result : words?.value.trim() ? comment : undefined),
    onShow() {
      showScore();
      if (!isQuiz) return;
      sendResult().catch(() => {
        hasResultFailed = true;
        if (element.hidden) return;
        say(texts.notSent, 'bad');
        update();
      });
    },
  };
}
