/*
 * Pins down, with written-out numbers, how the font scale and easy mode change tap areas and
 * texts, how a style sheet is scaled and cached, and where the lookups land for unknown input.
 */
import { StyleSheet } from 'react-native';
import { describe, expect, it } from 'vitest';
import { sizes } from './accessibility';
import { glyph } from './icons';
import { scaleSheet, textRatio } from './textScale';
import { moduleTheme, rankTone } from './theme';

describe('sizes', () => {
  // Tap areas stop growing at 1.3 (44 × 1.3 = 57.2, so 57), while body text goes on: 13.5 × 2 =
  // 27.
  it.each([
    [0.85, 37, 11.5, 48, 12.8],
    [1, 44, 13.5, 56, 15],
    [1.15, 51, 15.5, 64, 17.3],
    [1.3, 57, 17.6, 73, 19.5],
    [1.5, 57, 20.3, 73, 22.5],
    [2, 57, 27, 73, 30],
  ])('at %f', (fontScale, fullTap, fullBody, easyTap, easyBody) => {
    const full = sizes({ fontScale, uiMode: 'full' });
    const easy = sizes({ fontScale, uiMode: 'easy' });
    expect([full.tap, full.font.minTap, full.font.body]).toEqual([fullTap, fullTap, fullBody]);
    expect([easy.tap, easy.font.minTap, easy.font.body]).toEqual([easyTap, easyTap, easyBody]);
  });

  // Easy mode multiplies by 15 / 13.5, so 0.85 becomes 0.94. Zero, negative and missing scales
  // count as 1.
  it.each<[number | undefined, boolean, number]>([
    [1.15, false, 1.15],
    [0.85, true, 0.94],
    [1, true, 1.11],
    [1.15, true, 1.28],
    [1.3, true, 1.44],
    [1.5, true, 1.67],
    [2, true, 2.22],
    [0, false, 1],
    [-1, false, 1],
    [undefined, false, 1],
  ])('texts at %s, easy %s, grow by %f', (fontScale, isEasy, ratio) => {
    expect(textRatio(fontScale, isEasy)).toBe(ratio);
  });
});

describe('a style sheet', () => {
  const sheet = StyleSheet.create({
    title: { fontSize: 15, lineHeight: 21, padding: 10 },
    box: { width: 40, borderRadius: 8 },
  });

  it('grows in its texts alone', () => {
    // 15 × 1.15 = 17.25 gives 17.3, and 21 × 1.15 = 24.15 gives 24.2.
    expect(scaleSheet(sheet, 1.15)).toEqual({
      title: { fontSize: 17.3, lineHeight: 24.2, padding: 10 },
      box: sheet.box,
    });
  });

  it('is copied once for each ratio, and not at all for 1', () => {
    // `toBe` compares identity: a fresh but equal copy would fail.
    expect(scaleSheet(sheet, 1.3)).toBe(scaleSheet(sheet, 1.3));
    expect(scaleSheet(sheet, 1.3)).not.toBe(scaleSheet(sheet, 1.5));
    expect(scaleSheet(sheet, 1)).toBe(sheet);
  });
});

it('looks outside the tables fall back', () => {
  // Numbers are rounded and held between 0 and 4; NaN, unknown keys and null land on the first
  // rank.
  expect([2.4, 2.5, 7, -3, Number.NaN, 'elite', 'gold', null].map((rank) => rankTone(rank).key)).toEqual([
    'trusted',
    'elite',
    'legend',
    'new',
    'new',
    'elite',
    'new',
    'new',
  ]);
  // 'constructor' exists on every plain object's prototype, so it proves that only own keys count.
  expect(['market', 'constructor', undefined].map((key) => moduleTheme(key).shape)).toEqual([16, 18, 18]);
  expect([glyph('speaker', true), glyph('toString', true), glyph('none')]).toEqual([
    'volume-high',
    'ellipse',
    'ellipse-outline',
  ]);
});
