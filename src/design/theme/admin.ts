import { COLOR, MODULE } from './theme';

// The console has a look of its own, warmer and denser than the app's.

const BASE = {
  bg: '#F7F6F4',
  surface: '#FFFFFF',
  surfaceSunken: '#FAF9F7',
  fill: '#F2F0EC',
  fillPressed: '#E9E6E1',
  fillStrong: '#E4E1DB',
  ink: '#1A1917',
  inkSoft: '#4A4740',
  muted: '#6E6A63',
  faint: '#8A857E',
  fainter: '#A5A099',
  hairline: '#F1EFEB',
  border: '#E7E4DF',
  chevron: '#C3BFB8',
  accent: '#FF7A00',
  accentPress: '#E56D00',
  accentSoft: '#FFF0E0',
  accentText: '#B85E00',
  good: '#0E8A4F',
  goodSoft: '#E7F4EC',
  warn: '#B0740C',
  warnSoft: '#FBF1DF',
  bad: '#D6301A',
  badSoft: '#FCEBE8',
  badText: '#C42A15',
  identity: '#4B3FBF',
  identitySoft: '#EDEBFF',
};

export const C = {
  ...BASE,
  disabled: '#EAE7E2',
  scrim: 'rgba(26,25,23,0.42)',
  floatSurface: 'rgba(255,255,255,0.96)',
  onInk: '#FFFFFF',
  brandLine: '#FFD9B3',
  disabledText: BASE.fainter,
  onAccent: BASE.ink,
  brand: BASE.accent,
  brandSoft: BASE.accentSoft,
  surfaceAlt: BASE.surfaceSunken,
  divider: BASE.hairline,
  text: BASE.ink,
  textBody: BASE.inkSoft,
  textMuted: BASE.muted,
  textFaint: BASE.faint,
  info: BASE.identity,
  infoSoft: BASE.identitySoft,
  success: BASE.good,
  successSoft: BASE.goodSoft,
  warning: BASE.warn,
  warningSoft: BASE.warnSoft,
  danger: BASE.bad,
  dangerSoft: BASE.badSoft,
  neutral: BASE.muted,
  neutralSoft: BASE.fill,
  purple: BASE.identity,
  purpleSoft: BASE.identitySoft,
  green: BASE.good,
  amber: BASE.warn,
  red: BASE.bad,
};

/** Colours that let what is below them through. */
export const VEIL = {
  none: 'rgba(0,0,0,0)',
  onInk: 'rgba(255,255,255,0.12)',
  onChip: 'rgba(255,255,255,0.22)',
  dangerOnInk: 'rgba(214,48,26,0.28)',
  overPicture: 'rgba(122,118,112,0.28)',
  behindHelp: 'rgba(15,23,42,0.45)',
};

/** The pieces of a chart of shares take these in turn. The purple is not `C.purple`, which is the second already. */
export const SHARE_COLOURS = [
  C.brand,
  C.info,
  C.success,
  C.warning,
  C.danger,
  '#9333EA',
  C.neutral,
  MODULE.jobs.dark,
  COLOR.success,
  COLOR.warn,
  '#DB2777',
  '#65A30D',
];

export const S = { xxs: 2, xs: 4, sm: 7, md: 10, lg: 14, xl: 16, xxl: 22, xxxl: 30, xxxxl: 44 };
export const R = { xs: 6, sm: 8, md: 12, lg: 15, xl: 18, chip: 999, pill: 999, sheet: 26, phone: 34 };
export const E = {
  card: { elevation: 1 },
  raised: { elevation: 3 },
  float: { elevation: 10 },
  accent: { elevation: 6 },
  sheet: { elevation: 16 },
};
export const SH = { card: E.card, pop: E.raised };

export type TextLook = {
  size: number;
  weight?: 400 | 500 | 600 | 700;
  spacing?: number;
  lineHeight?: number;
  color?: string;
  family?: string;
};

export const T = {
  screenTitle: { size: 16, weight: 700, spacing: -0.4, color: C.ink },
  cardTitle: { size: 14.5, weight: 700, spacing: -0.32, color: C.ink },
  sheetTitle: { size: 20, weight: 700, spacing: -0.7, color: C.ink },
  rowTitle: { size: 13.5, weight: 600, spacing: -0.24, color: C.ink },
  body: { size: 12.5, weight: 400, lineHeight: 18, color: C.inkSoft },
  meta: { size: 11.5, weight: 500, color: C.faint },
  number: { size: 24, weight: 700, spacing: -0.96, color: C.ink },
  numberSm: { size: 21, weight: 700, spacing: -0.84, color: C.ink },
  badge: { size: 10.5, weight: 700 },
  button: { size: 14, weight: 700, spacing: -0.28 },
  display1: { size: 26, weight: 700, spacing: -1, color: C.ink },
  display2: { size: 22, weight: 700, spacing: -0.86, color: C.ink },
  display3: { size: 18, weight: 700, spacing: -0.6, color: C.ink },
  title: { size: 15, weight: 700, spacing: -0.34, color: C.ink },
  bodyStrong: { size: 13, weight: 600, spacing: -0.2, color: C.ink },
  small: { size: 11.5, weight: 500, color: C.muted },
  micro: { size: 11, weight: 600, spacing: 0, color: C.faint },
  mono: { size: 11, color: C.inkSoft, family: 'monospace' },
} satisfies Record<string, TextLook>;

export const LAYOUT = {
  appBar: 50,
  searchRow: 42,
  pillRow: 46,
  subTabs: 42,
  actionRow: 72,
  gestureBar: 34,
  scrollPad: 96,
  scrollPadKeyboard: 330,
  actionBottom: 34,
  actionBottomKeyboard: 272,
  minTap: 44,
  rowMin: 58,
  button: 50,
  input: 46,
};
export const HIT = { top: 12, right: 12, bottom: 12, left: 12 };
/** Milliseconds, but for `pressScale`. */
export const M = { press: 140, pressScale: 0.974, tab: 180, toggle: 220, sheet: 260, push: 220, bar: 400 };
export const RIPPLE = { color: 'rgba(255,122,0,0.10)', borderless: false };

const TONES = {
  ok: { fg: C.good, soft: C.goodSoft },
  warn: { fg: C.warn, soft: C.warnSoft },
  bad: { fg: C.badText, soft: C.badSoft },
  identity: { fg: C.identity, soft: C.identitySoft },
  accent: { fg: C.accentText, soft: C.accentSoft },
  neutral: { fg: C.muted, soft: C.fill },
};
export type Tone = keyof typeof TONES;

/** A colour and the pale ground that goes with it. */
export const tone = (kind?: string | null) =>
  kind && Object.hasOwn(TONES, kind) ? TONES[kind as Tone] : TONES.neutral;

export const SLA_WORDS = {
  ok: { label: 'On time', tone: 'ok' },
  warn: { label: 'Over 24h', tone: 'warn' },
  breach: { label: 'SLA breached', tone: 'bad' },
} as const;

/** What a score from 0 to 100 is called. */
export function healthTier(score?: number | null) {
  if (score === null || score === undefined)
    return { tier: 'unknown', color: C.fainter, label: '—', tone: 'neutral' } as const;
  if (score >= 80) return { tier: 'good', color: C.good, label: 'Good', tone: 'ok' } as const;
  if (score >= 50) return { tier: 'warn', color: C.warn, label: 'Watch', tone: 'warn' } as const;
  return { tier: 'bad', color: C.bad, label: 'Issue', tone: 'bad' } as const;
}
