import { addEventListener, clearInitialURL, createURL, getLinkingURL } from 'expo-linking';

/**
 * Hands over the link that the app was opened with, then each one that arrives while it runs. Where Android had ended the
 * app, the new link comes before the script runs: there is no event for it, and `getInitialURL` knows only what opened
 * the app at first. `getLinkingURL` always has the newest, until it is cleared.
 */
export function onLink(open: (url: string) => void): () => void {
  function take() {
    const url = getLinkingURL();
    if (!url) return;
    clearInitialURL();
    open(url);
  }
  take();
  const subscription = addEventListener('url', take);
  return () => subscription.remove();
}

/** The link to a path of the app, for mails and sign-in pages that lead back to it. */
export const appLink = (path: 'auth/callback' | 'reset-password'): string => createURL(path);
