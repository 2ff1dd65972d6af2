import { find } from './find';
import { say, type Message } from './said';
import { settings } from './settings';
import type { Step, Task } from './Step';
import { tell } from './tell';
import { keepVisit, visit, type Given, type Judged } from './visit';

const { texts, showsRight } = settings;

/** A question: what is chosen or typed is kept until it is sent, and its answer stays closed. */
export function questionStep(element: HTMLElement, update: () => void): Step {
  const form = find<HTMLFormElement>('form', element);
  const fieldset = find<HTMLFieldSetElement>('fieldset', form);
  const words = form.querySelector('textarea');
  const inputs = [...form.querySelectorAll<HTMLInputElement>('.choice input')];
  const vesk = element.dataset.vesk!;

  const read = (): Given => ({
    choices: inputs.filter(({ checked }) => checked).map(({ value }) => Number(value)),
    text: words?.value.trim() ?? '',
  });
  function write({ choices, text }: Given) {
    for (const input of inputs) input.checked = choices.includes(Number(input.value));
    if (words) words.value = text;
  }

  function mark({ isRight, right }: Judged) {
    if (isRight === null || !showsRight) return;
    for (const input of inputs) {
      const isGood = right.includes(Number(input.value));
      if (!isGood && !input.checked) continue;
      const row = input.closest('.choice')!;
      row.classList.add(isGood ? 'good' : 'bad');
      row.classList.toggle('missed', !input.checked);
      const verdict = document.createElement('small');
      verdict.textContent = isGood ? texts.rightAnswer : texts.yourAnswer;
      row.append(verdict);
    }
  }
  function resultOf({ isRight, right }: Judged): Message {
    if (isRight === null || !showsRight) return [texts.thanks];
    if (isRight) return [texts.right, 'good'];
    const names = inputs
      .filter(({ value }) => right.includes(Number(value)))
      // Isolated, as they may run the other way than the sentence.
      .map(input => `\u2068${find('bdi', input.parentElement!).textContent}\u2069`);
    const label = right.length > 1 ? texts.rightAnswers : texts.rightAnswer;
    return [`${texts.wrong} ${label}: ${names.join(' · ')}`, 'bad'];
  }

  const answer = () => visit.answers[vesk];
  function close() {
    fieldset.disabled = true;
    mark(answer().result);
  }
  async function send() {
    const given = read();
    const result = await tell<Judged>('answer', { vesk, ...given });
    visit.answers[vesk] = { ...given, result };
    delete visit.drafts[vesk];
    keepVisit();
    close();
    return resultOf(result);
  }

  // The question may have been changed since.
  const ids = inputs.map(({ value }) => Number(value));
  const before = answer() ?? visit.drafts[vesk];
  if (before?.choices.every(id => ids.includes(id))) write(before);
  else delete visit.answers[vesk];
  if (answer()) close();

  form.oninput = () => {
    visit.drafts[vesk] = read();
    keepVisit();
    update();
  };

  const task: Task = { label: form.dataset.task as Task['label'], run: send };
  const hasAnswer = () => {
    const { choices, text } = read();
    return choices.length > 0 || text !== '';
  };
  return {
    element,
    task: () => (!answer() && hasAnswer() ? task : undefined),
    isDone: () => Boolean(answer()),
    onShow: () => answer() && say(...resultOf(answer().result)),
  };
}
