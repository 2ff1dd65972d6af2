import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import type { StoredPlaylist } from '../content/contentRecords';
import { countersOf } from '../content/counters';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { bar, dashboardFrame, figures, row } from './dashboardFrame';

/** How a playlist or quiz does, and each vesk in it. */
export function playlistDashboard(playlist: Readonly<StoredPlaylist>, query: string, store: Store) {
  const { subject, is_quiz, watched, participants, comments, success_rate } = playlist;
  const vesks = playlist.vesk_shares.flatMap(({ vesk: id, playlist_section }) => {
    const vesk = store.vesks.get(id);
    // The intro of a quiz has a name that nobody has given it.
    const isIntro = is_quiz && playlist_section === EPlaylistSection.INTRO;
    const name = isIntro ? 'Intro' : vesk?.subject || 'Without a name';
    return vesk ? [{ vesk, name, counters: countersOf(vesk, store) }] : [];
  });
  const most = Math.max(1, ...vesks.map(({ counters }) => counters.watched));
  const rows = vesks.map(({ vesk, name, counters }) =>
    row(
      `<a href="/dashboard/vesks/${vesk.id}/overview${query}">${escapeHtml(name)}</a>`,
      counters.watched,
      bar(counters.watched, most),
    ),
  );
  return dashboardFrame({
    title: subject || (is_quiz ? 'Quiz without a name' : 'Playlist without a name'),
    query,
    content:
      figures({
        Learners: participants,
        Watched: watched,
        ...(is_quiz
          ? { 'Right answers': success_rate === null ? '–' : `${Math.round(success_rate)} %` }
          : { Comments: comments }),
      }) +
      `<section><h2>${is_quiz ? 'Questions' : 'Vesks'}, and how often they were watched</h2>${rows.join('') || '<p>There is nothing in it yet.</p>'}</section>`,
  });
}
