import { REVIEW_VOTES, type ReviewVote } from '@/constants/events/eventConstants';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { indiaMonth } from '@/lib/values/dates';
import { answered, dataOf, refusal, requireAuth, resultOf, unlessRefused } from '../result';
import { type ReviewStats, readReviewStats } from '../reviewStats';
import { friendlyFailure, type Id, trimmed } from './calls';
import { type CityEvent, normalizeEvents } from './eventRecords';

type Queue = { cityId: Id; limit?: number };
/** What only the event's own poster corrects, by the names of its columns. Null or nothing takes it away. */
export type EventDetailsChange = { [column: string]: string | string[] | number | null };
type UpdatedInfo = { description?: string; venue_name?: string; has_moved?: boolean; contacts?: EventDetailsChange };

/** For whoever checks them. An empty one is taken away. */
export const contactsInWords = (contacts: EventDetailsChange): string =>
  Object.entries(contacts)
    .map(([field, value]) => `${field.replaceAll('_', ' ')}: ${[value].flat().join(', ') || '—'}`)
    .join('\n');

/** A suggested correction. Its description is missing for a reader without access; `has_description` tells of it. */
export type EventEnrichment = {
  id: string;
  event_id: string;
  enricher_id: string | null;
  enricher_name: string | null;
  status: 'pending' | 'approved' | 'rejected';
  note: string | null;
  photos: string[];
  video_url: string | null;
  updated_info: UpdatedInfo;
  has_description: boolean;
  created_at: string;
};

export async function getReviewQueue({ cityId, limit = 10 }: Queue): Promise<CityEvent[]> {
  if (!cityId) return [];
  const rows = await dataOf(
    rpc('event_get_review_queue', { p_city_id: cityId, p_limit: Math.min(limit, 50) }),
    friendlyFailure,
  );
  return normalizeEvents(rows);
}

export async function getFeedReviewCards({ cityId, limit = 3 }: Queue): Promise<CityEvent[]> {
  if (!cityId) return [];
  const cards = dataOf(rpc('event_get_feed_review_cards', { p_city_id: cityId, p_limit: Math.min(limit, 5) }));
  return normalizeEvents(await unlessRefused(cards, []));
}

export const skipFeedReviewCard = async (eventId: Id) =>
  eventId ? (await rpc('event_skip_review', { p_event_id: eventId })).data : undefined;

export async function castEventReview({ eventId, vote, reason }: { eventId: Id; vote: ReviewVote; reason?: Id }) {
  if (!eventId) return refusal('Missing event ID');
  if (!Object.hasOwn(REVIEW_VOTES, vote)) return refusal('Invalid vote');
  return resultOf(
    rpc('event_cast_review', { p_event_id: eventId, p_vote: vote, p_reason: trimmed(reason) }),
    friendlyFailure,
  );
}

export async function getMyReviewForEvent(eventId: Id) {
  if (!eventId) return null;
  const { data } = await supabase
    .from('event_reviews')
    .select('id, vote, vote_power, is_local_voter, reason, was_correct, reputation_delta, created_at')
    .match({ event_id: eventId, reviewer_id: await requireAuth() })
    .maybeSingle();
  return data;
}

export async function getMyReviewStats(): Promise<ReviewStats> {
  await requireAuth();
  return readReviewStats('events');
}

type Enrichment = { eventId: string; photos?: string[]; videoUrl?: Id; note?: Id; updatedInfo?: UpdatedInfo | null };

export const enrichEvent = async ({ eventId, photos = [], videoUrl, note, updatedInfo }: Enrichment) =>
  dataOf(
    rpc('event_enrich', {
      p_event_id: eventId,
      p_photos: photos,
      p_video_url: videoUrl || null,
      p_note: trimmed(note),
      p_updated_info: updatedInfo ?? {},
    }),
    friendlyFailure,
  );

export async function listEnrichments(eventId: Id): Promise<EventEnrichment[]> {
  if (!eventId) return [];
  const corrections = supabase.from('event_enrichments').select<'*', EventEnrichment>('*').eq('event_id', eventId);
  return (await answered(corrections.order('created_at'))).data ?? [];
}

/** The reader's points from events in a month such as "2026-03", the newest first. */
export async function getMyEventCP({ monthKey, limit = 100 }: { monthKey?: Id; limit?: number } = {}) {
  const { data } = await supabase
    .from('event_contribution_points')
    .select()
    .match({ user_id: await requireAuth(), month_key: monthKey || indiaMonth() })
    .order('created_at', { ascending: false })
    .limit(limit);
  return data ?? [];
}

export const getMyCP = async () => (await rpc('event_get_my_cp')).data ?? { total_cp: 0, log: [] };

export async function getEventPoolInfo({ cityId, monthKey }: { cityId: Id; monthKey?: Id }) {
  if (!cityId) return null;
  const { data } = await supabase
    .from('event_monthly_pools')
    .select()
    .match({ city_id: cityId, month_key: monthKey || indiaMonth() })
    .maybeSingle();
  return data;
}

export const getMyProjectedEarnings = async (cityId: Id) =>
  cityId ? (await rpc('event_get_my_projected_earnings', { p_city_id: cityId })).data : null;
