import type { Json, Tables } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { indiaMonth } from '@/lib/values/dates';
import { answered, dataOf, logged, refusal, requireAuth, resultOf } from '../result';
import { readReviewStats } from '../reviewStats';
import {
  type DiscoverPlace,
  friendlyFailure,
  normalizePlaces,
  REVIEW_VOTES,
  type ReviewVote,
  safeArr,
} from './placeRecords';

type Id = string | null | undefined;
type Page = { page?: number; pageSize?: number };

const trimmed = (text: Id) => (text ? text.trim() : null);

/** Places of a city that wait for the reader's vote. */
export async function fetchDiscoverReviewQueue({
  cityId,
  page = 1,
  pageSize = 10,
}: Page & { cityId: Id }): Promise<DiscoverPlace[]> {
  if (!cityId) return [];
  const queue = { p_city_id: cityId, p_limit: Math.min(pageSize, 50), p_offset: (page - 1) * pageSize };
  const { data } = await answered(logged('[DiscoverReview] RPC error', rpc('discover_get_review_queue', queue)));
  return normalizePlaces(data);
}

export async function castDiscoverVote({
  placeId,
  vote = 'approve',
  reason = null,
}: {
  placeId: Id;
  vote?: ReviewVote;
  reason?: string | null;
}) {
  if (!placeId) return refusal('Missing place ID');
  if (!Object.hasOwn(REVIEW_VOTES, vote)) return refusal('Invalid vote');
  const cast = rpc('discover_cast_vote', {
    p_place_id: placeId,
    p_vote: vote,
    p_reason: trimmed(reason),
  });
  return resultOf(cast, friendlyFailure);
}

/** The reader's own vote on a place, or null. It never fails. */
export async function getMyDiscoverReviewForPlace(placeId: Id) {
  if (!placeId) return null;
  const me = await requireAuth().catch(() => null);
  if (!me) return null;
  const { data } = await supabase
    .from('discover_reviews')
    .select('id, vote, vote_weight, is_local, reason, was_correct, created_at')
    .match({ place_id: placeId, reviewer_id: me })
    .maybeSingle();
  return data;
}

export async function fetchMyDiscoverReviews({ page = 1, pageSize = 50 }: Page = {}) {
  return dataOf(
    supabase
      .from('discover_reviews')
      .select('id, place_id, vote, was_correct, created_at')
      .eq('reviewer_id', await requireAuth())
      .order('created_at', { ascending: false })
      .order('id')
      .range((page - 1) * pageSize, page * pageSize - 1),
  );
}

export const getMyDiscoverReviewStats = () => readReviewStats('discover');

type Correction = {
  placeId: Id;
  correctionType?: string;
  updatedFields?: Record<string, Json>;
  /** Addresses of what has been uploaded. */
  newPhotos?: string[];
  newVideos?: string[];
  note?: string | null;
};

/** Suggests how a place should be listed. A moderator decides. */
export async function submitCorrection({
  placeId,
  correctionType = 'info',
  updatedFields = {},
  newPhotos = [],
  newVideos = [],
  note = null,
}: Correction) {
  if (!placeId) return refusal('Missing place ID');
  const sent = rpc('discover_submit_correction', {
    p_place_id: placeId,
    p_correction_type: correctionType,
    p_updated_fields: updatedFields ?? {},
    p_new_photos: safeArr(newPhotos),
    p_new_videos: safeArr(newVideos),
    p_correction_note: trimmed(note),
  });
  return resultOf(sent, friendlyFailure);
}

/** What the reader's own corrections of the place say that still wait for their decision, the oldest first. */
export async function waitingCorrections(placeId: string): Promise<Record<string, Json>[]> {
  const waiting = { place_id: placeId, corrector_id: await requireAuth(), status: 'pending' };
  const sent = supabase.from('discover_corrections').select('updated_fields').match(waiting).order('created_at');
  return (await dataOf(sent)).map(({ updated_fields }) => updated_fields as Record<string, Json>);
}

export async function reportPlace({
  placeId,
  reason = 'other',
  details = null,
}: {
  placeId: Id;
  reason?: string;
  details?: string | null;
}) {
  if (!placeId || !reason) return refusal('Missing place ID or reason');
  const filed = rpc('discover_report_place', {
    p_place_id: placeId,
    p_reason: reason,
    p_details: trimmed(details),
  });
  return resultOf(filed, friendlyFailure);
}

export async function hasReportedPlace(placeId: Id): Promise<boolean> {
  const me = placeId && (await requireAuth().catch(() => null));
  if (!me) return false;
  const { data } = await supabase
    .from('discover_reports')
    .select('id')
    .match({ place_id: placeId, reporter_id: me })
    .maybeSingle();
  return Boolean(data);
}

/** All reports of a place that the reader may see, the newest first. It never fails. */
export async function fetchPlaceReports({ placeId }: { placeId: Id }): Promise<Tables<'discover_reports'>[]> {
  if (!placeId) return [];
  const { data } = await supabase
    .from('discover_reports')
    .select()
    .eq('place_id', placeId)
    .order('created_at', { ascending: false })
    .order('id');
  return data ?? [];
}

/** The reader's contribution points of a month such as "2026-03", the newest first. */
export async function fetchMyDiscoverCP({ monthKey, limit = 100 }: { monthKey?: string | null; limit?: number } = {}) {
  const { data } = await supabase
    .from('discover_contribution_points')
    .select()
    .eq('user_id', await requireAuth())
    .eq('month_key', monthKey || indiaMonth())
    .order('created_at', { ascending: false })
    .order('id')
    .limit(limit);
  return data ?? [];
}
