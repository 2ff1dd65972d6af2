import { learnerFrame } from './learnerFrame';
import { gateScript } from './learnerScript';
import { learnerTexts } from './learnerTexts';
import type { Door } from './sharedItems';

const field = (name: string, type: string, label: string, autocomplete: string) =>
  `<label class="name" for="${name}">${label}</label>
  <input class="field" id="${name}" name="${name}" type="${type}" autocomplete="${autocomplete}" required dir="ltr">`;

/** What a learner sees in place of an item that isn't open to them. */
export function gatePage(
  door: Exclude<Door, 'open'> | 'missing',
  language?: string,
  organization?: number,
) {
  const { lang, texts } = learnerTexts(language);
  const title = texts[door];
  const fields = {
    signIn:
      field('email', 'email', texts.email, 'username') +
      field('password', 'password', texts.password, 'current-password'),
    join:
      `<input type="hidden" name="organization" value="${organization}">` +
      field('code', 'text', texts.code, 'one-time-code'),
    closed: '',
    missing: '',
  }[door];
  const form = fields
    ? `<form action="/learner/${door === 'join' ? 'join' : 'sign-in'}" data-failed="${texts.failed}">${fields}
      <div class="said" role="alert"></div><p><button class="button" style="width:100%">${texts.next}</button></p></form>`
    : '';
  const body = `<main><section class="step middle"><h2>${title}</h2><p>${texts[`${door}Text`]}</p>${form}</section></main>`;
  return learnerFrame({ lang, title, body, script: gateScript });
}
