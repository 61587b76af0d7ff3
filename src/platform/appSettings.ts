import { Linking } from 'react-native';

/** Opens the app's page in the phone's settings, and returns whether it did. */
export const openAppSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
