import type { ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';

/** Items that people share. */
const SHARED = ['rentals', 'market', 'events', 'discover', 'jobs', 'news'];
/**
 * What opens the app, if it is there: also the link to a new password, which works anywhere. The end of a sign-in belongs
 * to the browser that it began in.
 */
const PATHS = [...SHARED.map((module) => ({ pathPrefix: `/${module}/` })), { path: '/reset-password' }];
const CREAM = '#FFF9EC';
const VERSION = '1.0.0';
/** The store takes no build whose number isn't higher than the last one's: 1.2.3 gives 10203. */
const VERSION_CODE = VERSION.split('.').reduce((code, part) => code * 100 + Number(part), 0);
const { hostname } = new URL(process.env.EXPO_PUBLIC_SHARE_BASE_URL || 'https://nuvato.example');

const describe = (): ExpoConfig => ({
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
          PATHS.map((path) => ({ scheme: 'https', host, ...path })),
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

/**
 * Android ends an app that it needs the memory of. When the person comes back, it hands over once more what first opened
 * the app, perhaps hours ago: a link, or a notification. The script couldn't tell that from the same one tapped again.
 */
const FORGET_OLD_INTENT = `if (savedInstanceState != null ||
      intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
    `;

export default (): ExpoConfig =>
  withMainActivity(describe(), ({ modResults, ...rest }) => {
    const start = 'super.onCreate(null)';
    if (!modResults.contents.includes(start)) throw new Error(`MainActivity has no ${start}.`);
    const contents = modResults.contents.replace(start, FORGET_OLD_INTENT + start);
    return { ...rest, modResults: { ...modResults, contents } };
  });
