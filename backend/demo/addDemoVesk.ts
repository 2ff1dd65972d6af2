import {
  EFileType,
  EQuestionType,
  ESectionType,
  ESummaryCardFont,
  type VeskSection,
} from '@/data/content/records/veskRecords';
import { summaryCardColors } from '@/data/content/summary/summaryCardColors';
import type { StoredVesk } from '../content/contentRecords';
import { blankVesk } from '../content/newVesk';
import { addMedia } from '../media/mediaRoutes';
import { minutesAgo } from '../scenarios/dates';
import type { Backend } from '../server/Backend';
import { addDemoVideo } from './addDemoVideo';
import { coverAddress } from './covers/drawCover';
import type { DemoIntro, DemoQuestion, DemoVesk } from './DemoVesk';
import { slidesAddress } from './slidesRoutes';

const empty = { media: null, task_id: null, questions: [], summary_cards: [] };

const kinds = {
  choice: EQuestionType.MULTI_CHOICE,
  survey: EQuestionType.SURVEY,
  open: EQuestionType.OPEN_ENDED,
};

export function addDemoVesk(
  demo: DemoVesk,
  organization: number,
  usualOwner: number,
  backend: Backend,
): StoredVesk {
  const { store } = backend;
  const owner = store.users.get(demo.owner === undefined ? usualOwner : demo.owner);
  const blank = blankVesk(demo.id, organization, owner, store);
  const cover = typeof demo.cover === 'string' ? coverAddress(demo.cover) : demo.cover?.address;
  return store.vesks.put(demo.id, {
    ...blank,
    ...demo.counters,
    subject: demo.subject,
    description: demo.description ?? '',
    created_at: minutesAgo(demo.age),
    owner_name: demo.owner_name ?? blank.owner_name,
    cover_url: cover ?? null,
    linked_cover_url: cover ?? null,
    sharing_mode: demo.mode ?? blank.sharing_mode,
    is_private: demo.isPrivate ?? false,
    discussion_enabled: !demo.isWithoutDiscussion,
    branding: demo.isWithoutLogo ? { logo_url: '' } : blank.branding,
    vesk_sections: [
      ...(demo.intro ? [introSection(demo.intro, demo, organization, backend)] : []),
      ...(demo.question ? [questionSection(demo.question, backend)] : []),
      ...(demo.summary ? [summarySection(demo.summary, backend)] : []),
    ],
    use_case_tags: demo.useCases,
    industry_tags: demo.industries,
  });
}

function introSection(
  intro: DemoIntro,
  demo: DemoVesk,
  organization: number,
  backend: Backend,
): VeskSection {
  const section = { ...empty, type: ESectionType.INTRO };
  if ('clip' in intro) {
    return { ...section, task_id: addDemoVideo(intro, demo, organization, backend) };
  }
  if ('picture' in intro) {
    const image_url = coverAddress(intro.picture);
    return { ...section, media: addMedia({ file_type: EFileType.IMAGE, image_url }, backend) };
  }
  if ('youtube' in intro) {
    const [video_start_at, video_ends_at] = intro.seconds;
    const clip = { media_url: intro.youtube, video_start_at, video_ends_at };
    return { ...section, media: addMedia({ file_type: EFileType.YOUTUBE, ...clip }, backend) };
  }
  const media_url = slidesAddress(demo.id);
  const size = { width: 960, height: 569 };
  const presentation = {
    ...size,
    media_url,
    original_embed: `<iframe src="${media_url}" frameborder="0" width="${size.width}" height="${size.height}" allowfullscreen="true"></iframe>`,
    embed_version: '1',
    delayms: 3000,
    start: false,
    loop: false,
  };
  return {
    ...section,
    media: addMedia({ file_type: EFileType.GOOGLE_SLIDES, ...presentation }, backend),
  };
}

export function questionSection(
  { kind, text, answers = [] }: DemoQuestion,
  { store }: Backend,
): VeskSection {
  const choices = answers.map((answer, index) => ({
    id: store.newId('choices'),
    text: answer.replace(/^\*/, ''),
    is_correct: answer.startsWith('*'),
    order: index + 1,
  }));
  const correct = choices.filter(({ is_correct }) => is_correct);
  const question = {
    id: store.newId('questions'),
    type: kinds[kind],
    text,
    choices,
    is_multi_choice: correct.length > 1,
    correct_choice_id: correct.length === 1 ? correct[0].id : null,
  };
  return { ...empty, type: ESectionType.QUESTION, questions: [question] };
}

const fonts = Object.values(ESummaryCardFont);

function summarySection(texts: string[], { store }: Backend): VeskSection {
  const summary_cards = texts.map((text, order) => {
    const id = store.newId('summaryCards');
    return {
      id,
      text,
      font: fonts[texts.length % fonts.length],
      align: 'center' as const,
      size: 'normal',
      color: summaryCardColors[(order + texts.length) % summaryCardColors.length].cardColor,
      background: null,
      order,
    };
  });
  return { ...empty, type: ESectionType.SUMMARY, summary_cards };
}
