import { localOrigin, settings } from '@/core/environment/settings';
import { IS_IOS } from '@/platform/os';
import type { IdentityProvider } from '@/platform/identity/identityRecords';

/** One value each for a build; other environments are other builds. */
const SSO_CLIENT_IDS = {
  googleClientId: settings.googleClientId,
  azureClientId: settings.microsoftClientId,
};
export const APPLE_SIGN_IN_CLIENT_ID = settings.appleClientId;

/** The local backend plays all three services; real ones belong to a real API. */
const stand = settings.identitySite || (settings.apiHost ? '' : localOrigin);
const addressOf = (real: string, played: string) => (stand ? `${stand}/identity/${played}` : real);

/** Then phones ask its page, too, as browsers do. */
export const isGooglePlayed = Boolean(stand);

export const googleIds = {
  webClientId: SSO_CLIENT_IDS.googleClientId,
  iosClientId: settings.googleIosClientId,
};

/** Ways to sign in that the build has an id for; iPhones have one of their own for Google. */
export const isOffered = {
  microsoft: Boolean(settings.microsoftClientId),
  google: Boolean(IS_IOS && !isGooglePlayed ? settings.googleIosClientId : settings.googleClientId),
  apple: Boolean(settings.appleClientId),
};

const MICROSOFT = 'https://login.microsoftonline.com/common/oauth2/v2.0';

export const microsoft: IdentityProvider = {
  clientId: SSO_CLIENT_IDS.azureClientId,
  scope: 'openid profile User.Read Mail.Read',
  authorizeUrl: addressOf(`${MICROSOFT}/authorize`, 'microsoft/authorize'),
  tokenUrl: addressOf(`${MICROSOFT}/token`, 'microsoft/token'),
  browserAnswer: 'code',
};

export const MICROSOFT_PROFILE_URL = addressOf(
  'https://graph.microsoft.com/v1.0/me',
  'microsoft/me',
);

export const google: IdentityProvider = {
  clientId: SSO_CLIENT_IDS.googleClientId,
  scope: 'openid email profile',
  authorizeUrl: addressOf('https://accounts.google.com/o/oauth2/v2/auth', 'google/authorize'),
  tokenUrl: addressOf('https://oauth2.googleapis.com/token', 'google/token'),
  browserAnswer: 'token',
};

export const APPLE_AUTHORIZE_URL = addressOf(
  'https://appleid.apple.com/auth/authorize',
  'apple/authorize',
);
