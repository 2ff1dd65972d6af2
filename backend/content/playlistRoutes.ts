import type { StoredUser } from '../accounts/accountRecords';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { editable, readable } from './access';
import type { StoredPlaylist, StoredQuizSettings } from './contentRecords';
import { initialQuizSettings, newPlaylist } from './newPlaylist';
import { writablePlaylistFields } from './playlistFields';
import { asPlaylistRecord } from './playlistView';
import { findImage } from './sentFiles';
import { flagOf } from './veskFields';
import { colorOf } from './veskSections';

/** Playlists and quizzes alike. */
export const playlistRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/playlists/:id/', async request =>
    asPlaylistRecord(readable('playlist', request, store), store),
  );

  app.post('/api/playlists/', async (request, reply) => {
    const sent = bodyOf(request);
    const creator = signedInUser(request, store);
    const blank = newPlaylist(wholeNumber(sent.organization, 'organization'), creator, store);
    const playlist = { ...blank, ...writablePlaylistFields(sent, blank, creator, store) };
    store.playlists.put(blank.id, playlist);
    return reply.status(201).send(asPlaylistRecord(playlist, store));
  });

  app.patch('/api/playlists/:id/', async request => {
    const before = editable('playlist', request, store);
    const user = signedInUser(request, store);
    const fields = writablePlaylistFields(bodyOf(request), before, user, store);
    return asPlaylistRecord(store.playlists.change(before.id, fields), store);
  });

  app.delete('/api/playlists/:id/', async (request, reply) => {
    store.playlists.remove(editable('playlist', request, store).id);
    return reply.status(204).send();
  });

  app.get('/api/playlists/:id/settings/', async request => {
    const settings = settingsOf(readable('playlist', request, store));
    return settings ? [{ ...settings, background_url: imageOf(settings.background, store) }] : [];
  });

  app.post('/api/playlists/:id/settings/', async request => {
    const { id, is_quiz } = editable('playlist', request, store);
    if (!is_quiz) throw new Refusal(400, 'Only quizzes have these settings.');
    const settings = readSettings(bodyOf(request), signedInUser(request, store), store);
    store.playlists.change(id, { settings });
    return { ...settings, background_url: imageOf(settings.background, store) };
  });
};

const settingsOf = ({ is_quiz, settings }: Readonly<StoredPlaylist>) =>
  is_quiz ? (settings ?? initialQuizSettings) : undefined;

const imageOf = (id: number | null, store: Store) => store.images.get(id)?.image ?? '';

/** The picture is known by its id; an address that comes with it may be an old one. */
function readSettings(
  sent: Record<string, unknown>,
  user: Readonly<StoredUser>,
  store: Store,
): StoredQuizSettings {
  const background = sent.background ? wholeNumber(sent.background, 'background') : null;
  if (background !== null) findImage(background, user, store);
  return {
    correct_answer_indication: flagOf(sent.correct_answer_indication, 'correct_answer_indication'),
    show_report: flagOf(sent.show_report, 'show_report'),
    background_color: sent.background_color
      ? colorOf(sent.background_color, 'background_color')
      : '',
    question_color: sent.question_color ? colorOf(sent.question_color, 'question_color') : '',
    background,
  };
}
