import { openAuthSessionAsync } from 'expo-web-browser';
import { SHEET_RETURN } from '@/platform/links/sheetReturn';

/** Shows a provider's page over the app and gives the address to which it led back. */
export async function openSignInSheet(address: string): Promise<string> {
  const answer = await openAuthSessionAsync(address, SHEET_RETURN);
  if (answer.type !== 'success') throw new Error(`The sign-in page ended with "${answer.type}".`);
  return answer.url;
}
