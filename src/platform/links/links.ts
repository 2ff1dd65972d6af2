import * as Linking from 'expo-linking';
import { SHEET_RETURN } from './sheetReturn';

/** Android may make the screen anew around the same script: the link would run again. */
let isRead = false;

/**
 * Links that open the app: the one that launched it, and later ones. React Native's own `getInitialURL` misses
 * those on which Android brings an ended app back.
 */
export const links = {
  async getInitial(): Promise<string | null> {
    const link = isRead ? null : Linking.getLinkingURL();
    // It outlives the restart by which a Hebrew phone is mirrored.
    isRead = true;
    // The system has ended the app behind the sheet: nobody waits for its answer any more.
    return link?.startsWith(SHEET_RETURN) ? null : link;
  },
  /** To be called before the app restarts for its user, who has long seen what the link opened. */
  endInitial: () => Linking.clearInitialURL(),
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      // Else a restart takes it for the one that launched the app.
      Linking.clearInitialURL();
      // Android tells everybody of the way back from a sign-in; its sheet reads it.
      if (!url.startsWith(SHEET_RETURN)) listener(url);
    });
    return () => subscription.remove();
  },
};
