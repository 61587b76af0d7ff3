/*
 * Types the answers for adding, searching, reviewing and unlocking places, together with two admin
 * lists of work on them. Place lists share `PlaceRow`, so a change to that type reaches search,
 * saved places and the review queue at once.
 */
import type { PlaceRow, PlaceStatus } from '../api/discover/placeRecords';
import type { Cast, Reply, VotePoints } from './reply';

/**
 * Keeps both ways of adding a place alike. The second shape has a `place_id` too, so a caller can
 * lead to a place in that case as well.
 */
type Created = Reply<{ place_id: string; status: PlaceStatus }, { duplicate: boolean; place_id: string }>;

export interface DiscoverReplies {
  admin_discover_list_reports: (Record<
    'report_id' | 'place_id' | 'place_name' | 'city_id' | 'reason' | 'status' | 'created_at',
    string
  > &
    Record<'reporter_id' | 'details', string | null>)[];
  /**
   * `cp_awarded` may be absent, so give it a fallback before adding it up.
   */
  admin_discover_resolve_correction: Reply<{ cp_awarded?: number }>;
  admin_discover_resolve_report: Reply<{ place_removed: boolean }>;
  discover_cancel_subscription: Reply;
  discover_cast_vote: Cast<{ place_status: PlaceStatus } & VotePoints>;
  discover_create_general: Created;
  discover_create_owner: Created;
  discover_doctor_remove: Reply;
  discover_doctor_upsert: Reply<{ doctor_id: string }>;
  discover_get_review_queue: PlaceRow[];
  discover_my_places: PlaceRow[];
  discover_my_saved: PlaceRow[];
  discover_phone_places: Reply<{ places: { id: string; name: string }[] }>;
  discover_remove_photo: Reply;
  discover_renew_subscription: Reply<{ subscription_end: string }>;
  discover_report_place: Reply<{ already_reported: boolean }>;
  discover_search: PlaceRow[];
  discover_set_listed: Reply;
  discover_submit_correction: Reply;
  /** What is free has no unlock. */
  unlock_discover_place: Reply<{
    free: boolean;
    fee_paid: number;
    already_unlocked?: boolean;
    unlock_id?: string;
    /**
     * May be missing or null, and the two are different to the compiler; a loose `!= null` test
     * covers both.
     */
    tx_id?: string | null;
    expires_at?: string | null;
  }>;
}
