/*
 * Checks that when two desks decide the same waiting case, the second is refused and changes
 * nothing. CASES calls the API functions, while ONCE lists database procedures, which ONE_BY_ONE
 * wraps into the same shape, so that a single parametrised test runs them all. Another test makes
 * sure that no waiting kind is left out of these tables. All of them share one backend, whose rows
 * are adjusted before the first test so that they fit the stages that the cases name.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * The backend has to stand before the modules below are loaded. Static imports would be evaluated
 * ahead of this await, so they are imported dynamically.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { v3ReclassifyCard } = await import('@/lib/api/admin/jobCatalogue');
const { distributeEarningsInr } = await import('@/lib/api/admin/earningPoolApi');
const { adminModerateEvent } = await import('@/lib/api/admin/events');
const { adminModeratePlace } = await import('@/lib/api/admin/places');
const market = await import('@/lib/api/admin/marketListings');
const news = await import('@/lib/api/admin/news');
const { adminRentalModerate } = await import('@/lib/api/admin/rentalListings');
const { decideReport } = await import('@/lib/api/admin/rentalTools');
const { adminKeepSocialPost, adminRemoveSocialPost } = await import('@/lib/api/admin/thoughts');
const { updateTicket } = await import('@/lib/api/admin/supportTickets');
const { adminWithdrawDecide } = await import('@/lib/api/inrWithdraw');
const { orThrow } = await import('@/lib/api/result');
const { adminDecideModeratorApplication } = await import('@/lib/api/verification/moderatorApplications');
const { adminDecidePanRequest } = await import('@/lib/api/verification/panVerification');

/**
 * Values are bound as $1, $2 and so on. Table names cannot be bound, so the queries below insert
 * them as text from the constant tables of cases.
 */
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Filled in by beforeAll. The cases are built earlier, while this is still empty, but their
 * functions read it only when they are called.
 */
let adminId = '';
beforeAll(async () => {
  const { data } = await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
  adminId = data.user?.id ?? '';
  // The rental cases name 'flagged' as the stage that they have seen, so every active item is
  // flagged first.
  await rows('update rental_items set is_flagged = true where is_active');
  // One that was reported again after an admin had cleared it.
  await rows(`update city_news_posts set moderation_status = 'cleared' where status = 'active' and report_count > 0`);
  // Gives every campaign a window that is already over: begun two days ago and ended one day ago.
  await rows(`update task_campaigns set starts_at = now() - interval '2 days', ends_at = now() - interval '1 day'`);
});
afterAll(() => backend.close());

/**
 * Spread into both job card decisions. The second one puts its own role after the spread, so
 * 'Cleaner' replaces 'General Helper' and the two decisions differ.
 */
const filing = { categoryGroup: 'Others', role: 'General Helper' };
/**
 * News decisions compare several fields and not a single stage. 'active' and 'cleared' match what
 * beforeAll has set; a different value here would make even the first decision look outdated.
 */
const seen = { status: 'active', moderation_status: 'cleared', report_count: 1 };

/**
 * The distribution is asked for by city and month, so both are looked up from the pool's id first.
 * The two desks make the same request here, as sharing has no opposite decision.
 */
async function sharePool(id: string) {
  const [pool] = await rows('select city_id, month_key from city_pools where id = $1', id);
  return orThrow(await distributeEarningsInr(pool?.city_id, pool?.month_key));
}

/**
 * Gets the id of the row and the stage that was read before either desk decided; a function may
 * ignore the stage and name a fixed one. A refusal has to surface as a thrown error, because the
 * test looks for a rejection. That is why calls that report failure in their result go through
 * orThrow.
 */
type Decide = (id: string, seenStage: string) => unknown;
/** One desk decides, and then another from the list that it has read before. */
const CASES: [kind: string, table: string, one: Decide, other: Decide][] = [
  [
    'discover',
    'places',
    async (placeId, seenStage) => orThrow(await adminModeratePlace({ placeId, action: 'approve', seenStage })),
    async (placeId, seenStage) => orThrow(await adminModeratePlace({ placeId, action: 'reject', seenStage })),
  ],
  [
    'events',
    'city_events',
    (eventId, seenStage) => adminModerateEvent({ eventId, action: 'remove', seenStage }),
    (eventId, seenStage) => adminModerateEvent({ eventId, action: 'approve', seenStage }),
  ],
  [
    'marketplace',
    'market_listings',
    (listingId, seenStage) => market.adminMarketplaceModerate({ listingId, action: 'approve', seenStage }),
    (listingId, seenStage) => market.adminHardDeleteMarketplaceListing({ listingId, reason: 'Spam', seenStage }),
  ],
  [
    'rentals',
    'rental_items',
    (itemId) => adminRentalModerate({ itemId, action: 'unflag', seenStage: 'flagged' }),
    (itemId) => adminRentalModerate({ itemId, action: 'unlist', seenStage: 'flagged' }),
  ],
  [
    'city_news',
    'city_news_posts',
    async (postId) =>
      orThrow(await news.adminModerateNewsPost({ adminId, postId, action: 'remove', reason: 'Made up', seen })),
    async (postId) => orThrow(await news.adminModerateNewsPost({ adminId, postId, action: 'approve', seen })),
  ],
  [
    'pools',
    'city_pools',
    async (poolId) => {
      // Puts 50000000 into ADMIN_MONEY before the pool is shared. Only the first desk does so; the
      // second just tries to share again.
      await rows(
        `select ledger_move('late', system_wallet('OUTSIDE_MONEY'), system_wallet('ADMIN_MONEY'), 50000000, 'test')`,
      );
      await sharePool(poolId);
    },
    (poolId) => sharePool(poolId),
  ],
  [
    'thoughts',
    'social_posts',
    async (postId) => orThrow(await adminKeepSocialPost(postId)),
    async (postId, seenStage) => orThrow(await adminRemoveSocialPost({ postId, reason: 'Spam', seenStage })),
  ],
  [
    'job_cards',
    'job_cards_v2',
    (cardId) => v3ReclassifyCard({ cardId, ...filing }),
    (cardId) => v3ReclassifyCard({ cardId, ...filing, role: 'Cleaner' }),
  ],
  [
    'chat_reports',
    'chat_reports',
    (id) => decideReport({ id, status: 'open' }, 'escalated', false),
    (id) => decideReport({ id, status: 'open' }, 'dismissed', false),
  ],
  [
    'moderators',
    'moderator_applications',
    (applicationId) => adminDecideModeratorApplication({ applicationId, action: 'QUEUE', seenStage: 'PENDING' }),
    (applicationId) => adminDecideModeratorApplication({ applicationId, action: 'REJECT', seenStage: 'PENDING' }),
  ],
  [
    'pan',
    'pan_verification_requests',
    (requestId) => adminDecidePanRequest({ requestId, approve: true, seenStage: 'PENDING' }),
    (requestId) => adminDecidePanRequest({ requestId, approve: false, note: 'Blurred', seenStage: 'PENDING' }),
  ],
  [
    'withdrawals',
    'inr_withdraw_requests',
    async (requestId) => orThrow(await adminWithdrawDecide({ requestId, action: 'approve', seenStage: 'pending' })),
    async (requestId) => orThrow(await adminWithdrawDecide({ requestId, action: 'reject', seenStage: 'pending' })),
  ],
  [
    'support',
    'support_tickets',
    (id, seenStage) => updateTicket(id, { status: 'resolved', seenStage }),
    (id, seenStage) => updateTicket(id, { status: 'in_progress', seenStage }),
  ],
];

/**
 * The named parameters that go along with the id. An empty object means that the procedure is
 * called with the id alone.
 */
type Answer = Record<string, unknown>;
/** What can be decided only once, whoever has seen what: the procedure, its id, and two different decisions. */
const ONCE: [kind: string, table: string, procedure: string, id: string, one: Answer, other: Answer][] = [
  [
    'place_corrections',
    'discover_corrections',
    'admin_discover_resolve_correction',
    'p_correction_id',
    { p_resolution: 'reject' },
    { p_resolution: 'approve' },
  ],
  [
    'event_corrections',
    'event_corrections',
    'admin_event_resolve_enrichment',
    'p_enrichment_id',
    { p_action: 'reject' },
    { p_action: 'approve' },
  ],
  [
    'identity',
    'verification_level2_requests',
    'admin_decide_level2_request',
    'p_request_id',
    { p_approve: false, p_note: 'Blurred' },
    { p_approve: true },
  ],
  [
    'recoveries',
    'account_recovery_requests',
    'auth_recovery_request_decide',
    'p_request_id',
    { p_decision: 'denied' },
    { p_decision: 'approved', p_new_email: 'new@example.com' },
  ],
  [
    'jobs',
    'job_worker_documents',
    'job_v2_admin_verify_document',
    'p_document_id',
    { p_approve: false, p_note: 'Blurred' },
    { p_approve: true },
  ],
  [
    'job_reports',
    'job_reports_v2',
    'job_v2_admin_resolve_report',
    'p_report_id',
    { p_decision: 'invalid' },
    { p_decision: 'valid' },
  ],
  [
    'job_roles',
    'job_category_requests',
    'job_v2_admin_decide_category_request',
    'p_request_id',
    { p_decision: 'rejected' },
    { p_decision: 'approved' },
  ],
  [
    'rental_signals',
    'rental_signals',
    'rental_signals_admin_resolve',
    'p_signal_id',
    { p_action: 'none', p_note: null, p_new_status: 'dismissed' },
    { p_action: 'warn', p_note: null, p_new_status: 'actioned' },
  ],
  ['fraud_cases', 'fraud_cases', 'admin_fraud_case_resolve', 'p_case_id', {}, { p_resolution: 'Fine' }],
  [
    'post_reports',
    'post_reports',
    'admin_resolve_report',
    'p_report_id',
    { p_verdict: 'DISMISSED' },
    { p_verdict: 'UPHELD' },
  ],
  [
    'task_entries',
    'task_submissions',
    'admin_review_submission',
    'p_submission_id',
    { p_verdict: 'REJECTED' },
    { p_verdict: 'VERIFIED' },
  ],
  ['campaigns', 'task_campaigns', 'admin_cancel_task_campaign', 'p_id', { p_note: null }, { p_note: 'Once more' }],
  ['moderator_tasks', 'moderator_tasks', 'admin_verify_moderator_task', 'p_task_id', {}, {}],
  [
    'disputes',
    'rental_disputes',
    'rentals_admin_resolve_dispute',
    'p_dispute_id',
    { p_outcome: 'dismiss', p_resolution_note: 'Nothing was broken' },
    { p_outcome: 'favour_filer', p_resolution_note: 'It was broken' },
  ],
  [
    'disputes',
    'marketplace_disputes',
    'marketplace_dispute_resolve',
    'p_dispute_id',
    { p_resolution: 'dismissed' },
    { p_resolution: 'favor_buyer' },
  ],
];
/**
 * Turns each entry of ONCE into the four-part shape of CASES. The rest pattern gathers the two
 * answers, and the map makes one function of each.
 */
const ONE_BY_ONE = ONCE.map(([kind, table, procedure, id, ...answers]): (typeof CASES)[number] => {
  const [one, other] = answers.map((answer) => async (caseId: string) => {
    // The name of the id parameter differs by procedure, hence the computed key: for 'recoveries'
    // the first call sends p_request_id and p_decision 'denied'. The casts are needed because a
    // procedure named by a plain string does not fit the client's types.
    const { data, error } = await supabase.rpc(procedure as never, { [id]: caseId, ...answer } as never);
    // A refusal can arrive in two ways: as an error of the call, thrown here, or as data whose ok
    // is false, which is left to orThrow.
    if (error) throw error;
    // A procedure that returns nothing counts as having succeeded.
    orThrow((data ?? { ok: true }) as { ok: boolean });
  });
  // These functions take the id alone. The test passes the stage as well, and they ignore it.
  return [kind, table, one as never, other as never];
});

const ALL = [...CASES, ...ONE_BY_ONE];

test('every kind that waits is tried below', async () => {
  // Sees only the kinds that wait at this moment, so it stands ahead of the cases, which take rows
  // off the waiting list.
  const kinds = (await rows('select distinct kind from waiting_decisions')).map(({ kind }) => kind);
  // Comparing the untried kinds with an empty list, and not just their number with zero, makes a
  // failure name the kinds that lack a case.
  expect(kinds.filter((kind) => !ALL.some(([tried]) => tried === kind))).toEqual([]);
});

// The order matters: the state is taken, one desk decides, the state is taken again, and only then
// does the other desk try with the stage from the beginning.
test.each(ALL)('of two desks that decide a case of %s in %s the later is refused', async (kind, table, one, other) => {
  // The kind alone is not enough, since 'disputes' covers two tables; the id must also be found in
  // the table of the case. Chat reports have to be open still, because their cases claim to have
  // seen 'open'. Ordering by id makes the choice repeatable.
  const [waiting] = await rows(
    `select id, stage from waiting_decisions where kind = $1 and id in (select id from ${table})
        and stage <> 'approved'
        and id not in (select id from chat_reports where status <> 'open') order by id`,
    kind,
  );
  // Besides the row itself this counts notifications and audit entries, so a refused decision that
  // still told somebody or left a log entry is noticed.
  const state = () =>
    Promise.all([
      rows(`select * from ${table} where id = $1`, waiting?.id),
      rows('select (select count(*) from notifications) as told, (select count(*) from audit_log) as audited'),
    ]);
  const before = await state();
  await one(waiting?.id, waiting?.stage);
  const decided = await state();
  // If the first decision had no effect, a refusal of the second would prove nothing.
  expect(decided).not.toEqual(before);
  // The async wrapper turns an error thrown at once into a rejection too. The pattern accepts only
  // words of a refusal, so a mistyped procedure or a missing parameter does not pass as one.
  await expect(async () => other(waiting?.id, waiting?.stage)).rejects.toThrow(
    /decided|resolved|closed|moved_on|not_waiting|already_distributed/,
  );
  expect(await state()).toEqual(decided);
});
