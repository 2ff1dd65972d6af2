import { beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { applyTranslations } from '@/core/texts/i18n';
import { startVeskCreationFlow } from '@/flows/starters/startFlows';
import { createAppStore, type AppStore } from '@/root/store/createAppStore';
import { setDrafts } from '@/data/content/drafts/draftsSlice';
import {
  loadNextPage,
  loadResultsFailure,
  loadResultsSuccess,
  setSearchStr,
  type FeedEntry,
} from '@/data/content/feed/feedSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { prepareVeskEditScreen, setVesks } from '@/data/content/vesks/veskActions';
import { FeedItem } from './FeedItem';
import { HomeFeedList } from './HomeFeedList';

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
jest.mock('@/flows/starters/startFlows', () => ({ startVeskCreationFlow: jest.fn() }));
// The picker has tests of its own.
jest.mock('@/shared/cards/card/useCoverPicker', () => ({
  useCoverPicker: () => ({ open: () => undefined, dialogs: null }),
}));

const ANA = 101;
const JONAS = 103;

let store: AppStore;
let actions: UnknownAction[];

beforeAll(() => applyTranslations({}));
beforeEach(() => {
  jest.clearAllMocks();
  ({ store } = createAppStore());
  actions = [];
  const { dispatch } = store;
  store.dispatch = (action => {
    actions.push(action);
    return dispatch(action);
  }) as typeof dispatch;
  signIn({ is_creator: true });
});

function signIn(rights: { is_creator?: boolean; content_admin?: boolean }) {
  const user = { id: ANA, organizations: [{ id: 12, ...rights }] } as UserRecord;
  store.dispatch(initAuthSuccess({ user, isSignup: false }));
}

const draw = (element: ReactElement) => render(<Provider store={store}>{element}</Provider>);

/** One card alone: those of a list take presses only when each has been measured. */
function showCard(item: FeedEntry) {
  draw(<FeedItem item={item} index={0} onAddCover={() => undefined} />);
  actions.length = 0;
}

function showList(...results: FeedEntry[]) {
  store.dispatch(loadResultsSuccess({ results, nextPage: null }));
  draw(<HomeFeedList />);
  // The list draws nothing before it knows its height.
  const layout = { x: 0, y: 0, width: 390, height: 700 };
  const list = screen.UNSAFE_getByType(ScrollView);
  act(() => void fireEvent(list, 'layout', { nativeEvent: { layout } }));
  actions.length = 0;
}

const video = { id: 7, subject: 'Fire drill', owner: ANA, vesk_sections: [{ type: 'intro' }] };

test.each<[string, 'statistics' | 'edit screen', Partial<VeskRecord>, boolean]>([
  ['finished', 'statistics', {}, false],
  ['begun on this device', 'edit screen', {}, true],
  ['without a section', 'edit screen', { no_sections: true }, false],
  ['in processing', 'edit screen', processing('in_progress'), false],
  ['that failed to be processed', 'statistics', processing('failed'), false],
  ['of others in processing', 'statistics', { owner: 99, ...processing('in_progress') }, false],
])('a press on a vesk %s leads to its %s', (_, place, changes, isDraft) => {
  store.dispatch(setVesks([{ ...video, ...changes } as VeskRecord]));
  store.dispatch(setDrafts(isDraft ? [[7, 0, 0]] : []));
  showCard({ content_type: 'vesk', id: 7 });
  fireEvent.press(screen.getByRole('button', { name: /^Fire drill/ }));
  const toEdit = place === 'edit screen';
  const params = { veskId: 7, isAsked: true };
  const route = toEdit ? { screen: 'EditMain', params } : { screen: 'VeskOverview' };
  expect(navigate).toHaveBeenCalledWith(expect.any(String), route);
  expect(store.getState().analytics.veskId).toBe(toEdit ? null : 7);
  expect(actions.filter(prepareVeskEditScreen.match)).toHaveLength(toEdit ? 1 : 0);
  expect(actions.filter(trackEvent.match)).toEqual(
    toEdit ? [trackEvent({ event: 'edit', props: { vesk_id: 7, is_draft: isDraft } })] : [],
  );
});

function processing(upload_status: string) {
  const version = (enhance_type: string) => ({ enhance_type, upload_status });
  return {
    vesk_sections: [{ type: 'intro', task_id: 'a' }],
    extend: { enhancements: [version('original'), version('speech_enhancement')], subtitles: [] },
  } as unknown as Partial<VeskRecord>;
}

test.each<[string, Partial<PlaylistRecord>, boolean, string]>([
  ['without questions opens the editor for its maker', { creator: ANA }, false, 'EditQuiz'],
  ['without questions opens the editor for an admin', { creator: JONAS }, true, 'EditQuiz'],
  ['without questions opens its preview for others', { creator: JONAS }, false, 'PreviewPlaylist'],
  [
    'with questions opens its preview',
    { creator: ANA, vesk_shares: [{ playlist_section: 'body' }] as PlaylistRecord['vesk_shares'] },
    true,
    'PreviewPlaylist',
  ],
])('a quiz %s', (_, changes, content_admin, place) => {
  signIn({ is_creator: true, content_admin });
  const quiz = { id: 7, subject: 'Knots', is_quiz: true, vesk_shares: [], ...changes };
  store.dispatch(setPlaylists([quiz]));
  showCard({ content_type: 'quiz', id: 7 });
  fireEvent.press(screen.getByRole('button', { name: /^Knots/ }));
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith(
    expect.any(String),
    expect.objectContaining({ screen: place }),
  );
  expect(store.getState().createPlaylist.editedPlaylist?.id).toBe(
    place === 'EditQuiz' ? 7 : undefined,
  );
});

test('a vesk and a playlist with the same id both have their card, also twice', () => {
  store.dispatch(setVesks([video as VeskRecord]));
  store.dispatch(setPlaylists([{ id: 7, subject: 'Safety' }]));
  const vesk = { content_type: 'vesk', id: 7 } as const;
  showList(vesk, vesk, { content_type: 'playlist', id: 7 });
  expect(screen.getAllByRole('button', { name: /^Fire drill/ })).toHaveLength(2);
  expect(screen.getAllByRole('button', { name: /^Safety/ })).toHaveLength(1);
});

test('pulling the list down reloads it from the first page', () => {
  store.dispatch(setVesks([video as VeskRecord]));
  showList({ content_type: 'vesk', id: 7 });
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(actions).toEqual([
    trackEvent({ event: 'reload', props: { page_title: 'feed' } }),
    loadNextPage({ reset: true }),
  ]);
});

test('an empty feed says what is the case, and can be pulled', () => {
  showList();
  expect(screen.UNSAFE_getByType(RefreshControl)).toBeTruthy();
  fireEvent.press(screen.getByTestId('create-first-vesk'));
  expect(startVeskCreationFlow).toHaveBeenCalledTimes(1);

  act(() => void store.dispatch(setSearchStr(' ')));
  expect(screen.getByText('homeScreen.emptySearchList')).toBeTruthy();
  act(() => {
    store.dispatch(setSearchStr(''));
    signIn({ is_creator: false });
  });
  expect(screen.getByText('homeScreen.emptyFeed')).toBeTruthy();

  act(() => void store.dispatch(loadResultsFailure()));
  expect(screen.queryByText('homeScreen.emptyFeed')).toBeNull();
  actions.length = 0;
  fireEvent.press(screen.getByText('feedList.tryAgain'));
  expect(actions).toEqual([loadNextPage({})]);
});
