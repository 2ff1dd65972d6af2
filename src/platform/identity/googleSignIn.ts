import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { IS_IOS } from '@/platform/os';
import type { AskGoogle } from './identityRecords';

/** Google refuses its web page inside apps: phones ask the system's own dialog. */
export const askGoogle: AskGoogle | null = async ({ webClientId, iosClientId }) => {
  // The package would end the app.
  if (IS_IOS && !iosClientId) throw new Error('This build has no id of Google’s for iPhones.');
  GoogleSignin.configure({
    webClientId,
    iosClientId,
    offlineAccess: true,
    forceCodeForRefreshToken: true,
  });
  await GoogleSignin.hasPlayServices();
  const { type } = await GoogleSignin.signIn();
  if (type !== 'success') throw new Error(`Google's dialog ended with "${type}".`);
  const { accessToken, idToken } = await GoogleSignin.getTokens();
  // Without this the next sign-in takes the same account unasked.
  await GoogleSignin.signOut();
  return { accessToken, idToken };
};
