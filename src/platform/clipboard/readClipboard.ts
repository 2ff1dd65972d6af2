import { getStringAsync } from 'expo-clipboard';

/** The text on the system clipboard; null when there is none or it may not be read. */
export async function readClipboard(): Promise<string | null> {
  try {
    return (await getStringAsync()) || null;
  } catch {
    return null;
  }
}
