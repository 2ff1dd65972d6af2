import type { Language } from '@/core/texts/languages';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { starsPath } from '@/ui/widgets/starsPath';
import { PUBLIC_ORGANIZATION } from '../content/access';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { initialQuizSettings } from '../content/newPlaylist';
import { scriptTag } from '../sites/pageScripts';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { icon } from './icons';
import { stepsOf } from './learnerSteps';
import { learnerTexts, type LearnerTexts } from './learnerTexts';
import { logo, pageFrame } from './pageFrame';
import { quizLook } from './quizLook';

export interface PageOptions {
  /** What the browser asks for. */
  language?: string;
  /** The app shows the page: nothing is counted. */
  isPreview: boolean;
  /** Who has signed in, by id. */
  viewer?: number;
}

/** What the page's script is told. */
export interface LessonSettings {
  name: string;
  texts: LearnerTexts;
  isPreview: boolean;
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
    steps: [...steps, steps.length ? doneStep(texts, '', comment) : emptyStep(texts)],
    isPreview: options.isPreview,
    viewer: options.viewer,
  });
}

export function playlistPage(
  playlist: Readonly<StoredPlaylist>,
  store: Store,
  { language, isPreview, viewer }: PageOptions,
) {
  const { lang, texts } = learnerTexts(language);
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
      ...(steps.length ? [doneStep(texts, score)] : []),
    ],
    isPreview,
    viewer,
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
  return `<section class="step overview" data-kind="overview" ${is_linear ? 'tabindex="0"' : ''} hidden>${linked_cover_url ? coverOf(playlist) : ''}
    <h2 dir="auto">${escapeHtml(subject || texts.untitled)}</h2><p dir="auto">${escapeHtml(description ?? '')}</p>
    ${vesks.length ? list : `<p>${texts.empty}</p>`}</section>`;
}

const stars = `<svg class="stars" viewBox="0 0 377 423" aria-hidden="true"><path d="${starsPath}"/></svg>`;

const doneStep = (texts: LearnerTexts, score: string, comment = '') =>
  `<section class="step done" data-kind="done" hidden>${stars}${score}<h2>${texts.done}</h2><p>${texts.doneText}</p>${comment}</section>`;

const emptyStep = (texts: LearnerTexts) =>
  `<section class="step" data-kind="empty" hidden><p class="notice">${texts.empty}</p></section>`;

const commentForm = (share: number, texts: LearnerTexts) =>
  `<form class="comment" data-vesk="${share}"><textarea name="text" dir="auto" rows="3" maxlength="1000"
    aria-label="${texts.comment}" placeholder="${texts.comment}"></textarea></form>`;

interface Page extends Omit<LessonSettings, 'name' | 'showsRight'> {
  lang: Language;
  item: Readonly<StoredPlaylist | StoredVesk>;
  steps: string[];
  showsRight?: boolean;
  look?: ReturnType<typeof quizLook>;
}

function page({ lang, item, steps, look, ...settings }: Page) {
  const { texts, isPreview } = settings;
  const told: LessonSettings = { showsRight: true, ...settings, name: item.subject };
  // "<" could end the script element.
  const json = JSON.stringify(told).replaceAll('<', '\\u003c');
  // Below an idea the app has a main button of its own.
  const isIdea = isPreview && item.organization === PUBLIC_ORGANIZATION;
  const body = `${isPreview ? '' : logo}<main class="${look?.className ?? ''} ${isIdea ? 'idea' : ''}">
    <header><div class="bars" role="progressbar" aria-valuemin="1"></div><h1 dir="auto"></h1></header>
    ${steps.join('')}
    <p class="said" role="status"></p>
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
