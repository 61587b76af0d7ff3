/**
 * The page itself goes there, as browsers on phones block pop-up windows. After signing in, the app starts again and
 * opens the link; after cancelling, it is as it was.
 */
export function openSignInPage(url: string): Promise<string | null> {
  if (!navigator.onLine) throw new Error('offline');
  window.location.assign(url);
  return new Promise((resolve) => window.addEventListener('pageshow', () => resolve(null), { once: true }));
}
