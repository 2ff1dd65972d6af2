import type { AppleAnswer, AppleRequest } from './identityRecords';
import { openSignInWindow } from './signInWindow.web';

/** The phone app in a browser asks Apple's page in place of the system. */
export const appleSignIn = {
  isSupported: async () => true,

  async signIn({ clientId, authorizeUrl, nonce, state }: AppleRequest): Promise<AppleAnswer> {
    const answer = await openSignInWindow()(authorizeUrl, {
      client_id: clientId,
      scope: 'name email',
      response_type: 'code id_token',
      nonce,
      state,
    });
    const user = JSON.parse(answer.get('user') ?? '{}') as { email?: string };
    return {
      code: answer.get('code') ?? '',
      idToken: answer.get('id_token') ?? '',
      email: user.email,
    };
  },
};
