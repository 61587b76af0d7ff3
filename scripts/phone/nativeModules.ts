import { randomFillSync, randomUUID } from 'node:crypto';
import { type Bridge, type Callback, nativeModule } from './native';
import { WINDOW } from './nativeViews';

/** What is on the phone before the app starts: its build's app.config, and what its last run stored. */
export type Installation = { manifest: object; stored: Record<string, string> };

/** Modules that libraries only ask for, and that a release build doesn't have. */
const NOT_BUILT_IN = /^(Expo(Go|Updates|Observe|AppMetrics)|EXDevLauncher|BlobModule|PlatformLocal|RNC_|NativePerf)/;

const granted = async () => ({ granted: true, status: 'granted', canAskAgain: true });

/** Every native module by name. One whose answer matters needs a line here; all others do nothing and answer null. */
export function nativeModules(
  { call, later }: Bridge,
  { manifest, stored }: Installation,
  more: Record<string, object>,
) {
  const storage = new Map(Object.entries(stored));
  const known: Record<string, object> = {
    ...more,
    PlatformConstants: { Version: 35, reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
    DeviceInfo: { Dimensions: { window: WINDOW, screen: WINDOW } },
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
    IntentAndroid: { getInitialURL: async () => null },
    RNCSafeAreaContext: { initialWindowMetrics: { frame: WINDOW, insets: { top: 24, bottom: 48, left: 0, right: 0 } } },
    RNCNetInfo: { getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }) },
    RNCAsyncStorage: {
      getAllKeys: (done: Callback) => later(done, 0, null, [...storage.keys()]),
      multiGet(keys: string[], done: Callback) {
        const pairs = keys.map((key) => [key, storage.get(key) ?? null]);
        later(done, 0, null, pairs);
      },
      multiSet(pairs: [string, string][], done: Callback) {
        for (const [key, value] of pairs) storage.set(key, value);
        later(done);
      },
      multiRemove(keys: string[], done: Callback) {
        for (const key of keys) storage.delete(key);
        later(done);
      },
    },
    ExponentConstants: { manifest },
    ExpoCrypto: { getRandomValues: randomFillSync, randomUUID },
    ExpoApplication: { androidId: '0123456789abcdef' },
    ExpoFontLoader: { getLoadedFonts: () => ['ionicons'] },
    ExpoLocation: { getForegroundPermissionsAsync: granted, requestForegroundPermissionsAsync: granted },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
  };
  return new Proxy({}, { get: (_, name: string) => (NOT_BUILT_IN.test(name) ? null : nativeModule(known[name])) });
}
