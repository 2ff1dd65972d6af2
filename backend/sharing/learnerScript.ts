/** Runs in the learner's browser: leads through the steps and tells the server of each. */
export const learnerScript = `
const settings = JSON.parse(document.body.querySelector('#settings').textContent);
const steps = [...document.querySelectorAll('.step')];
const [title, bars] = ['h1', '.bars'].map(each => document.querySelector(each));
const [back, next] = ['#back', '#next'].map(each => document.querySelector(each));
const query = new URLSearchParams(location.search);
const seen = new Set();
let current = 0;

// Guests keep their number, so that a second visit is no second learner.
let guest = 0;
try { guest = Number(localStorage.getItem('guest')) } catch {}
if (!guest) {
  guest = 1e9 + Math.floor(Math.random() * 1e9);
  try { localStorage.setItem('guest', guest) } catch {}
}

// A reload goes on where the learner was, and opens no answer again. The next visit begins anew.
const visit = 'visit ' + location.pathname;
let progress = { step: 0, answers: {} };
if (!settings.isPreview) try { progress = JSON.parse(sessionStorage.getItem(visit)) ?? progress } catch {}
function keep() {
  if (!settings.isPreview) try { sessionStorage.setItem(visit, JSON.stringify(progress)) } catch {}
}

// Words that are typed and not sent yet outlive a reload, too.
progress.typed ??= {};
function keepTyped(field, name) {
  field.value = progress.typed[name] ?? '';
  field.addEventListener('input', () => {
    progress.typed[name] = field.value;
    keep();
  });
}

async function tell(kind, fields) {
  const body = { kind, guest, playlist: settings.playlist, ...fields };
  if (settings.isPreview) Object.assign(body, { isPreview: true, token: query.get('token') });
  const answer = await fetch('/learner/steps', {
    method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(answer.status);
  return answer.json();
}

function show(index) {
  steps[current].querySelectorAll('video').forEach(video => video.pause());
  const isForward = index > current;
  current = index;
  const step = steps[index];
  steps.forEach(each => { each.hidden = each !== step });
  // More than these would be dots.
  const count = Math.min(steps.length, 12);
  bars.replaceChildren(...Array.from({ length: count }, (_, place) => {
    const bar = document.createElement('i');
    bar.className = place / count < (index + 1) / steps.length ? 'on' : '';
    return bar;
  }));
  title.textContent = (!settings.isQuiz && step.dataset.name) || settings.name;
  back.hidden = index === 0;
  const isLast = index === steps.length - 1;
  next.hidden = isLast;
  next.textContent = step.dataset.kind === 'overview' ? settings.texts.begin
    : index === steps.length - 2 ? settings.texts.finish : settings.texts.next;
  progress.step = index;
  keep();
  if (isForward) step.querySelector('video')?.play().catch(() => {});
  const { vesk, kind } = step.dataset;
  if (vesk && !seen.has(vesk)) {
    seen.add(vesk);
    tell('view', { vesk }).catch(() => seen.delete(vesk));
  }
  if (kind === 'done') {
    const score = step.querySelector('.score');
    const judged = [...document.querySelectorAll('form.question[data-judged]')];
    const isRight = form => progress.answers[form.closest('.step').dataset.vesk]?.result.isRight;
    if (score) score.textContent = judged.filter(isRight).length + ' / ' + judged.length;
    if (settings.playlist) tell('finish', {}).catch(() => {});
  }
}

back.onclick = () => show(current - 1);
next.onclick = () => {
  const form = steps[current].querySelector('form.question');
  // An answer that was only chosen is sent, too, and its result seen. After a failure the next
  // press tries again, but nobody is held up for longer.
  const tries = Number(form?.dataset.tries ?? 0);
  if (form && !form.dataset.sent && tries < 2 && !form.querySelector('button').disabled) {
    form.dataset.tries = tries + 1;
    form.requestSubmit();
    return;
  }
  show(current + 1);
};
document.querySelectorAll('[data-to]').forEach(button => {
  button.onclick = () => show(steps.findIndex(step => step.dataset.vesk === button.dataset.to));
});
document.querySelector('#again')?.addEventListener('click', () => show(0));

document.querySelectorAll('form.question').forEach(form => {
  const [said, button] = ['.said', 'button'].map(each => form.querySelector(each));
  const chosen = () => [...form.querySelectorAll(':checked')].map(input => Number(input.value));
  const text = () => form.elements.text?.value.trim() ?? '';
  form.oninput = () => { button.disabled = !chosen().length && !text() };
  const { vesk } = form.closest('.step').dataset;
  function close({ isRight, right }) {
    form.querySelector('fieldset').disabled = true;
    form.dataset.sent = 'yes';
    button.hidden = true;
    const isShown = isRight !== null && settings.showsRight;
    if (isShown) form.querySelectorAll('.choice').forEach(choice => {
      const input = choice.querySelector('input');
      const isGood = right.includes(Number(input.value));
      if (isGood || input.checked) choice.classList.add(isGood ? 'good' : 'bad');
    });
    said.textContent = settings.texts[!isShown ? 'thanks' : isRight ? 'right' : 'wrong'];
  }
  if (form.elements.text) {
    keepTyped(form.elements.text, vesk);
    button.disabled = !text();
  }
  const before = progress.answers[vesk];
  // The question may have been changed since.
  const inputs = [...form.querySelectorAll('.choice input')];
  if (before && before.choices.every(id => inputs.some(input => Number(input.value) === id))) {
    inputs.forEach(input => { input.checked = before.choices.includes(Number(input.value)) });
    if (form.elements.text) form.elements.text.value = before.text;
    close(before.result);
  } else delete progress.answers[vesk];
  form.onsubmit = async event => {
    event.preventDefault();
    button.disabled = true;
    const given = { choices: chosen(), text: text() };
    try {
      const result = await tell('answer', { vesk, ...given });
      progress.answers[vesk] = { ...given, result };
      keep();
      close(result);
    } catch {
      said.textContent = settings.texts.failed;
      button.disabled = false;
    }
  };
});

const comment = document.querySelector('#comment');
if (comment) keepTyped(comment.elements.text, 'comment');
comment?.addEventListener('submit', async event => {
  event.preventDefault();
  const form = event.target, said = form.querySelector('.said'), button = form.querySelector('button');
  const text = form.elements.text.value.trim();
  if (!text) return;
  button.disabled = true;
  try {
    await tell('comment', { vesk: form.dataset.vesk, text });
    form.elements.text.value = '';
    delete progress.typed.comment;
    keep();
    said.textContent = settings.texts.commented;
  } catch {
    said.textContent = settings.texts.failed;
  }
  button.disabled = false;
});

show(Math.min(progress.step, steps.length - 1));
// The app listens to what happens on an explore vesk.
if (settings.isPreview && parent !== window) {
  parent.postMessage({ action: 'event', data: { event: 'page_opened', page: location.pathname } }, '*');
}
`;

/** For the pages in front of a closed item: sends the form, then opens the item. */
export const gateScript = `
document.querySelector('form')?.addEventListener('submit', async event => {
  event.preventDefault();
  const form = event.target, button = form.querySelector('button');
  button.disabled = true;
  const answer = await fetch(form.action, {
    method: 'POST', headers: { 'content-type': 'application/json' },
    body: JSON.stringify(Object.fromEntries(new FormData(form))),
  }).catch(() => null);
  if (answer?.ok) return location.reload();
  // Whatever stands before a failed server may answer with a page.
  const told = await answer?.json().catch(() => null);
  form.querySelector('.said').textContent = told?.message ?? form.dataset.failed;
  button.disabled = false;
});
`;
