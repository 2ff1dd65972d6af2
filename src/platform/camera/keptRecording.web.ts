import { createTurns } from '@/platform/storage/createTurns';

const NAME = 'recording';

const inTurn = createTurns();

/** Where the browser keeps nothing, the recording goes on without it. */
const attempt = <Result>(step: () => Promise<Result>) => inTurn(step).catch(() => undefined);

/** The pieces of the recording under way: they outlive the page, which has the recording itself in memory only. */
export const keptRecording = {
  add: (piece: Blob) =>
    attempt(async () => {
      const pieces = await caches.open(NAME);
      const { length } = await pieces.keys();
      await pieces.put(`/${NAME}/${length}`, new Response(piece));
    }),
  read: () =>
    attempt(async () => {
      const stored = await (await caches.open(NAME)).matchAll();
      const pieces = await Promise.all(stored.map(answer => answer.blob()));
      return pieces.length ? new Blob(pieces, { type: pieces[0].type.split(';')[0] }) : undefined;
    }),
  drop: () => attempt(() => caches.delete(NAME)),
};
