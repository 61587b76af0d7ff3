import { randomFillSync, randomUUID } from 'node:crypto';
import type { Disk } from './disk';
import { type Bridge, type Callback, nativeModule } from './native';
import type { nativePermissions } from './nativePermissions';
import { WINDOW } from './nativeViews';

type Phone = { manifest: object; disk: Disk; permissions: ReturnType<typeof nativePermissions> };

/** Modules that libraries only ask for, and that a release build doesn't have. */
const NOT_BUILT_IN = /^(Expo(Go|Updates|Observe|AppMetrics)|EXDevLauncher|BlobModule|PlatformLocal|RNC_|NativePerf)/;

const PIXELS = { ...WINDOW, width: WINDOW.width * WINDOW.scale, height: WINDOW.height * WINDOW.scale };

/**
 * Every native module by name. One whose answer matters needs a line here; all others do nothing and answer null. Copy
 * the answer from the module's source in node_modules, and name the file: a guess hides what goes wrong on a phone.
 */
export function nativeModules(
  { call, later }: Bridge,
  { manifest, disk: { stored, secret }, permissions: { read, ask } }: Phone,
  more: Record<string, object>,
) {
  const channels = new Map<string, object>();
  // expo-notifications: NotificationPermissionsModule.kt. Until allowed, none are enabled, which counts as a refusal.
  const notifications = () => {
    const { granted, ...answer } = read('notifications');
    return { ...answer, granted, status: granted ? 'granted' : 'denied', android: { importance: granted ? 3 : 0 } };
  };
  const known: Record<string, object> = {
    ...more,
    // react-native: AndroidInfoModule.kt, DeviceInfoModule.kt with DisplayMetricsHolder.kt, AppStateModule.kt
    PlatformConstants: { Version: 35, reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
    DeviceInfo: { Dimensions: { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS } },
    SourceCode: { scriptURL: 'http://bundler.invalid/' },
    AppState: { initialAppState: 'active' },
    NativeMicrotasksCxx: { queueMicrotask: (run: Callback) => queueMicrotask(() => call(run)) },
    NativeIdleCallbacksCxx: { requestIdleCallback: (run: Callback) => later(run) },
    NativeDOMCxx: {
      measureLayout: (_view: unknown, _parent: unknown, _failed: Callback, done: Callback) =>
        done(0, 0, WINDOW.width, WINDOW.height),
      ...more.NativeDOMCxx,
    },
    NativeAnimatedModule: {
      startAnimatingNode(_id: number, _node: number, { iterations }: { iterations?: number }, done: Callback) {
        if (iterations !== -1) later(done, 0, { finished: true }); // a loop never ends
      },
    },
    RNCSafeAreaContext: { initialWindowMetrics: { frame: WINDOW, insets: { top: 24, bottom: 48, left: 0, right: 0 } } },
    // @react-native-community/netinfo: ConnectivityReceiver.java
    RNCNetInfo: {
      getCurrentState: async () => ({
        ...{ type: 'wifi', isWifiEnabled: true, isConnected: true, isInternetReachable: true },
        details: { isConnectionExpensive: false },
      }),
    },
    // expo-document-picker: DocumentPickerModule.kt, which copies the file under a made-up name, and DocumentDetailsReader.kt
    ExpoDocumentPicker: {
      getDocumentAsync: async () => ({
        canceled: false,
        assets: [{ uri: `file:///cache/DocumentPicker/${randomUUID()}.pdf`, name: 'Rate card.pdf', size: 2048 }],
      }),
    },
    // @react-native-async-storage: AsyncStorageModule.java
    RNCAsyncStorage: {
      getAllKeys: (done: Callback) => later(done, 0, null, [...stored.keys()]),
      multiGet(keys: string[], done: Callback) {
        const pairs = keys.map((key) => [key, stored.get(key) ?? null]);
        later(done, 0, null, pairs);
      },
      multiSet(pairs: [string, string][], done: Callback) {
        for (const [key, value] of pairs) stored.set(key, value);
        later(done);
      },
      multiRemove(keys: string[], done: Callback) {
        for (const key of keys) stored.delete(key);
        later(done);
      },
    },
    // expo-constants: ConstantsService.kt hands over the text of the build's app.config.
    ExponentConstants: { manifest: JSON.stringify(manifest) },
    ExpoCrypto: { getRandomValues: randomFillSync, randomUUID },
    ExpoApplication: { androidId: '0123456789abcdef' },
    ExpoFontLoader: { getLoadedFonts: () => ['ionicons'] },
    ExpoDevice: { isDevice: true }, // DeviceModule.kt
    ExpoClipboard: { setStringAsync: async () => true }, // ClipboardModule.kt
    // expo-secure-store: SecureStoreModule.kt
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secret.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secret.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secret.delete(key),
    },
    // expo-location: LocationModule.kt. This phone stands where no signal reaches it.
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => read('location'),
      requestForegroundPermissionsAsync: async () => ask('location'),
      async getCurrentPositionAsync() {
        if (!read('location').granted) throw new Error('Not authorized to use location services');
        throw new Error('Current location is unavailable. Make sure that location services are enabled');
      },
      async geocodeAsync() {
        if (!read('location').granted) throw new Error('Not authorized to use location services');
        return [{ latitude: 25.4358, longitude: 81.8463 }];
      },
      async reverseGeocodeAsync() {
        if (!read('location').granted) throw new Error('Not authorized to use location services');
        return [];
      },
    },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => notifications(),
      async requestPermissionsAsync() {
        ask('notifications');
        return notifications();
      },
    },
    // expo-notifications: NotificationChannelManagerModule.kt
    ExpoNotificationChannelManager: {
      getNotificationChannelsAsync: async () => [...channels.values()],
      async setNotificationChannelAsync(id: string, design: { sound?: string | null }) {
        const channel = { ...design, id, sound: design.sound ? 'custom' : null };
        channels.set(id, channel);
        return channel;
      },
    },
  };
  return new Proxy({}, { get: (_, name: string) => (NOT_BUILT_IN.test(name) ? null : nativeModule(known[name])) });
}
