import { call, put, select, take, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector, playlistSelector } from '@/data/content/playlists/playlistSelectors';
import { EPlaylistSection, type PlaylistRecord } from '@/data/content/records/playlistRecords';
import { storedVeskSelector, veskSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { type addToQuiz, playlistPosted } from './createPlaylistSlice';
import { toShares } from './playlistBody';
import { copyOf, type SelectedVeskEntry } from './playlistCopy';
import { newPlaylistSelector, type playlistPosts } from './playlistPosts';
import { formatQuizIntro, getQuestions } from './quizEntries';

/** One that is there already shows its new name. A quiz has one intro: that of the vesk begun last. */
function withEntry(
  entries: SelectedVeskEntry[],
  entry: SelectedVeskEntry,
  createdVesks: VeskState['createdVesks'],
) {
  if (entries.some(({ id }) => id === entry.id)) {
    return entries.map(each => (each.id === entry.id ? { ...each, ...entry } : each));
  }
  const intro = entry.playlist_section === EPlaylistSection.INTRO && formatQuizIntro(entries);
  if (!intro) return [...entries, entry];
  const numberOf = (veskId: number) =>
    Number(Object.entries(createdVesks).find(([, id]) => id === veskId)?.[0] ?? 0);
  const isLater = numberOf(entry.id) > numberOf(intro.id);
  return isLater ? [entry, ...getQuestions(entries)] : entries;
}

/** What was refused is posted by another try: as it was then, without what has come since. */
function* untilPosted(playlistNumber: number): SagaGenerator<PlaylistRecord> {
  for (;;) {
    const { payload } = yield* take(playlistPosted);
    if (payload.playlistNumber === playlistNumber && payload.playlist) return payload.playlist;
  }
}

/** The quiz that the vesk was made for gets it, also when it was left since. */
export const addToQuizSaga = (post: ReturnType<typeof playlistPosts>) =>
  function* add({ payload: { veskId, inQuiz } }: ReturnType<typeof addToQuiz>) {
    const { quiz, playlist_section, withCover } = inQuiz;
    const vesk = yield* select(storedVeskSelector(veskId));
    const { createdVesks } = yield* select(veskSelector);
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
      const selectedVesks = withEntry(newest.selectedVesks, entry, createdVesks);
      const linkedCoverUrl = cover ?? newest.linkedCoverUrl;
      const posted = yield* call(post, { ...newest, selectedVesks, linkedCoverUrl });
      ({ id, vesk_shares: shares } = posted ?? (yield* call(untilPosted, quiz.playlistNumber)));
    }
    if ((yield* select(playlistSelector)).deletedPlaylists[id]) return;
    const before = (yield* select(playlistItemSelector(id)))?.vesk_shares ?? shares;
    if (playlist_section === EPlaylistSection.BODY && !before.some(each => each.vesk === veskId)) {
      yield* put(trackEvent({ event: 'save_question', props: { quiz_id: veskId } }));
    }
    const entries = withEntry(copyOf({ vesk_shares: before }).selectedVesks, entry, createdVesks);
    const changes = {
      vesk_shares: toShares(entries, before),
      ...(cover && { linked_cover_url: cover }),
    };
    yield* put(patchPlaylist(id, changes, { vesk_shares: before }));
  };
