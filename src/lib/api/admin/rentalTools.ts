/*
 * Serves the admin's rental tools: analytics, fraud signals, chat reports, refunds, reconciliation
 * and the audit log. Lists are read from tables and views, and decisions go through `rpc`. The
 * queues of signals and reports share the same helpers: `chosen` drops filters that aren't set,
 * and `inOrder` picks the direction from the status. Both are read in pages, and a decision on a
 * report also sends the status that the admin saw.
 */
import '@/design/texts/rentals/refusals';
import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import type { QueuePart } from '../queuePart';
import { dataOf } from '../result';

type Texts<Key extends string> = Record<Key, string>;
type MaybeTexts<Key extends string> = Record<Key, string | null>;

/**
 * Takes the view names from the database's types: those that start with "v_rental_" and end in
 * "0d", such as a name ending in "_30d". A new view that fits is accepted without a change here.
 */
export type AnalyticsView = Extract<keyof Database['public']['Views'], `v_rental_${string}0d`>;
export type FraudSignal = Texts<'id' | 'signal_kind' | 'status'> &
  MaybeTexts<'user_name' | 'user_handle' | 'user_id' | 'item_title' | 'message_text'> & {
    severity: number;
    evidence: object;
  };
export type ChatReport = Texts<'id' | 'status' | 'reason_code' | 'chat_kind' | 'created_at'> &
  MaybeTexts<'reason_text' | 'city_id' | 'category' | 'subcategory' | 'request_id' | 'message_id'>;
export type ReportSummary = MaybeTexts<'status' | 'city_id' | 'category'> &
  Record<'report_count' | 'open_count' | 'recent_count', number>;
type AuditEntry = Texts<'action' | 'ts'> &
  MaybeTexts<'actor_id' | 'entity_type' | 'entity_id'> & { id: number; meta: object };

/**
 * Passed to `dataOf` as the message for table and view reads; the `rpc` calls here go without it.
 */
const FAILED = 'Check admin permissions.';
const NEWEST = { ascending: false };
/** What waits comes oldest first, all else newest first. */
const WAITING = ['open', 'reviewing', 'escalated'];
/**
 * The status "all" isn't one of those that wait, so a mixed list comes newest first.
 */
const inOrder = (status: string) => ({ ascending: WAITING.includes(status) });
/** The filters that are set, and not on "all". */
const chosen = (filters: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(filters).filter(([, value]) => value && value !== 'all'));

export const loadAnalyticsView = (view: AnalyticsView) => dataOf(supabase.from(view).select('*').limit(50), FAILED);

export const runRentalJob = (job: string) => dataOf(rpc('admin_run_rental_job', { p_job: job }));

/** How many signals and reports aren't in the lists below, as they concern this admin. */
export const loadOwnMatters = () => dataOf(rpc('admin_rental_own_matters'));

/**
 * The id breaks ties between equal times, without which a row could show up on two pages or on
 * none. `range` includes both ends, hence the - 1: offset 200 with limit 200 asks for rows 200 to
 * 399. Given an id, `match` narrows the queue to that signal, and an undefined one is dropped by
 * `chosen`.
 */
export const loadSignals = (status: string, { limit = 200, offset = 0, id }: QueuePart = {}) =>
  dataOf(
    supabase
      .from('v_rental_signals_admin_queue')
      .select<'*', FraudSignal>('*')
      .match(chosen({ status, id }))
      .order('created_at', inOrder(status))
      .order('id')
      .range(offset, offset + limit - 1),
    FAILED,
  );

/**
 * The new status follows from the action: "none" dismisses the signal, and whatever else is passed
 * marks it as actioned.
 */
export const resolveSignal = (id: string, action: string) =>
  dataOf(
    rpc('rental_signals_admin_resolve', {
      p_signal_id: id,
      p_action: action,
      p_note: null,
      p_new_status: action === 'none' ? 'dismissed' : 'actioned',
    }),
  );

/** Returns the id of the ledger's row. Under one key it pays once. */
export const postRefund = (key: string, refund: Texts<'requestId' | 'userId' | 'amount' | 'note'>) =>
  dataOf(
    rpc('rentals_post_flow', {
      p_flow_kind: 'refund',
      p_request_id: refund.requestId.trim() || null,
      p_item_id: null,
      p_payer_user_id: null,
      p_payee_user_id: refund.userId.trim(),
      p_amount_credits: Number(refund.amount),
      p_idempotency_key: `admin_refund:${refund.userId.trim()}:${key}`,
      p_meta: { source: 'admin_refund_tab', note: refund.note.trim() || null },
    }),
  );

/**
 * Both reads run together, and a failure of either rejects the whole, so mismatches never appear
 * without the balances beside them.
 */
export async function loadReconcile() {
  const [mismatches, buckets] = await Promise.all([
    dataOf(rpc('rentals_reconcile_admin_buckets')),
    dataOf(
      supabase
        .from('wallets')
        .select<string, { system_key: string; balance_paise: number }>('system_key, balance_paise')
        .like('system_key', 'ADMIN_NC_RENTALS_%')
        .order('system_key'),
      FAILED,
    ),
  ]);
  return { mismatches, buckets };
}

/**
 * An action of "all" or an empty one sets no filter. Either way the list ends at the newest 200
 * entries.
 */
export const loadAudit = (action: string) =>
  dataOf(
    supabase
      .from('rental_audit_log')
      .select<'*', AuditEntry>('*')
      .match(chosen({ action }))
      .order('ts', NEWEST)
      .limit(200),
    FAILED,
  );

/**
 * Pages and sorts like `loadSignals`. The three filters and the optional id are joined by "and",
 * so an id is found only if the other filters fit it too.
 */
export const loadReports = (
  filters: Texts<'status' | 'city_id' | 'category'>,
  { limit = 200, offset = 0, id }: QueuePart = {},
) =>
  dataOf(
    supabase
      .from('rental_chat_reports')
      .select<'*', ChatReport>('*')
      .match(chosen({ ...filters, id }))
      .order('created_at', inOrder(filters.status))
      .order('id')
      .range(offset, offset + limit - 1),
    FAILED,
  );

export async function loadReportSummary() {
  const rows = await dataOf(supabase.from('v_admin_chat_reports').select<'*', ReportSummary>('*').limit(500), FAILED);
  // Null cities vanish here, as `flatMap` flattens the empty array to nothing, and the set keeps
  // each id once: a, null, a, b becomes a, b. The names can't be fetched before these ids are
  // known, so the queries run one after the other.
  const ids = [...new Set(rows.flatMap((row) => row.city_id ?? []))];
  const cities = await supabase.from('cities').select('id, name').in('id', ids);
  // The names are an extra: if their query fails, the list is empty and the summary is still
  // returned.
  return { rows, cities: cities.data ?? [] };
}

export const loadReportThread = (reportId: string) =>
  dataOf(rpc('admin_chat_report_thread', { p_report_id: reportId }));

/**
 * The report's present `status` is renamed to `seenStage` to keep it apart from the new one. Pass
 * the report as it was shown to the admin, not one reloaded just before the call, or the stage
 * sent is no longer the one the decision was based on.
 */
export const decideReport = (
  { id, status: seenStage }: Pick<ChatReport, 'id' | 'status'>,
  status: string,
  hideMessage: boolean,
) =>
  dataOf(
    rpc('rental_chat_report_decide', {
      p_report_id: id,
      p_seen_stage: seenStage,
      p_new_status: status,
      p_resolution_text: null,
      p_hide_message: hideMessage,
    }),
  );
