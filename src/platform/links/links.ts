import * as Linking from 'expo-linking';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { SHEET_RETURN } from './sheetReturn';

/** The link that a restart must not follow again: the system still names it as the one that opened the app. */
const FOLLOWED = 'followedLink';

/** Links that open the app: the one that launched it, and later ones. */
export const links = {
  async getInitial(): Promise<string | null> {
    const link = await Linking.getInitialURL();
    const followed = await deviceStorage.getItem(FOLLOWED);
    if (followed) await deviceStorage.removeItem(FOLLOWED);
    return link === followed ? null : link;
  },
  /** To be called before the app restarts for its user, who has long seen what the link opened. */
  async endInitial(): Promise<void> {
    const link = await Linking.getInitialURL();
    if (link) await deviceStorage.setItem(FOLLOWED, link);
  },
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      // Android tells everybody of the way back from a sign-in; its sheet reads it.
      if (!url.startsWith(SHEET_RETURN)) listener(url);
    });
    return () => subscription.remove();
  },
};
