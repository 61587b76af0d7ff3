import type { ExpoConfig } from 'expo/config';

/** Items that people share. Other pages, such as the end of a sign-in, belong to the browser that they began in. */
const SHARED = ['rentals', 'market', 'events', 'discover', 'jobs', 'news'];
const CREAM = '#FFF9EC';
const VERSION = '1.0.0';
/** The store takes no build whose number isn't higher than the last one's: 1.2.3 gives 10203. */
const VERSION_CODE = VERSION.split('.').reduce((code, part) => code * 100 + Number(part), 0);
const { hostname } = new URL(process.env.EXPO_PUBLIC_SHARE_BASE_URL || 'https://nuvato.example');

export default (): ExpoConfig => ({
  name: 'Nuvato',
  slug: 'nuvato',
  version: VERSION,
  orientation: 'portrait',
  scheme: 'nuvato',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light', // takes effect through expo-system-ui
  platforms: ['android', 'web'],
  android: {
    versionCode: VERSION_CODE,
    package: process.env.EXPO_PUBLIC_STORE_PACKAGE ?? 'example.nuvato.app',
    // A launcher shows only the middle of it: this is icon.svg at two thirds of its size.
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: CREAM },
    // The session lies in the app's storage. A backup would carry it to the cloud, and to whoever restores it.
    allowBackup: false,
    // Expo's template asks to draw over other apps, which only its development menu does.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [hostname, `www.${hostname}`].flatMap((host) =>
          SHARED.map((module) => ({ scheme: 'https', host, pathPrefix: `/${module}/` })),
        ),
      },
    ],
    config: { googleMaps: { apiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY } },
    // Pushes need this file of the operator's Firebase project, and the id of the push project below.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
  },
  plugins: [
    // Android's own launch screen, until the app's splash takes over with the same colour and picture.
    ['expo-splash-screen', { image: './assets/icon.png', imageWidth: 116, backgroundColor: CREAM }],
    'expo-speech-recognition',
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: '#FF7A00',
        sounds: ['./assets/sounds/nuvato_notif.wav', './assets/sounds/nuvato_notif_short.wav'],
      },
    ],
  ],
  extra: {
    eas: { projectId: process.env.PUSH_PROJECT_ID },
    // Set by `npm start`, for phones that load the app from it.
    backendPort: process.env.BACKEND_PORT,
    backendPublicKey: process.env.BACKEND_PUBLIC_KEY,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
});
