/*
 * Turns the sections of a vesk into HTML strings, one for each step of the learner's page. Each
 * kind of section has its own drawing function, and an empty string from it means that the step is
 * left out. Films take the longest way: the state of their processing decides between a player, a
 * notice and nothing. Notices are recognized later by their opening tag, so the shared marker
 * strings must stay in step with the code that writes and looks for them. Text from records is
 * escaped where it enters the markup.
 */
import { answerLettersByLanguage, type Language } from '@/core/texts/languages';
import {
  EEnhanceType,
  EFileType,
  ESectionType,
  EUploadStatus,
  type MediaRecord,
  type SummaryCard,
  type VeskPart,
  type VeskSection,
  hasChoices,
  veskParts,
} from '@/data/content/records/veskRecords';
import { questionCardColors } from '@/data/content/question/questionCardColors';
import type { StoredVesk } from '../content/contentRecords';
import { withMedia } from '../content/veskView';
import { subtitlesOf, versionsOf } from '../processing/tasks';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { icon } from './icons';
import type { LearnerTexts } from './learnerTexts';
import { rightChoices } from './recordStep';

/**
 * What the drawing functions share: lang picks the letters of the choices, texts holds the words
 * of the page.
 */
export interface StepOptions {
  lang: Language;
  texts: LearnerTexts;
  /** Of all question cards; without it each type has its own. */
  questionColor?: string;
}

/** The sections of a vesk as steps, in the order in which learners see them. */
export const stepsOf = (vesk: Readonly<StoredVesk>, options: StepOptions, store: Store) =>
  veskParts.flatMap(type => {
    // The order comes from veskParts, not from the stored sections. If a type occurs twice, the
    // first one is taken.
    const section = vesk.vesk_sections.find(each => each.type === type);
    const content = section && contents[type](section, vesk, options, store);
    if (!content) return [];
    const name = escapeHtml(vesk.subject);
    // Cards can only be scrolled: nothing in them takes the keys.
    const keys = type === ESectionType.SUMMARY ? 'tabindex="0"' : '';
    const rule = vesk.skip_able ? '' : 'data-must';
    // Works because noticeOf alone writes this opening tag: films, questions and cards start with
    // other markup.
    const state = content.startsWith(NOTICE) ? UNREADY : '';
    // The state has to stay the last attribute, since isUnready looks for the marker directly
    // before the closing bracket.
    return `<section class="step ${type}" data-kind="${type}" data-vesk="${vesk.vesk_preview}" data-name="${name}" ${rule} ${keys}${state}>${content}</section>`;
  });

const NOTICE = '<p class="notice">';
/**
 * The leading space separates it from the attribute before, as the template puts none between keys
 * and state.
 */
const UNREADY = ' data-unready';

/** Whether a step only tells why its film isn't there. */
export const isUnready = (step: string) => step.includes(`${UNREADY}>`);

/** Empty for what has nothing to show. */
const contents: Record<VeskPart, typeof storyOf> = {
  intro: storyOf,
  // A question section may have no question yet. It then gives no step, as does a summary without
  // cards, whose joined list is empty.
  question: (section, _, options) => (section.questions[0] ? questionOf(section, options) : ''),
  summary: ({ summary_cards }) => cardsOf(summary_cards),
};

/**
 * Media that is there is shown at once. Otherwise a section without a task has nothing to wait for
 * and gives no step, while one with a task is either still processing or has failed.
 */
function storyOf(
  section: VeskSection,
  { linked_cover_url: cover, vesk_sections }: Readonly<StoredVesk>,
  options: StepOptions,
  store: Store,
): string {
  const { media, task_id } = withMedia(section, store);
  if (media) return mediaOf({ media, task: task_id, cover }, options.texts, store);
  if (!task_id) return '';
  // Only the original version counts. If another version of the film has failed, this is no reason
  // to call the film broken.
  const hasFailed = versionsOf(task_id, store).some(
    ({ enhance_type, upload_status }) =>
      enhance_type === EEnhanceType.original && upload_status === EUploadStatus.failed,
  );
  if (!hasFailed) return noticeOf(options.texts.processing);
  // Whoever has something else to learn does without it.
  const isAll = !vesk_sections.some(
    ({ type }) => type !== section.type && type !== ESectionType.CONTENT,
  );
  // With a question beside it, a failed film simply disappears from the steps. If it stands alone,
  // or only with a CONTENT section, the notice stays, so that the learner is told why.
  return isAll ? noticeOf(options.texts.broken) : '';
}

const noticeOf = (text: string) => `${NOTICE}${text}</p>`;

/** Google's pages have a bar below the slides. */
const SLIDES_RATIO = 1920 / 1240;

/**
 * What a film or picture needs to be drawn. Without a task no subtitles are looked up.
 */
interface Story {
  media: MediaRecord;
  task: string | null;
  /** Of the vesk: the film's face until it plays. */
  cover: string | null;
}

function mediaOf(story: Story, texts: LearnerTexts, store: Store) {
  const { media } = story;
  const { file_type, width, height } = media;
  // A missing or zero side gives no ratio, which also avoids dividing by zero. 1920 by 1080
  // becomes 1.7778 in the style; without a ratio the style is left out.
  const known = width && height ? width / height : undefined;
  const box = (ratio: number | undefined, content: string) =>
    `<div class="media" ${ratio ? `style="--ratio:${ratio.toFixed(4)}"` : ''}>${content}</div>`;

  switch (file_type) {
    case EFileType.IMAGE:
      return `<img class="picture" src="${escapeHtml(media.image_url ?? '')}" alt="">`;
    case EFileType.YOUTUBE: {
      // Takes the id out of the usual forms of a YouTube address: "v=abc-1", "embed/abc-1" and
      // "shorts/abc-1" all give "abc-1".
      const id = /(?:v=|youtu\.be\/|embed\/|shorts\/)([\w-]+)/.exec(media.media_url ?? '')?.[1];
      const part = `start=${media.video_start_at ?? 0}&end=${media.video_ends_at ?? ''}`;
      // The path is relative, so the frame is loaded from this host and not from YouTube directly.
      // Without limits the part reads "start=0&end=".
      const address = `/youtube/embed/${id}?${part}`;
      return box(known ?? 16 / 9, frameOf(address, 'YouTube', 'autoplay; fullscreen'));
    }
    case EFileType.GOOGLE_SLIDES:
      // The fixed ratio is used even if the record has a width and height, because the bar belongs
      // to the frame.
      return box(SLIDES_RATIO, frameOf(media.media_url ?? '', 'Google Slides', 'fullscreen'));
    default:
      return box(known, filmOf(story, texts, store));
  }
}

/**
 * The address is escaped here, so callers pass it raw. Title and allow go in unchanged and must be
 * fixed words.
 */
const frameOf = (address: string, title: string, allow: string) =>
  `<iframe src="${escapeHtml(address)}" title="${title}" allow="${allow}"></iframe>`;

/** With controls like those of the app's own player. */
function filmOf({ media, task, cover }: Story, { player }: LearnerTexts, store: Store) {
  // The first track that is both enabled and stored wins. The check for s3_url here is what
  // permits the "!" below.
  const track = task && subtitlesOf(task, store).find(({ enabled, s3_url }) => enabled && s3_url);
  const subtitles = track
    ? `<track default kind="subtitles" srclang="${escapeHtml(track.locale ?? 'en')}" src="${escapeHtml(track.s3_url!)}">`
    : '';
  const button = (action: string, label: string, signs: string) =>
    `<button type="button" class="${action}" aria-label="${label}">${signs}</button>`;
  // With preload="none" the film isn't fetched until it is played; until then the cover is seen.
  // The stored film goes before the address in media_url.
  return `<video controls playsinline preload="none" poster="${escapeHtml(cover ?? '')}" aria-label="${player.video}" src="${escapeHtml(media.s3_video_url ?? media.media_url ?? '')}">${subtitles}</video>
    <p class="spoken" dir="auto"></p>
    <button type="button" class="start" tabindex="-1" aria-hidden="true">${icon('play')}</button>
    <div class="controls" dir="ltr">
      ${button('toggle', player.play, icon('play') + icon('pause'))}<time></time>
      <input type="range" min="0" value="0" step="0.1" aria-label="${player.position}">
      ${button('sound', player.soundOff, icon('sound') + icon('silence'))}
      ${button('whole-window', player.fullscreen, icon('whole') + icon('part'))}
    </div>`;
}

/** Hebrew questions have Hebrew letters, and only they: the first letter decides, as for the direction. */
function languageOf(text: string, lang: Language) {
  // Digits, spaces and signs before the first letter are skipped: "12. " and then a Hebrew word
  // counts as Hebrew.
  if (/^\P{L}*\p{Script=Hebrew}/u.test(text)) return 'he';
  // On a Hebrew page a question in another script gets the English letters; on other pages the
  // page's own language decides.
  return lang === 'he' ? 'en' : lang;
}

/**
 * Draws only the first question of the section. Whether it has right choices decides between the
 * tasks "check" and "send", since an answer without them can't be called right or wrong.
 */
function questionOf(section: VeskSection, { lang, texts, questionColor }: StepOptions) {
  const [question] = section.questions;
  const { type, text, choices, is_multi_choice } = question;
  // Radio inputs share one name, so the browser lets only one of them be chosen.
  const input = is_multi_choice ? 'checkbox' : 'radio';
  const letters = answerLettersByLanguage[languageOf(text, lang)];
  // Sorting works in place, so a copy keeps the stored choices as they are. Letters are given
  // after sorting: orders 2, 0 and 1 get the third, first and second letter. A missing order
  // counts as 0.
  const answers = [...choices]
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    .map(
      (choice, index) =>
        `<label class="choice"><input type="${input}" name="choice" value="${choice.id}">
        <b class="letter" aria-hidden="true">${letters[index]}</b><bdi>${escapeHtml(choice.text)}</bdi></label>`,
    );
  // The limit equals the length to which the step route cuts the text, so nothing typed here gets
  // lost there.
  const words = `<textarea name="text" dir="auto" rows="5" maxlength="2000" aria-label="${texts.yourAnswer}" placeholder="${texts.yourAnswer}"></textarea>`;
  const picture = section.media?.image_url;
  // The whole step reads in the direction of its question. With a button, "Enter" sends a choice.
  return `<form class="question" dir="auto" data-task="${rightChoices(question).length ? 'check' : 'send'}"><fieldset>
    <legend class="card" style="background:${escapeHtml(questionColor ?? questionCardColors[type])}"><h2>${escapeHtml(text)}</h2>
    ${picture ? `<img src="${escapeHtml(picture)}" alt="">` : ''}</legend>
    ${is_multi_choice ? `<p><bdi>${texts.severalRight}</bdi></p>` : ''}
    ${hasChoices(type) ? answers.join('') : words}</fieldset><button hidden></button></form>`;
}

const fonts: Record<string, string> = {
  classic: 'Frank Ruhl Libre, Georgia, serif',
  typewriter: 'Fredoka, Trebuchet MS, sans-serif',
  handwriting: 'Amatic SC, Segoe Print, Comic Sans MS, cursive',
};
/**
 * Left and right become start and end, which follow the direction of the text: a "left" card in
 * Hebrew begins at the right edge.
 */
const alignments: Record<string, string> = { left: 'start', right: 'end', center: 'center' };

/**
 * Copies before sorting, as for the choices, so the stored cards keep their order.
 */
const cardsOf = (cards: SummaryCard[]) =>
  [...cards]
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    .map(({ text, color, font, align }) => {
      // As in the editor: the longer, the smaller.
      const size = Math.max(18, 30 - 4 * Math.floor(text.length / 30));
      // A text of 75 characters gets 30 - 4 * 2 = 22 pixels, and from 90 characters on it stays at
      // 18. Unknown fonts and alignments fall back to the page's font and the start.
      const style = `background:${color};font-size:${size}px;font-family:${fonts[font] ?? 'inherit'};text-align:${alignments[align] ?? 'start'}`;
      // The color comes from the record and is escaped with the whole style, so a quotation mark
      // in it can't end the attribute.
      return `<div class="card" dir="auto" style="${escapeHtml(style)}">${escapeHtml(text)}</div>`;
    })
    .join('');
