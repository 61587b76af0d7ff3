import { createContext, useContext } from 'react';
import { FONT, type FontTable } from './theme';

export type UiMode = 'full' | 'easy';

/** What the phone remembers. */
export type Preferences = {
  largeText: boolean;
  fontScale: number;
  /** Read-aloud buttons are shown. */
  ttsEnabled: boolean;
  uiMode: UiMode;
  easyOffered: boolean;
  easyDeclined: boolean;
};

export type AccessibilityContextValue = Preferences & {
  setLargeText(on: boolean): void;
  setFontScale(value: number | string): void;
  setTtsEnabled(on: boolean): void;
  resetDefaults(): void;
  scale(n: number): number;
  /** False until the phone's own preferences have been read. */
  hydrated: boolean;
  mode: UiMode;
  isEasy: boolean;
  font: FontTable;
  /** The least height and width of anything to press. */
  tap: number;
  setUiMode(mode: string): void;
  markEasyOffered(): void;
  declineEasyMode(): void;
};

const MAX_TAP_GROWTH = 1.3;

export const roundTo = (digits: number, n: number) => Math.round(n * 10 ** digits) / 10 ** digits;

/** The sizes that screens draw with. */
export function sizes({ fontScale, uiMode }: Pick<Preferences, 'fontScale' | 'uiMode'>) {
  const isEasy = uiMode === 'easy';
  const tap = Math.round(FONT[uiMode].minTap * Math.min(fontScale, MAX_TAP_GROWTH));
  const scaled = Object.entries(FONT[uiMode]).map(([name, size]) => [name, roundTo(1, size * fontScale)]);
  return {
    mode: uiMode,
    isEasy,
    tap,
    font: { ...Object.fromEntries(scaled), minTap: tap } as FontTable,
    scale: (n: number) => Math.round((Number(n) || 0) * fontScale),
  };
}

export const DEFAULTS: Preferences = {
  largeText: false,
  fontScale: 1,
  ttsEnabled: true,
  uiMode: 'full',
  easyOffered: false,
  easyDeclined: false,
};

const nothing = () => {};

/** The values for what is drawn outside the providers, such as a browser's alert. */
export let accessibilityNow: AccessibilityContextValue = {
  ...DEFAULTS,
  ...sizes(DEFAULTS),
  hydrated: true,
  setLargeText: nothing,
  setFontScale: nothing,
  setTtsEnabled: nothing,
  setUiMode: nothing,
  resetDefaults: nothing,
  markEasyOffered: nothing,
  declineEasyMode: nothing,
};

export function setAccessibilityNow(value: AccessibilityContextValue) {
  accessibilityNow = value;
}

export const AccessibilityContext = createContext(accessibilityNow);

export const useAccessibility = () => useContext(AccessibilityContext);
