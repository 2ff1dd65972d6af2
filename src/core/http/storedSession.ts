import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { createTurns } from '@/platform/storage/createTurns';
import { deviceStorage, onStoredElsewhere } from '@/platform/storage/deviceStorage';

/** Whose the stored token is, and a stamp: "101.mfx2q1". Written last, so it announces the change. */
const OWNER = 'signedInUser';

interface StoredSession {
  /** Nobody: null. With a cookie alone there is a user and no token. */
  userId: string | null;
  token: string | null;
}

/** Whose session this run of the app works in, as far as it is the stored one. */
let mine: string | null | undefined;

/** A removal that follows a slow write must win. */
const inTurn = createTurns();

const readOwner = async () => (await deviceStorage.getItem(OWNER))?.split('.')[0] ?? null;
/** Whether it is still that of the moment at which it is asked. */
const isMine = async (whose = mine) => (await readOwner()) === whose;

async function write(userId: string, token: string | null) {
  await (token ? tokenStorage.write(token) : tokenStorage.remove());
  await deviceStorage.setItem(OWNER, `${userId}.${Date.now().toString(36)}`);
}

/**
 * The session that the next start takes up. The tabs of a browser share it: each writes to it only
 * while it is the tab's own, and hears of it when another tab signs in or out.
 */
export const storedSession = {
  async read(): Promise<StoredSession> {
    return { userId: await readOwner(), token: await tokenStorage.read() };
  },

  /** Makes the stored session this run's own. */
  async takeUp() {
    const { userId, token } = await storedSession.read();
    mine = userId;
    return token;
  },

  isMine,

  /** Somebody has signed in here. */
  keep: (userId: number, token: string | null) =>
    inTurn(async () => {
      mine = String(userId);
      const stored = await storedSession.read();
      // Another tab's session that this one has taken up: no news for anybody.
      if (stored.userId !== mine || stored.token !== token) await write(mine, token);
    }),

  /** An answer has brought a new token. */
  renew: (token: string) =>
    inTurn(async () => {
      // After a sign-out it comes too late.
      if (mine && (await isMine())) await write(mine, token);
    }),

  /** Nobody is signed in here any more. */
  end: () =>
    inTurn(async () => {
      const isOwn = await isMine();
      mine = null;
      if (!isOwn) return;
      await tokenStorage.remove();
      await deviceStorage.removeItem(OWNER);
    }),

  onChange: (listener: () => void) => onStoredElsewhere(OWNER, listener),
};
