import { openAuthSessionAsync } from 'expo-web-browser';

/** Shows another service's sign-in page. Gives the link by which it leads back, or null if the person turned away. */
export async function openSignInPage(url: string, back: string): Promise<string | null> {
  const result = await openAuthSessionAsync(url, back);
  return result.type === 'success' ? result.url : null;
}
