import { TAXONOMY_VERSION } from '@/constants/jobs/taxonomy';
import { taxonomyRows } from '../../jobs/taxonomyRows';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { jobsError } from '../jobs/JobsError';
import { forgetCategoryOverrides } from '../jobs/overrides';
import type { Maybe } from '../jobs/values';
import type { QueuePart } from '../queuePart';
import { dataOf, safeErr } from '../result';

export type TaxonomyStatus = Partial<Replies['job_v3_taxonomy_status']> & { error?: string };
export type JobReviewRow = Record<
  'id' | 'title' | 'description' | 'category_group' | 'role' | 'city_id' | 'employer_id',
  string
> &
  Record<'custom_role' | 'suggested_group' | 'suggested_role' | 'employer_name', string | null> & {
    is_flagged: boolean;
    risk: { score?: number; flags?: string[] };
  };
type Filing = { categoryGroup: string; role: string };
type Category = Filing &
  Partial<
    Record<'labelHi' | 'icon' | 'cityId' | 'source', Maybe<string>> &
      Record<'needsLicence' | 'isHot' | 'isActive', boolean>
  > & {
    workTypes?: string[];
  };

/** After a change of the catalogue this phone's pickers must ask again. */
async function catalogueChange<Answer>(change: Promise<Answer>) {
  const answer = await change;
  await forgetCategoryOverrides();
  return answer;
}

export async function v3TaxonomyStatus(): Promise<TaxonomyStatus> {
  const { data, error } = await rpc('job_v3_taxonomy_status');
  if (!error) return data;
  console.warn('[v3TaxonomyStatus]', error.message);
  return { error: error.message };
}

export const v3SyncTaxonomy = () =>
  catalogueChange(
    dataOf(
      rpc('job_v3_sync_taxonomy', { p_rows: taxonomyRows(), p_version: TAXONOMY_VERSION }),
      jobsError('Could not sync the taxonomy'),
    ),
  );

/** Syncs when the backend is behind this app or lacks rows. It never fails. */
export async function v3AutoSyncTaxonomy() {
  try {
    const status = await v3TaxonomyStatus();
    const expectedRows = taxonomyRows().length;
    const haveRows = status.active_rows ?? 0;
    const isCurrent = (status.db_version ?? 0) >= TAXONOMY_VERSION;
    if (isCurrent && haveRows >= expectedRows)
      return { skipped: true, reason: 'up_to_date', expectedRows, haveRows, ...status };
    return { synced: true, reason: isCurrent ? 'incomplete_rows' : 'version_behind', ...(await v3SyncTaxonomy()) };
  } catch (error) {
    console.warn('[v3AutoSyncTaxonomy]', safeErr(error));
    return { failed: true, error: safeErr(error) };
  }
}

export function v3UpsertCategory(category: Category) {
  const saved = {
    p_category_group: category.categoryGroup,
    p_role: category.role,
    p_label_hi: category.labelHi || null,
    p_icon: category.icon || null,
    p_city_id: category.cityId || null,
    p_work_types: category.workTypes ?? [],
    p_needs_licence: category.needsLicence ?? false,
    p_is_hot: category.isHot ?? false,
    p_is_active: category.isActive ?? true,
    p_source: category.source || 'admin',
  };
  return catalogueChange(dataOf(rpc('job_v3_upsert_category', saved), jobsError('Could not save this category')));
}

export const v3PromoteCategoryRequest = (requestId: string) =>
  catalogueChange(
    dataOf(
      rpc('job_v3_promote_category_request', { p_request_id: requestId }),
      jobsError('Could not approve this request'),
    ),
  );

export const v3ReviewQueue = (cityId: string | null = null, { limit = 50, offset = 0, id }: QueuePart = {}) =>
  dataOf(
    rpc('job_v3_review_queue', { p_city_id: cityId, p_limit: limit, p_offset: offset, p_id: id }),
    jobsError('Could not load the review queue'),
  );

export function v3ReclassifyCard({
  cardId,
  categoryGroup,
  role,
  alsoAddCategory = false,
}: Filing & { cardId: string; alsoAddCategory?: boolean }) {
  const filing = {
    p_card_id: cardId,
    p_category_group: categoryGroup,
    p_role: role,
    p_also_add_category: alsoAddCategory,
    p_seen_stage: 'flagged',
  };
  return dataOf(rpc('job_v3_reclassify_card', filing), jobsError('Could not reclassify this post'));
}
