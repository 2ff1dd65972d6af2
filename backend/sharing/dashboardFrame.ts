import { escapeHtml } from '../sites/sitePage';
import { fontFaces } from './learnerFonts';

interface Tab {
  name: string;
  path: string;
  isShown: boolean;
}

interface Frame {
  title: string;
  /** Markup, as is the content. */
  intro?: string;
  tabs?: Tab[];
  content: string;
  /** Without it there is no way home. */
  query?: string;
}

/** A page of the dashboard, narrow enough for a phone and for the app's preview. */
export const dashboardFrame = ({ title, intro = '', tabs = [], content, query }: Frame) => {
  const links = tabs.map(
    ({ name, path, isShown }) =>
      `<a href="/dashboard${path}${query}" ${isShown ? 'aria-current="page"' : ''}>${name}</a>`,
  );
  const home = query ? `<a class="home" href="/dashboard/${query}">Dashboard</a>` : '';
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${escapeHtml(title)}</title>
<style>${fontFaces}${style}</style>
</head>
<body><main>${home}<h1 dir="auto">${escapeHtml(title)}</h1>${intro}
${links.length ? `<nav>${links.join('')}</nav>` : ''}${content}</main><script>${script}</script></body>
</html>`;
};

// In the app's frame each page takes the place of the last: the browser's Back belongs to the app.
const script = `if (parent !== window) document.addEventListener('click', event => {
  const link = event.target.closest('a');
  if (!link) return;
  event.preventDefault();
  location.replace(link.href);
})`;

const style = `
* { box-sizing: border-box }
body { margin: 0; background: #f4f6fc; color: #313235; font: 15px/22px Rubik, system-ui, sans-serif }
main { max-width: 760px; margin: 0 auto; padding: 24px 16px 48px }
a { color: #1253fa; text-decoration: none } a:hover { text-decoration: underline }
.home { font-size: 14px }
h1 { margin: 4px 0 6px; font-size: 24px; line-height: 30px; text-wrap: balance }
h2 { margin: 0 0 14px; font-size: 16px }
p { margin: 0 0 16px; color: #5c6977 }
nav { display: flex; gap: 6px; margin: 16px 0 0; overflow-x: auto }
nav a { flex: none; padding: 8px 16px; border-radius: 20px }
nav a[aria-current] { background: #1253fa; color: #fff }
section { margin-top: 16px; padding: 20px; border-radius: 16px; background: #fff; box-shadow: 0 4px 16px #1253fa0d }
.figures { display: grid; grid-template-columns: repeat(auto-fit, minmax(104px, 1fr)); gap: 16px }
.figures b { display: block; font-size: 30px; line-height: 36px } .figures span { color: #5c6977 }
.row { display: flex; gap: 12px; align-items: center; padding: 12px 0; border-top: 1px solid #edf0f1 }
.row:first-of-type { border-top: 0 } .row > :first-child { flex: 1; min-width: 0; overflow-wrap: anywhere }
.row small { color: #5c6977 }
.bar { height: 8px; margin-top: 6px; border-radius: 4px; background: #edf0f1; overflow: hidden }
.bar i { display: block; height: 100%; border-radius: 4px; background: #1253fa } .bar i.right { background: #1b8a4b }
:focus-visible { outline: 3px solid #5685fd; outline-offset: 2px }
`;

export const figures = (values: Record<string, number | string>) =>
  `<section class="figures">${Object.entries(values)
    .map(([name, value]) => `<div><b>${value}</b><span>${name}</span></div>`)
    .join('')}</section>`;

/** `side` is markup. */
export const row = (text: string, side: string | number, below = '') =>
  `<div class="row"><div dir="auto">${text}${below}</div><span>${side}</span></div>`;

export const bar = (part: number, whole: number, isRight = false) =>
  `<div class="bar"><i class="${isRight ? 'right' : ''}" style="width:${whole ? (100 * part) / whole : 0}%"></i></div>`;
