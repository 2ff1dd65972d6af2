import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { escapeHtml } from '../sites/sitePage';
import { learnerFrame } from './learnerFrame';
import { gateScript } from './learnerScript';
import { learnerTexts, type LearnerTexts } from './learnerTexts';
import type { Door } from './sharedItems';

/** What waits behind a door that can be opened. */
export interface Behind {
  item: Readonly<StoredVesk | StoredPlaylist>;
  /** Name of the organization. */
  sharedBy: string;
  /** Where the app stands, which has more ways to sign in. */
  app: string;
  /** Of the item, for the way back. */
  path: string;
}

const field = (name: string, type: string, label: string, autocomplete: string) =>
  `<label class="name" for="${name}">${label}</label>
  <input class="field" id="${name}" name="${name}" type="${type}" autocomplete="${autocomplete}" required dir="ltr">`;

/** What a learner sees in place of an item that isn't open to them. */
export function gatePage(door: 'closed' | 'missing', language?: string): string;
export function gatePage(
  door: Exclude<Door, 'open'>,
  language: string | undefined,
  behind: Behind,
): string;
export function gatePage(
  door: Exclude<Door, 'open'> | 'missing',
  language?: string,
  behind?: Behind,
) {
  const { lang, texts } = learnerTexts(language);
  const title = texts[door];
  const head = `<h2>${title}</h2><p>${texts[`${door}Text`]}</p>`;
  const content =
    behind && (door === 'signIn' || door === 'join')
      ? cardOf(behind, texts) + head + formOf(door, behind, texts)
      : head;
  const body = `<main><section class="step middle">${content}</section></main>`;
  return learnerFrame({ lang, title, body, script: gateScript });
}

function cardOf({ item, sharedBy }: Behind, texts: LearnerTexts) {
  const { linked_cover_url: cover, subject } = item;
  const picture = cover ? `<img src="${escapeHtml(cover)}" alt="">` : '';
  const name = subject ? `<b dir="auto">${escapeHtml(subject)}</b>` : '';
  return `<div class="shared">${picture}<div>${name}<span>${texts.sharedBy} <bdi>${escapeHtml(sharedBy)}</bdi></span></div></div>`;
}

function formOf(door: 'signIn' | 'join', behind: Behind, texts: LearnerTexts) {
  const isJoining = door === 'join';
  const fields = isJoining
    ? `<input type="hidden" name="organization" value="${behind.item.organization}">` +
      field('code', 'text', texts.code, 'one-time-code')
    : field('email', 'email', texts.email, 'username') +
      field('password', 'password', texts.password, 'current-password') +
      `<p class="forgotten">${road('signin', texts.forgotten, behind)}</p>`;
  return `<form action="/learner/${isJoining ? 'join' : 'sign-in'}" data-failed="${texts.failed}">${fields}
    <div class="said" role="alert"></div><p><button class="button" style="width:100%">${texts.next}</button></p></form>
    ${isJoining ? '' : `<p class="roads">${road('signup', texts.newAccount, behind)}${road('signin', texts.otherWays, behind)}</p>`}`;
}

/** Through the app and back: it has more ways to sign in, and makes accounts. */
const road = (action: 'signin' | 'signup', label: string, { app, path }: Behind) =>
  `<a href="${app}/?action=${action}&amp;shared=${encodeURIComponent(path)}">${label}</a>`;
