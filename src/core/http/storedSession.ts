import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { deviceStorage, onStoredElsewhere } from '@/platform/storage/deviceStorage';

const TOKEN = 'token';
const USER = 'signedInUser';

interface StoredSession {
  /** Nobody: null. With a cookie alone there is a user and no token. */
  userId: string | null;
  token: string | null;
}

/** Whose session this run of the app works in, as far as it is the stored one. */
let mine: string | null | undefined;

let last: Promise<unknown> = Promise.resolve();

/** One after the other: a removal that follows a slow write must win. */
function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const next = last.then(step, step);
  last = next;
  return next;
}

const isMine = async () => (await deviceStorage.getItem(USER)) === mine;

/**
 * The session that the next start takes up. The tabs of a browser share it: each writes to it only
 * while it is the tab's own, and hears of it when another tab signs in or out.
 */
export const storedSession = {
  async read(): Promise<StoredSession> {
    return { userId: await deviceStorage.getItem(USER), token: await tokenStorage.read() };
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
      // First, so that nobody takes the new token for the last user's.
      await deviceStorage.setItem(USER, mine);
      await (token ? tokenStorage.write(token) : tokenStorage.remove());
    }),

  /** An answer has brought a new token. */
  renew: (token: string) =>
    inTurn(async () => {
      // After a sign-out it comes too late.
      if (mine && (await isMine())) await tokenStorage.write(token);
    }),

  /** Nobody is signed in here any more. */
  end: () =>
    inTurn(async () => {
      const isOwn = await isMine();
      mine = null;
      if (!isOwn) return;
      await tokenStorage.remove();
      await deviceStorage.removeItem(USER);
    }),

  onChange: (listener: () => void) => onStoredElsewhere([TOKEN, USER], listener),
};
