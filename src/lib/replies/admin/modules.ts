/*
 * Gives the answer types of the console procedures that search, count, moderate and price what the
 * modules hold. Search rows are intersections of a content record and its poster, so both lie on
 * one level and callers need no second lookup. The two big statistics work from unions of key
 * names passed to `Record`, which makes each named figure a required number. All of it is erased
 * on compilation, so a change in what a procedure sends has to be mirrored here before callers
 * notice it.
 */
import type { ListingBusinessSummary, ListingDeleteResult, MarketSearchRow } from '../../api/admin/marketListings';
import type { ModuleBreakdown, ModuleFunnel } from '../../api/admin/moduleBreakdown';
import type { ModuleHealth } from '../../api/admin/moduleHealth';
import type { ModuleAudience } from '../../api/admin/moduleOffers';
import type { NewsReport } from '../../api/admin/news';
import type { PenaltyResult } from '../../api/admin/penalty';
import type { PricingGridRow } from '../../api/admin/rentalCategories';
import type { RentalSearchRow } from '../../api/admin/rentalListings';
import type { PlaceRow, PlaceStatus } from '../../api/discover/placeRecords';
import type { EventRow } from '../../api/events/eventRecords';
import type { Listing } from '../../api/market/types';
import type { Reply } from '../reply';

/** Beside what a search has found. Without an account the poster's fields are null. */
type Poster = Record<'poster_name' | 'poster_avatar' | 'poster_home_city', string | null> &
  Record<'poster_reputation' | 'poster_trust' | 'poster_vl' | 'poster_wallet_nc', number | null> & {
    /**
     * Null is not `false` here: a test with `=== false` leaves out the rows without an account.
     */
    poster_banned: boolean | null;
    /** Its poster is banned or on hold, whatever its own status. */
    is_pulled: boolean;
    former_details: string | null;
    /**
     * Repeated on each row, so a search that finds nothing gives an empty array and no total to
     * read.
     */
    total_count: number;
  };

/**
 * Picks the columns by name, so renaming or dropping one in `PlaceRow` fails to compile here. The
 * parenthesised groups merge into one union and do not change the type.
 */
type PlaceFound = Pick<
  PlaceRow,
  | ('id' | 'place_name' | 'short_description' | 'long_description' | 'address' | 'area' | 'street' | 'city_id')
  | ('neighborhood_id' | 'category_id' | 'poster_type' | 'status' | 'photos' | 'video_urls' | 'report_count')
  | ('save_count' | 'view_count' | 'is_flagged' | 'feed_score' | 'created_at' | 'pioneer_id')
> & { correction_count: number };

/**
 * Shared by the event and place statistics; a name added here becomes a required number in both.
 */
type Standing = 'live' | 'pending' | 'in_review' | 'rejected' | 'removed';
type EventSum = 'total_fee_revenue' | 'total_reports';
type PlaceSum = 'corrections_pending' | 'total_unlock_revenue_nc' | 'cp_generated_this_month';

/** What the console's pages about the six modules read and change. Jobs have theirs in the area's own file. */
export interface ModulesReplies {
  admin_ban_news_author: Reply<{ tr_delta: number }>;
  /**
   * The parentheses make `[]` apply to the whole intersection; without them just the second object
   * would be an array.
   */
  admin_chat_report_thread: (Record<'id' | 'kind' | 'created_at', string> & {
    message_text: string | null;
    is_hidden: boolean;
  })[];
  admin_crud_discover_category: Reply<{ id: string }>;
  admin_delete_marketplace_listing: Reply<ListingDeleteResult>;
  admin_discover_list_flagged_places: PlaceRow[];
  admin_discover_penalize: Reply<PenaltyResult>;
  /**
   * `poster_type` comes from the place and not from `Poster`, despite the prefix it shares with
   * the account's fields.
   */
  admin_discover_search: (PlaceFound & Poster)[];
  admin_event_crud_category: Reply<{ id: string }>;
  admin_event_moderate: Reply<{ status: string }>;
  admin_event_penalize: Reply<PenaltyResult>;
  admin_event_search: (EventRow & Poster)[];
  /**
   * Five standings, five further counts and two sums: twelve required numbers in one flat object.
   */
  admin_event_stats: Record<
    Standing | ('total_events' | 'owner_events' | 'scout_events' | 'expired_review' | 'flagged') | EventSum,
    number
  >;
  /**
   * Thirteen required numbers: five standings, five counts and three sums.
   */
  admin_get_discover_stats: Record<
    Standing | ('total_places' | 'owner_listings' | 'general_listings' | 'flagged_count' | 'reports_count') | PlaceSum,
    number
  >;
  admin_list_news_reports: Reply<{ reports: NewsReport[] }>;
  admin_list_pricing_grid: PricingGridRow[];
  admin_marketplace_listing_business_summary: ListingBusinessSummary;
  admin_marketplace_moderate: Reply;
  admin_marketplace_penalize: Reply<PenaltyResult>;
  admin_marketplace_flagged: Listing[];
  admin_marketplace_search: MarketSearchRow[];
  admin_moderate_discover: Reply<{ new_status: PlaceStatus }>;
  /** `tr_delta` is what the author's trust rank has really changed by. */
  admin_moderate_news_post: Reply<{ tr_delta: number }>;
  admin_module_audience: ModuleAudience;
  admin_module_category_breakdown: ModuleBreakdown;
  admin_module_funnel: ModuleFunnel;
  admin_module_health: ModuleHealth;
  admin_rental_own_matters: Record<'signals' | 'chat_reports', number>;
  admin_rentals_moderate: Reply<{ availability_state: string; is_available_now: boolean }>;
  admin_rentals_penalize: Reply<PenaltyResult>;
  admin_rentals_search: RentalSearchRow[];
  /** How many rows the job has done. */
  admin_run_rental_job: Reply<{ n: number }>;
  admin_set_discover_config: Reply;
  admin_set_module_verification: Reply;
  admin_set_rental_pricing: Reply;
  /**
   * A bare number, with neither `Reply` nor an object around it.
   */
  get_city_vp_threshold: number;
  marketplace_admin_remove_listing: Reply;
  marketplace_admin_save_category_pricing: Reply;
  marketplace_dispute_resolve: Reply;
  rental_chat_report_decide: Reply;
  rental_signals_admin_resolve: Reply;
  /**
   * The keys of `wiped` are open, so the compiler cannot catch a misspelt one.
   */
  rentals_admin_delete_item: Reply<{ wiped: Record<string, number> }>;
  rentals_admin_resolve_dispute: Reply<{ status: string }>;
  /** The id of the ledger's row. */
  rentals_post_flow: string;
  rentals_reconcile_admin_buckets: ({ bucket: string } & Record<
    'wallet_balance_credits' | 'ledger_balance_credits' | 'delta_credits',
    number
  >)[];
}
