import { openAuthSessionAsync } from 'expo-web-browser';

/** Where a provider's page has to lead in the end; the sheet closes there. */
export const SHEET_RETURN = 'vesks://signed-in';

/** Shows a provider's page over the app and gives the address to which it led back. */
export async function openSignInSheet(address: string): Promise<string> {
  const answer = await openAuthSessionAsync(address, SHEET_RETURN);
  if (answer.type !== 'success') throw new Error(`The sign-in page ended with "${answer.type}".`);
  return answer.url;
}
