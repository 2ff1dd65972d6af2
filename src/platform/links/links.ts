import * as Linking from 'expo-linking';

/** Links that open the app: the one that launched it, and later ones. */
export const links = {
  getInitial: () => Linking.getInitialURL(),
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
