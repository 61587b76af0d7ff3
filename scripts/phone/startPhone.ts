import { randomUUID } from 'node:crypto';
import { createContext, runInContext, type Script } from 'node:vm';
import type { Disk } from './disk';
import { type Bridge, type Callback, Native } from './native';
import { nativeAudio } from './nativeAudio';
import { nativeFiles } from './nativeFiles';
import { nativeLinks, type Opening } from './nativeLinks';
import { nativeModules } from './nativeModules';
import { nativeNetwork } from './nativeNetwork';
import { nativePermissions } from './nativePermissions';
import { nativeViews } from './nativeViews';

/** The engine here is V8. These are taken from it, as a phone's lacks them. */
const NOT_IN_HERMES = [
  ...['console', 'Array.prototype.toSorted', 'Array.fromAsync', 'Object.groupBy', 'Map.groupBy', 'Iterator'],
  ...['FinalizationRegistry', 'Intl.PluralRules', 'Intl.RelativeTimeFormat', 'Intl.ListFormat', 'Intl.Segmenter'],
  ...['Intl.DisplayNames', 'Intl.Locale'],
];
/** A route and the tab that it opens share a name on purpose. */
const EXPECTED_WARNING = /^Found screens with the same name/;
const WARNING_LEVEL = 2;
const QUIET_MS = 50;

export type Phone = ReturnType<typeof startPhone>;

/** `manifest` is the build's app.config. */
type Start = Opening & { manifest: object; disk: Disk };

/**
 * Runs the Android bundle in a world without a browser's or Node's names: React Native's own renderer, Expo's fetch, our
 * native variants. Only the native code is made up. It knows no layout, keyboard, gesture or manifest.
 */
export function startPhone(bundle: Script, { manifest, disk, ...opening }: Start) {
  /** Whatever the app has thrown, warned of or logged as an error. */
  const faults: string[] = [];
  const addFault = (text: string) => EXPECTED_WARNING.test(text) || faults.push(text.slice(0, 800));
  let isOn = true;
  // A timer that is left running would keep the whole stopped app in memory.
  const timers: number[] = [];
  const kept = (timer: NodeJS.Timeout) => {
    timers.push(Number(timer));
    return Number(timer);
  };

  const bridge: Bridge = {
    call(run, ...args) {
      try {
        if (isOn) run(...args);
      } catch (error) {
        addFault(`${(error as Error)?.stack ?? error}`);
      }
    },
    later: (run, ms, ...args) => (isOn ? kept(setTimeout(bridge.call, ms, run, ...args)) : 0),
    emit: (event, data) => bridge.call(() => world.__rctDeviceEventEmitter.emit(event, data)),
  };
  const views = nativeViews(bridge);
  const permissions = nativePermissions(disk);
  const files = nativeFiles(disk, permissions);
  const audio = nativeAudio();
  const links = nativeLinks(bridge, opening);
  const network = nativeNetwork(bridge, files.read);
  const modules = nativeModules(
    bridge,
    { manifest, disk, permissions },
    {
      ...network.modules,
      ...files.modules,
      ...links.modules,
      ExpoAudio: audio.module,
      NativeDOMCxx: { isConnected: views.isDrawn },
    },
  );

  const world = createContext({
    TextEncoder,
    atob,
    btoa,
    setTimeout: bridge.later,
    clearTimeout,
    setInterval: (run: Callback, ms: number) => (isOn ? kept(setInterval(bridge.call, ms, run)) : 0),
    clearInterval,
    requestAnimationFrame: (run: Callback) => bridge.later(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    RN$Bridgeless: true,
    RN$registerCallableModule() {},
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __nativeComponentRegistry__hasComponent: () => true,
    HermesInternal: { hasPromise: () => true },
    nativeLoggingHook: (text: string, level: number) => level >= WARNING_LEVEL && addFault(text),
    nativeModuleProxy: modules,
    nativeFabricUIManager: views.uiManager,
    expo: {
      ...{ EventEmitter: Native, NativeModule: Native, SharedObject: Native, SharedRef: Native },
      modules,
      uuidv4: randomUUID,
      getViewConfig: () => ({ validAttributes: {} }),
    },
  });
  for (const name of NOT_IN_HERMES) runInContext(`delete globalThis.${name}`, world);
  bundle.runInContext(world);
  bridge.call(() => world.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }));

  return {
    faults,
    views: views.all,
    heard: views.heard,
    tap: views.tap,
    dismiss: views.dismiss,
    type: views.type,
    pullDown: views.pullDown,
    addPhoto: files.addPhoto,
    picker: files.picker,
    openLink: links.openLink,
    soundsHeard: audio.soundsHeard,
    leave: audio.leave,
    /** No request is in flight, and nothing has been drawn for a moment. */
    isQuietSince: (time: number) => Date.now() - Math.max(time, views.changedAt(), network.busyAt()) > QUIET_MS,
    /** What one of the app's own files exports. */
    exportsOf<Exports>(file: string): Exports {
      const files: Map<number, { verboseName: string }> = world.__r.getModules();
      for (const [id, { verboseName }] of files) if (verboseName === file) return world.__r(id);
      throw new Error(`${file} is not in the Android bundle.`);
    },
    stop() {
      isOn = false;
      for (const timer of timers) clearTimeout(timer);
      network.close();
    },
  };
}
