import { failureOf } from '@/core/errors/failureOf';
import type { EObjectType } from '@/data/content/records/feedRecords';
import { createOnce, type Origin } from '@/data/content/saving/createOnce';

interface Copying {
  /** Of what, and to where. */
  key: string;
  type: EObjectType;
  /** The name of what is copied; that of the copy ends with it. */
  subject?: string;
  origin: Origin;
  send: () => Promise<{ data: { clone_id: number } }>;
}

interface Copy {
  id: number;
  subject: string;
  /** Playlists come without one. */
  created_at?: string;
}

/** Older copies of the same name are others; in ms. */
const RECENT = 600_000;

/** Copies whose answer got lost. */
const lost = new Map<string, Origin>();

/** Answers the id of the copy. One whose answer got lost is looked for, and not made a second time. */
export async function copyOnce({ key, type, subject = '', origin, send }: Copying) {
  const copy = (isAgain: boolean) =>
    createOnce<Copy>({
      isAgain,
      origin: lost.get(key) ?? origin,
      type,
      isIt: ({ subject: name, created_at }) =>
        name.endsWith(subject) && (!created_at || Date.now() - Date.parse(created_at) < RECENT),
      create: async () => ({ data: { id: (await send()).data.clone_id } as Copy }),
    });
  try {
    return (await copy(lost.has(key))).id;
  } catch (error) {
    if (failureOf(error) !== 'connection') throw error;
    lost.set(key, lost.get(key) ?? origin);
    const { id } = await copy(true);
    lost.delete(key);
    return id;
  }
}
