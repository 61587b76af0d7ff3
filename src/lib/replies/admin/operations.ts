/*
 * Types the answers about broadcasts, offers, settings, moderation figures and system health. The
 * larger row types are imported from the API modules, so the declared answer and the code that
 * shares those types change together. Several reports wrap their array in `rows` while others are
 * the array itself: `admin_bot_signups` has to be unwrapped, `app_perf_pulse` does not.
 */
import type { BroadcastRow } from '../../api/admin/broadcasts';
import type { AdminCity } from '../../api/admin/cities';
import type { VariantResult } from '../../api/admin/experiments';
import type { HyperlocalOffer, OfferDashboard } from '../../api/admin/homeOffers';
import type { ModQueueRow } from '../../api/admin/modQueue';
import type { NotifFatigue, NotifHealth } from '../../api/admin/pushHealth';
import type { QueueRecord } from '../../api/admin/queueRecord';
import type { Reach } from '../../api/admin/reach';
import type { SupportTicket } from '../../api/admin/supportTickets';
import type {
  EdgeFnErrorSummary,
  MediaGcStatus,
  PerfPulseRow,
  SignupIpRow,
  SystemHealthSnapshot,
} from '../../api/admin/systemHealth';
import type { SocialAdminPostDetail, SocialAdminPostRow } from '../../api/admin/thoughts';
import type { AdminPulse } from '../../api/admin/today';
import type { LatencyRow, ModeratorLoadRow, RepeatOffenderRow, ReportRateRow } from '../../api/admin/trust';
import type { CityRecord } from '../../api/city';
import type { Json } from '../../database';
import type { Reply } from '../reply';

/** What the console reads and changes to run the app: today's page, reviews, messages to people and the system. */
export interface OperationsReplies {
  admin_bot_signups: { rows: SignupIpRow[] };
  /**
   * A bare number, unlike `admin_offer_preview_audience`, which gives its count inside a `Reply`.
   */
  admin_broadcast_estimate: number;
  /**
   * `value` may be any JSON, so callers have to narrow it before use. `admin_set_config` answers
   * in the same shape.
   */
  admin_change_config: Reply<{ key: string; value: Json }>;
  admin_edge_fn_errors: EdgeFnErrorSummary;
  admin_experiment_results: Reply<{ variants: VariantResult[] }>;
  admin_list_broadcasts: BroadcastRow[];
  admin_list_cities: { cities: AdminCity[] };
  admin_mod_queue: ModQueueRow;
  /**
   * Null in place of the record has to be handled before any field is read.
   */
  admin_queue_record: QueueRecord | null;
  admin_moderation_latency: { rows: LatencyRow[] };
  admin_moderator_load: { rows: ModeratorLoadRow[] };
  /**
   * The type does not promise 24 rows or their order, so find an hour by its `hour` field and not
   * by its position.
   */
  admin_notif_best_time: { rows: { hour: number; opens: number }[] };
  admin_notif_fatigue: NotifFatigue;
  /**
   * All three stages are required, so an empty stage is typed as a number and not as a missing
   * field.
   */
  admin_notif_funnel: Record<'sent_to_queue' | 'delivered' | 'opened', number>;
  admin_notif_health: NotifHealth;
  admin_offer_archive: Reply;
  admin_offer_create: Reply<{ offer_id: string }>;
  admin_offer_dashboard: Reply<OfferDashboard>;
  admin_offer_list: Reply<{ offers: HyperlocalOffer[] }>;
  admin_offer_preview_audience: Reply<{ audience_count: number }>;
  admin_offer_publish: Reply;
  admin_offer_update: Reply;
  admin_publish_form_schema: Reply;
  admin_pulse_today: AdminPulse;
  admin_repeat_offenders: { rows: RepeatOffenderRow[] };
  admin_report_rate: { rows: ReportRateRow[] };
  admin_send_broadcast: Reply<{ recipients: number }>;
  admin_reach: Reach;
  admin_set_config: Reply<{ key: string; value: Json }>;
  admin_system_health: SystemHealthSnapshot;
  app_perf_pulse: PerfPulseRow[];
  list_cities_for_form: CityRecord[];
  list_support_tickets: SupportTicket[];
  media_gc_status: MediaGcStatus;
  social_admin_keep_post: Reply;
  /**
   * The keys of `counts` are open, so a misspelt one passes the compiler. `cities` carries ids and
   * numbers without names, which leaves the naming to the caller.
   */
  social_admin_list: Reply<{
    posts: SocialAdminPostRow[];
    counts: Record<string, number>;
    cities: { city_id: string; n: number }[];
  }>;
  social_admin_post_detail: Reply<{ detail: SocialAdminPostDetail }>;
  social_admin_remove_post: Reply;
  social_admin_restore_post: Reply;
}
