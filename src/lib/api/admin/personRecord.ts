/*
 * Describes what the console can show about one person and fetches it, with one procedure per
 * subject and the user's id as the key. The types are put together from two small helpers and from
 * templates that spell out families of field names, so a field may not be found by searching for
 * its full name. Much of it can be null, from single texts to whole parts such as a wallet.
 */
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

type Text = string | null;
/**
 * Texts<'a' | 'b'> is an object with a and b, each a string or null. Counts below does the same
 * with numbers, which are never null.
 */
type Texts<Key extends string> = Record<Key, Text>;
type Counts<Key extends string> = Record<Key, number>;

/** In the credit wallet the `_paise` fields hold whole credits. */
export type WalletRecord = Counts<'balance_paise' | 'available_paise' | 'locked_paise'> & { is_frozen: boolean };

/**
 * The templates give doc1_number_masked, doc1_image_url, pan_number_masked and pan_image_url, and
 * then name_from_l1, address_from_l1 and pincode_from_l1.
 */
export type Level2Record = Texts<
  | `${'doc1' | 'pan'}_${'number_masked' | 'image_url'}`
  | `${'name' | 'address' | 'pincode'}_from_l1`
  | 'status'
  | 'doc1_type'
  | 'selfie_image_url'
  | 'submitted_at'
  | 'reviewed_at'
  | 'review_note'
>;

/**
 * The address may be a text or an object with unknown fields, so its type has to be tested before
 * it is shown.
 */
export type EkycRecord = Texts<
  'status' | 'provider' | 'ref_id' | 'submitted_at' | 'decided_at' | 'rejection_reason' | 'pan_number_masked'
> & { payload: Texts<'name' | 'dob' | 'gender'> & { address: Text | Record<string, unknown> } };

export type AdminUserRecord = {
  /**
   * The date of birth is taken out of the profile, and the age in years stands beside it as a
   * field that may be null.
   */
  profile: Omit<Tables<'my_profile'>, 'date_of_birth'> &
    Texts<'email' | 'occupation' | 'city_name' | 'neighborhood_name'> & {
      completeness_tier: string;
      age_years: number | null;
    };
  address: Texts<`address_line${1 | 2 | 3}` | 'pincode' | 'home_state_id' | 'home_country_id'>;
  /**
   * The template gives email_verified, mobile_verified, aadhar_verified and pan_verified.
   */
  verif_flags: Record<
    `${'email' | 'mobile' | 'aadhar' | 'pan'}_verified` | 'addresses_added' | 'kyc_docs_uploaded',
    boolean
  >;
  /**
   * This part and the three after it can each be null on their own, so one being there says
   * nothing about the next.
   */
  l2_request: Level2Record | null;
  ekyc: EkycRecord | null;
  wallet_nc: WalletRecord | null;
  wallet_money: WalletRecord | null;
  /**
   * The first template gives nc_in_paise, nc_out_paise and nc_net_paise.
   */
  engagement: Counts<
    | `nc_${'in' | 'out' | 'net'}_paise`
    | ('discover_places' | 'events' | 'marketplace_listings' | 'rentals' | 'city_news_posts' | 'job_cards')
    | 'contest_entries'
  >;
  interests: Texts<'module' | 'category' | 'subcategory'>[];
  activity_30d: { module: string; count: number }[];
  /**
   * Here results_count is a text or null, unlike the counts elsewhere, so it must be converted
   * before it is compared or added.
   */
  recent_searches: Texts<'query' | 'module' | 'results_count' | 'occurred_at'>[];
  top_filters: (Texts<'module' | 'filter_key' | 'filter_value'> & { count: number })[];
  recent_acts: Texts<'event_type' | 'module' | 'occurred_at'>[];
  onboarding: Counts<'views' | 'submits' | 'skips' | 'completes'> & Texts<'last_step' | 'last_at'>;
  /**
   * Further keys may be present, but they are unknown to the compiler and need a check before use.
   */
  consents: Record<string, unknown> & Texts<'notice_version' | 'accepted_at'>;
  /** Null while somebody has changed none of their switches. */
  notif_prefs: (Record<string, unknown> & Texts<'snooze_until'>) | null;
};

export const getUserRecord = (userId: string) => dataOf(rpc('admin_user_profile', { p_user_id: userId }));

export type OfferMet = Texts<'offer_id' | 'title' | 'thumbnail_url' | 'city_id'> &
  Counts<'clicks' | 'redeemed' | 'dismissals'>;
/**
 * The totals say redemptions where a single offer says redeemed.
 */
export type OfferPreferenceSummary = {
  totals: Counts<'views' | 'clicks' | 'redemptions' | 'dismissals'>;
  last_seen: Text;
  engaged: OfferMet[];
  dismissed: OfferMet[];
};

/**
 * The lists are limited to ten, so the totals and not their lengths tell how much there was.
 */
export const getOfferPreferences = (userId: string) =>
  dataOf(rpc('admin_user_offer_preferences', { p_user_id: userId, p_limit_each: 10 }));

/**
 * An answer has four value_ fields, and each may be null. False and 0 are answers too, so test
 * them against null, not for truth.
 */
export type QuizAnswer = Record<'question_id' | 'question_en' | 'answer_type' | 'answered_at', string> &
  Texts<'question_hi' | 'category' | 'category_label_en' | 'category_icon' | 'display_label' | 'value_text'> & {
    category_sort: number | null;
    value_array: string[] | null;
    value_int: number | null;
    value_bool: boolean | null;
  };

export const getQuizAnswers = (userId: string) => dataOf(rpc('admin_quiz_get_user_answers', { p_user_id: userId }));

/**
 * This profile lacks completeness_tier, while the one in AdminUserRecord lacks date_of_birth, so
 * neither can stand in for the other.
 */
export type AdminFullProfile = {
  profile: Omit<Tables<'my_profile'>, 'completeness_tier'>;
  /**
   * The first template gives jobs_posted, rentals_posted, listings_posted, news_posted and
   * discover_posted.
   */
  activity_stats: Counts<
    | `${'jobs' | 'rentals' | 'listings' | 'news' | 'discover'}_posted`
    | ('jobs_applied' | 'jobs_completed' | 'rentals_rented' | 'listings_sold' | 'events_created' | 'events_attended')
    | ('contest_entries' | 'reports_filed' | 'reports_received' | 'nc_added' | 'nc_spent' | 'total_transactions')
  >;
  wallet:
    | (Counts<'nc_balance' | 'money_balance_paise'> & {
        is_frozen: boolean;
        recent_transactions: { amount: number; type: string; created_at: string }[];
      })
    | null;
  friends: Texts<'full_name' | 'home_city_id' | 'since'>[];
  interests: (Texts<'keyword' | 'category' | 'source'> & { weight: number })[];
  deletion_request: Texts<'status' | 'requested_at' | 'cooldown_ends_at' | 'reason'> | null;
};

export type UserNeighborhoodRow = Texts<'neighborhood_name' | 'city_name' | 'last_visited_at'> & {
  kind: 'home' | 'visiting';
};

export const getUserNeighborhoods = (userId: string) =>
  dataOf(rpc('admin_get_user_neighborhoods', { p_user_id: userId }));

/**
 * The acknowledged version can be null while the current one is always a number, so a comparison
 * of the two has to deal with null first.
 */
export type RewardAckRecord = Texts<'acknowledged_at' | 'first_contribution_at'> &
  Counts<'current_version' | 'lifetime_cp'> & {
    acknowledged: boolean;
    acknowledged_version: number | null;
    history: Texts<'source'>[];
  };

export const getRewardAck = (userId: string) => dataOf(rpc('admin_get_user_reward_ack', { p_user_id: userId }));
