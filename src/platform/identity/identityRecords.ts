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

/** The app's ids at Google: the web app's, in whose name the token is asked for, and that for iPhones. */
export type AskGoogle = (ids: {
  webClientId: string;
  iosClientId: string;
}) => Promise<IdentityTokens>;
