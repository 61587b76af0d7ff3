import { isStandIn, keepFocus, OPEN_DIALOG } from './lostFocus.web';
import type { Place } from './screenReader';

const APP_NAME = 'Nuvato';
const DIALOG = '[role=dialog], [role=alertdialog]';
const RETRY_MS = 50;
const TYPED_INTO = 'input, textarea, select';
/** A long list shows itself a moment after its screen. */
const TRIES = 30;
const SAID_FOR_MS = 5000;

let pressed: HTMLElement | undefined;
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement && !target.closest(DIALOG)) pressed = target;
  });
  keepFocus();
}

const elementOf = (place: Place) => place as unknown as HTMLElement;
const isShown = (element: Element) => element.getClientRects().length > 0;

// The keyboard's focus tells.
export const notePressed = (_place: Place) => {};
export const lastPressed = () => pressed as unknown as Place | undefined;

/** What has the focus now, unless it went away with its screen or goes with its dialog. */
function holder() {
  const active = document.activeElement;
  if (!active || active === document.body || isStandIn(active)) return undefined;
  return isShown(active) && !active.closest(DIALOG) ? active : undefined;
}

function take(element: HTMLElement) {
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    // It was read, not chosen.
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

const isBehindDialog = (element: HTMLElement) =>
  document.querySelector(OPEN_DIALOG) !== null && !element.closest(OPEN_DIALOG);

let newest = 0;

/**
 * Takes the keyboard and the screen reader to the first of these places that still shows. Who is somewhere already stays
 * there, unless it is forced; who types always stays.
 */
export function moveFocusTo(places: Place[], isForced = false) {
  const move = ++newest;
  const attempt = (triesLeft: number) => {
    if (move !== newest) return;
    const present = holder();
    if (present && (!isForced || present.matches(TYPED_INTO))) return;
    const shown = places.map(elementOf).filter((element) => element.isConnected && isShown(element));
    if (shown.some(isBehindDialog)) setTimeout(attempt, RETRY_MS, triesLeft);
    else if (!shown.some(take) && triesLeft > 0) requestAnimationFrame(() => attempt(triesLeft - 1));
  };
  attempt(TRIES);
}

/** It must be there before its words are, or they aren't read. */
const region = typeof document === 'undefined' ? undefined : document.createElement('div');
if (region) {
  region.setAttribute('aria-live', 'polite');
  region.style.cssText = 'position: fixed; inset: 0 0 auto; opacity: 0; pointer-events: none';
  document.body.append(region);
}

/** Says something that nothing on the page shows in words. */
export function announce(text: string) {
  const line = document.createElement('p');
  line.textContent = text;
  // Read out, but in nobody's way.
  line.style.cssText = 'margin: 0; height: 0';
  region?.append(line);
  setTimeout(() => line.remove(), SAID_FOR_MS);
}

const WAIT_MS = 700;

/** For what takes long enough to wonder. Browsers don't say that a button is busy. */
export function announceWait(text: string) {
  const timer = setTimeout(announce, WAIT_MS, text);
  return () => clearTimeout(timer);
}

/** Browsers take other words than the written ones for a picture only. */
export const saidAs = (words: string) => ({ role: 'img', 'aria-label': words }) as const;

/** For the words above a group that is called by them, or they would be read twice. */
export const groupHasName = { 'aria-hidden': true } as const;

/** In a browser the heading around it is found, and a button stays one. */
export const inHeading = {};

const DEVANAGARI = /[\u0900-\u097f]/;
const HINDI = { lang: 'hi' };

/** An English voice passes over Hindi, which people also write in the English app. */
export const voiceOf = (words: unknown) =>
  [words].flat().some((some) => typeof some === 'string' && DEVANAGARI.test(some)) ? HINDI : undefined;

let titled: MutationObserver | undefined;

/** The browser's tabs and screen readers name the page by it, also when its words change with the language. */
export function titlePage(title: Place | string) {
  const write = (name: string) => {
    document.title = name ? `${name} · ${APP_NAME}` : APP_NAME;
  };
  titled?.disconnect();
  if (typeof title === 'string') return write(title);
  const heading = elementOf(title);
  const copy = () => write(heading.textContent.trim());
  copy();
  titled = new MutationObserver(copy);
  titled.observe(heading, { subtree: true, childList: true, characterData: true });
}

/** The voice that reads the page. */
export function setPageLanguage(lang: string) {
  if (typeof document !== 'undefined') document.documentElement.lang = lang;
}

/** The navigator lays a tab's screens below those of the next one, where the Tab key and a search would still find them. */
export function setInReach(screen: Place, isInReach: boolean) {
  elementOf(screen).inert = !isInReach;
}
