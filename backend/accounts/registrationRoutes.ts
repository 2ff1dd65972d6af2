import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import { isValidPasswordMessage } from '@/data/accounts/auth_form/isValidPasswordMessage';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { StoredUser } from './accountRecords';
import {
  changeProfile,
  findByEmail,
  findByPhone,
  isPhone,
  isProvenEmail,
  profileErrors,
  profileOf,
  releaseEmail,
} from './accountChecks';
import { keepMarketingParams } from './enterAccount';
import { hashPassword, isCommonPassword } from './passwords';
import { sendCode } from './secrets';
import { signedInUser } from './sessions';
import { newUser } from './userView';

const refuse = (code: string, field: 'phone' | 'email', message: string) =>
  new Refusal(400, message, { error_codes: [code], [field]: [message] });

/** Makes accounts; the sign-in call with the code that is sent here opens them. */
export const registrationRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.post('/api/accounts/registration_v2/', async request => {
    const body = bodyOf(request);
    const byPhone = body.phone !== undefined;
    const user = byPhone ? registerPhone(body, backend) : registerEmail(body, backend);
    keepMarketingParams(user.id, body.marketing_params, store);
    sendCode(user, byPhone ? 'sms' : 'mail', backend);
    throw new Refusal(401, 'The account is made. A code was sent to open it.');
  });

  app.post('/api/accounts/finalize_registration/:id/', async request => {
    const user = signedInUser(request, store);
    if (idOf(request) !== user.id) throw new Refusal(403, 'This is the profile of somebody else.');
    const profile = profileOf(bodyOf(request));
    const error_codes = profileErrors(profile, user.id, store);
    if (error_codes.length > 0) {
      throw new Refusal(400, 'The profile cannot be saved like this.', { error_codes });
    }
    changeProfile(user, profile, store);
    return {};
  });
};

type Body = Record<string, unknown>;

function registerPhone(body: Body, backend: Backend) {
  const phone = textOf(body.phone, 'phone').trim();
  if (!isPhone(phone)) throw refuse('2', 'phone', 'This is no phone number.');
  const holder = findByPhone(phone, backend.store);
  if (holder && isOpen(holder, backend)) throw refuse('1', 'phone', 'This number has an account.');
  return holder ?? makeAccount({ phone }, null, backend);
}

function registerEmail(body: Body, backend: Backend) {
  const { store } = backend;
  const email = textOf(body.email, 'email').trim();
  const password = textOf(body.password1, 'password1');
  if (!getIsEmailValid(email)) throw refuse('3', 'email', 'This is no e-mail address.');
  const found = findByEmail(email, store);
  const isTaken = found && isOpen(found, backend);
  if (isTaken && isProvenEmail(found, email, store)) {
    throw refuse('3', 'email', 'This address has an account.');
  }
  if (isTaken) releaseEmail(found, store);
  const holder = isTaken ? undefined : found;
  if (password !== body.password2) throw new Refusal(400, 'The two passwords differ.');
  const message = isValidPasswordMessage(password);
  if (message || isCommonPassword(password)) {
    throw refuse('4', 'email', message || 'This password is too common.');
  }
  const { first_name = '', last_name = '' } = profileOf(body);
  if (!holder) return makeAccount({ email, first_name, last_name }, password, backend);
  // Nobody has proved yet that the address is theirs: the newest sign-up counts.
  store.credentials.change(holder.id, { password: hashPassword(password) });
  return holder;
}

const isOpen = ({ id }: Pick<StoredUser, 'id'>, { store }: Backend) =>
  store.credentials.get(id)?.isVerified;

/** An account that waits for its code. */
function makeAccount(fields: Partial<StoredUser>, password: string | null, { store }: Backend) {
  const id = store.newId('users');
  store.credentials.put(id, {
    password: password === null ? null : hashPassword(password),
    isVerified: false,
    hasSignedIn: false,
  });
  return store.users.put(id, { ...newUser, ...fields, id });
}
