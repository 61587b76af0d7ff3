/*
 * Merges two review sources, events and discover places, into one queue, one way to vote and one
 * set of statistics. The queue reads both at once, brings their records to a common shape and
 * interleaves them; an item's `module` later tells the vote which of the two calls to take.
 * Failures become values here: a list of failed sources, a refusal, or counts of zero.
 */
import type { MediaItem } from '@/design/media/MediaLightbox';
import type { DiscoverPlace, ReviewVote } from '../discover/placeRecords';
import { castDiscoverVote, fetchDiscoverReviewQueue, getMyDiscoverReviewStats } from '../discover/placeReviews';
import type { CityEvent } from '../events/eventRecords';
import { castEventReview, getMyReviewStats, getReviewQueue } from '../events/eventReviews';
import { refusal, safeErr } from '../result';
import { accuracyOf } from '../reviewStats';

export type ReviewModule = 'event' | 'discover';
/**
 * A union told apart by `module`: once that is checked to be 'event', the compiler knows that
 * `raw` is a `CityEvent`.
 */
export type UnifiedReviewItem = ReturnType<typeof fromEvent> | ReturnType<typeof fromPlace>;

/**
 * An urgency not listed here weighs 0, and its event takes turns with the places.
 */
const URGENCY_WEIGHT: Record<string, number> = { emergency: 3, priority: 2 };

/** The video first, then the photos. */
const mediaOf = (photos: string[], video?: string | null, thumb?: string | null): MediaItem[] => [
  ...(video ? [{ type: 'video' as const, uri: video, thumb: thumb ?? undefined }] : []),
  ...photos.filter((uri) => uri && uri !== video).map((uri) => ({ type: 'photo' as const, uri })),
];

const shared = (post: CityEvent | DiscoverPlace) => ({
  id: post.id,
  categoryId: post.categoryId,
  posterType: post.posterType,
  neighborhoodId: post.neighborhoodId,
  neighborhoodName: post.neighborhoodName ?? '',
  totalVotes: post.totalVotes,
  geoVerified: post.geoVerified,
  postedRemotely: post.postedRemotely,
});

/**
 * The module's prefix in `key` keeps an event and a place apart in one list even if their ids were
 * equal.
 */
const fromEvent = (event: CityEvent) => ({
  ...shared(event),
  module: 'event' as const,
  key: `event:${event.id}`,
  title: event.title,
  description: event.description,
  media: mediaOf(event.photos, event.videoUrl, event.thumbnailUrl),
  urgency: event.reviewUrgency,
  raw: event,
});

/**
 * Only the first non-empty video goes into `media`; the others remain in `raw`.
 */
const fromPlace = (place: DiscoverPlace) => ({
  ...shared(place),
  module: 'discover' as const,
  key: `discover:${place.id}`,
  title: place.placeName,
  description: place.shortDescription || place.longDescription,
  media: mediaOf(place.photos, place.videoUrls.find(Boolean)),
  urgency: 'normal',
  raw: place,
});

/** Urgent events first; then events and places take turns, each in their own order. */
export function interleave<Item extends { urgency: string }>(events: Item[], places: Item[]): Item[] {
  const weight = ({ urgency }: Item) => URGENCY_WEIGHT[urgency] ?? 0;
  const others = events.filter((event) => !weight(event));
  // `slice` past the end gives an empty array, so the longer list simply runs on: 2 events and 3
  // places make [E1, P1], [E2, P2], [P3]. Plain indexing would leave undefined in the gaps.
  const turns = Array.from({ length: Math.max(others.length, places.length) }, (_, turn) => [
    ...others.slice(turn, turn + 1),
    ...places.slice(turn, turn + 1),
  ]);
  // `filter` makes a new array, so `sort` leaves the caller's untouched; the sort is stable, which
  // keeps events of equal weight in their given order.
  return [...events.filter(weight).sort((a, b) => weight(b) - weight(a)), ...turns.flat()];
}

/** A city's events and places that wait for the reader's vote. It never fails: a source that does is named in `errors`. */
export async function fetchUnifiedReviewQueue({ cityId, limit = 20 }: { cityId?: string | null; limit?: number }) {
  const errors: ReviewModule[] = [];
  // Makes the catch handler for one source. Its empty list keeps `Promise.all` from rejecting, so
  // the other source's items still arrive.
  const without = (module: ReviewModule) => (error: unknown) => {
    console.warn(`[reviewQueue] ${module} failed:`, safeErr(error));
    errors.push(module);
    return [];
  };
  // Each source is asked for the full `limit`, so 20 can bring 40 items in all.
  const [events, places] = await Promise.all([
    getReviewQueue({ cityId, limit }).catch(without('event')),
    fetchDiscoverReviewQueue({ cityId, pageSize: limit }).catch(without('discover')),
  ]);
  return { items: interleave<UnifiedReviewItem>(events.map(fromEvent), places.map(fromPlace)), errors };
}

type Vote = { module: ReviewModule; id: string; vote: ReviewVote; reason?: string | null };

/** It never fails. The backend weighs the vote. */
export async function castUnifiedReviewVote({ module, id, vote, reason }: Vote) {
  try {
    const reply = await (module === 'event'
      ? castEventReview({ eventId: id, vote, reason })
      : castDiscoverVote({ placeId: id, vote, reason }));
    // Only an explicit false is a refusal; a reply without `ok` counts as success. Credits of 0 or
    // an unreadable figure become null.
    return reply.ok === false
      ? refusal(reply.error || 'Vote failed')
      : {
          ok: true as const,
          cp_earned: Number(reply.cp_earned) || null,
          cp_if_right: Number(reply.cp_if_right) || null,
        };
  } catch (error) {
    return refusal(safeErr(error, 'Vote failed'));
  }
}

/** The reader's votes on events and places together. It never fails. */
export async function getUnifiedReviewStats() {
  // A source that fails adds 0 to each sum, so the result then covers the other one alone.
  const both = await Promise.all([getMyReviewStats().catch(() => null), getMyDiscoverReviewStats().catch(() => null)]);
  const sum = (what: 'total' | 'decided' | 'correct' | 'monthTotal') =>
    both.reduce((count, stats) => count + (stats?.[what] ?? 0), 0);
  // Accuracy comes from the summed votes, not from two averaged rates: 1 right of 2 and 8 right of
  // 8 count as 9 of 10.
  const decided = sum('decided');
  return { total: sum('total'), decided, monthTotal: sum('monthTotal'), accuracy: accuracyOf(sum('correct'), decided) };
}
