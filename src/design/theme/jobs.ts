/*
 * Gathers the look of the jobs screens: a palette, the two sides' modes, text properties, measures
 * and tones. Most of it reads `C` while the module loads, so `C` has to stand above the rest, and
 * a change to one of its colours reaches `JOB_MODE`, `T` and `TONES`. `VEIL` and `GRAD` hold
 * literals of their own and do not follow. `tint` and `gradientFor` work out further colours
 * through `shade`.
 */
import { shade } from './colours';
import type { Glyph } from './icons';
import { MODULE } from './theme';

/** The colours of the jobs screens, by role. */
export const C = {
  primary: '#4F46E5',
  primaryDark: '#4338CA',
  primarySoft: '#EEF0FF',
  primaryTint: '#E0E3FF',
  hire: '#3730A3',
  hireDark: '#1E1B4B',
  hireSoft: '#E0E7FF',
  bg: '#F8FAFC',
  bgWarm: '#FFFBF6',
  card: '#FFFFFF',
  cardAlt: '#F9FAFB',
  border: '#EEF2F7',
  borderStrong: '#E2E8F0',
  overlay: 'rgba(15,23,42,0.45)',
  text: '#0F172A',
  text2: '#64748B',
  text3: '#94A3B8',
  onPrimary: '#FFFFFF',
  success: '#16A34A',
  successSoft: '#ECFDF5',
  danger: '#EF4444',
  dangerSoft: '#FEF2F2',
  warning: '#F59E0B',
  warningSoft: '#FFFBEB',
  info: '#2563EB',
  infoSoft: '#EFF6FF',
  gold: '#D97706',
  purple: MODULE.jobs.dark,
  purpleSoft: MODULE.jobs.tint,
};

/** See-through colours that lie over another one. */
export const VEIL = {
  onDark: 'rgba(255,255,255,0.22)',
  onLight: 'rgba(15,23,42,0.07)',
  softWhite: 'rgba(255,255,255,0.85)',
};

/**
 * Keys `JOB_MODE`, so a new side does not compile until it has an entry there. `GRAD` uses the
 * same names but is not checked against this type.
 */
export type JobSide = 'work' | 'hire';
type Mode = {
  accent: string;
  dark: string;
  soft: string;
  glyph: Glyph;
  fill: 'light' | 'solid';
  shape: 'circle' | 'squircle';
  labelKey: 'jmm_work' | 'jmm_hire';
};

/** Both sides are indigo, so they differ in fill and shape too. */
export const JOB_MODE: Record<JobSide, Mode> = {
  work: {
    accent: C.primary,
    dark: C.primaryDark,
    soft: C.primarySoft,
    glyph: 'briefcase',
    fill: 'light',
    shape: 'circle',
    labelKey: 'jmm_work',
  },
  hire: {
    accent: C.hire,
    dark: C.hireDark,
    soft: C.hireSoft,
    glyph: 'people',
    fill: 'solid',
    shape: 'squircle',
    labelKey: 'jmm_hire',
  },
};

/**
 * The `hire` pair repeats `C.hire` and `C.hireDark`, and `work` ends in `C.primaryDark`; change
 * them together. `as const` keeps each a tuple of two, not an array of unknown length.
 */
export const GRAD = {
  work: ['#6366F1', '#4338CA'],
  hire: ['#3730A3', '#1E1B4B'],
  dark: ['#1E293B', '#0F172A'],
} as const;

/** Properties of `Text`: `<Text {...T.section}>`. */
export const T = {
  h1: { size: 26, weight: 900, color: C.text, style: { letterSpacing: -0.6 } },
  h2: { size: 20, weight: 900, color: C.text, style: { letterSpacing: -0.3 } },
  section: { size: 16, weight: 900, color: C.text, style: { letterSpacing: -0.2 } },
  cardTitle: { size: 15, weight: 800, color: C.text },
  body: { size: 13, weight: 600, color: C.text2 },
  meta: { size: 11, weight: 700, color: C.text2 },
  kicker: { size: 10, weight: 900, color: C.primary, style: { letterSpacing: 1.2 } },
  chip: { size: 12, weight: 700 },
} as const;

export const R = { sm: 8, md: 12, lg: 16, xl: 20, xxl: 24, pill: 999 };
export const S = { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, xxl: 28 };
export const SHADOW = { elevation: 2 };
export const SHADOW_LG = { elevation: 6 };
export const TAB_BAR_HEIGHT = 60;
/**
 * A plain number, so unlike the theme's `minTap` it does not rise to 56 in easy mode.
 */
export const HIT = 44;

/**
 * Text on a pale ground takes the darker shade where there is one: `primary` uses `primaryDark`,
 * and `warning` uses `gold` instead of `C.warning`.
 */
export const TONES = {
  primary: { bg: C.primarySoft, fg: C.primaryDark },
  success: { bg: C.successSoft, fg: C.success },
  info: { bg: C.infoSoft, fg: C.info },
  warning: { bg: C.warningSoft, fg: C.gold },
  purple: { bg: C.purpleSoft, fg: C.purple },
  danger: { bg: C.dangerSoft, fg: C.danger },
  neutral: { bg: C.cardAlt, fg: C.text2 },
};
export type Tone = keyof typeof TONES;

/** A pale wash of a colour. */
export const tint = (colour = C.primary, amount = 0.88) => shade(colour, amount);

/**
 * Runs from a slightly shaded version to the colour itself; 0.18 is a far smaller step than the
 * 0.88 of `tint`.
 */
export const gradientFor = (colour = C.primary): [string, string] => [shade(colour, 0.18), colour];
