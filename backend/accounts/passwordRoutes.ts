import { isValidPasswordMessage } from '@/data/accounts/auth_form/isValidPasswordMessage';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, textOf } from '../server/input';
import { appLink, appOrigin } from './appLink';
import { Refusal } from '../server/Refusal';
import { findByEmail, isProvenEmail } from './accountChecks';
import { hashPassword, isCommonPassword } from './passwords';
import { findRecovering, newRecoveryToken } from './secrets';
import { endSessionsOf } from './sessions';

const refuse = (code: string, message: string) =>
  new Refusal(400, message, { errors: [{ code: `auth.${code}` }] });

export const passwordRoutes: RegisterRoutes = (app, backend) => {
  const { store, outbox } = backend;

  // The answer is the same for unknown addresses: it must not tell who has an account.
  app.post('/api/accounts/password_reset/', async request => {
    const email = textOf(bodyOf(request).email, 'email').trim();
    const user = findByEmail(email, store);
    // An open account answers to the address that it has proved, a new one to the one it gave.
    if (
      user &&
      (!store.credentials.get(user.id)?.isVerified || isProvenEmail(user, email, store))
    ) {
      const recovery_token = newRecoveryToken(user.id, backend);
      const action = { action: 'createNewPassword', recovery_token };
      const link = appLink(appOrigin(request), action, request.headers['x-platform']);
      outbox.send({
        to: email,
        kind: 'mail',
        subject: 'A new password for Vesks',
        text: `Choose a new password within the hour: ${link}`,
        link,
      });
    }
    return {};
  });

  app.post('/api/accounts/password_reset/confirm/', async request => {
    const { token, password } = bodyOf(request);
    const user = findRecovering(textOf(token, 'token'), backend);
    if (user === undefined) {
      throw refuse('reset_pass_expired', 'This link was used already or is too old.');
    }
    const chosen = textOf(password, 'password');
    if (isCommonPassword(chosen)) {
      throw refuse('reset_pass_too_common', 'This password is too common.');
    }
    const message = isValidPasswordMessage(chosen);
    if (message) throw refuse('reset_pass_weak', message);
    // Whoever knew the old password is out.
    endSessionsOf(user, store);
    // Who could open the mail has proved the address.
    store.credentials.change(user, {
      password: hashPassword(chosen),
      isVerified: true,
      recovery: undefined,
    });
    return {};
  });
};
