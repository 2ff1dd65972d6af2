import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import { IS_IOS } from '@/platform/os';
import type { AppleAnswer, AppleRequest } from './identityRecords';

const { EMAIL, FULL_NAME } = AppleAuthenticationScope;

export const appleSignIn = {
  /** Android has no such service and shows Apple's page instead: see `signInSheet`. */
  isSupported: async () => !IS_IOS || isAvailableAsync(),

  async signIn({ nonce, state }: AppleRequest): Promise<AppleAnswer> {
    const answer = await signInAsync({ requestedScopes: [EMAIL, FULL_NAME], nonce, state });
    const { authorizationCode, identityToken, email } = answer;
    if (!authorizationCode || !identityToken) throw new Error('Apple sent no code.');
    return { code: authorizationCode, idToken: identityToken, email: email ?? undefined };
  },
};
