import { call, put, select } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { storedVeskSelector } from '@/data/content/vesks/veskSelectors';
import type { addToQuiz } from './createPlaylistSlice';
import { toShares } from './playlistBody';
import { copyOf, type SelectedVeskEntry } from './playlistCopy';
import { newPlaylistSelector, type playlistPosts } from './playlistPosts';

/** One that is there already shows its new name. */
const withEntry = (entries: SelectedVeskEntry[], entry: SelectedVeskEntry) =>
  entries.some(({ id }) => id === entry.id)
    ? entries.map(each => (each.id === entry.id ? { ...each, ...entry } : each))
    : [...entries, entry];

/** The quiz that the vesk was made for gets it, also when it was left since. */
export const addToQuizSaga = (post: ReturnType<typeof playlistPosts>) =>
  function* add({ payload: { veskId, inQuiz } }: ReturnType<typeof addToQuiz>) {
    const { quiz, playlist_section, withCover } = inQuiz;
    const vesk = yield* select(storedVeskSelector(veskId));
    const entry = {
      id: veskId,
      subject: vesk?.subject,
      cover_url: vesk?.cover_url,
      playlist_section,
    };
    const cover = (withCover && vesk?.linked_cover_url) || undefined;
    let { id, shares = [] } = quiz;
    if (!id) {
      // Until it is posted it may have got another name.
      const now = yield* select(newPlaylistSelector);
      const newest = now.playlistNumber === quiz.playlistNumber ? now : quiz;
      const selectedVesks = withEntry(newest.selectedVesks, entry);
      const linkedCoverUrl = cover ?? newest.linkedCoverUrl;
      const posted = yield* call(post, { ...newest, selectedVesks, linkedCoverUrl });
      if (!posted) return;
      ({ id, vesk_shares: shares } = posted);
    }
    const before = (yield* select(playlistItemSelector(id)))?.vesk_shares ?? shares;
    if (playlist_section === EPlaylistSection.BODY && !before.some(each => each.vesk === veskId)) {
      yield* put(trackEvent({ event: 'save_question', props: { quiz_id: veskId } }));
    }
    const entries = withEntry(copyOf({ vesk_shares: before }).selectedVesks, entry);
    const changes = {
      vesk_shares: toShares(entries, before),
      ...(cover && { linked_cover_url: cover }),
    };
    yield* put(patchPlaylist(id, changes, { vesk_shares: before }));
  };
