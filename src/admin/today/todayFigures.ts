/*
 * Turns raw numbers of the day into short labels with a tone, and maps kinds of review items to
 * their names and tabs. The functions are pure and share the Verdict shape, so tiles and cards can
 * show any of them alike.
 */
import type { ModuleTopic } from '@/constants/modules';
import type { Tone } from '@/design/theme/admin';
import type { Late, ModQueueItem } from '@/lib/api/admin/modQueue';
import { MODULE_NAMES } from '../kit/moduleNames';

export type Verdict = { label: string; tone: Tone };

export const KIND_LABELS: Record<string, string> = {
  ...MODULE_NAMES,
  disputes: 'Disputes',
  support: 'Support',
  identity: 'Identity',
};

/** The tab of Review that lists a kind, or null where only "All" does: of jobs, workers' documents wait. */
export const KIND_REVIEW_SUB: Record<string, string | null> = {
  discover: 'CONTENT',
  marketplace: 'CONTENT',
  rentals: 'CONTENT',
  jobs: null,
  events: 'CONTENT',
  city_news: 'CONTENT',
  disputes: 'PAYOUTS',
  support: 'SUPPORT',
  identity: 'IDENTITY',
} satisfies Record<ModuleTopic, string | null> & Record<string, string | null>;

/**
 * A rise from 0 has no percentage, so it reads "new", and 0 after 0 is a dash.
 */
export function delta(today: number, yesterday: number): Verdict {
  if (yesterday === 0) return today > 0 ? { label: 'new', tone: 'ok' } : { label: '—', tone: 'neutral' };
  // Rounds to one decimal: 1 against 3 is -66.67%, scaled to -667 and shown as -66.7%. The tone
  // follows the rounded value.
  const change = Math.round(((today - yesterday) / yesterday) * 1000) / 10;
  if (change > 0) return { label: `+${change}%`, tone: 'ok' };
  return { label: `${change}%`, tone: change < 0 ? 'bad' : 'neutral' };
}

/**
 * The leading 0 keeps an empty list from giving -Infinity.
 */
export const oldestHours = (items: readonly ModQueueItem[]) => Math.max(0, ...items.map((item) => item.age_hours));

/** The worst state in which something waits, and how much does. */
export function lateness(kinds: readonly Late[], onTime = 'On time'): Verdict & { state: ModQueueItem['sla_state'] } {
  // Breaches are looked at first and hide warnings: two warnings in one kind and one breach in
  // another read "1 breached".
  const inState = (state: keyof Late) => kinds.reduce((sum, kind) => sum + kind[state], 0);
  if (inState('breach')) return { state: 'breach', label: `${inState('breach')} breached`, tone: 'bad' };
  if (inState('warn')) return { state: 'warn', label: `${inState('warn')} over 24h`, tone: 'warn' };
  return { state: 'ok', label: onTime, tone: 'ok' };
}

/**
 * Both limits are strict: 24 hours is still within SLA, 48 is "over 24h", and 49 is critical.
 */
export function ageVerdict(hours: number): Verdict {
  if (hours > 48) return { label: 'critical', tone: 'bad' };
  return hours > 24 ? { label: 'over 24h', tone: 'warn' } : { label: 'within SLA', tone: 'ok' };
}
