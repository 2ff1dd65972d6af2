import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { EFileType, ESectionType, type VeskSection } from '@/data/content/records/veskRecords';
import type { StoredPlaylist } from '../content/contentRecords';
import { blankPlaylist, initialQuizSettings } from '../content/newPlaylist';
import { blankVesk } from '../content/newVesk';
import { addMedia } from '../media/mediaRoutes';
import { minutesAgo } from '../scenarios/dates';
import type { Backend } from '../server/Backend';
import { questionSection } from './addDemoVesk';
import { coverAddress } from './covers/drawCover';
import type { DemoPlaylist, DemoQuiz } from './quillfernPlaylists';

export function addDemoPlaylist(
  demo: DemoPlaylist,
  organization: number,
  usualCreator: number,
  { store }: Backend,
) {
  const playlist = basics(demo, organization, usualCreator, store);
  const vesk_shares = demo.vesks.map((vesk, index) => ({
    id: store.newId('shares'),
    vesk,
    order: index + 1,
    playlist_section: EPlaylistSection.BODY,
  }));
  store.playlists.put(demo.id, { ...playlist, ...demo.counters, vesk_shares });
}

/** Each question is a vesk of its own, and so is the intro. */
export function addDemoQuiz(
  demo: DemoQuiz,
  organization: number,
  usualCreator: number,
  backend: Backend,
) {
  const { store } = backend;
  const quiz = basics(demo, organization, usualCreator, store);
  const content: VeskSection = {
    type: ESectionType.CONTENT,
    media: null,
    task_id: null,
    questions: [],
    summary_cards: [],
    content: { content: 'somestring' },
  };
  const addPart = (subject: string, section: VeskSection, cover: string | null) => {
    const vesk = blankVesk(
      store.newId('vesks'),
      organization,
      store.users.get(quiz.creator),
      store,
    );
    store.vesks.put(vesk.id, {
      ...vesk,
      subject,
      created_at: quiz.created_at,
      cover_url: cover,
      linked_cover_url: cover,
      vesk_sections: [content, section],
      isHidden: true,
    });
    return vesk.id;
  };

  const parts = demo.questions.map(question => ({
    vesk: addPart(question.text.slice(0, 40), questionSection(question, backend), null),
    playlist_section: EPlaylistSection.BODY as EPlaylistSection,
  }));
  if (demo.intro) {
    const image_url = coverAddress(demo.intro);
    const media = addMedia({ file_type: EFileType.IMAGE, image_url }, backend);
    const intro = { ...content, type: ESectionType.INTRO, content: undefined, media };
    const vesk = addPart(`${demo.subject}_intro`, intro, image_url);
    parts.unshift({ vesk, playlist_section: EPlaylistSection.INTRO });
  }
  const background = demo.background ? store.newId('images') : null;
  if (background && demo.background) {
    store.images.put(background, { id: background, image: coverAddress(demo.background) });
  }
  store.playlists.put(demo.id, {
    ...quiz,
    is_quiz: true,
    settings: { ...initialQuizSettings, background },
    vesk_shares: parts.map((part, index) => ({
      id: store.newId('shares'),
      order: index + 1,
      ...part,
    })),
  });
}

function basics(
  demo: DemoPlaylist | DemoQuiz,
  organization: number,
  usualCreator: number,
  store: Backend['store'],
): StoredPlaylist {
  const creator = store.users.get(demo.creator ?? usualCreator);
  const cover = demo.cover ? coverAddress(demo.cover) : null;
  return {
    ...blankPlaylist(demo.id, organization, creator, store),
    subject: demo.subject,
    description: demo.description ?? '',
    created_at: minutesAgo(demo.age),
    cover_url: cover,
    linked_cover_url: cover,
  };
}
