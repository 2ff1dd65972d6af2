import type { FastifyRequest } from 'fastify';
import { signedInUser, userOfToken } from '../accounts/sessions';
import { bodyOf } from '../server/input';
import type { Store } from '../store/Store';

/** Who asks: some calls carry their token in the body. */
export const bodyUser = (request: FastifyRequest, store: Store) =>
  userOfToken(bodyOf(request).token, store) ?? signedInUser(request, store);
