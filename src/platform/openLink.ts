import { Linking } from 'react-native';

/** Opens a link in the app that it belongs to. Returns whether there was one. */
export const openLink = (url: string): Promise<boolean> =>
  // Asking first would fail: since version 11 Android hides other apps from those who ask.
  Linking.openURL(url).then(
    () => true,
    () => false,
  );
