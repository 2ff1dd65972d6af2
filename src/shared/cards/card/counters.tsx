import type { TFunction } from 'i18next';
import type { ReactElement } from 'react';
import { AnswersCounterIcon, CommentsCounterIcon, WatchedCounterIcon } from './counterIcons';
import { Drawing } from './Drawing';

export interface Counter {
  text: string;
  icon: ReactElement;
  /** The same in words, for screen readers. */
  label: string;
}

/** Start, middle and end of the strip; null leaves the place empty. */
export type Counters = readonly [Counter | null, Counter | null, Counter | null];

type Value = number | null | undefined;

const icons = {
  watched: (
    <Drawing name="watched">
      <WatchedCounterIcon />
    </Drawing>
  ),
  answers: (
    <Drawing name="answers">
      <AnswersCounterIcon />
    </Drawing>
  ),
  comments: (
    <Drawing name="comments">
      <CommentsCounterIcon />
    </Drawing>
  ),
};

/** Five digits are more than a card has room for: 12480 reads "12K", the label has it all. */
export function shorten(value: number) {
  if (value < 10_000) return String(value);
  if (value < 1_000_000) return `${Math.floor(value / 1000)}K`;
  return `${Math.floor(value / 100_000) / 10}M`;
}

export const watchedCounter = (t: TFunction, value: Value): Counter => ({
  text: shorten(value || 0),
  icon: icons.watched,
  label: t('feedCards.views', { value: value || 0 }),
});

export const commentsCounter = (t: TFunction, value: Value): Counter => ({
  text: shorten(value || 0),
  icon: icons.comments,
  label: t('feedCards.comments', { value: value || 0 }),
});

/** Not known yet: the icon alone. */
export const answersCounter = (t: TFunction, value: Value): Counter => ({
  text: value == null ? '' : shorten(value),
  icon: icons.answers,
  label: t('feedCards.answers', { value: value ?? '–' }),
});

/** Without answers there is no rate: 0% would read as a failure of all. */
const successRateCounter = (t: TFunction, rate: Value): Counter => {
  const text = rate == null ? '–' : `${Math.round(rate)}%`;
  return { text, icon: icons.answers, label: t('feedCards.successRate', { value: text }) };
};

interface PlaylistCounts {
  watched?: Value;
  /** Percent. */
  success_rate?: Value;
  comments?: Value;
}

/** Playlists and quizzes always show all three. */
export const playlistCounters = (t: TFunction, playlist: PlaylistCounts): Counters => [
  watchedCounter(t, playlist.watched),
  successRateCounter(t, playlist.success_rate),
  commentsCounter(t, playlist.comments),
];
