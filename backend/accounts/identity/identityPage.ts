import type { StoredUser } from '../accountRecords';
import { scriptTag } from '../../sites/pageScripts';
import { EProvider } from './providers';

const NAMES = { microsoft: 'Microsoft', google: 'Google', apple: 'Apple' };
const COLOURS = { microsoft: '#2f6fb5', google: '#1a73e8', apple: '#111' };

const escape = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

const hidden = (fields: Record<string, string | undefined>) =>
  Object.entries(fields)
    .map(
      ([name, value = '']) =>
        `<input type="hidden" name="${escape(name)}" value="${escape(value)}">`,
    )
    .join('');

const page = (title: string, accent: string, body: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="no-referrer">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 16px;
    background: #f3f4f6; color: #1f2430; font: 16px/1.45 system-ui, sans-serif }
  main { width: 100%; max-width: 400px; padding: 28px 24px; background: #fff; border-radius: 16px;
    box-shadow: 0 4px 24px #0000001a }
  h1 { margin: 0 0 4px; font-size: 22px }
  p { margin: 0 0 20px; color: #5d6575; font-size: 14px }
  button, input[type=text], input[type=email] { width: 100%; min-height: 44px; padding: 10px 14px; font: inherit;
    border: 1px solid #cfd4dc; border-radius: 10px; background: #fff; color: inherit }
  button { text-align: start; cursor: pointer; margin-bottom: 8px }
  button:hover { background: #f6f7f9 }
  button small { display: block; color: #5d6575 }
  button.main { text-align: center; color: #fff; background: ${accent}; border-color: ${accent} }
  button.plain { text-align: center; border: 0; margin: 4px 0 0 }
  :focus-visible { outline: 3px solid ${accent}66; outline-offset: 1px }
  label { display: block; margin-bottom: 12px; font-size: 14px }
  label input:not([type=checkbox]) { display: block; margin-top: 4px }
  summary { cursor: pointer; padding: 12px 2px }
</style>
<main>${body}</main>
</html>`;

/** Where the user says who they are: somebody of the demo accounts, or anybody else. */
export function identityPage(
  provider: EProvider,
  asked: Record<string, string | undefined>,
  people: Readonly<StoredUser>[],
) {
  const name = NAMES[provider];
  const action = `action="/identity/${provider}/authorize" method="post"`;
  const kept = hidden(asked);
  const choices = people.map(
    ({ email, first_name, last_name }) =>
      `<button name="email" value="${escape(email!)}">${escape(`${first_name} ${last_name}`)}
        <small>${escape(email!)}</small></button>`,
  );
  const hide =
    provider === EProvider.apple
      ? '<label><input type="checkbox" name="hides_email"> Hide my e-mail address</label>'
      : '';
  return page(
    `Sign in with ${name}`,
    COLOURS[provider],
    `<h1>Sign in with ${name}</h1>
    <p>This page stands in for ${name} while you develop. Choose who you are.</p>
    <form ${action}>${kept}${choices.join('')}</form>
    <details><summary>Use another account</summary>
      <form ${action}>${kept}
        <label>E-mail address <input type="email" name="email" autocomplete="off" required></label>
        <label>First name <input type="text" name="first_name" autocomplete="off"></label>
        <label>Last name <input type="text" name="last_name" autocomplete="off"></label>
        ${hide}
        <button class="main">Continue</button>
      </form>
    </details>
    <form ${action}>${kept}<button class="plain" name="cancel" value="1">Cancel</button></form>`,
  );
}

/** Sends the answer on as a form, by itself where scripts run. */
export const postBackPage = (address: string, fields: Record<string, string>) =>
  page(
    'Back to the app',
    COLOURS.apple,
    `<form action="${escape(address)}" method="post">${hidden(fields)}
      <button class="main">Back to Vesks</button></form>
    ${scriptTag('backToApp')}`,
  );
