import { scriptTag } from '../sites/pageScripts';
import { escapeHtml } from '../sites/sitePage';
import { learnerTexts } from './learnerTexts';
import { logo, pageFrame } from './pageFrame';

export interface Asked {
  params: Record<string, string>;
  /** For links to other pages of the dashboard. */
  query: string;
  /** What the browser asks for. */
  language?: string;
}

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
  /** Whether it leads back to the first page. */
  hasHome?: boolean;
}

/** A page of the dashboard, narrow enough for a phone and for the app's preview. */
export function dashboardFrame(
  { query, language }: Pick<Asked, 'query' | 'language'>,
  { title, intro = '', tabs = [], content, hasHome = false }: Frame,
) {
  const { lang, t } = learnerTexts(language);
  const links = tabs.map(
    ({ name, path, isShown }) =>
      `<a href="/dashboard${path}${query}" ${isShown ? 'aria-current="page"' : ''}>${name}</a>`,
  );
  const home = hasHome
    ? `<a class="home" href="/dashboard/${query}">${t('drawerNavigator.dashboard')}</a>`
    : '';
  // In the app it stands below the app's own header.
  const brand = query.includes('isPreview') ? '' : logo;
  const body = `<main>${brand}${home}<h1><bdi>${escapeHtml(title)}</bdi></h1>${intro}
    ${links.length ? `<nav>${links.join('')}</nav>` : ''}${content}</main>${scriptTag('dashboard')}`;
  return pageFrame({ lang, title, kind: 'dashboard', body });
}

export const figures = (values: Record<string, string>) =>
  `<section class="figures">${Object.entries(values)
    .map(([name, value]) => `<div><b>${value}</b>${name}</div>`)
    .join('')}</section>`;

/** Either its rows, or a sentence that says why there are none. */
export const list = (title: string, rows: string[], nothing: string) =>
  `<section>${title && `<h2><bdi>${title}</bdi></h2>`}${rows.join('') || `<p>${nothing}</p>`}</section>`;

/** `text` and `below` are markup. */
export const row = (text: string, side: string, below = '') =>
  `<div class="row"><div><bdi>${text}</bdi>${below}</div><span>${side}</span></div>`;

export const bar = (part: number, whole: number, isRight = false) =>
  `<div class="bar"><i class="${isRight ? 'right' : ''}" style="width:${whole ? (100 * part) / whole : 0}%"></i></div>`;
