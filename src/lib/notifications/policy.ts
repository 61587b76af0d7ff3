import type { NotificationPrefs } from '../api/notifications';
import { rightDate, rightNow } from '../clock';
import { CRITICAL_CATEGORIES } from './categories';

type Prefs = Partial<NotificationPrefs> | null;
type Arrival = { prefs: Prefs; category: string; isCritical?: boolean; now?: Date };
export type PresentationDecision = {
  toast: boolean;
  sound: boolean;
  vibrate: boolean;
  reason: 'critical' | 'snoozed' | 'category_off' | 'quiet_hours' | 'normal';
};

export const isSnoozed = (prefs: Prefs, now = rightDate()): boolean =>
  Date.parse(prefs?.snooze_until ?? '') > now.getTime();

/** Minutes after midnight, or null for what is no time of day. */
function minutes(time?: string | null): number | null {
  const [hours = Number.NaN, past = 0] = (time ?? '').split(':').map((part) => Number.parseInt(part, 10));
  return hours >= 0 && hours < 24 && past >= 0 && past < 60 ? hours * 60 + past : null;
}

/** By the phone's own clock. A time that ends before it starts goes on past midnight. */
export function isWithinQuietHours(prefs: Prefs, now = rightDate()): boolean {
  const start = minutes(prefs?.quiet_start);
  const end = minutes(prefs?.quiet_end);
  if (start === null || end === null) return false;
  const time = now.getHours() * 60 + now.getMinutes();
  return start <= end ? time >= start && time < end : time >= start || time < end;
}

/** What a notification may do that reaches the running app. */
export function resolvePresentation({ prefs, category, isCritical, now }: Arrival): PresentationDecision {
  const loud = { toast: true, sound: prefs?.sound_enabled !== false, vibrate: prefs?.vibration_enabled !== false };
  const nothing = { toast: false, sound: false, vibrate: false };
  if (isCritical || CRITICAL_CATEGORIES.includes(category)) return { ...loud, reason: 'critical' };
  if (isSnoozed(prefs, now)) return { ...nothing, reason: 'snoozed' };
  if (prefs?.[category as keyof NotificationPrefs] === false) return { ...nothing, reason: 'category_off' };
  if (isWithinQuietHours(prefs, now)) return { ...nothing, toast: true, reason: 'quiet_hours' };
  return { ...loud, reason: 'normal' };
}

type Budget = { most: number; everyMs: number };
const BUDGETS: Record<string, Budget> = {
  chat: { most: 8, everyMs: 10_000 },
  urgent_hire: { most: 10, everyMs: 5_000 },
  marketing: { most: 2, everyMs: 300_000 },
};
const ORDINARY: Budget = { most: 5, everyMs: 20_000 };

const left = new Map<string, { units: number; since: number }>();

/** Keeps a burst of notifications from becoming a burst of noise: each category has a few units, which come back slowly. */
export function allowPresentation(category: string, now = rightNow()): boolean {
  const { most, everyMs } = (Object.hasOwn(BUDGETS, category) && BUDGETS[category]) || ORDINARY;
  const budget = left.get(category) ?? { units: most, since: now };
  left.set(category, budget);
  const returned = Math.floor((now - budget.since) / everyMs);
  if (returned > 0) {
    budget.units = Math.min(budget.units + returned, most);
    budget.since = now;
  }
  if (!budget.units) return false;
  budget.units -= 1;
  return true;
}
