/**
 * The page itself goes there, as phones' browsers block a window of its own. Whoever signs in comes back to a new start
 * of the app, which opens the link; whoever turns away finds this one as it was.
 */
export function openSignInPage(url: string): Promise<string | null> {
  if (!navigator.onLine) throw new Error('offline');
  window.location.assign(url);
  return new Promise((resolve) => window.addEventListener('pageshow', () => resolve(null), { once: true }));
}
