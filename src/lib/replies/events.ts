/*
 * Types the answers for the life of an event: creation, review, feeds, RSVPs, comments and contact
 * unlocks. Feeds and lists are built on `EventRow`, while votes go through `Cast` or `Reply` with
 * a `Decision` inside. Small generics keep the counts and decisions uniform across procedures.
 */
import type { RsvpStatus } from '@/constants/events/eventConstants';
import type { EventPreferences } from '../api/events/eventPreferences';
import type { EventRow } from '../api/events/eventRecords';
import type { Tables } from '../database';
import type { Cast, Reply, VotePoints } from './reply';

/**
 * Used for owners and scouts alike. The second shape has no `fee_paid`, so narrow the answer
 * before showing a fee.
 */
type Created = Reply<{ event_id: string; status: string; fee_paid: number }, { duplicate: boolean; event_id: string }>;
/**
 * `Outcome` supplies the words: `'approved'` or `'rejected'` for an enrichment, `'removed'` or
 * `'kept'` for a report. Null covers a vote that brings no decision.
 */
type Decision<Outcome> = { auto_decided: boolean; decision: Outcome | null };
type Count<Name extends string> = Record<Name, number>;

export interface EventsReplies {
  admin_event_resolve_enrichment: Reply;
  admin_event_resolve_report: Reply;
  change_home_city: Reply<{ home_city_id: string }>;
  event_add_comment: Reply<{ comment_id: string }>;
  event_cast_review: Cast<{ event_status: string } & VotePoints>;
  event_check_unlock: { unlocked: boolean };
  event_create_owner: Created;
  event_create_scout: Created;
  event_enrich: Reply<{ enrichment_id: string }>;
  event_get_city_stats: Count<'live_events' | 'pending_review' | 'going'>;
  event_get_feed_by_preferences: EventRow[];
  event_get_feed_review_cards: EventRow[];
  event_get_my_cp: { total_cp: number; log: Tables<'event_contribution_points'>[] };
  /**
   * Null can replace the whole `Reply`, so rule it out before looking at the reply's own outcome.
   */
  event_get_my_projected_earnings: Reply<{ my_cp: number; status: string; projected_inr: number }> | null;
  /**
   * Eight counts and three more make eleven required numbers; splitting them over two `Count`
   * types does not change the result.
   */
  event_get_owner_analytics: Reply<
    Count<'views' | 'going' | 'interested' | 'saves' | 'shares' | 'comments' | 'unlocks' | 'estimated_reach'> &
      Count<'ticket_link_clicks' | 'phone_views' | 'website_clicks'>
  >;
  /**
   * The event is nested under `event_row`, whereas `event_get_feed_by_preferences` gives the rows
   * themselves, so the two feeds cannot be swapped without unwrapping.
   */
  event_get_personalized_feed: { event_row: EventRow; is_targeted: boolean; personal_score: number }[];
  event_get_preferences: EventPreferences | null;
  event_get_review_queue: EventRow[];
  event_list_live: EventRow[];
  event_mod_vote_enrichment: Cast<Decision<'approved' | 'rejected'>>;
  event_mod_vote_report: Reply<Count<'remove_score' | 'keep_score'> & Decision<'removed' | 'kept'>>;
  event_my_saved: EventRow[];
  /**
   * Null means no range at all and must not be read as a fee of 0.
   */
  event_owner_fee_quote: { min: number; max: number } | null;
  event_record_view: Reply<{ counted: boolean }>;
  event_report: Reply<{ already_reported: boolean }>;
  event_remove_media: Reply;
  /**
   * `'none'` extends `RsvpStatus` here, so code that takes an `RsvpStatus` has to deal with it
   * first.
   */
  event_rsvp: Reply<{ status: RsvpStatus | 'none'; rsvp_count: number; interested_count: number }>;
  event_save_preferences: Reply;
  event_set_occurrences: Reply;
  event_skip_review: Reply;
  event_toggle_comment_like: Reply<{ liked: boolean; like_count: number }>;
  /**
   * `already_unlocked` and `unlock_id` may be absent, so do not take a missing flag for an
   * explicit `false`.
   */
  event_unlock_contact: Reply<{ fee_paid: number; free: boolean; already_unlocked?: boolean; unlock_id?: string }>;
  module_get_combined_city_stats: {
    month_key: string;
    pool_inr: number;
    total_cp: number;
    /** How many live items each module has. */
    live: Record<string, number>;
  };
}
