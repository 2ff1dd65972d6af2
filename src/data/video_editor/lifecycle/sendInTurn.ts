import isEqual from 'fast-deep-equal';
import type { OrderedFilm, TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { getVideoService, updateVideoService } from '@/data/video_editor/videoServices';
import { listChanged, mergeVideos } from './mergeVideos';
import { getVideoContent } from './videoContent';

type Content = ReturnType<typeof getVideoContent>;

/** How long a later save waits for an earlier one that has no answer, in ms. */
const LONGEST_WAIT = 10_000;

/** By video: the save under way. */
const underWay = new Map<string, { ended: Promise<unknown>; abort: AbortController }>();

interface Known {
  /** What the server has, as far as this page knows. */
  stored: Content;
  /** What was sent last: the server may have it, though its answer was lost. */
  tried?: Content;
  /** What was changed here and not elsewhere since. */
  changedHere: Set<string>;
}
const known = new Map<string, Known>();

/** A video as the server has just sent it. */
export function noteStoredVideo(video: TimelineVideo) {
  const changedHere = known.get(video.id!)?.changedHere ?? new Set();
  known.set(video.id!, { stored: getVideoContent(video), changedHere });
}

export interface Sent {
  /** What the server has now: also what came from other tabs. */
  content: Content;
  /** Items that were changed here, and then elsewhere. */
  overruled: string[];
}

/**
 * The saves of a video reach the server one after another, so that an earlier one that was slow never
 * overwrites a later one.
 */
export const sendInTurn = ({
  filters: { id },
  update,
}: {
  filters: { id: string };
  update: Content;
}): Promise<Sent> => inTurn(id, signal => send(id, update, signal));

/** Every device finds it there. An open editor gets it with its next save. */
export const noteFilm = (id: string, film: OrderedFilm) =>
  inTurn(id, async signal => {
    const { video } = (await getVideoService({ id }, signal)).data;
    if (!video) return;
    const update = getVideoContent({ ...video, config: { ...video.config, film } });
    await updateVideoService({ filters: { id }, update }, signal);
  });

/** As it is between two saves. */
export const readInTurn = (id: string) => inTurn(id, signal => getVideoService({ id }, signal));

async function inTurn<Answer>(id: string, work: (signal: AbortSignal) => Promise<Answer>) {
  for (let earlier = underWay.get(id); earlier; earlier = underWay.get(id)) {
    const { ended, abort } = earlier;
    const timer = setTimeout(() => abort.abort(), LONGEST_WAIT);
    await ended;
    clearTimeout(timer);
  }
  const abort = new AbortController();
  const answer = work(abort.signal);
  const ended = answer.catch(() => undefined).then(() => void underWay.delete(id));
  underWay.set(id, { ended, abort });
  return answer;
}

async function send(id: string, update: Content, signal: AbortSignal): Promise<Sent> {
  const before = known.get(id);
  const { video } = before ? (await getVideoService({ id }, signal)).data : { video: null };
  if (!before || !video) {
    await updateVideoService({ filters: { id }, update }, signal);
    return { content: update, overruled: [] };
  }
  const stored = getVideoContent(video);
  const { tried, changedHere } = before;
  const base = tried && isEqual(tried, stored) ? tried : before.stored;
  const merged = getVideoContent(mergeVideos(base, stored, update));
  const isSame = isEqual({ ...merged, isDraft: stored.isDraft }, stored);
  // A copy that was only looked at is no draft yet.
  const isDraft = merged.isDraft || (Boolean(video.clonedFromVideoId) && !isSame);
  const content = { ...merged, isDraft };
  const mine = listChanged(base.config, update.config);
  const theirs = listChanged(base.config, stored.config);
  const overruled = theirs.filter(item => changedHere.has(item) && !mine.includes(item));
  for (const item of mine) changedHere.add(item);
  for (const item of overruled) changedHere.delete(item);
  if (!isEqual(content, stored)) {
    known.set(id, { ...before, tried: content });
    await updateVideoService({ filters: { id }, update: content }, signal);
  }
  known.set(id, { stored: content, changedHere });
  return { content, overruled };
}
