/*
 * Turns a trust rank into a tier and a vote weight, and a vote power into a labelled tone. Trust
 * tiers are searched from the highest minimum down and vote powers from the lowest maximum up, so
 * the order of both lists decides the result.
 */
import { at } from '@/design/texts/common';
import { rankTone } from '@/design/theme/theme';

function toneOf(rank: string) {
  const { color, text, tint } = rankTone(rank);
  return { color, text, tint };
}

const tier = <Key extends string>(min: number, key: Key, rank: string) => ({ min, key, rank, ...toneOf(rank) });
/**
 * Every real number reaches this minimum, 0 and negatives included; NaN does not, hence the
 * fallback in `trustTone`.
 */
const NEWCOMER = tier(-Infinity, 'cn_newcomer', 'new');

/** Contributors by trust rank, the highest first. */
export const TRUST_TIERS = [
  tier(300, 'cn_elder', 'legend'),
  tier(200, 'cn_veteran', 'elite'),
  tier(100, 'cn_trusted', 'trusted'),
  tier(50, 'cn_active', 'rising'),
  tier(1, 'cn_rising', 'rising'),
  NEWCOMER,
];

type Amount = number | string | null | undefined;

export const trustTone = (vedavOvod: Amount) => TRUST_TIERS.find(({ min }) => Number(vedavOvod) >= min) ?? NEWCOMER;

const EXPERT = { max: Infinity, key: 'vp_expert', rank: 'elite' } as const;
const VOTE_POWERS = [
  { max: 2, key: 'vp_newcomer', rank: 'new' },
  { max: 5, key: 'vp_active', rank: 'rising' },
  { max: 8, key: 'vp_trusted', rank: 'trusted' },
] as const;

export function vpTone(votePower: Amount, lang = 'en') {
  // NaN counts as 0. The bounds are exclusive: 2 is already `vp_active`, and from 8 on nothing
  // fits but `EXPERT`.
  const { key, rank } = VOTE_POWERS.find(({ max }) => (Number(votePower) || 0) < max) ?? EXPERT;
  return { key, label: at(key, lang), ...toneOf(rank) };
}

/** `cast_news_vote_v2` weighs a vote in the same way. */
export const computeVoteWeight = (vedavOvod: Amount) =>
  1 + [100, 200, 300].filter((min) => Number(vedavOvod) >= min).length;
