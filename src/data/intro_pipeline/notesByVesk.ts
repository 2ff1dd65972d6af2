import { createTurns } from '@/platform/storage/createTurns';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/** Notes on the device, one a vesk. The tabs of a browser share them, so each changes its own alone. */
export function notesByVesk<Note extends { veskId: number }>(key: string) {
  const inTurn = createTurns();

  const load = async (): Promise<Note[]> => {
    try {
      const stored: unknown = JSON.parse((await deviceStorage.getItem(key)) ?? '[]');
      return Array.isArray(stored) ? stored.filter(each => typeof each?.veskId === 'number') : [];
    } catch {
      return [];
    }
  };

  return {
    /** With every change that has begun. */
    read: () => inTurn(load),

    change(veskId: number, changed: (before?: Note) => Note | undefined) {
      void inTurn(async () => {
        const notes = await load();
        const after = changed(notes.find(each => each.veskId === veskId));
        const others = notes.filter(each => each.veskId !== veskId);
        const all = after ? [...others, after] : others;
        await deviceStorage.setItem(key, JSON.stringify(all)).catch(() => undefined);
      });
    },
  };
}
