import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import type { StoredPlaylist } from '../content/contentRecords';
import { shownCountersOf, successRateOf } from '../content/learnersOf';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { type Asked, bar, dashboardFrame, figures, list, row } from './dashboardFrame';
import { learnerTexts } from './learnerTexts';

/** How a playlist or quiz does, and each vesk in it. */
export function playlistDashboard(playlist: Readonly<StoredPlaylist>, asked: Asked, store: Store) {
  const { texts, dashboard, count, t } = learnerTexts(asked.language);
  const { subject, is_quiz, watched, participants, comments } = playlist;
  const rate = successRateOf(playlist, store);
  const vesks = playlist.vesk_shares.flatMap(({ vesk: id, playlist_section }) => {
    const vesk = store.vesks.get(id);
    // The intro of a quiz has a name that nobody has given it.
    const isIntro = is_quiz && playlist_section === EPlaylistSection.INTRO;
    const name = isIntro ? dashboard.intro : vesk?.subject || texts.untitled;
    return vesk ? [{ vesk, name, counters: shownCountersOf(vesk, store) }] : [];
  });
  const most = Math.max(1, ...vesks.map(({ counters }) => counters.watched));
  const rows = vesks.map(({ vesk, name, counters }) =>
    row(
      `<a href="/dashboard/vesks/${vesk.id}/overview${asked.query}">${escapeHtml(name)}</a>`,
      count(counters.watched),
      bar(counters.watched, most),
    ),
  );
  return dashboardFrame(asked, {
    title: subject || texts.untitled,
    hasHome: true,
    content:
      figures({
        [t('analytics.header.users')]: count(watched),
        [t('analytics.answered.title')]: count(participants),
        ...(is_quiz
          ? { [texts.rightAnswers]: rate === null ? '–' : `${Math.round(rate)}%` }
          : { [t('analytics.comments.title')]: count(comments) }),
      }) + list(is_quiz ? dashboard.questions : dashboard.vesks, rows, dashboard.noVesks),
  });
}
