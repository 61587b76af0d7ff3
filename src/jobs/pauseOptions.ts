/*
 * Builds the choices for a call-back time from a given moment; `at` is null for a pause without a
 * time.
 */
import type { TextKey } from '@/design/texts/jobs';
import { rightDate } from '@/lib/clock';

export type PauseOption = { label: TextKey; at: Date | null };

const HOUR_MS = 3_600_000;
const EVENING = 19;

/** When a worker may ask to be called back, by the phone's own clock. */
export function buildPauseOptions(now = rightDate()): PauseOption[] {
  // `Date` carries a day past the month's end into the next month: 31 January plus 1 gives 1
  // February. An hour without minutes means on the hour.
  const at = (days: number, hour: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour);
  const tonight: PauseOption = { label: 'huaox_tonight_7_pm', at: at(0, EVENING) };
  return [
    { label: 'huaox_in_1_hour', at: new Date(now.getTime() + HOUR_MS) },
    { label: 'huaox_in_3_hours', at: new Date(now.getTime() + 3 * HOUR_MS) },
    ...(now.getHours() < EVENING ? [tonight] : []),
    { label: 'huaox_tomorrow_9_am', at: at(1, 9) },
    { label: 'huaox_just_pause_no_time', at: null },
  ];
}
