import type { Language } from '@/core/texts/languages';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { initialQuizSettings } from '../content/newPlaylist';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { learnerFrame } from './learnerFrame';
import { learnerScript } from './learnerScript';
import { stepsOf } from './learnerSteps';
import { learnerTexts, type LearnerTexts } from './learnerTexts';

interface Options {
  /** What the browser asks for. */
  language?: string;
  /** The app shows the page: nothing is counted. */
  isPreview: boolean;
}

export function veskPage(vesk: Readonly<StoredVesk>, store: Store, options: Options) {
  const { lang, texts } = learnerTexts(options.language);
  const steps = stepsOf(vesk, texts, store);
  const comment = vesk.discussion_enabled ? commentForm(vesk.vesk_preview, texts) : '';
  return page({
    lang,
    texts,
    name: vesk.subject,
    steps: [...steps, doneStep(steps, texts, comment)],
    isPreview: options.isPreview,
  });
}

export function playlistPage(
  playlist: Readonly<StoredPlaylist>,
  store: Store,
  { language, isPreview }: Options,
) {
  const { lang, texts } = learnerTexts(language);
  const { is_quiz, settings = initialQuizSettings } = playlist;
  const vesks = [...playlist.vesk_shares]
    .sort((one, other) => placeOf(one) - placeOf(other))
    .flatMap(({ vesk }) => store.vesks.get(vesk) ?? []);
  const steps = vesks.flatMap(vesk => stepsOf(vesk, texts, store));
  const score =
    is_quiz && settings.show_report
      ? `<div class="score" dir="ltr"></div><p>${texts.score}</p>`
      : '';
  return page({
    lang,
    texts,
    name: playlist.subject,
    steps: [
      overviewStep(playlist, steps.length ? vesks : [], texts),
      ...steps,
      ...(steps.length ? [doneStep(steps, texts, score)] : []),
    ],
    isPreview,
    playlist: playlist.id,
    isQuiz: is_quiz,
    showsRight: !is_quiz || settings.correct_answer_indication,
    style: is_quiz ? quizStyle(settings, store) : undefined,
  });
}

const placeOf = ({ playlist_section, order }: StoredPlaylist['vesk_shares'][number]) =>
  playlist_section === EPlaylistSection.INTRO ? 0 : order;

function quizStyle({ background, background_color }: typeof initialQuizSettings, store: Store) {
  const image = store.images.get(background)?.image;
  const color = background_color || '#FFFCF9';
  const isDark =
    parseInt(color.slice(1, 3), 16) * 0.3 + parseInt(color.slice(3, 5), 16) * 0.6 < 110;
  const ground = image ? `linear-gradient(#ffffffcc, #ffffffcc), url("${image}")` : color;
  return `--quiz: ${ground}; color: ${isDark && !image ? '#fff' : '#313235'}`;
}

function overviewStep(
  { subject, description, linked_cover_url, is_quiz, is_linear }: Readonly<StoredPlaylist>,
  vesks: Readonly<StoredVesk>[],
  texts: LearnerTexts,
) {
  const cover = linked_cover_url
    ? `<img class="cover" src="${escapeHtml(linked_cover_url)}" alt="">`
    : '';
  const lessons = vesks.map(vesk => {
    const picture = vesk.linked_cover_url
      ? `<img src="${escapeHtml(vesk.linked_cover_url)}" alt="">`
      : '<i></i>';
    const isEmpty = vesk.vesk_sections.length === 0;
    const to = is_linear || isEmpty ? 'disabled' : `data-to="${vesk.vesk_preview}"`;
    return `<li><button type="button" ${to}>${picture}<span dir="auto">${escapeHtml(vesk.subject || texts.untitled)}</span></button></li>`;
  });
  // The questions of a quiz are no secret list of lessons.
  const list = is_quiz ? '' : `<p>${texts.lessons}</p><ol class="lessons">${lessons.join('')}</ol>`;
  return `<section class="step" data-kind="overview" hidden>${cover}<h2 dir="auto">${escapeHtml(subject)}</h2>
    <p dir="auto">${escapeHtml(description ?? '')}</p>${vesks.length ? list : `<p>${texts.empty}</p>`}</section>`;
}

const doneStep = (steps: string[], texts: LearnerTexts, extra: string) =>
  steps.length
    ? `<section class="step middle" data-kind="done" hidden><h2>${texts.done}</h2><p>${texts.doneText}</p>
      ${extra}<p><button type="button" class="button quiet" id="again">${texts.again}</button></p></section>`
    : `<section class="step middle" data-kind="empty" hidden><p>${texts.empty}</p></section>`;

const commentForm = (share: number, texts: LearnerTexts) =>
  `<form id="comment" data-vesk="${share}"><textarea name="text" dir="auto" rows="3" maxlength="1000"
    aria-label="${texts.comment}" placeholder="${texts.comment}"></textarea>
    <div class="said" role="status"></div><p><button class="button">${texts.send}</button></p></form>`;

interface Page {
  lang: Language;
  texts: LearnerTexts;
  name: string;
  steps: string[];
  isPreview: boolean;
  playlist?: number;
  isQuiz?: boolean;
  showsRight?: boolean;
  style?: string;
}

function page({ lang, texts, name, steps, style, showsRight = true, ...settings }: Page) {
  // "<" could end the script element.
  const json = JSON.stringify({ ...settings, name, showsRight, texts }).replaceAll('<', '\\u003c');
  const body = `<main${style ? ' class="quiz"' : ''}>
    <header><div class="bars" aria-hidden="true"></div><h1 dir="auto"></h1></header>
    ${steps.join('')}
    <footer><button type="button" class="button quiet" id="back">${texts.back}</button>
    <button type="button" class="button" id="next"></button></footer></main>
    <script type="application/json" id="settings">${json}</script>`;
  return learnerFrame({ lang, title: name || 'Vesks', body, style, script: learnerScript });
}
