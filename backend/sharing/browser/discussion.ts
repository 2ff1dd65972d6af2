import './clicks';
import { showOwnDays } from './days';
import { find } from './find';
import { onSubmit, sendForm } from './sendForm';

/** A half-written comment, by vesk and writer: the app may close the page over it. */
const field = document.querySelector('textarea');
const key = `comment ${location.pathname} ${field?.dataset.writer}`;

function keepDraft(text: string) {
  try {
    if (text) localStorage.setItem(key, text);
    else localStorage.removeItem(key);
  } catch {
    // Some browsers keep nothing for pages in other pages.
  }
}

function readDraft() {
  try {
    return localStorage.getItem(key) ?? '';
  } catch {
    return '';
  }
}

if (field) {
  const keep = () => keepDraft(field.value);
  field.value ||= readDraft();
  // Some of it was perhaps typed before this script came.
  keep();
  field.addEventListener('input', keep);
}

/** A sent comment stands above the others, as the server draws it. */
onSubmit(async form => {
  const { comment } = await sendForm<{ comment: string }>(form);
  find('.comments').insertAdjacentHTML('afterbegin', comment);
  showOwnDays();
  form.reset();
  keepDraft('');
});
