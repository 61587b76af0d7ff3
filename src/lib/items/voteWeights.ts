import { VOTE_POWER_COLOR } from '@/design/theme/votePower';

export const VOTE_TYPES = {
  helpful: 'helpful',
  outdated: 'outdated',
  misleading: 'misleading',
  report: 'report',
} as const;

/** What is no finite number counts as `min`. */
export function clampNum(value: unknown, min: number, max: number): number {
  const number = Number(value);
  return Number.isFinite(number) ? Math.min(max, Math.max(min, number)) : min;
}

const LEVEL_WEIGHTS = [0.5, 1, 3, 10];
const weight = (level: unknown, standing: unknown) =>
  (LEVEL_WEIGHTS[clampNum(level, 0, 3)] ?? 0.5) * (1 + clampNum(standing, 0, 100) / 100);

/** `vedavOvod` is the trust rank. */
type Voter = { verificationLevel?: unknown; reputation?: unknown; vedavOvod?: unknown; isLocalNeighborhood?: boolean };

export const weightCityNews = ({ verificationLevel, vedavOvod }: Voter = {}) => weight(verificationLevel, vedavOvod);
export const weightGeneric = ({ verificationLevel, reputation }: Voter = {}) => weight(verificationLevel, reputation);

type Tallies = { vHelp?: unknown; vOut?: unknown; vBad?: unknown; vReport?: unknown };

export const integrityScore = ({ vHelp, vOut, vBad, vReport }: Tallies = {}) =>
  Number(vHelp || 0) - 0.5 * Number(vOut || 0) - 1.5 * Number(vBad || 0) - 2 * Number(vReport || 0);

/** The weight of votes that a decision takes, growing with the number of active users in the city. */
export const thresholdFromLAU = (lau: unknown, { base = 5, k = 8, min = 10 } = {}) =>
  Math.max(min, base + k * (Math.log(Math.max(1, Number(lau || 0))) / Math.LN10));

/** What a vote weighs, from 0.5 to 10, and 0 without a level. The backend's `vote_power` counts in the same steps. */
export function computeEventVP({
  reputation = 100,
  vedavOvod = 50,
  verificationLevel = 1,
  isLocalNeighborhood = false,
}: Voter = {}): number {
  if (verificationLevel === 0) return 0;
  const multiplier = verificationLevel === 1 ? 1 : verificationLevel === 2 ? 1.5 : 2;
  const average = (clampNum(reputation, 0, 1000) + clampNum(vedavOvod, 0, 200)) / 2;
  const raw = ((average * multiplier * (isLocalNeighborhood ? 1.3 : 1)) / 200) * 10;
  return Math.round(clampNum(raw, 0.5, 10) * 10) / 10;
}

export function vpLabel(vp: unknown): keyof typeof VOTE_POWER_COLOR {
  const power = clampNum(vp, 0, 10);
  return power < 2 ? 'Newcomer' : power < 5 ? 'Active' : power < 8 ? 'Trusted' : 'Expert';
}
export const vpColor = (vp: unknown) => VOTE_POWER_COLOR[vpLabel(vp)];

type Resident = {
  is_admin?: boolean | null;
  is_moderator?: boolean | null;
  moderator_city_id?: string | null;
  home_city_id?: string | null;
};

/** What somebody is to a city. */
export function getUserCityType(profile: Resident | null | undefined, cityId: string | null | undefined) {
  if (!profile || !cityId) return 'visitor';
  if (profile.is_admin) return 'admin';
  if (profile.is_moderator && profile.moderator_city_id === cityId) return 'moderator';
  return profile.home_city_id === cityId ? 'home' : 'visitor';
}
