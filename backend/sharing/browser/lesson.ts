import './clicks';
import { doneStep } from './done';
import { filmStep } from './film';
import { find } from './find';
import { forgetGuest, guest } from './guest';
import { questionStep } from './question';
import { say, type Message } from './said';
import { settings } from './settings';
import type { Step } from './Step';
import { tell } from './tell';
import { beginAnew, isOpened, keepVisit, visit } from './visit';

const { texts, name, isInApp, isQuiz, viewer } = settings;
const [title, bars] = [find('h1'), find('.bars')];
const [back, skip, next] = ['#back', '#skip', '#next'].map(each => find<HTMLButtonElement>(each));

function asStep(element: HTMLElement): Step {
  if (element.querySelector('form.question')) return questionStep(element, drawButtons);
  if (element.querySelector('video')) return filmStep(element, drawButtons);
  if (element.dataset.kind === 'done')
    return doneStep(element, drawButtons, { isAllSeen, sendRest });
  return { element, isDone: () => !isUnready(element) };
}

const isUnready = ({ dataset }: HTMLElement) => 'unready' in dataset;
const isAllSeen = () => steps.every(({ isDone }) => isDone?.() !== false);

/** Answers that one went on without, as the connection was gone. */
async function sendRest() {
  for (const { task } of steps.slice(0, current)) await task?.()?.run();
}

const steps = [...document.querySelectorAll<HTMLElement>('.step')].map(asStep);
const last = steps.length - 1;
let current = 0;
let isBusy = false;
/** What was to be sent has failed: one may go on without it. */
let hasFailed = false;

/** Steps can be removed or added while somebody learns: a place is a vesk and a part of it. */
const placeOf = ({ element: { dataset } }: Step) => `${dataset.vesk ?? ''} ${dataset.kind}`;
const findPlace = (place: unknown) => steps.findIndex(step => placeOf(step) === place);

const MOST_BARS = 12;
bars.append(
  ...Array.from({ length: Math.min(steps.length, MOST_BARS) }, () => document.createElement('i')),
);

function drawHeader() {
  const { kind, name: veskName } = steps[current].element.dataset;
  title.textContent = (!isQuiz && veskName) || name;
  // The first page says it large.
  title.hidden = kind === 'overview';
  [...bars.children].forEach((bar, place, { length }) =>
    bar.classList.toggle('on', place / length < (current + 1) / steps.length),
  );
  bars.ariaLabel = name;
  bars.ariaValueMax = String(steps.length);
  bars.ariaValueNow = String(current + 1);
}

function nameOfNext() {
  const { kind } = steps[current].element.dataset;
  if (kind === 'overview') return texts.begin;
  if (current === last) return texts.again;
  return current === last - 1 ? texts.finish : texts.next;
}

/** One main button: it sends what there is to send, and else leads on. */
function drawButtons() {
  const step = steps[current];
  const task = step.task?.();
  const isQuiet = !task && (current === last || step.isDone?.() === false);
  next.textContent = task ? texts[task.label] : nameOfNext();
  next.classList.toggle('quiet', isQuiet);
  next.ariaBusy = String(isBusy);
  next.hidden = steps.length === 1;
  back.hidden = current === 0;
  skip.hidden = !task || !hasFailed || current === last || isHeld(step);
  skip.textContent = nameOfNext();
}

function show(index: number) {
  steps[current].onLeave?.();
  const isForward = index > current;
  document.body.dataset.way = index === current ? '' : isForward ? 'on' : 'back';
  current = index;
  hasFailed = false;
  say('');
  const step = steps[index];
  for (const each of steps) each.element.hidden = each !== step;
  visit.place = { step: placeOf(step), index };
  visit.isFinished ||= index === last;
  keepVisit();
  drawHeader();
  step.onShow?.(isForward);
  drawButtons();
  tellView(step.element);
  if (!isQuiz || index < last) sendRest().catch(() => undefined); // The next step tries again.
}

const seen = new Set<string>();
/** Of a playlist its first page counts, too. */
function tellView(element: HTMLElement) {
  const { vesk = '', kind } = element.dataset;
  if (isUnready(element) || (!vesk && kind !== 'overview') || seen.has(vesk)) return;
  seen.add(vesk);
  // The next step of this vesk tries again.
  tell('view', { vesk }).catch(() => seen.delete(vesk));
}

/** Who listens or goes by keys starts at the head of the new step. */
function focusStep() {
  const { element } = steps[current];
  const head = element.querySelector<HTMLElement>('h2') ?? title;
  head.tabIndex = -1;
  head.focus({ preventScroll: true });
}

// The browser's Back goes one step back, too. In the app's frame it belongs to the app.
interface Entry {
  place: string;
  /** How many steps of this page lie before it. */
  depth: number;
}
const entry = () => history.state as Entry | null;

function goTo(index: number) {
  show(index);
  const state: Entry = { place: placeOf(steps[index]), depth: (entry()?.depth ?? 0) + 1 };
  if (!isInApp) history.pushState(state, '');
  focusStep();
}
function goBack() {
  if (entry()?.depth) return history.back();
  show(current - 1);
  focusStep();
}
addEventListener('popstate', ({ state }: PopStateEvent) => {
  const index = findPlace((state as Entry | null)?.place);
  show(Math.max(index, 0));
  focusStep();
});

/** Its creator wants no part to be left out. A film that isn't there holds nobody. */
const isHeld = ({ element, isDone }: Step) =>
  'must' in element.dataset && !isUnready(element) && isDone?.() === false;

async function press() {
  const step = steps[current];
  const task = step.task?.();
  if (isBusy) return;
  if (!task && current === last) return beginAnew();
  if (!task && isHeld(step)) {
    return say(step.element.dataset.kind === 'question' ? texts.answerFirst : texts.watchFirst);
  }
  if (!task) return goTo(current + 1);
  isBusy = true;
  drawButtons();
  let message: Message = [texts.notSent, 'bad'];
  let isSent = false;
  try {
    message = await task.run();
    isSent = true;
  } catch {
    // It is all still there for the next try.
  }
  isBusy = false;
  // Who has gone on meanwhile is told when they come back.
  if (step === steps[current]) {
    hasFailed = !isSent;
    say(...message);
  }
  drawButtons();
  // An answer that was sent by "Enter" takes no keys any more.
  if (document.activeElement?.matches('body, :disabled')) next.focus();
}

next.onclick = press;
skip.onclick = () => goTo(current + 1);
back.onclick = goBack;
document.addEventListener('submit', event => {
  event.preventDefault();
  // "Enter" on an answer that isn't chosen leaves no question out.
  if (steps[current].task?.()) void press();
});
for (const button of document.querySelectorAll<HTMLButtonElement>('[data-to]')) {
  button.onclick = () =>
    goTo(steps.findIndex(({ element }) => element.dataset.vesk === button.dataset.to));
}

const { place } = visit;
const known = findPlace(place?.step);
const start = known >= 0 ? known : Math.min(place?.index ?? 0, last);
// Whoever comes back goes on behind the question that is answered.
const isAnswered = steps[start].element.dataset.kind === 'question' && steps[start].isDone?.();
show(isOpened && isAnswered && start < last ? start + 1 : start);

// Who comes back may be somebody else at the same device.
const viewerLine = document.querySelector<HTMLElement>('.viewer');
if (viewerLine) {
  viewerLine.hidden = viewer === undefined && !guest.isKnown;
  const [notYou, again] = ['#not-you', '#again'].map(each => viewerLine.querySelector(each));
  notYou?.addEventListener('click', () => {
    forgetGuest();
    if (viewer === undefined) location.reload();
  });
  (again as HTMLElement).hidden = !isOpened || current === 0;
  again?.addEventListener('click', beginAnew);
}
if (!isInApp) {
  history.replaceState({ place: placeOf(steps[current]), depth: entry()?.depth ?? 0 }, '');
}

// The app listens to what happens on an explore vesk.
if (isInApp && parent !== window) {
  const data = { event: 'page_opened', page: location.pathname };
  parent.postMessage({ action: 'event', data }, '*');
}
