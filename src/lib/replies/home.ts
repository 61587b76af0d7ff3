/*
 * Types the answers behind the home screen: city promotions, preferences, profile questions,
 * social posts and offers. Reading and updating the preferences give the same shape, so one
 * handler can take either answer. Stored filters are loose JSON and have to be narrowed before a
 * screen uses them.
 */
import type { ItemModule } from '@/constants/modules';
import type { CityEarningPromo } from '../api/home/cityRewards';
import type { OfferForMe } from '../api/home/offers';
import type { ProgressiveQuestion } from '../api/home/progressiveProfiling';
import type { SocialComment, SocialPost } from '../api/home/socialApi';
import type { Json } from '../database';
import type { Reply } from './reply';

/** The filters stand there as some version of the app has sent them. */
type StoredHomePrefs = { hidden_modules: ItemModule[]; module_filters: { [module: string]: Json | undefined } };

export interface HomeReplies {
  get_city_earning_promo: CityEarningPromo;
  /**
   * Keyed by `ItemModule`, so adding a module to that type makes another count required here.
   */
  home_live_counts: Record<ItemModule, number>;
  home_prefs_get: StoredHomePrefs;
  home_prefs_update: StoredHomePrefs;
  /**
   * Two amounts: `granted_nc` for this grant and `total_rewarded_nc` for the sum, so do not add
   * one to the other for display.
   */
  progressive_profile_grant_reward: Reply<{ granted_nc: number; total_rewarded_nc: number }>;
  quiz_list_open_questions: ProgressiveQuestion[];
  quiz_next_questions: ProgressiveQuestion[];
  quiz_save_home_neighborhood: Reply;
  quiz_save_visited_neighborhood: Reply;
  quiz_skip_question: Reply;
  quiz_submit_answer: Reply;
  social_comment_add: Reply<{ id: string }>;
  social_comment_toggle_like: Reply<{ liked: boolean }>;
  social_comments_get: Reply<{ comments: SocialComment[] }>;
  /**
   * A literal `ok: true` leaves no failing shape in this type, unlike `social_comments_get`, which
   * goes through `Reply`.
   */
  social_feed_get: { ok: true; posts: SocialPost[] };
  social_post_create: Reply<{ id: string }>;
  social_post_report: Reply<{ already_reported: boolean }>;
  social_post_share: Reply<{ share_count: number }>;
  social_post_toggle_like: Reply<{ liked: boolean; like_count: number }>;
  user_get_offers_for_me: { ok: true; offers: OfferForMe[] };
}
