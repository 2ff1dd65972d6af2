import type { StoredUser } from '../accounts/accountRecords';
import { requireCreator } from '../accounts/rights';
import { fullName } from '../accounts/userView';
import type { Store } from '../store/Store';
import type { StoredPlaylist, StoredQuizSettings } from './contentRecords';
import { sharingModeOf } from './newVesk';

export const initialQuizSettings: StoredQuizSettings = {
  correct_answer_indication: true,
  show_report: true,
  background_color: '#FFFCF9',
  question_color: '#FFFFFF',
  background: null,
};

/** Of a playlist or quiz that nobody has opened yet. */
export const noListCounts = {
  watched: 0,
  participants: 0,
  comments: 0,
  learners: undefined,
  answered: undefined,
};

export function blankPlaylist(
  id: number,
  organization: number,
  creator: Readonly<StoredUser> | undefined,
  store: Store,
): StoredPlaylist {
  return {
    id,
    subject: '',
    description: '',
    organization,
    creator: creator?.id ?? null,
    creator_name: creator ? fullName(creator) : '',
    created_at: new Date().toISOString(),
    cover: null,
    cover_url: null,
    linked_cover_url: null,
    is_quiz: false,
    is_public: false,
    is_linear: true,
    sharing_mode: sharingModeOf(organization, store),
    vesk_shares: [],
    ...noListCounts,
  };
}

export function newPlaylist(organization: number, creator: Readonly<StoredUser>, store: Store) {
  requireCreator(creator, organization);
  return blankPlaylist(store.newId('playlists'), organization, creator, store);
}
