import * as Linking from 'expo-linking';
import { SHEET_RETURN } from './sheetReturn';

/**
 * Links that open the app: the one that launched it, and later ones. React Native's own `getInitialURL` misses
 * those on which Android brings an ended app back.
 */
export const links = {
  async getInitial(): Promise<string | null> {
    const link = Linking.getLinkingURL();
    // The system has ended the app behind the sheet: nobody waits for its answer any more.
    return link?.startsWith(SHEET_RETURN) ? null : link;
  },
  /**
   * To be called when the start is over. Any later one would follow the link again: a restart, and Android's, which
   * may make the screen anew around the same script.
   */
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
