import { openAuthSessionAsync } from 'expo-web-browser';

/** Shows another service's sign-in page. Returns the link with which it leads back, or null if the person cancelled. */
export async function openSignInPage(url: string, back: string): Promise<string | null> {
  const result = await openAuthSessionAsync(url, back);
  return result.type === 'success' ? result.url : null;
}
