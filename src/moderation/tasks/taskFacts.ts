/*
 * Puts the facts of a task into words: dates, amounts, time spans, module names and rewards. The
 * card builders take their texts from here, so a term reads alike on different cards. Missing or
 * unreadable values give a dash, an empty text or a general label instead of an error.
 */
import { modLang } from '@/design/language/language';
import { tl } from '@/design/texts/staff';
import { type CampaignTerms, type RewardMode, TASK_MODULES } from '@/lib/api/moderation/campaignRecords';
import { rightNow } from '@/lib/clock';
import { formatDate, type Moment, toDate } from '@/lib/values/dates';
import { formatNumber } from '@/lib/values/numbers';

export const fmtDate = (time: Moment) =>
  toDate(time) ? formatDate(time, modLang, { day: 'numeric', month: 'short' }) : '—';

export function fmtAmt(amount: number | null | undefined, currency = 'NC') {
  // Any currency other than MONEY is shown as NC, and a missing amount as 0.
  if (currency !== 'MONEY') return `${formatNumber(amount ?? 0)} NC`;
  // Money comes in hundredths. The pattern drops trailing zeros after the point: 12340 becomes
  // 123.40 and then 123.4, 10000 becomes 100, and 12345 keeps both digits.
  return `₹${formatNumber((amount ?? 0) / 100, 2).replace(/(\.\d*[1-9])0+$|\.0+$/, '$1')}`;
}

export const moduleLabel = (key: string | null | undefined) =>
  TASK_MODULES.find((module) => module.key === key)?.label ?? 'General';

/** How far a time lies from now, before or after: "3d", "2h", "1m". */
export function spanTo(time: Moment) {
  const date = toDate(time);
  if (!date) return '';
  // Rounds down at each step: 1530 minutes are 25 full hours and so 1d.
  const minutes = Math.floor(Math.abs(date.getTime() - rightNow()) / 60_000);
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}d`;
  // Less than a minute still reads 1m, never 0m.
  return hours > 0 ? `${hours}h` : `${Math.max(1, minutes)}m`;
}

export function endsIn(time: Moment) {
  const date = toDate(time);
  if (!date) return '';
  // The wording is also parsed: card builders cut "ends in " off this text to get a short age, so
  // changing it here changes them.
  return date.getTime() < rightNow() ? `ended ${spanTo(date)} ago` : `ends in ${spanTo(date)}`;
}

export function taskTypeLabel({ task_type, module_key }: CampaignTerms) {
  if (task_type === 'REPORT_BAD_POSTS') return tl('x2_task_center_config_find_bad_posts');
  return task_type === 'CUSTOM' ? 'Special task' : `Post in ${moduleLabel(module_key)}`;
}

/**
 * Tracking applies to posting tasks alone; for other types the flag is ignored.
 */
export const countsByItself = ({ task_type, auto_track }: CampaignTerms) =>
  task_type === 'CREATE_ENTRIES' && auto_track;

export function rewardLabel({ reward_mode, reward_amount, reward_currency }: CampaignTerms) {
  const amount = fmtAmt(reward_amount, reward_currency);
  return {
    NONE: 'Recognition only',
    PER_UNIT: `${amount} per entry`,
    ALL_OR_NOTHING: `${amount} — all or nothing`,
    PROPORTIONAL: `up to ${amount}`,
  }[reward_mode];
}

const REWARD_RULES: Record<RewardMode, string> = {
  NONE: 'This task carries no reward — it counts towards your contribution score only.',
  PER_UNIT: 'You are paid for each verified entry, up to the target.',
  ALL_OR_NOTHING: 'The full reward is paid only if you reach the target. Short of it, nothing is paid.',
  PROPORTIONAL: 'You are paid in proportion to the work an admin verifies — 3 of 5 done pays 60%.',
};
export const rewardRule = ({ reward_mode }: CampaignTerms) => REWARD_RULES[reward_mode];
