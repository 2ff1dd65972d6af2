import { asUserRecord } from '../../backend/accounts/userView';
import { signInAs as openSession } from '../../backend/accounts/sessions';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import { setVesksApiAuthorization } from '@/core/http/vesksApi';
import type { startTestApp, startTestBackend } from './startTestApp';

type App = ReturnType<typeof startTestApp>;
type Backend = Awaited<ReturnType<typeof startTestBackend>>;

/** As after the restore at start. Without a user it is the creator whom every scenario has. */
export function signInAs(app: App, { store }: Backend, userId = 101) {
  const user = store.users.get(userId);
  if (!user) throw new Error(`There is no user ${userId}.`);
  setVesksApiAuthorization(openSession(userId, store));
  app.dispatch(initAuthSuccess({ user: asUserRecord(user, store), isSignup: false }));
}
