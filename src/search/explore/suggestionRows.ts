/*
 * Turns a query into at most five rows for the suggestion list. Category targets come from the
 * catalogue matching, and a screen from the voice navigation words; the screen goes to the front.
 */
import type { TextKey } from '@/design/texts/search';
import { applyVoiceNav } from '@/lib/voice/voiceKeywords';
import { suggestTargets, targetKey, type VoiceTarget } from './voiceTargets';

export const EXPLORE_DESTINATIONS = {
  Home: 'srch_dest_home',
  Rentals: 'home_rentals',
  Marketplace: 'srch_market',
  Jobs: 'home_jobs',
  Events: 'home_events',
  Discover: 'srch_places',
  CityNews: 'home_citynews',
  Wallet: 'srch_dest_wallet',
  Profile: 'srch_dest_profile',
  NotificationsInbox: 'srch_dest_notifications',
  ChatInbox: 'srch_dest_chats',
  Listings: 'srch_dest_listings',
  AddRental: 'srch_dest_add_rental',
} as const satisfies Record<string, TextKey>;

export type Destination = keyof typeof EXPLORE_DESTINATIONS;
/**
 * The module is widened to any string because a role's second row uses 'workers', which isn't a
 * module of the catalogue.
 */
export type TargetRow = Omit<VoiceTarget, 'module'> & { kind: 'target'; key: string; module: string };
type SuggestionRow = TargetRow | { kind: 'dest'; key: string; screen: Destination };

/** The screen that a query names, then the categories that it may mean. A role is offered as jobs and as workers. */
export function suggestionRows(q: string): SuggestionRow[] {
  // Four targets with a role each would give eight rows. The two rows of one role need different
  // keys, hence the prefixes t and w.
  const rows = suggestTargets(q, 4).flatMap((target): SuggestionRow[] => {
    const row = { ...target, kind: 'target', key: `t:${targetKey(target)}` } as const;
    return target.roleId ? [row, { ...row, module: 'workers', key: `w:${target.categoryId}:${target.roleId}` }] : [row];
  });
  const { screen, residual } = applyVoiceNav(q);
  // The screen is offered only when the query holds nothing beyond its name.
  if (screen && !residual) rows.unshift({ kind: 'dest', key: `d:${screen}`, screen });
  // The cut takes rows from the end, so the screen always stays.
  return rows.slice(0, 5);
}
