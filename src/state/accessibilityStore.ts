/*
 * Keeps the reading preferences in memory, shows a change to listeners at once and writes it to
 * storage. A setter gives a step that turns the current preferences into a partial change; change
 * applies it, show publishes the result and save writes it. Until load is done nothing is written,
 * and steps are also queued so that load can make them again over the stored record. The text mode
 * and the shared accessibility value are set before listeners are told, so these never read an
 * older one.
 */
import { setI18nMode } from '@/design/language/text';
import {
  type AccessibilityContextValue,
  DEFAULTS,
  type Preferences,
  setAccessibilityNow,
  sizes,
} from '@/design/theme/accessibility';
import { createListeners } from '@/lib/listeners';
import { storage } from '@/platform/storage';

const KEY = '@nuvato_a11y_v1';
const SCALE = { min: 0.85, large: 1.3, max: 2 };

type Change = (now: Preferences) => Partial<Preferences>;

/** Takes each member by itself, so that one bad value costs only itself. */
function readPreferences(json: string | null): Preferences {
  // A missing record becomes an empty one, and JSON that holds null or a plain number spreads to
  // nothing. Invalid JSON throws here, which load turns into the defaults.
  const kept: Partial<Record<keyof Preferences, unknown>> = { ...JSON.parse(json ?? '{}') };
  const flag = (name: 'largeText' | 'ttsEnabled' | 'easyOffered' | 'easyDeclined') => {
    const value = kept[name];
    return typeof value === 'boolean' ? value : DEFAULTS[name];
  };
  const { fontScale } = kept;
  // A kept size out of range is not clamped: 2.5 gives the default, whereas the setter turns 5
  // into 2.
  const fits = typeof fontScale === 'number' && fontScale >= SCALE.min && fontScale <= SCALE.max;
  return {
    largeText: flag('largeText'),
    fontScale: fits ? fontScale : DEFAULTS.fontScale,
    ttsEnabled: flag('ttsEnabled'),
    uiMode: kept.uiMode === 'easy' ? 'easy' : 'full',
    easyOffered: flag('easyOffered'),
    easyDeclined: flag('easyDeclined'),
  };
}

function scaledTo(value: number | string): Change {
  const scale = typeof value === 'number' ? value : Number.parseFloat(value);
  if (!Number.isFinite(scale)) return () => ({});
  const fontScale = Math.min(Math.max(scale, SCALE.min), SCALE.max);
  // Below 1.3 large text cannot stay on: going from 1.5 to 1.15 turns it off. From 1.3 on, the
  // switch is left as it was.
  return () => (fontScale < SCALE.large ? { fontScale, largeText: false } : { fontScale });
}

/** How the person reads: shown at once and kept on the phone. */
export function createAccessibilityStore() {
  const { subscribe, tell } = createListeners();
  // Made while the phone's record is still on its way; made again on top of it, so that a choice is never lost.
  const early: Change[] = [];
  let preferences = DEFAULTS;

  // Made once and carried from state to state, so a setter taken from an older state still works
  // on the current preferences.
  const setters = {
    setLargeText: (on: boolean) =>
      change(({ fontScale }) =>
        on ? { largeText: true, fontScale: Math.max(fontScale, SCALE.large) } : { largeText: false },
      ),
    setFontScale: (value: number | string) => change(scaledTo(value)),
    setTtsEnabled: (on: boolean) => change(() => ({ ttsEnabled: Boolean(on) })),
    setUiMode: (mode: string) => change(() => ({ uiMode: mode === 'easy' ? 'easy' : 'full' })),
    markEasyOffered: () => change(() => ({ easyOffered: true })),
    declineEasyMode: () => change(() => ({ easyOffered: true, easyDeclined: true })),
    resetDefaults: () => change(({ easyOffered, easyDeclined }) => ({ ...DEFAULTS, easyOffered, easyDeclined })),
  };
  let state: AccessibilityContextValue = { ...preferences, ...sizes(preferences), ...setters, hydrated: false };
  setAccessibilityNow(state);

  function show(next: Preferences, hydrated: boolean) {
    // While text size and mode stay the same, the derived sizes keep their earlier values instead
    // of being worked out again.
    const sameSizes = next.fontScale === preferences.fontScale && next.uiMode === preferences.uiMode;
    preferences = next;
    state = { ...state, ...next, ...(!sameSizes && sizes(next)), hydrated };
    setI18nMode(next.uiMode);
    setAccessibilityNow(state);
    tell();
  }

  function save() {
    storage.set(KEY, JSON.stringify(preferences)).catch(() => {});
  }

  function change(step: Change) {
    // Queued before the comparison below, because a choice that equals the defaults must still win
    // over a different stored value. Choosing full mode early changes nothing yet, but has to undo
    // a stored easy mode.
    if (!state.hydrated) early.push(step);
    const next = { ...preferences, ...step(preferences) };
    // Comparing as JSON works because spreading a step over the preferences keeps their key order.
    if (JSON.stringify(next) === JSON.stringify(preferences)) return;
    show(next, state.hydrated);
    if (state.hydrated) save();
  }

  async function load() {
    let next = await storage
      .get(KEY)
      .then(readPreferences)
      .catch(() => DEFAULTS);
    // The steps run in the order they were made, each on the result of the one before.
    for (const step of early) next = { ...next, ...step(next) };
    show(next, true);
    save();
  }

  return {
    load,
    get: () => state,
    subscribe,
  };
}
