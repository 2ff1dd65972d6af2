import type { Language } from '@/core/texts/languages';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { starsPath } from '@/ui/widgets/starsPath';
import type { StoredUser } from '../accounts/accountRecords';
import { fullName } from '../accounts/userView';
import { PUBLIC_ORGANIZATION } from '../content/access';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { initialQuizSettings } from '../content/newPlaylist';
import { incomplete, scriptTag } from '../sites/pageScripts';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { icon } from './icons';
import { wayOut } from './learnerSession';
import { isUnready, stepsOf } from './learnerSteps';
import { learnerTexts, type LearnerTexts } from './learnerTexts';
import { logo, pageFrame } from './pageFrame';
import { quizLook } from './quizLook';
import type { Visitor } from './sharedItems';

export interface PageOptions extends Pick<Visitor, 'viewer' | 'isInApp' | 'isPreview'> {
  /** What the browser asks for. */
  language?: string;
  /** Of the page itself. */
  path: string;
}

/** As they know themselves. */
export const ownNameOf = (user: Readonly<StoredUser>) => fullName(user) || user.email || user.phone;

/** What the page's script is told. */
export interface LessonSettings {
  name: string;
  texts: LearnerTexts;
  isInApp: boolean;
  /** Nothing is counted. */
  isPreview: boolean;
  /** Who has signed in, by id. */
  viewer?: number;
  playlist?: number;
  isQuiz?: boolean;
  /** Whether learners hear which answers are right. */
  showsRight: boolean;
}

export function veskPage(vesk: Readonly<StoredVesk>, store: Store, options: PageOptions) {
  const { lang, texts } = learnerTexts(options.language);
  const steps = stepsOf(vesk, { lang, texts }, store);
  const comment = vesk.discussion_enabled ? commentForm(vesk.vesk_preview, texts) : '';
  return page({
    lang,
    texts,
    item: vesk,
    steps: steps.length ? [...steps, ...endOf(steps, texts, '', comment)] : [emptyStep(texts)],
    options,
  });
}

export function playlistPage(
  playlist: Readonly<StoredPlaylist>,
  store: Store,
  options: PageOptions,
) {
  const { lang, texts } = learnerTexts(options.language);
  const { is_quiz, settings = initialQuizSettings } = playlist;
  const vesks = [...playlist.vesk_shares]
    .sort((one, other) => placeOf(one) - placeOf(other))
    .flatMap(({ vesk }) => store.vesks.get(vesk) ?? []);
  const questionColor = is_quiz ? settings.question_color || '#FFFFFF' : undefined;
  const steps = vesks.flatMap(vesk => stepsOf(vesk, { lang, texts, questionColor }, store));
  const score =
    is_quiz && settings.show_report
      ? `<p class="score" hidden><b dir="ltr"></b>${texts.score}</p>`
      : '';
  return page({
    lang,
    texts,
    item: playlist,
    steps: [
      overviewStep(playlist, steps.length ? vesks : [], texts),
      ...steps,
      ...endOf(steps, texts, score),
    ],
    options,
    playlist: playlist.id,
    isQuiz: is_quiz,
    showsRight: !is_quiz || settings.correct_answer_indication,
    look: is_quiz ? quizLook(settings, store) : undefined,
  });
}

const placeOf = ({ playlist_section, order }: StoredPlaylist['vesk_shares'][number]) =>
  playlist_section === EPlaylistSection.INTRO ? 0 : order;

/** Drawn as a ground: a picture that is gone leaves the plain one. */
export function coverOf({ linked_cover_url }: Readonly<StoredPlaylist | StoredVesk>) {
  const address = linked_cover_url?.replace(/["\\\s]/g, encodeURIComponent);
  const picture = address ? `background-image:url("${address}")` : '';
  return `<span class="cover" style="${escapeHtml(picture)}"></span>`;
}

function overviewStep(
  playlist: Readonly<StoredPlaylist>,
  vesks: Readonly<StoredVesk>[],
  texts: LearnerTexts,
) {
  const { subject, description, linked_cover_url, is_quiz, is_linear } = playlist;
  const lessons = vesks.map(vesk => {
    const isEmpty = vesk.vesk_sections.length === 0;
    const to = is_linear || isEmpty ? 'disabled' : `data-to="${vesk.vesk_preview}"`;
    return `<li><button type="button" ${to}>${coverOf(vesk)}<bdi>${escapeHtml(vesk.subject || texts.untitled)}</bdi></button></li>`;
  });
  // The questions of a quiz are no secret list of lessons.
  const list = is_quiz ? '' : `<h3>${texts.lessons}</h3><ol>${lessons.join('')}</ol>`;
  return `<section class="step overview" data-kind="overview" ${is_linear ? 'tabindex="0"' : ''}>${linked_cover_url ? coverOf(playlist) : ''}
    <h2 dir="auto">${escapeHtml(subject || texts.untitled)}</h2><p dir="auto">${escapeHtml(description ?? '')}</p>
    ${vesks.length ? list : `<p>${texts.empty}</p>`}</section>`;
}

const stars = `<svg class="stars" viewBox="0 0 377 423" aria-hidden="true"><path d="${starsPath}"/></svg>`;

/** Nobody has seen all of what isn't there. */
const endOf = (steps: string[], texts: LearnerTexts, score: string, comment = '') =>
  steps.every(isUnready)
    ? []
    : [
        `<section class="step done" data-kind="done">${stars}${score}<h2>${texts.done}</h2><p>${texts.doneText}</p>${comment}</section>`,
      ];

const emptyStep = (texts: LearnerTexts) =>
  `<section class="step" data-kind="empty"><p class="notice">${texts.empty}</p></section>`;

const commentForm = (share: number, texts: LearnerTexts) =>
  `<form class="comment" data-vesk="${share}"><textarea name="text" dir="auto" rows="3" maxlength="1000"
    aria-label="${texts.comment}" placeholder="${texts.comment}"></textarea></form>`;

interface Page extends Pick<LessonSettings, 'texts' | 'playlist' | 'isQuiz'> {
  lang: Language;
  options: PageOptions;
  item: Readonly<StoredPlaylist | StoredVesk>;
  steps: string[];
  showsRight?: boolean;
  look?: ReturnType<typeof quizLook>;
}

/** So that nobody learns in the name of somebody else. */
function viewerLine({ viewer, isInApp, isPreview, path }: PageOptions, texts: LearnerTexts) {
  if (isPreview) return '';
  const again = `<button type="button" id="again" hidden>${texts.startAgain}</button>`;
  if (!viewer) {
    return `<p class="viewer" hidden>${texts.welcomeBack} <button type="button" id="not-you">${texts.notYou}</button> ${again}</p>`;
  }
  const name = `${texts.learningAs} <b><bdi>${escapeHtml(ownNameOf(viewer))}</bdi></b>.`;
  const rest = isInApp
    ? texts.counts
    : `<a id="not-you" href="${wayOut(path)}">${texts.notYou}</a>`;
  return `<p class="viewer">${name} ${rest} ${again}</p>`;
}

function page({ lang, item, steps, look, options, ...settings }: Page) {
  const { texts, playlist } = settings;
  const { isInApp, isPreview, viewer } = options;
  const told: LessonSettings = {
    showsRight: true,
    ...settings,
    isInApp,
    isPreview,
    viewer: viewer?.id,
    name: item.subject,
  };
  // "<" could end the script element.
  const json = JSON.stringify(told).replaceAll('<', '\\u003c');
  // Below an idea the app has a main button of its own.
  const isIdea = isInApp && item.organization === PUBLIC_ORGANIZATION;
  const body = `${isInApp ? '' : logo}<main class="${look?.className ?? ''} ${isIdea ? 'idea' : ''}">
    <header><div class="bars" role="progressbar" aria-valuemin="1"></div>${viewerLine(options, texts)}
    <h1 dir="auto" ${playlist ? 'hidden' : ''}>${escapeHtml(item.subject)}</h1></header>
    ${steps.join('')}
    <p class="said" role="status"></p>${incomplete(texts)}
    <footer><button type="button" class="round" id="back" aria-label="${texts.back}" hidden>${icon('back')}</button>
    <button type="button" class="button quiet" id="skip" hidden>${texts.next}</button>
    <button type="button" class="button" id="next" hidden></button></footer></main>
    <script type="application/json" id="settings">${json}</script>${scriptTag('lesson')}`;
  return pageFrame({
    lang,
    title: item.subject || 'Vesks',
    kind: 'lesson',
    body,
    style: look?.style,
  });
}
