import { notesByVesk } from './notesByVesk';

/** What learners get of a video beside its picture. */
interface KeptChoices {
  /** Null for subtitles in the language that is spoken. */
  subtitles?: { locale: string | null };
  isSpeechOn: boolean;
}

/** What is to be switched on again in a vesk's new video, once the server has made it. */
export interface WaitingChoices {
  veskId: number;
  userId: number;
  /** Null until the vesk has the video. */
  taskId: string | null;
  choices: KeptChoices;
  /** When the video was chosen, ms. */
  since: number;
}

/** Whatever the server has not made by then will not come any more, ms. */
const LONGEST_WAIT = 24 * 60 * 60_000;

const stored = notesByVesk<WaitingChoices>('choices-for-new-videos');
const waiting = new Map<number, WaitingChoices>();

export const waitingChoices = {
  of: (veskId: number | null) => (veskId === null ? undefined : waiting.get(veskId)),

  put(entry: WaitingChoices) {
    waiting.set(entry.veskId, entry);
    stored.change(entry.veskId, () => entry);
  },

  /** The vesk has got the video. */
  setTask(veskId: number, taskId: string) {
    const entry = waiting.get(veskId);
    if (entry) waitingChoices.put({ ...entry, taskId });
  },

  /** They are switched on, or never will be; those of a newer video stay. */
  remove({ veskId, taskId }: Pick<WaitingChoices, 'veskId' | 'taskId'>) {
    if (waiting.get(veskId)?.taskId !== taskId) return;
    waiting.delete(veskId);
    stored.change(veskId, () => undefined);
  },

  /** At a sign-out; they stay on the device. */
  forget: () => waiting.clear(),

  /** Those that a reload or a sign-out has left behind, and whose videos have arrived. */
  async takeUp(userId: number): Promise<WaitingChoices[]> {
    const left = (await stored.read()).filter(
      each => each.userId === userId && Date.now() < each.since + LONGEST_WAIT,
    );
    for (const entry of left) waiting.set(entry.veskId, entry);
    return left.filter(({ taskId }) => taskId);
  },
};
