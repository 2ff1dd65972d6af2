import * as Linking from 'expo-linking';
import { SHEET_RETURN } from './sheetReturn';

/**
 * Links that open the app: the one that launched it, and later ones. React Native's own `getInitialURL` misses
 * those on which Android brings an ended app back.
 */
export const links = {
  async getInitial(): Promise<string | null> {
    const link = Linking.getLinkingURL();
    // Else it runs again when Android makes the screen anew.
    Linking.clearInitialURL();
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
