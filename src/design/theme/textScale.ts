import { useCallback } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { type AccessibilityContextValue, roundTo, useAccessibility } from './accessibility';
import { FONT, type FontTable } from './theme';

const EASY_RATIO = FONT.easy.body / FONT.full.body;

/** How much larger than designed a screen's texts are. */
export function textRatio(fontScale = 1, isEasy = false): number {
  const scale = typeof fontScale === 'number' && fontScale > 0 ? fontScale : 1;
  return roundTo(2, scale * (isEasy ? EASY_RATIO : 1));
}

/** A name of the font table, or a number at normal text size. */
export type TextSize = Exclude<keyof FontTable, 'minTap'> | number;

/** What stands in for a size that only the other mode's table has. */
const NEAREST = { micro: 'label', action: 'title', actionLg: 'h3', price: 'h2', priceLg: 'h1' } as const;

export function textSize(size: TextSize, settings: Pick<AccessibilityContextValue, 'font' | 'fontScale' | 'isEasy'>) {
  if (typeof size === 'number') return roundTo(1, size * textRatio(settings.fontScale, settings.isEasy));
  return settings.font[size] ?? settings.font[NEAREST[size as keyof typeof NEAREST]];
}

/**
 * The room that a long word needs, such as "प्रोफ़ाइल". In a wrapping row it is the `flexBasis` of growing text: what has no
 * room beside it goes below, and no word breaks in the middle.
 */
export const useWordWidth = (size: TextSize, times = 1) => Math.round(3.5 * times * textSize(size, useAccessibility()));

const LARGE = 1.3;

/** Whether letters are so large that a small phone has no room for what stands side by side or stays in place. */
export const useHasLargeLetters = () => useAccessibility().fontScale >= LARGE;

const MOST_SUM_SIZE = 44;

/** For a sum of money that is drawn large: it grows only as far as "₹12,345.60" keeps to one line of a small phone. */
export function useSumSize() {
  const { scale } = useAccessibility();
  return (size: number) => Math.min(scale(size), MOST_SUM_SIZE);
}

const copies = new WeakMap<object, Map<number, object>>();

/** The same sheet with larger texts; spacing, icons and corners stay. */
export function scaleSheet<Sheet extends object>(sheet: Sheet, ratio: number): Sheet {
  if (!sheet || !ratio || ratio === 1) return sheet;
  const byRatio = copies.get(sheet) ?? new Map<number, object>();
  copies.set(sheet, byRatio);
  const known = byRatio.get(ratio);
  if (known) return known as Sheet;

  const scaled = Object.fromEntries(Object.entries(sheet).map(([name, style]) => [name, scaleStyle(style, ratio)]));
  byRatio.set(ratio, scaled);
  return scaled as Sheet;
}

function scaleStyle(style: TextStyle, ratio: number) {
  const flat = StyleSheet.flatten(style) ?? {};
  const larger: TextStyle = {};
  for (const size of ['fontSize', 'lineHeight'] as const) {
    const value = flat[size];
    if (typeof value === 'number') larger[size] = roundTo(1, value * ratio);
  }
  return Object.keys(larger).length > 0 ? { ...flat, ...larger } : style;
}

function useTextRatio() {
  const { fontScale, isEasy } = useAccessibility();
  return textRatio(fontScale, isEasy);
}

/** A screen writes its sheet for normal text and draws with this one. */
export function useScaledStyles<Sheet extends object>(sheet: Sheet): Sheet {
  return scaleSheet(sheet, useTextRatio());
}

/** For a size that no sheet holds. */
export function useFontSize() {
  const ratio = useTextRatio();
  return useCallback(<Size>(size: Size) => (typeof size === 'number' ? roundTo(1, size * ratio) : size), [ratio]);
}
