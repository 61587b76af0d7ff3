import { addEventListener, createURL, getInitialURL } from 'expo-linking';

/** Hands over the link that the app was opened with, then each one that arrives while it runs. */
export function onLink(open: (url: string) => void): () => void {
  void getInitialURL().then((url) => url && open(url));
  const subscription = addEventListener('url', ({ url }) => open(url));
  return () => subscription.remove();
}

/** The link to a path of the app, for mails and sign-in pages that lead back to it. */
export const appLink = (path: 'auth/callback' | 'reset-password'): string => createURL(path);
