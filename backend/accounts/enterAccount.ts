import type { SignInReply } from '@/data/accounts/signInRecords';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Store } from '../store/Store';
import { startSession } from './sessions';
import { asUserRecord } from './userView';

/** Opens a session for somebody who has proved who they are. */
export function enterAccount(
  request: FastifyRequest,
  reply: FastifyReply,
  userId: number,
  store: Store,
): SignInReply {
  const token = startSession(request, reply, userId, store);
  const env_first_login = countSignIn(userId, store);
  const user = store.users.get(userId)!;
  return {
    token,
    user: asUserRecord(user, store),
    verified: true,
    side_effects: { env_first_login },
  };
}

/** Whether this is the user's first sign-in. */
export function countSignIn(userId: number, store: Store) {
  const isFirst = !store.credentials.get(userId)?.hasSignedIn;
  if (isFirst) store.credentials.change(userId, { hasSignedIn: true });
  return isFirst;
}

/** The marketing id that came first stays with the user. */
export function keepMarketingParams(userId: number, sent: unknown, store: Store) {
  const id = (sent as { ga_marketing_client_id?: unknown } | null)?.ga_marketing_client_id;
  const user = store.users.get(userId);
  if (typeof id !== 'string' || user?.marketing_params?.ga_marketing_client_id) return;
  store.users.change(userId, { marketing_params: { ga_marketing_client_id: id } });
}
