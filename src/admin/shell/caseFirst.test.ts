/*
 * Checks against a test backend that the loaders behind the review queue can each fetch a single
 * case by its id, and that `caseFirst` puts that case on top. The backend starts first, then the
 * API modules load and an admin signs in. Each entry of `LISTS` then runs as a test of its own,
 * with its key used to look up the waiting cases.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * The modules below are imported dynamically because static imports would be evaluated before this
 * line, and so before the backend is up.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const consent = await import('@/lib/api/consent');
const eventQueues = await import('@/lib/api/events/eventModeration');
const jobPages = await import('@/lib/api/admin/jobsPage');
const jobs = await import('@/lib/api/admin/jobCatalogue');
const jobReports = await import('@/lib/api/jobs/reports');
const jobRoles = await import('@/lib/api/jobs/categoryRequests');
const market = await import('@/lib/api/admin/marketListings');
const moderators = await import('@/lib/api/verification/moderatorApplications');
const moderatorTasks = await import('@/lib/api/moderation/moderatorTasksApi');
const placeQueues = await import('@/lib/api/discover/placeModeration');
const rentalTools = await import('@/lib/api/admin/rentalTools');
const tasks = await import('@/lib/api/admin/taskCampaigns');
const withdrawals = await import('@/lib/api/inrWithdraw');
const { orThrow } = await import('@/lib/api/result');
const { caseFirst } = await import('./caseFirst');

beforeAll(() => supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD }));
afterAll(() => backend.close());

/** The lists to which the review queue leads, each cut off after its first row. */
const LISTS: Record<string, (id?: string) => Promise<{ id: string }[]>> = {
  marketplace: (id) => market.adminListAllListings({ needsReview: true, limit: 1, id }),
  rental_signals: (id) => rentalTools.loadSignals('open', id),
  chat_reports: (id) => rentalTools.loadReports({ status: 'all', city_id: 'all', category: 'all', id }),
  job_cards: (id) => jobs.v3ReviewQueue(null, 1, id),
  job_roles: (id) => jobRoles.v2GetCategoryRequests({ status: 'pending', limit: 1, id }),
  jobs: (id) => jobPages.listPendingWorkerDocuments(id),
  job_reports: (id) => jobReports.v2GetPendingReports(1, id),
  // This loader returns a result to unwrap and a page with `items`, while the test needs the bare
  // rows.
  withdrawals: async (id) => orThrow(await withdrawals.adminWithdrawList({ limit: 1, id })).items,
  recoveries: (id) => consent.adminListRecoveryRequests({ limit: 1, id }),
  moderators: (id) => moderators.adminListModeratorApplications({ limit: 1, id }),
  moderator_tasks: (id) => moderatorTasks.adminListModeratorTasks({ limit: 1, id }),
  post_reports: (id) => tasks.adminListPostReports({ limit: 1, id }),
  task_entries: (id) => tasks.adminListTaskSubmissions({ status: 'PENDING', limit: 1, id }),
  place_corrections: (id) => placeQueues.adminListPendingCorrections({ cityId: 'prayagraj', pageSize: 1, id }),
  event_corrections: (id) => eventQueues.adminListPendingEnrichments({ limit: 1, id }),
};

test.each(Object.entries(LISTS))('a case of %s stands first, however far down the list', async (kind, read) => {
  const { rows: waiting } = await backend.db.query(
    'select id from waiting_decisions where kind = $1 order by since desc',
    [kind],
  );
  // Without this a kind with no waiting case would pass, as the loop below would check nothing.
  expect(waiting.length).toBeGreaterThan(0);
  for (const { id } of waiting) {
    const ids = (await caseFirst(id, read)).map((row) => row.id);
    expect(ids[0]).toBe(id);
    // A case that is also the list's first row comes back from both reads. With A in both, the ids
    // must be A alone; with B read alone and A in the list, they are B, A.
    expect(ids.length).toBe(new Set(ids).size);
  }
});
