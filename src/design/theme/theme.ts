/*
 * Holds the app's shared design values, with two lookups, `moduleTheme` and `rankTone`, that turn
 * loose input into an entry and fall back to a default instead of undefined. Later tables are
 * built from earlier ones while the module loads: `BRAND`, `RANK` and `STATUS` read `COLOR`,
 * `RANK` also reads `COIN`, and `CTA` reads `RADIUS`, so their order matters. The imports are
 * types alone and vanish at run time, so other theme files can import from here without a cycle.
 */
import type { ItemModule } from '@/constants/modules';
import type { TextKey } from '../texts/common';
import type { Glyph } from './icons';

export const COLOR = {
  brand: '#FF7A00',
  brandDark: '#EA6C00',
  brandDeep: '#C2410C',
  brandTint: '#FFF3E6',
  brandTintAlt: '#FFF8F1',
  brandBorder: '#FFE2C7',
  onDark: '#FFFFFF',
  scrim: 'rgba(15,23,42,0.45)',
  ink: '#0F172A',
  ink800: '#1E293B',
  body: '#334155',
  muted: '#64748B',
  faint: '#94A3B8',
  line: '#EEF2F7',
  lineStrong: '#E2E8F0',
  surface: '#FFFFFF',
  bg: '#F8FAFC',
  fill: '#F1F5F9',
  success: '#059669',
  successDark: '#047857',
  successTint: '#E7F7F0',
  danger: '#DC2626',
  dangerDark: '#B91C1C',
  dangerTint: '#FEF2F2',
  warn: '#B45309',
  warnTint: '#FEF6E7',
  escalated: '#9D2A9E',
  escalatedDark: '#812282',
  escalatedTint: '#F8F0F8',
  whatsapp: '#25D366',
  headerBg: '#FFF9F2',
  headerBorder: '#FFE2C2',
};
export type ColorName = keyof typeof COLOR;

/** For lights and meters: too bright for text. */
export const SIGNAL = { red: '#EF4444', amber: '#F59E0B', green: '#10B981' };

/** The credit coin. */
export const COIN = {
  face: '#FFC24B',
  faceLt: '#FFD98A',
  faceLtr: '#FFE9B8',
  edge: '#E09400',
  ink: '#8A5A00',
  tint: '#FFF9EC',
  border: '#FFE3AE',
};

export type ModuleKey = ItemModule | 'feed' | 'offers';
/** `shape` is the corner radius of the module's cards and tiles. */
export type ModuleTheme = { accent: string; dark: string; tint: string; icon: Glyph; shape: number };

/**
 * Other palettes borrow from these entries: the jobs theme takes the jobs pair, the marketplace
 * the market and news pairs, and the social colours the news accent. A change here reaches them
 * too. The `Record` type makes a missing module a compile error.
 */
export const MODULE: Record<ModuleKey, ModuleTheme> = {
  rentals: { accent: '#FF7A00', dark: '#C2410C', tint: '#FFF3E6', icon: 'home', shape: 20 },
  jobs: { accent: '#4F46E5', dark: '#4338CA', tint: '#EEF0FF', icon: 'briefcase', shape: 14 },
  events: { accent: '#DB2777', dark: '#BE185D', tint: '#FDF0F7', icon: 'calendar', shape: 18 },
  market: { accent: '#0D9488', dark: '#0F766E', tint: '#E6F6F4', icon: 'bag', shape: 16 },
  feed: { accent: '#7C3AED', dark: '#6D28D9', tint: '#F3EEFF', icon: 'chatbubble', shape: 18 },
  news: { accent: '#0284C7', dark: '#0369A1', tint: '#E8F4FC', icon: 'newspaper', shape: 12 },
  offers: { accent: '#D97706', dark: '#B45309', tint: '#FEF6E7', icon: 'pricetag', shape: 16 },
  discover: { accent: '#0891B2', dark: '#0E7490', tint: '#E6F5F8', icon: 'compass', shape: 22 },
};

/**
 * Kept out of `MODULE`, so it has no key of its own and is reached only as the fallback of
 * `moduleTheme`.
 */
const BRAND: ModuleTheme = {
  accent: COLOR.brand,
  dark: COLOR.brandDeep,
  tint: COLOR.brandTint,
  icon: 'ellipse',
  shape: 18,
};

/**
 * Own keys only: with `in`, 'constructor' would pass and `moduleTheme` would return a function in
 * place of a theme.
 */
const isModule = (key: string): key is ModuleKey => Object.hasOwn(MODULE, key);

/** The brand's own look for anything that is no module. */
export const moduleTheme = (key?: string | null): ModuleTheme => (key && isModule(key) ? MODULE[key] : BRAND);

/**
 * The easy values are not simply larger: `easyCard` is 22 against 18, but `easySheet` is 24
 * against 28, and `easyTile` equals `tile`.
 */
export const RADIUS = {
  chip: 999,
  sm: 12,
  md: 14,
  card: 18,
  cardLg: 20,
  sheet: 28,
  screen: 36,
  tile: 18,
  easyCard: 22,
  easySheet: 24,
  easyTile: 18,
};

export const SPACE = { xs: 4, sm: 7, md: 10, lg: 14, xl: 18, xxl: 22 };

/**
 * iOS draws from the four shadow properties and Android from `elevation`, so each look needs both.
 * `down` is the vertical offset.
 */
const shadow = (shadowColor: string, shadowOpacity: number, shadowRadius: number, down: number, elevation: number) => ({
  shadowColor,
  shadowOpacity,
  shadowRadius,
  shadowOffset: { width: 0, height: down },
  elevation,
});

export const SHADOW = {
  card: shadow('#0F172A', 0.06, 10, 4, 2),
  lift: shadow('#0F172A', 0.12, 22, 10, 6),
  brand: shadow('#FF7A00', 0.45, 18, 10, 8),
  green: shadow('#059669', 0.45, 18, 10, 8),
};

/** No `family`: the phone's own font knows both scripts. */
export const TYPE = { family: undefined, familyMono: 'monospace', trackTight: -0.3, trackTighter: -0.6 };

/**
 * These names exist in both modes, so reading them gives a number. The optional ones can be
 * undefined; `textSize` then takes a neighbour, such as `h2` (22) for `price` in full mode.
 */
type FontSize = 'label' | 'meta' | 'body' | 'title' | 'h3' | 'h2' | 'h1';
/** Text sizes by name. Full mode alone has `micro`, easy mode alone the sizes of prices and actions. */
export type FontTable = Record<FontSize | 'minTap', number> &
  Partial<Record<'micro' | 'price' | 'priceLg' | 'action' | 'actionLg', number>>;

/**
 * The two `body` sizes also set the ratio by which easy mode enlarges whole style sheets, 15 /
 * 13.5 or about 1.11, so changing either one resizes far more than body text.
 */
export const FONT: Record<'full' | 'easy', FontTable> = {
  full: { micro: 10.5, label: 11.5, meta: 12.5, body: 13.5, title: 15, h3: 18, h2: 22, h1: 27, minTap: 44 },
  easy: {
    label: 12.5,
    meta: 13.5,
    body: 15,
    title: 17,
    h3: 18,
    h2: 22,
    h1: 27,
    price: 32,
    priceLg: 38,
    action: 17.5,
    actionLg: 20,
    minTap: 56,
  },
};

/** The large button that a screen leads to. */
export const CTA = {
  height: 56,
  heightEasy: 68,
  radius: RADIUS.cardLg,
  gradient: {
    brand: ['#FFA352', '#FF7A00', '#F26E00'],
    money: ['#34D399', '#059669', '#047857'],
  },
  gradientAngle: 140,
  pressedGradient: {
    brand: ['#F26E00', '#EA6C00'],
    money: ['#047857', '#036B4A'],
  },
  innerHighlight: 'rgba(255,255,255,0.32)',
  shadowContact: { shadowOpacity: 0.24, shadowRadius: 4, shadowOffset: { width: 0, height: 2 } },
  shadowBloom: { shadowOpacity: 0.95, shadowRadius: 30, shadowOffset: { width: 0, height: 18 } },
  press: { scale: 0.97, inMs: 120, outMs: 180 },
} as const;

/** How far a person is trusted; the place in the list is the level. */
export const RANK = [
  { key: 'new', color: COLOR.muted, text: COLOR.body, tint: COLOR.fill },
  { key: 'rising', color: COLOR.success, text: COLOR.successDark, tint: COLOR.successTint },
  { key: 'trusted', color: '#2563EB', text: '#1D4ED8', tint: '#EFF4FF' },
  { key: 'elite', color: '#6B21A8', text: '#6B21A8', tint: '#F3EDF8' },
  { key: 'legend', color: COIN.edge, text: COIN.ink, tint: COIN.tint },
] as const;
export type RankTone = (typeof RANK)[number];

/**
 * A number is read as a level, a string as a `key`. A numeric string such as '3' matches no key
 * and gets the first rank.
 */
export function rankTone(rank?: number | string | null): RankTone {
  // 2.5 rounds to 3, 'elite'; 7 is held to 4, 'legend'; -3 is held to 0, 'new'. The 4 is the last
  // index of `RANK` and has to move with its length.
  const tone =
    typeof rank === 'number' ? RANK[Math.min(Math.max(Math.round(rank), 0), 4)] : RANK.find(({ key }) => key === rank);
  // NaN survives the rounding and clamping and indexes nothing, and an unknown key or null finds
  // nothing, so all of them end here.
  return tone ?? RANK[0];
}

/** The chip of a listing's state; `key` is its text. */
export const STATUS = {
  live: { icon: 'checkmark-circle', color: COLOR.success, tint: COLOR.successTint, key: 'status_live' },
  expiring: { icon: 'time', color: COLOR.warn, tint: COLOR.warnTint, key: 'status_expiring' },
  paused: { icon: 'pause-circle', color: COLOR.muted, tint: COLOR.fill, key: 'status_paused' },
  closed: { icon: 'lock-closed', color: COLOR.muted, tint: COLOR.fill, key: 'status_closed' },
} as const satisfies Record<string, { icon: Glyph; color: string; tint: string; key: TextKey }>;

/**
 * `SIGNAL`, `RANK` and `rankTone` are not part of this object and must be imported by name.
 */
export default { COLOR, COIN, MODULE, moduleTheme, RADIUS, SPACE, SHADOW, TYPE, FONT, CTA, STATUS };
