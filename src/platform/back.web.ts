import type { Navigation, OnPress } from './back';

/**
 * The browser's Back button does what a phone's does: it closes what is open, else goes back one screen, and leaves the
 * page only from the first one. Each press uses up one history entry of ours. They are made ahead, after a tap or a key:
 * a browser skips entries that a page adds without one, and would leave the app at the second press in a row.
 */
const AHEAD = 10;
const PLACE = 'nuvatoPlace';

const overlays = new Set<{ close(): void }>();
const screens = new Set<{ onPress: OnPress }>();
let navigation: Navigation | undefined;
let pathOfScreen = () => location.pathname;

let started = false;
/** How many entries of ours lie behind this one. */
let place = 0;
let touched = false;
/** What to do once the page has gone back to its first entry. */
let onFirst: (() => void) | undefined;

function start() {
  if (started) return;
  started = true;
  place = history.state?.[PLACE] ?? 0;
  addEventListener('popstate', onPopState);
  addEventListener('click', onTouch, true);
  addEventListener('keydown', onKey, true);
}

const canGoBack = () => navigation?.isReady() === true && navigation.canGoBack();

function goToFirst(then: () => void) {
  if (place === 0) return then();
  onFirst = then;
  history.go(-place);
}

/** The address leads to what is open, for a reload, a bookmark or a second tab. Entries made ahead take it over. */
function writeAddress() {
  const path = navigation?.isReady() ? pathOfScreen() : location.pathname;
  if (path !== location.pathname) history.replaceState(history.state, '', path);
}

function settle() {
  if (onFirst) return;
  writeAddress();
  if (overlays.size + screens.size === 0 && !canGoBack()) {
    if (place > 0) goToFirst(settle);
    return;
  }
  // A browser keeps fifty entries. Ten for every link that somebody opens would push out those of this page, too.
  const wanted = touched ? AHEAD : 1;
  if (place >= wanted) return;
  history.replaceState({ ...history.state, [PLACE]: place }, '');
  while (place < wanted) history.pushState({ [PLACE]: ++place }, '');
}

// One overlay often makes way for the next: look once both have happened.
const settleSoon = () => queueMicrotask(settle);

/** Returns whether there was anything to go back from. */
function press(): boolean {
  const overlay = [...overlays].at(-1);
  if (overlay) {
    overlay.close();
    return true;
  }
  if ([...screens].reverse().some(({ onPress }) => onPress())) return true;
  if (!canGoBack()) return false;
  navigation?.goBack();
  return true;
}

function onPopState({ state }: PopStateEvent) {
  const before = place;
  const ours = state?.[PLACE] !== undefined;
  place = ours ? state[PLACE] : 0;
  if (onFirst) {
    const then = onFirst;
    onFirst = undefined;
    return then();
  }
  settleSoon();
  if (!ours) return; // a changed #hash
  touched = false;
  // A busy page hears of several quick presses at once.
  for (let presses = before - place; presses > 0; presses--) {
    if (!press()) return goToFirst(() => history.back());
  }
}

function onTouch() {
  touched = true;
  settleSoon();
}

function onKey(event: KeyboardEvent) {
  if (event.key !== 'Escape') return onTouch();
  const overlay = [...overlays].at(-1);
  if (!overlay || event.isComposing) return;
  event.preventDefault();
  overlay.close();
}

function listen<Listener>(listeners: Set<Listener>, listener: Listener): () => void {
  start();
  listeners.add(listener);
  settleSoon();
  return () => {
    listeners.delete(listener);
    settleSoon();
  };
}

export const onBack = (onPress: OnPress): (() => void) => listen(screens, { onPress });

/** For what lies over the whole app: it gets Back and Escape before any screen does. */
export const onDismiss = (close: () => void): (() => void) => listen(overlays, { close });

/** From the page's first entry: going back to it later, as when an alert has closed, would call the reload off. */
export function reloadPage() {
  const reload = () => {
    writeAddress();
    location.reload();
  };
  if (onFirst) onFirst = reload;
  else goToFirst(reload);
}

/** `path` is that of the screen that is open. */
export function followNavigation(container: Navigation, path: () => string): () => void {
  start();
  navigation = container;
  pathOfScreen = path;
  settleSoon();
  return container.addListener('state', settleSoon);
}
