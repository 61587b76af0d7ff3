import type { Bridge } from './native';

/**
 * `first` is the link of the intent that the app was first opened with, which Android hands over again after it has ended
 * the app; `tapped` one that came since, before the script ran.
 */
export type Opening = { first?: string; tapped?: string };

export function nativeLinks({ emit }: Bridge, { first, tapped }: Opening) {
  // expo-linking: LinkingReactActivityLifecycleListener.kt keeps the newest.
  let newest = tapped ?? first ?? null;
  return {
    modules: {
      // react-native: IntentModule.kt reads the activity's own intent, which a later one doesn't replace.
      IntentAndroid: { getInitialURL: async () => first ?? null },
      ExpoLinking: {
        getLinkingURL: () => newest,
        clearInitialURL() {
          newest = null;
        },
      },
    },
    /** Somebody taps a link while the app runs. */
    openLink(url: string) {
      newest = url;
      emit('url', { url }); // react-native: ReactHostImpl.kt
    },
  };
}
