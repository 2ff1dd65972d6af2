/** A service that knows who somebody is: Microsoft or Google. */
export interface IdentityProvider {
  clientId: string;
  scope: string;
  authorizeUrl: string;
  tokenUrl: string;
  /** A browser gets a code to exchange, or the token itself where codes need a secret. */
  browserAnswer: 'code' | 'token';
}

export interface IdentityTokens {
  accessToken: string;
  idToken?: string;
}

export interface AppleRequest {
  clientId: string;
  authorizeUrl: string;
  /** Random; both come back with the answer. */
  nonce: string;
  state: string;
}

export interface AppleAnswer {
  code: string;
  idToken: string;
  /** Apple tells it at the first sign-in only. */
  email?: string;
}
