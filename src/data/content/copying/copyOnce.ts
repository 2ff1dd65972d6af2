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
export async function copyOnce({ key: what, type, subject = '', origin, send }: Copying) {
  const key = `${origin.creator}: ${what}`;
  const copy = async () => {
    const { id } = await createOnce<Copy>({
      isAgain: lost.has(key),
      origin: lost.get(key) ?? origin,
      type,
      isIt: ({ subject: name, created_at }) =>
        name.endsWith(subject) && (!created_at || Date.now() - Date.parse(created_at) < RECENT),
      create: async () => ({ data: { id: (await send()).data.clone_id } as Copy }),
    });
    lost.delete(key);
    return id;
  };
  try {
    return await copy();
  } catch (error) {
    if (failureOf(error) !== 'connection') throw error;
    if (!lost.has(key)) lost.set(key, origin);
    return copy();
  }
}
