import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { incomplete, scriptTag } from '../sites/pageScripts';
import { escapeHtml } from '../sites/sitePage';
import { coverOf, ownNameOf } from './learnerPage';
import { wayOut } from './learnerSession';
import { learnerTexts, type LearnerTexts } from './learnerTexts';
import { logo, pageFrame } from './pageFrame';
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
  viewer?: Readonly<StoredUser>;
}

/** As in the app's forms the label stands in the empty field and gives way to what is typed. */
export const field = (name: string, type: string, label: string, autocomplete: string) =>
  `<label class="field"><input name="${name}" type="${type}" autocomplete="${autocomplete}" placeholder=" " required dir="ltr">
  <span>${label}</span></label>`;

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
  const head = `<h1>${title}</h1><p>${texts[`${door}Text`]}</p>`;
  const content =
    behind && (door === 'signIn' || door === 'join')
      ? cardOf(behind, texts) + head + formOf(door, behind, texts)
      : head;
  const body = `<main>${logo}${content}${behind ? otherAccount(behind, texts) : ''}${incomplete(texts)}</main>${scriptTag('gate')}`;
  return pageFrame({ lang, title, kind: 'gate', body });
}

/** The link may be meant for another one than who is signed in here. */
const otherAccount = ({ viewer, item, path }: Behind, texts: LearnerTexts) =>
  viewer && item.sharing_mode !== EShareMode.NO_ONE
    ? `<p class="account">${texts.signedInAs} <b><bdi>${escapeHtml(ownNameOf(viewer))}</bdi></b>.
    <a href="${wayOut(path)}">${texts.otherAccount}</a></p>`
    : '';

function cardOf({ item, sharedBy }: Behind, texts: LearnerTexts) {
  const name = item.subject ? `<b><bdi>${escapeHtml(item.subject)}</bdi></b>` : '';
  return `<div class="shared">${coverOf(item)}<div>${name}${texts.sharedBy} <bdi>${escapeHtml(sharedBy)}</bdi></div></div>`;
}

function formOf(door: 'signIn' | 'join', behind: Behind, texts: LearnerTexts) {
  const form = (action: string, refusals: string, fields: string) =>
    `<form action="/learner/${action}" data-failed="${texts.failed}" ${refusals}>${fields}
    <p class="said bad" role="alert"></p><button class="button" disabled>${texts.next}</button></form>`;

  if (door === 'join') {
    const organization = `<input type="hidden" name="organization" value="${behind.item.organization}">`;
    const code = field('code', 'text', texts.code, 'one-time-code');
    return form('join', `data-on400="${texts.wrongCode}"`, organization + code);
  }
  const fields =
    field('email', 'email', texts.email, 'username') +
    field('password', 'password', texts.password, 'current-password');
  const refusals = `data-on401="${texts.wrongPassword}" data-on403="${texts.unproved}"`;
  return `${form('sign-in', refusals, fields)}<nav>${road('signin', texts.forgotten, behind)}
    ${road('signin', texts.otherWays, behind)}${road('signup', texts.newAccount, behind)}</nav>`;
}

/** Through the app and back: it has more ways to sign in, and makes accounts. */
const road = (action: 'signin' | 'signup', label: string, { app, path }: Behind) =>
  `<a href="${app}/?action=${action}&amp;shared=${encodeURIComponent(path)}">${label}</a>`;
