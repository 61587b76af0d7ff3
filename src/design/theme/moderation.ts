/*
 * Holds the colours, text styles, measures, elevations and timings of the moderators' screens.
 * `type` builds the entries of `T` and `HI` with colours from `C`, so both must be defined before
 * them. `C`, `T`, `S`, `R` and `HIT` are also exported by the jobs theme with other contents, so
 * the import path decides which look a screen gets.
 */
import type { TextStyle } from 'react-native';

// The moderators' screens have a warm, compact look of their own.

export const C = {
  accent: '#FF7A00',
  accentPressed: '#EA6A00',
  accentInk: '#C2410C',
  accentInkDeep: '#9A3412',
  accentTint: '#FFF1E3',
  accentTintBorder: '#FFD9B3',
  accentWarm: '#FFB067',
  danger: '#D92D20',
  dangerInk: '#B42318',
  dangerTint: '#FEF3F2',
  dangerTintBorder: '#FEE4E2',
  success: '#16A34A',
  successTint: '#F0FDF4',
  successTintBorder: '#BBF7D0',
  ink: '#1A1512',
  onAccent: '#FFFFFF',
  bg: '#FFF9F3',
  surface: '#FFFFFF',
  surfaceAlt: '#FFF9F3',
  hairline: '#F3E3D3',
  hairlineCool: '#ECE6E0',
  inkMuted: '#675B52',
  inkFaint: '#75685E',
  inkTertiary: '#70645A',
  inkBody: '#3D342D',
  neutralChip: '#F5EFE9',
  track: '#F0E7DE',
  checkboxBorder: '#9C8E82',
  uploadDashed: '#D9BFA6',
  imgPlaceholder: '#F5EFE9',
  imgPlaceholderBorder: '#E6DACE',
  chevron: '#9C8E82',
  previewBackdrop: 'rgba(0,0,0,0.92)',
};

/**
 * White at four strengths. What lies behind shows through, so the final colour depends on the
 * ground.
 */
export const ON_INK = {
  sub: 'rgba(255,255,255,0.66)',
  label: 'rgba(255,255,255,0.56)',
  bar: 'rgba(255,255,255,0.22)',
  tile: 'rgba(255,255,255,0.09)',
};

/**
 * Without a colour, spreading undefined adds no key, so the style leaves the text's colour to
 * other styles: `type(11, 14, '600')` has `fontSize`, `lineHeight`, `fontWeight` and a
 * `letterSpacing` of 0, but no `color`.
 */
const type = (
  fontSize: number,
  lineHeight: number,
  fontWeight: TextStyle['fontWeight'],
  color?: string,
  letterSpacing = 0,
): TextStyle => ({ fontSize, lineHeight, fontWeight, letterSpacing, ...(color && { color }) });

/**
 * These are style objects, unlike the jobs theme's `T`, which holds properties of `Text`.
 * `navLabel`, both chips and both buttons carry no colour.
 */
export const T = {
  hubTitle: type(25, 29, '800', C.ink, -0.75),
  screenTitle: type(17, 21, '700', C.ink, -0.34),
  sheetTitle: type(16.5, 21, '700', C.ink),
  sectionTitle: type(15.5, 20, '700', C.ink),
  cardTitle: type(15, 20, '700', C.ink, -0.15),
  rowLabel: type(13.5, 18, '700', C.ink),
  statValue: type(12.5, 17, '700', C.ink),
  cardSub: type(12, 18.5, '500', C.inkMuted),
  body: type(12, 20, '400', C.inkBody),
  rowMeta: type(11.5, 17, '500', C.inkMuted),
  navLabel: type(11, 14, '600'),
  micro: type(10, 13, '600', C.inkFaint, 0.6),
  chip: type(11.5, 16, '700'),
  chipSmall: type(10.5, 16, '700'),
  button: type(13, 16, '700'),
  buttonLarge: type(13.5, 16, '700'),
};

/** A Hindi line under an English one. */
export const HI = type(12, 20.5, '600', C.inkMuted);

export const S = { xs: 4, s: 6, sm: 8, md: 11, base: 13, lg: 16, xl: 20 };
export const R = {
  card: 20,
  cardLarge: 22,
  sheet: 28,
  block: 16,
  blockSmall: 14,
  pill: 999,
  checkbox: 9,
  iconChip: 14,
};

export const SCREEN_PAD = 16;
export const CARD_PAD = 13;
export const CARD_GAP = 11;
export const ROW_GAP = 9;
export const TAP = 44;
/**
 * Adds 18 to each dimension: a control 26 high reaches 44, the value of `TAP`.
 */
export const HIT = { top: 9, right: 9, bottom: 9, left: 9 };
export const LIST_PAD_BOTTOM = 16;
/** Lets the last card scroll clear of the batch bar. */
export const LIST_PAD_BOTTOM_BATCH = 132;

/**
 * Android draws the shadow from `elevation` and also stacks overlapping siblings by it, so the
 * order matters: `sheet` over `batchBar` over `standing` over the cards.
 */
export const E = {
  card: { elevation: 1 },
  cardOn: { elevation: 4 },
  standing: { elevation: 6 },
  batchBar: { elevation: 10 },
  sheet: { elevation: 12 },
  primary: { elevation: 3 },
  danger: { elevation: 3 },
};

export const MOTION = { press: 120, sheet: 220, batchBar: 180, caret: 160 };
/**
 * The colour is `C.accentPressed` (#EA6A00 is 234, 106, 0) at 12 percent, written out by hand, so
 * it does not follow a change there.
 */
export const RIPPLE = { color: 'rgba(234,106,0,0.12)', borderless: false };
