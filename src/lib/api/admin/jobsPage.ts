import type { Database } from '../../database';
import { supabase } from '../../supabase';
import type { JobCategoryRow } from '../jobs/categoryRequests';
import { jobsError } from '../jobs/JobsError';
import { forgetCategoryOverrides } from '../jobs/overrides';
import type { QueuePart } from '../queuePart';
import { dataOf } from '../result';
import { v2AdminUnlockTotals } from './jobListings';

type Schema = Database['public'];
export type WorkerDocumentRow = Schema['Tables']['job_worker_documents']['Row'];
export type ReputationRule = Schema['Views']['reputation_rules']['Row'];
export type FeeColumn = `${'gig_post' | 'regular_post' | 'worker_unlock' | 'employer_unlock'}_fee_nc`;
type NewCategory = Pick<JobCategoryRow, 'category_group' | 'role' | 'icon' | 'label_hi' | 'is_global' | 'city_id'>;

const COUNT_ONLY = { count: 'exact', head: true } as const;

const counted = (read: PromiseLike<{ count: number | null; error: Error | null }>) =>
  dataOf(
    read.then(({ count, error }) => ({ data: count ?? 0, error })),
    jobsError('Failed to load the stats'),
  );

/** Workers and cards are the city's; the other figures are of all cities. */
export async function readJobStats(cityId: string) {
  const [workers, activeCards, activeEngagements, pendingDocs, pendingReports, totals] = await Promise.all([
    counted(supabase.from('job_worker_profiles').select('id', COUNT_ONLY).eq('city_id', cityId).eq('is_active', true)),
    counted(supabase.from('job_cards_v2').select('id', COUNT_ONLY).eq('city_id', cityId).eq('status', 'active')),
    counted(supabase.from('job_engagements').select('id', COUNT_ONLY).eq('status', 'active')),
    counted(supabase.from('job_worker_documents').select('id', COUNT_ONLY).eq('status', 'pending_review')),
    counted(supabase.from('job_reports_v2').select('id', COUNT_ONLY).in('status', ['pending', 'mod_review'])),
    v2AdminUnlockTotals(),
  ]);
  const { unlocks: totalUnlocks, revenue_nc: unlockRevenue } = totals;
  return { workers, activeCards, activeEngagements, totalUnlocks, unlockRevenue, pendingDocs, pendingReports };
}

/** Also those that are switched off, and those of every city. */
export const listAllJobCategories = () =>
  dataOf(
    supabase.from('job_categories_v2').select('*').order('category_group').order('role_order').order('role'),
    jobsError('Failed to load categories'),
  );

export async function addJobCategory(category: NewCategory): Promise<'added' | 'duplicate'> {
  const { error } = await supabase.from('job_categories_v2').insert(category);
  if (error?.code === '23505') return 'duplicate';
  if (error) throw jobsError('Failed to add.')(error);
  await forgetCategoryOverrides();
  return 'added';
}

/** A fee of null inherits. */
export async function changeJobCategory(id: string, change: Partial<Pick<JobCategoryRow, FeeColumn | 'is_active'>>) {
  const row = supabase.from('job_categories_v2').update(change).eq('id', id);
  await dataOf(row.select('id').single(), jobsError('Failed to save.'));
  await forgetCategoryOverrides();
}

/** Who waits longest comes first. */
export const listPendingWorkerDocuments = ({ limit = 50, offset = 0, id }: QueuePart = {}) =>
  dataOf(
    supabase
      .from('job_worker_documents')
      .select('*')
      .match({ status: 'pending_review', ...(id && { id }) })
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
    jobsError('Failed to load documents'),
  );

export const listReputationRules = () =>
  dataOf(
    supabase.from('reputation_rules').select('*').eq('active', true).order('module').order('kind'),
    jobsError('Failed to load the rules'),
  );
