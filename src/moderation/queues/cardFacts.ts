/*
 * Turns the raw fields of a queue item into the short texts and scores that a card shows.
 * `waiting` joins the main steps: `ageMs` measures the time since a moment, `fmtAge` writes it,
 * and `riskFrom` scores it together with reports and flags. Missing amounts and dates end in a
 * fallback such as 0, `now` or a dash.
 */
import { modLang } from '@/design/language/language';
import { rightNow } from '@/lib/clock';
import { clampNum } from '@/lib/items/voteWeights';
import { formatDate, type Moment, toDate } from '@/lib/values/dates';
import { formatNumber } from '@/lib/values/numbers';

type Amount = number | null | undefined;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/**
 * A moment without a usable date and one in the future both give 0, which `fmtAge` writes as
 * `now`.
 */
export function ageMs(value: Moment) {
  const date = toDate(value);
  return date ? Math.max(0, rightNow() - date.getTime()) : 0;
}

/**
 * Parts of a unit are dropped, not rounded, and hours run on until two full days: 47 hours 59
 * minutes is `47h`, 48 hours is `2d`.
 */
export function fmtAge(ms: Amount) {
  if (!ms || ms < MINUTE) return 'now';
  if (ms < HOUR) return `${Math.floor(ms / MINUTE)}m`;
  return ms < 2 * DAY ? `${Math.floor(ms / HOUR)}h` : `${Math.floor(ms / DAY)}d`;
}

/**
 * Any language but `en` is formatted as Hindi, and an empty result becomes a dash.
 */
export const fmtDateTime = (value: Moment, format = formatDate) =>
  format(value, modLang === 'en' ? 'en' : 'hi', {
    day: '2-digit',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  }) || '—';

/**
 * No deadline gives an empty text, which `dotted` leaves out. 25.5 hours count as 25 whole ones
 * and read `1d 1h left`; the last minute reads `0m left`.
 */
export function timeLeft(deadline: Moment) {
  const end = toDate(deadline);
  if (!end) return '';
  const left = end.getTime() - rightNow();
  if (left <= 0) return 'Expired';
  const hours = Math.floor(left / HOUR);
  if (hours >= 24) return `${Math.floor(hours / 24)}d ${hours % 24}h left`;
  return hours > 0 ? `${hours}h left` : `${Math.floor(left / MINUTE)}m left`;
}

/** An amount of `MONEY` is in paise. */
export const fmtReward = (amount: Amount, currency?: string | null) =>
  currency === 'MONEY' ? `₹${formatNumber((amount ?? 0) / 100, 2)}` : `${formatNumber(amount ?? 0)} NC`;

/**
 * A missing, zero or negative whole gives 0 before any division; 30 of 21 rounds to 143 and is
 * held at 100.
 */
export const pct = (part: Amount, whole: Amount) =>
  whole && whole > 0 ? clampNum(Math.round(((part ?? 0) / whole) * 100), 0, 100) : 0;

export function riskFrom({ reports = 0, days = 0, flags = 0 } = {}) {
  // Counts the steps already reached: 3.9 days pass 1 and 2 and add 2 points, 4 days add 3.
  // Reports add 2 each but 5 at most, so from the fourth on they change nothing.
  const forWaiting = [1, 2, 4].filter((step) => days >= step).length;
  return clampNum(1 + Math.min(5, 2 * reports) + forWaiting + 3 * flags, 1, 10);
}

/** A card's age and risk. */
export function waiting(since: Moment, { reports = 0, isFlagged = false } = {}) {
  const ms = ageMs(since);
  return { ageMs: ms, age: fmtAge(ms), reports, risk: riskFrom({ reports, days: ms / DAY, flags: Number(isFlagged) }) };
}

/** What is there, with dots between. */
export const dotted = (...parts: unknown[]) => parts.filter(Boolean).join(' · ');
export const asWords = (code?: string | null) => (code ?? '').replaceAll('_', ' ');
export const tenths = (value: Amount) => Number(value ?? 0).toFixed(1);

export const standingOf = (person?: { verification_level?: Amount; reputation?: Amount } | null) =>
  person ? `L${person.verification_level ?? 0} · rep ${person.reputation ?? 0}` : '—';

/** Blocks without a text are left out. */
export const filled = <Block extends { v?: unknown }>(blocks: Block[]) => blocks.filter(({ v }) => v);

/**
 * Empty entries go before the cut and the numbering, so a gap in `uris` leaves none in the labels.
 * Without `most`, `slice` keeps the whole list.
 */
export const numbered = (label: string, uris: (string | null)[] | null | undefined, most?: number) =>
  (uris ?? [])
    .filter(Boolean)
    .slice(0, most)
    .map((uri, place) => ({ label: `${label} ${place + 1}`, uri }));

/** A stored code, such as a category's id. People who read Hindi get its name, as the code is English. */
export const coded = (code: string | null | undefined, nameOf: (code: string, lang: 'hi') => string) =>
  code && modLang === 'hi' ? nameOf(code, 'hi') || code : code;
