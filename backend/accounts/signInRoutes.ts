import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { findByEmail, findByPhone, isProvenEmail } from './accountChecks';
import { enterAccount, keepMarketingParams } from './enterAccount';
import { isPassword } from './passwords';
import { sendCode, takeCode } from './secrets';

const codeSent = () => new Refusal(401, 'A code was sent.', { verified: false });
const codeWrong = () =>
  new Refusal(401, 'The code is wrong or too old. Ask for a new one.', { verified: false });

/** One address: with "mobile" in the query an e-mail address signs in, else a phone number. */
export const signInRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.post('/api/accounts/login_v2/', async (request, reply) => {
    const byEmail = queryOf(request).mobile !== undefined;
    const user = byEmail ? checkPassword(request, backend) : findPhone(request, backend);
    // A phone number is proved anew each time, an e-mail address once.
    const { otp, username } = bodyOf(request);
    const needsCode = !byEmail || !isProvenEmail(user, textOf(username, 'username'), store);
    if (needsCode && !otp) {
      sendCode(user, byEmail ? 'mail' : 'sms', backend);
      throw codeSent();
    }
    if (needsCode && !takeCode(user.id, textOf(otp, 'otp'), backend)) throw codeWrong();
    if (needsCode && byEmail) store.credentials.change(user.id, { earlierEmail: undefined });
    return enter(request, reply, user.id, backend);
  });
};

function checkPassword(request: FastifyRequest, { store }: Backend) {
  const { username, password } = bodyOf(request);
  const user = findByEmail(textOf(username, 'username'), store);
  const hash = user && store.credentials.get(user.id)?.password;
  if (!user || !isPassword(textOf(password, 'password'), hash)) {
    throw new Refusal(401, 'The e-mail address or the password is wrong.');
  }
  return user;
}

function findPhone(request: FastifyRequest, { store }: Backend) {
  const user = findByPhone(textOf(bodyOf(request).username, 'username'), store);
  if (!user) throw new Refusal(404, 'No account has this phone number.');
  return user;
}

function enter(request: FastifyRequest, reply: FastifyReply, user: number, { store }: Backend) {
  keepMarketingParams(user, bodyOf(request).marketing_params, store);
  return enterAccount(request, reply, user, store);
}
