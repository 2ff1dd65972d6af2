import { updateVideoService } from '@/data/video_editor/videoServices';

/** How long a later save waits for an earlier one that has no answer, in ms. */
const LONGEST_WAIT = 10_000;

/** By video: the save under way. */
const underWay = new Map<string, { ended: Promise<void>; abort: AbortController }>();

/**
 * The saves of a video reach the server one after another, so that an earlier one that was slow never
 * overwrites a later one.
 */
export async function sendInTurn(request: Parameters<typeof updateVideoService>[0]) {
  const { id } = request.filters;
  for (let earlier = underWay.get(id); earlier; earlier = underWay.get(id)) {
    const { ended, abort } = earlier;
    const timer = setTimeout(() => abort.abort(), LONGEST_WAIT);
    await ended;
    clearTimeout(timer);
  }
  const abort = new AbortController();
  const answer = updateVideoService(request, abort.signal);
  const ended = answer
    .then(
      () => undefined,
      () => undefined,
    )
    .then(() => void underWay.delete(id));
  underWay.set(id, { ended, abort });
  await answer;
}
