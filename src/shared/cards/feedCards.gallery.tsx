import { configureStore } from '@reduxjs/toolkit';
import { useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { authReducer, initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { appActivityReducer, setVeskAvaitingEnhancements } from '@/core/activity/appActivitySlice';
import { AWS_URL } from '@/core/environment/environment';
import { createPlaylistReducer } from '@/data/content/open_playlist/createPlaylistSlice';
import { draftsReducer, setDrafts } from '@/data/content/drafts/draftsSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { playlistReducer } from '@/data/content/playlists/playlistSlice';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { EUploadStatus, VeskRecord } from '@/data/content/records/veskRecords';
import { keptSavesReducer, saveBegun, thingOf } from '@/data/content/saving/keptSaves';
import { setVesks } from '@/data/content/vesks/veskActions';
import { veskReducer } from '@/data/content/vesks/veskSlice';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { calcWidth } from '@/ui/scaling/scaling';
import { PlaylistItem } from './playlist_card/PlaylistItem';
import { QuizItem } from './QuizItem';
import { VeskItem } from './vesk_card/VeskItem';

const ME = 1;
const cover = (name: string) => `${AWS_URL}/drawings/covers/${name}.svg`;
const logo = 'drawings/logos/quillfern.svg';

/** The server's work on an intro: the original, its enhanced speech, the subtitles. */
function inWork(...states: [EUploadStatus, EUploadStatus, EUploadStatus]) {
  const [original, speech_enhancement, subtitles] = states;
  return {
    vesk_sections: [{ type: 'intro', task_id: 'task' }],
    extend: {
      enhancements: [
        { enhance_type: 'original', upload_status: original },
        { enhance_type: 'speech_enhancement', upload_status: speech_enhancement },
      ],
      subtitles: [{ upload_status: subtitles }],
    },
  } as Partial<VeskRecord>;
}

const sections = [{ type: 'intro' }, { type: 'question' }, { type: 'summary' }];
const common = {
  owner: ME,
  owner_name: 'Ana Oldenfell',
  linked_cover_url: cover('rucksack-hills-dawn'),
  vesk_sections: sections as VeskRecord['vesk_sections'],
  discussion_enabled: true,
  watched: 35,
  answers: 29,
  comments: 6,
};

const vesks: Record<string, Partial<VeskRecord>> = {
  'My own': { subject: 'Fitting a rucksack in five steps' },
  'Of somebody else, long name': {
    subject: 'What to say, and what better not to say, to someone who brings back a wet tent',
    owner: 2,
    owner_name: 'Jonas Pellbrook',
    watched: 12_480,
  },
  'In processing': inWork('in_progress', 'in_progress', 'in_progress'),
  'Being enhanced': inWork('done', 'in_progress', 'done'),
  'Enhanced, to be looked at': inWork('done', 'done', 'done'),
  'Not to be processed': inWork('failed', 'done', 'done'),
  Draft: { no_sections: true, vesk_sections: [] },
  'New cover on its way': {},
  'Cover is gone': { linked_cover_url: cover('gone') },
  'No cover, no logo': { linked_cover_url: null },
  'No cover': { linked_cover_url: null, branding: { logo_url: logo } },
};
const [enhanced, saving] = ['Enhanced, to be looked at', 'New cover on its way'];

const shares = ['canoe-lake-dawn', 'boots-peaks-day', 'tent-peaks-forest'].map((name, id) => ({
  id,
  linked_cover_url: cover(name),
  playlist_section: 'body',
})) as PlaylistRecord['vesk_shares'];
const playlists: Record<string, Partial<PlaylistRecord>> = {
  Playlist: { linked_cover_url: cover('canoe-lake-dawn') },
  'Playlist of three, no cover': {},
  Quiz: { is_quiz: true, linked_cover_url: cover('shield-hills-dawn') },
  'Quiz without a cover': { is_quiz: true, vesk_shares: [] },
};

/** A store of its own: the gallery is there for those who are not signed in, too. */
function fillStore() {
  const store = configureStore({
    reducer: {
      auth: authReducer,
      appActivity: appActivityReducer,
      createPlaylist: createPlaylistReducer,
      drafts: draftsReducer,
      keptSaves: keptSavesReducer,
      playlist: playlistReducer,
      vesk: veskReducer,
    },
  });
  const user = { id: ME, organizations: [{ id: 12, is_creator: true }] } as UserRecord;
  store.dispatch(initAuthSuccess({ user, isSignup: false }));
  store.dispatch(setDrafts([]));
  const records = Object.entries(vesks).map(([subject, vesk], index) => ({
    ...common,
    subject,
    ...vesk,
    id: index + 1,
  }));
  store.dispatch(setVesks(records));
  const idOf = (name: string) => Object.keys(vesks).indexOf(name) + 1;
  const reviewed = { veskId: idOf(enhanced), isAvaitingEnhancements: true };
  store.dispatch(setVeskAvaitingEnhancements(reviewed));
  const typed = { picture: { url: '' } };
  const id = `${thingOf('vesk', idOf(saving))}: changes`;
  store.dispatch(saveBegun({ id, parts: ['cover'], typed, again: { type: '' } }));
  store.dispatch(
    setPlaylists(
      Object.entries(playlists).map(([subject, playlist], index) => ({
        creator: ME,
        success_rate: 87.5,
        vesk_shares: shares,
        subject,
        ...playlist,
        id: index + 1,
      })),
    ),
  );
  return store;
}

const nothing = () => undefined;
const width = { width: calcWidth(165) };

function Examples() {
  const [store] = useState(fillStore);
  const show = (cards: Record<string, object>, draw: (id: number, name: string) => ReactElement) =>
    Object.keys(cards).map((name, index) => (
      <View key={name} style={width}>
        {draw(index + 1, name)}
      </View>
    ));
  return (
    <Provider store={store}>
      <Example name="Vesks">
        {show(vesks, id => (
          <VeskItem veskId={id} index={id} withStatistics withStatusOverlays onAddCover={nothing} />
        ))}
      </Example>
      <Example name="Playlists and quizzes">
        {show(playlists, (id, name) =>
          name.startsWith('Quiz') ? (
            <QuizItem quizId={id} index={id} onAddCover={nothing} />
          ) : (
            <PlaylistItem playlistId={id} index={id} onAddCover={nothing} />
          ),
        )}
      </Example>
    </Provider>
  );
}

export const feedCardsGallery: GallerySection = { title: 'Feed cards', Examples };
