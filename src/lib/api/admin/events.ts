import '@/design/texts/events/refusals';
import { setCategoryRegistry } from '../../events/labels';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { type EventRow, normalizeAdminEventRow, normalizeEvents } from '../events/eventRecords';
import { dataOf } from '../result';
import { type Penalty, penaltyParams } from './penalty';

type Id = string | null | undefined;

type CityList = { cityId?: Id; limit?: number };
const inCity = (cityId: Id) => (cityId ? { city_id: cityId } : {});

type Moderation = {
  eventId: string;
  action: 'approve' | 'remove' | 'relist' | 'flag' | 'unflag' | 'add_note';
  reason?: Id;
  note?: Id;
  /** How far its case had come in the list that this is decided from. */
  seenStage?: Id;
};

export const adminModerateEvent = ({ eventId, action, reason, note, seenStage }: Moderation) =>
  dataOf(
    rpc('admin_event_moderate', {
      p_event_id: eventId,
      p_action: action,
      p_reason: reason || null,
      p_note: note || null,
      p_seen_stage: seenStage ?? null,
    }),
  );

type Search = CityList & {
  [Filter in 'q' | 'poster' | 'listingId' | 'categoryId' | 'status' | 'dateFrom' | 'dateTo' | 'sort']?: Id;
} & { offset?: number };

export async function adminSearchEvents(search: Search) {
  const found = await dataOf(
    rpc('admin_event_search', {
      p_city_id: search.cityId || null,
      p_q: search.q || null,
      p_poster: search.poster || null,
      p_listing_id: search.listingId || null,
      p_category_id: search.categoryId || null,
      p_date_from: search.dateFrom || null,
      p_date_to: search.dateTo || null,
      p_status: search.status || 'live',
      p_sort: search.sort || 'recent',
      p_limit: search.limit ?? 20,
      p_offset: search.offset ?? 0,
    }),
    'Failed to search events',
  );
  const rows = found.flatMap((row) => normalizeAdminEventRow(row) ?? []);
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

export const adminEventPenalize = ({ eventId, ...penalty }: Penalty & { eventId: string }) =>
  dataOf(rpc('admin_event_penalize', { p_event_id: eventId, ...penaltyParams(penalty) }), 'Penalty failed');

export const adminGetEventStats = (cityId: string) => dataOf(rpc('admin_event_stats', { p_city_id: cityId }));

/** Who waits longest comes first. */
export async function adminListFlaggedEvents({ cityId, limit = 50, offset = 0 }: CityList & { offset?: number } = {}) {
  const flagged = supabase
    .from('events')
    .select<'*', EventRow>('*')
    .match({ is_flagged: true, ...inCity(cityId) })
    .order('created_at')
    .order('id')
    .range(offset, offset + limit - 1);
  return normalizeEvents(await dataOf(flagged));
}

export async function adminListArchive({ cityId, limit = 100, offset = 0 }: CityList & { offset?: number } = {}) {
  const { data } = await supabase
    .from('event_archive_log')
    .select()
    .match(inCity(cityId))
    .order('archived_at', { ascending: false })
    .order('event_id')
    .range(offset, offset + limit - 1);
  return data ?? [];
}

export async function adminListDistributionHistory({ cityId, limit = 20 }: CityList = {}) {
  const { data } = await supabase
    .from('event_monthly_pools')
    .select()
    .match({ is_distributed: true, ...inCity(cityId) })
    .order('month_key', { ascending: false })
    .limit(limit);
  return data ?? [];
}

/** Also those that are switched off. Unlike the residents' list it throws where the read fails. */
export async function adminListEventCategories() {
  const categories = await dataOf(supabase.from('event_categories').select().order('sort_order').order('id'));
  setCategoryRegistry(categories);
  return categories;
}

type CategoryChange = {
  [Value in 'sortOrder' | 'minPhotos' | 'minVerificationLevel' | 'postingFeeNc' | 'unlockFeeNc']?: number | null;
} & { action?: 'add' | 'edit' | 'edit_unlock_only'; id?: Id; label?: Id; icon?: Id; isActive?: boolean | null };

/** What is not given stays as it is. The unlock fee is written directly, all else by the procedure. */
export async function adminCrudCategory({ action, id, unlockFeeNc, ...change }: CategoryChange) {
  if (id && unlockFeeNc !== null && unlockFeeNc !== undefined) {
    // Without the row coming back, a write that the rights refuse would look like success.
    await dataOf(
      supabase.from('event_categories').update({ unlock_fee_nc: unlockFeeNc }).eq('id', id).select('id').single(),
    );
    if (!action || action === 'edit_unlock_only') return { ok: true as const, id, unlock_fee_nc: unlockFeeNc };
  }
  return dataOf(
    rpc('admin_event_crud_category', {
      p_action: action ?? null,
      p_id: id ?? null,
      p_label: change.label || null,
      p_icon: change.icon || null,
      p_sort_order: change.sortOrder ?? null,
      p_min_photos: change.minPhotos ?? null,
      p_min_verification_level: change.minVerificationLevel ?? null,
      p_posting_fee_nc: change.postingFeeNc ?? null,
      p_is_active: change.isActive ?? null,
    }),
  );
}
