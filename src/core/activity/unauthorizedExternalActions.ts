import type { ExternalAction } from './appActivityRecords';

/** The only actions that may run while nobody is signed in. */
const unauthorizedExternalActionTypes = ['createNewPassword', 'signin', 'signup'];

export const isForSignedOut = ({ action }: ExternalAction) =>
  unauthorizedExternalActionTypes.includes(action ?? '');
