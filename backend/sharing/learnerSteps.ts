import {
  EEnhanceType,
  EFileType,
  ESectionType,
  EUploadStatus,
  type MediaRecord,
  type QuestionRecord,
  type SummaryCard,
  type VeskSection,
  hasChoices,
  hasRightAnswer,
} from '@/data/content/records/veskRecords';
import type { StoredVesk } from '../content/contentRecords';
import { withMedia } from '../content/veskView';
import { subtitlesOf, versionsOf } from '../processing/tasks';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import type { LearnerTexts } from './learnerTexts';

const learnable: string[] = [ESectionType.INTRO, ESectionType.QUESTION, ESectionType.SUMMARY];

/** The sections of a vesk as steps, in the order in which learners see them. */
export const stepsOf = (vesk: Readonly<StoredVesk>, texts: LearnerTexts, store: Store) =>
  learnable.flatMap(type => {
    const section = vesk.vesk_sections.find(each => each.type === type);
    const content = section && contentOf(section, texts, store);
    if (!content) return [];
    const kind = type === ESectionType.INTRO ? 'step stage' : 'step';
    const about = `data-kind="${type}" data-vesk="${vesk.vesk_preview}" data-name="${escapeHtml(vesk.subject)}"`;
    return `<section class="${kind}" ${about} hidden>${content}</section>`;
  });

function contentOf(section: VeskSection, texts: LearnerTexts, store: Store) {
  if (section.type === ESectionType.SUMMARY) return cardsOf(section.summary_cards);
  if (section.type === ESectionType.QUESTION) {
    return section.questions[0] && questionOf(section.questions[0], texts);
  }
  const { media, task_id } = withMedia(section, store);
  if (media) return mediaOf(media, task_id, store);
  if (!task_id) return '';
  const hasFailed = versionsOf(task_id, store).some(
    ({ enhance_type, upload_status }) =>
      enhance_type === EEnhanceType.original && upload_status === EUploadStatus.failed,
  );
  return `<p>${hasFailed ? texts.broken : texts.processing}</p>`;
}

function mediaOf(media: MediaRecord, task: string | null, store: Store) {
  const address = escapeHtml(media.s3_video_url ?? media.media_url ?? '');
  switch (media.file_type) {
    case EFileType.IMAGE:
      return `<img src="${escapeHtml(media.image_url ?? '')}" alt="">`;
    case EFileType.YOUTUBE: {
      const id = /(?:v=|youtu\.be\/|embed\/|shorts\/)([\w-]+)/.exec(media.media_url ?? '')?.[1];
      const part = `start=${media.video_start_at ?? 0}&end=${media.video_ends_at ?? ''}`;
      return `<iframe src="/youtube/embed/${id}?${part}" title="YouTube" allow="autoplay; fullscreen"></iframe>`;
    }
    case EFileType.GOOGLE_SLIDES:
      return `<iframe src="${address}" title="Google Slides" allow="fullscreen"></iframe>`;
    default: {
      const track =
        task && subtitlesOf(task, store).find(({ enabled, s3_url }) => enabled && s3_url);
      const subtitles = track
        ? `<track default kind="subtitles" srclang="${escapeHtml(track.locale ?? 'en')}" src="${escapeHtml(track.s3_url!)}">`
        : '';
      return `<video controls playsinline preload="metadata" src="${address}">${subtitles}</video>`;
    }
  }
}

function questionOf({ type, text, choices, is_multi_choice }: QuestionRecord, texts: LearnerTexts) {
  const input = is_multi_choice ? 'checkbox' : 'radio';
  const answers = choices.map(
    choice =>
      `<label class="choice"><input type="${input}" name="choice" value="${choice.id}"><span dir="auto">${escapeHtml(choice.text)}</span></label>`,
  );
  const fields = !hasChoices(type)
    ? `<fieldset><textarea name="text" dir="auto" rows="5" maxlength="2000" aria-label="${texts.yourAnswer}" placeholder="${texts.yourAnswer}"></textarea></fieldset>`
    : `<fieldset>${answers.join('')}</fieldset>`;
  const hint = is_multi_choice ? `<p>${texts.severalRight}</p>` : '';
  const send = hasRightAnswer(type) ? texts.check : texts.send;
  const judged = hasRightAnswer(type) && choices.some(({ is_correct }) => is_correct);
  return `<form class="question"${judged ? ' data-judged' : ''}><h2 dir="auto">${escapeHtml(text)}</h2>${hint}${fields}
    <div class="said" role="status"></div><button class="button" disabled>${send}</button></form>`;
}

const fonts: Record<string, string> = {
  classic: 'Frank Ruhl Libre, Georgia, serif',
  typewriter: 'Fredoka, Trebuchet MS, sans-serif',
  handwriting: 'Amatic SC, Segoe Print, Comic Sans MS, cursive',
};
const alignments: Record<string, string> = { left: 'start', right: 'end', center: 'center' };

const cardsOf = (cards: SummaryCard[]) =>
  cards.length > 0 &&
  `<div class="cards">${[...cards]
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    .map(({ text, color, font, align }) => {
      const style = `background:${color};font-family:${fonts[font] ?? 'inherit'};text-align:${alignments[align] ?? 'start'}`;
      return `<div class="card" dir="auto" style="${escapeHtml(style)}">${escapeHtml(text)}</div>`;
    })
    .join('')}</div>`;
