/*
 * Lists the global settings for places and reads their current values. The one list drives both
 * the rows in PlaceConfig and the requests in readPlaceConfig, so a new entry turns up in both
 * without more code. Values are text throughout; whoever calculates with them has to convert them.
 */
import type { FeeSide } from '@/lib/api/admin/moduleFees';
import { getDiscoverConfig } from '@/lib/api/admin/places';

/**
 * defaultValue only stands in while reading and isn't written by it. An entry with fee is treated
 * as a price: it is compared with the categories and confirmed before a save.
 */
export type ConfigKey = {
  key: string;
  label: string;
  defaultValue: string;
  /** A save writes it into every category, whose price this is. */
  fee?: { name: string; column: 'unlock_fee_nc' | 'posting_fee_nc'; side: FeeSide };
};

export const DISCOVER_CONFIG_KEYS: readonly ConfigKey[] = [
  {
    key: 'discover_review_window_hours',
    label: 'Review window (hours) — auto-decide deadline for new posts',
    defaultValue: '48',
  },
  {
    key: 'discover_default_unlock_fee',
    label: 'Unlock fee (NC) — applied to ALL categories on save',
    defaultValue: '1',
    fee: { name: 'Unlock fee', column: 'unlock_fee_nc', side: 'unlock' },
  },
  {
    key: 'discover_owner_subscription_fee',
    label: 'Owner subscription fee (NC/mo) — applied to ALL categories on save',
    defaultValue: '100',
    fee: { name: 'Owner subscription fee', column: 'posting_fee_nc', side: 'list' },
  },
  { key: 'discover_daily_post_limit', label: 'Daily post limit per user (0 = no limit)', defaultValue: '10' },
  { key: 'discover_post_cooldown_minutes', label: 'Cooldown between posts (mins)', defaultValue: '30' },
  { key: 'discover_auto_remove_reports', label: 'Auto-remove after N reports', defaultValue: '5' },
];

/** Every key with its value as text, or its default where none is stored. */
export async function readPlaceConfig(): Promise<Record<string, string>> {
  // Only a missing value takes the default; a stored 0 becomes '0', which for the daily post limit
  // means no limit.
  const read = async ({ key, defaultValue }: ConfigKey) => [
    key,
    String((await getDiscoverConfig({ key })) ?? defaultValue),
  ];
  // The keys are read side by side, and if one request throws, the whole read fails instead of
  // returning a partial record.
  return Object.fromEntries(await Promise.all(DISCOVER_CONFIG_KEYS.map(read)));
}
