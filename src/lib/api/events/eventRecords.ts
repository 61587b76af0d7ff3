import type { EventStatus, PosterType, Urgency } from '@/constants/events/eventConstants';
import { supabase } from '@/lib/supabase';
import { safeArr, safeNum, safeStr } from '../rowValues';
import type { EventOccurrence } from './eventOccurrences';

/** Rows come from a view and from several procedures. */
type Row = { [column: string]: unknown };
type OccurrenceRow = { starts_at: string; ends_at: string | null };

const toOccurrence = (row: OccurrenceRow): EventOccurrence => ({ startsAt: row.starts_at, endsAt: row.ends_at });

/** What the app's and the console's record of an event have in common. */
function basics(row: Row) {
  return {
    id: row.id as string,
    cityId: row.city_id as string,
    title: safeStr(row.title),
    description: safeStr(row.description),
    categoryId: (row.category_id || 'other') as string,
    posterType: (row.poster_type || 'scout') as PosterType,
    neighborhoodName: row.neighborhood_name as string | null,
    venueName: row.venue_name as string | null,
    address: row.address as string | null,
    photos: safeArr<string>(row.photos),
    videoUrl: (row.video_url || null) as string | null,
    eventDate: row.event_date as string,
    eventEndDate: row.event_end_date as string | null,
    isMultiday: Boolean(row.is_multiday),
    lastOccurrenceEnd: (row.last_occurrence_end || row.event_end_date || row.event_date) as string,
    occurrenceCount: safeNum(row.occurrence_count, 1),
    totalVotes: safeNum(row.total_votes),
    rsvpCount: safeNum(row.rsvp_count),
    commentCount: safeNum(row.comment_count),
    reportCount: safeNum(row.report_count),
    feedScore: safeNum(row.feed_score),
    isFlagged: Boolean(row.is_flagged),
    communityNote: row.community_note as string | null,
    createdAt: row.created_at as string,
  };
}

/** Empty for a reader without access. */
function soldDetails(row: Row) {
  return {
    latitude: row.latitude as number | null,
    longitude: row.longitude as number | null,
    contactPhones: safeArr<string>(row.contact_phones),
    googleMapsUrl: row.google_maps_url as string | null,
    contactEmail: row.contact_email as string | null,
    contactWebsite: row.contact_website as string | null,
    ticketUrl: row.ticket_url as string | null,
    ticketQrImage: row.ticket_qr_image as string | null,
    paymentLink: row.payment_link as string | null,
    upiId: row.upi_id as string | null,
    registrationUrl: row.registration_url as string | null,
    socialInstagram: row.social_instagram as string | null,
    socialFacebook: row.social_facebook as string | null,
    socialTwitter: row.social_twitter as string | null,
    socialWhatsapp: row.social_whatsapp as string | null,
    socialTelegram: row.social_telegram as string | null,
    socialYoutube: row.social_youtube as string | null,
    parkingInfo: row.parking_info as string | null,
    accessibilityInfo: row.accessibility_info as string | null,
    dressCode: row.dress_code as string | null,
    ageRestriction: row.age_restriction as string | null,
  };
}

function toCityEvent(row: Row) {
  return {
    ...basics(row),
    ...soldDetails(row),
    /** The reader is the poster or staff, or has paid. */
    hasAccess: Boolean(row.has_access),
    /** What there is to unlock, whether or not the reader sees it. */
    has: {
      location: Boolean(row.has_location),
      contact: Boolean(row.has_contact),
      links: Boolean(row.has_links),
      social: Boolean(row.has_social),
      extras: Boolean(row.has_extras),
      longDescription: Boolean(row.has_long_description),
    },
    neighborhoodId: row.neighborhood_id as string | null,
    pioneerId: row.pioneer_id as string | null,
    pioneerName: (row.pioneer_name || 'User') as string,
    isAdminPost: Boolean(row.is_admin_post),
    isModeratorPost: Boolean(row.is_moderator_post),
    ownerTrustedOrganizer: Boolean(row.owner_trusted_organizer),
    ownerVerificationTier: safeNum(row.owner_verification_tier),
    tags: safeArr<string>(row.tags),
    thumbnailUrl: (row.thumbnail_url || safeArr(row.photos)[0] || null) as string | null,
    occurrences: safeArr<OccurrenceRow | null>(row.event_occurrences)
      .flatMap((each) => (each?.starts_at ? [toOccurrence(each)] : []))
      .sort((a, b) => Date.parse(a.startsAt) - Date.parse(b.startsAt)),
    ticketPriceText: row.ticket_price_text as string | null,
    entryFeeText: row.entry_fee_text as string | null,
    targetAgeBuckets: safeArr<string>(row.target_age_buckets),
    targetNeighborhoods: safeArr<string>(row.target_neighborhoods),
    targetOccupations: safeArr<string>(row.target_occupations),
    targetInterests: safeArr<string>(row.target_interests),
    targetGender: (row.target_gender || 'all') as string,
    status: (row.status || 'pending') as EventStatus,
    reviewUrgency: (row.review_urgency || 'normal') as Urgency,
    reviewDeadline: row.review_deadline as string | null,
    approvedAt: row.approved_at as string | null,
    rejectedAt: row.rejected_at as string | null,
    rejectionReason: row.rejection_reason as string | null,
    approveScore: safeNum(row.approve_score),
    rejectScore: safeNum(row.reject_score),
    trustThreshold: safeNum(row.trust_threshold),
    estimatedReach: safeNum(row.estimated_reach),
    enricherCount: safeNum(row.enricher_count),
    interestedCount: safeNum(row.interested_count),
    threadCount: safeNum(row.thread_count),
    saveCount: safeNum(row.save_count),
    viewCount: safeNum(row.view_count),
    shareCount: safeNum(row.share_count),
    listingFeePaid: safeNum(row.listing_fee_paid),
    ticketLinkClicks: safeNum(row.ticket_link_clicks),
    phoneViews: safeNum(row.phone_views),
    websiteClicks: safeNum(row.website_clicks),
    updatedAt: row.updated_at as string,
    postedRemotely: Boolean(row.posted_remotely),
    geoVerified: Boolean(row.geo_verified),
    posterLat: row.poster_lat as number | null,
    posterLng: row.poster_lng as number | null,
  };
}
export type CityEvent = ReturnType<typeof toCityEvent>;

export const normalizeEvent = (row: unknown): CityEvent | null => (row ? toCityEvent(row as Row) : null);
export const normalizeEvents = (rows: unknown): CityEvent[] =>
  safeArr(rows).flatMap((row) => normalizeEvent(row) ?? []);

function toAdminEventRow(row: Row) {
  return {
    ...basics(row),
    status: (row.status || 'live') as EventStatus,
    thumbnailUrl: safeArr<string>(row.photos)[0] ?? null,
    // Named like the columns of a profile, as the console shows both in the same card.
    poster: {
      id: row.pioneer_id as string | null,
      full_name: (row.poster_name || 'User') as string,
      avatar_url: (row.poster_avatar || null) as string | null,
      reputation: safeNum(row.poster_reputation),
      trust_rank: safeNum(row.poster_trust),
      verification_level: safeNum(row.poster_vl),
      home_city_id: (row.poster_home_city || null) as string | null,
      event_banned: Boolean(row.poster_banned),
      walletNc: safeNum(row.poster_wallet_nc),
    },
    totalCount: safeNum(row.total_count),
  };
}
export type AdminEventRow = ReturnType<typeof toAdminEventRow> & { occurrences?: EventOccurrence[] };

export const normalizeAdminEventRow = (row: unknown): AdminEventRow | null =>
  row ? toAdminEventRow(row as Row) : null;

/** Gives the events that have several dates those dates, in one request. Where it fails, they stay as they came. */
export async function attachOccurrences<Event extends { id: string; occurrenceCount: number }>(
  records: Event[],
): Promise<Event[]> {
  const events = safeArr<Event>(records);
  const ids = events.filter(({ id, occurrenceCount }) => id && occurrenceCount > 1).map(({ id }) => id);
  if (ids.length === 0) return events;
  const { data } = await supabase
    .from('event_occurrences')
    .select('event_id, starts_at, ends_at')
    .in('event_id', ids)
    .order('starts_at');
  return events.map((event) => {
    const occurrences = (data ?? []).filter((row) => row.event_id === event.id).map(toOccurrence);
    return occurrences.length > 0 ? { ...event, occurrences } : event;
  });
}
