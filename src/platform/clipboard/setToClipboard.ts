import { setStringAsync } from 'expo-clipboard';

/**
 * Puts a text on the system clipboard and tells whether that worked. Owners confirm it where the
 * user looks.
 */
export async function setToClipboard(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
}
