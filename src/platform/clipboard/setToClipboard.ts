import { setStringAsync } from 'expo-clipboard';

/** Puts a text on the system clipboard. Says nothing: owners confirm it where the user looks. */
export function setToClipboard(text: string): void {
  void setStringAsync(text);
}
