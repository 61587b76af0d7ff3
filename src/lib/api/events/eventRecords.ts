import type { EventStatus, PosterType, Urgency } from '@/constants/events/eventConstants';
import type { Tables } from '@/lib/database';
import type { Replies } from '@/lib/replies';
import { safeNum, safeStr } from '../rowValues';
import type { OccurrenceEntry } from './eventOccurrences';

/** A row of the view `events`, which procedures answer too. These columns always hold something. */
export type EventRow = Omit<Tables<'events'>, 'event_occurrences'> &
  Record<'id' | 'city_id' | 'event_date' | 'created_at' | 'updated_at', string> & {
    poster_type: PosterType;
    status: EventStatus;
    review_urgency: Urgency;
    /** All its dates, in order. */
    event_occurrences: OccurrenceEntry[];
  };

/** What the app's and the console's record of an event have in common. */
function basics(row: EventRow) {
  return {
    id: row.id,
    cityId: row.city_id,
    title: safeStr(row.title),
    description: safeStr(row.description),
    categoryId: row.category_id || 'other',
    posterType: row.poster_type || 'scout',
    neighborhoodName: row.neighborhood_name,
    venueName: row.venue_name,
    address: row.address,
    photos: row.photos ?? [],
    videoUrl: row.video_url || null,
    occurrences: row.event_occurrences,
    calledOffAt: row.called_off_at,
    totalVotes: safeNum(row.total_votes),
    rsvpCount: safeNum(row.rsvp_count),
    commentCount: safeNum(row.comment_count),
    reportCount: safeNum(row.report_count),
    feedScore: safeNum(row.feed_score),
    isFlagged: Boolean(row.is_flagged),
    communityNote: row.community_note,
    createdAt: row.created_at,
  };
}

/** Empty for a reader without access. */
function soldDetails(row: EventRow) {
  return {
    latitude: row.latitude,
    longitude: row.longitude,
    contactPhones: row.contact_phones ?? [],
    googleMapsUrl: row.google_maps_url,
    contactEmail: row.contact_email,
    contactWebsite: row.contact_website,
    ticketUrl: row.ticket_url,
    ticketQrImage: row.ticket_qr_image,
    paymentLink: row.payment_link,
    upiId: row.upi_id,
    registrationUrl: row.registration_url,
    socialInstagram: row.social_instagram,
    socialFacebook: row.social_facebook,
    socialTwitter: row.social_twitter,
    socialWhatsapp: row.social_whatsapp,
    socialTelegram: row.social_telegram,
    socialYoutube: row.social_youtube,
    parkingInfo: row.parking_info,
    accessibilityInfo: row.accessibility_info,
    dressCode: row.dress_code,
    ageRestriction: row.age_restriction,
  };
}

export function toCityEvent(row: EventRow) {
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
    neighborhoodId: row.neighborhood_id,
    pioneerId: row.pioneer_id,
    pioneerName: row.pioneer_name || 'User',
    /** Staff have removed it. Only its poster and staff learn that. */
    isTakenDown: Boolean(row.is_taken_down),
    isAdminPost: Boolean(row.is_admin_post),
    isModeratorPost: Boolean(row.is_moderator_post),
    ownerTrustedOrganizer: Boolean(row.owner_trusted_organizer),
    ownerVerificationTier: safeNum(row.owner_verification_tier),
    tags: row.tags ?? [],
    thumbnailUrl: row.thumbnail_url || row.photos?.[0] || null,
    ticketPriceText: row.ticket_price_text,
    entryFeeText: row.entry_fee_text,
    targetAgeBuckets: row.target_age_buckets ?? [],
    targetNeighborhoods: row.target_neighborhoods ?? [],
    targetOccupations: row.target_occupations ?? [],
    targetInterests: row.target_interests ?? [],
    targetGender: row.target_gender || 'all',
    status: row.status || 'pending',
    reviewUrgency: row.review_urgency || 'normal',
    reviewDeadline: row.review_deadline,
    approvedAt: row.approved_at,
    rejectedAt: row.rejected_at,
    rejectionReason: row.rejection_reason,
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
    updatedAt: row.updated_at,
    postedRemotely: Boolean(row.posted_remotely),
    geoVerified: Boolean(row.geo_verified),
    posterLat: row.poster_lat,
    posterLng: row.poster_lng,
  };
}
export type CityEvent = ReturnType<typeof toCityEvent>;

export const normalizeEvent = (row: EventRow | null): CityEvent | null => row && toCityEvent(row);
export const normalizeEvents = (rows: EventRow[] | null): CityEvent[] => (rows ?? []).map(toCityEvent);

type FoundEvent = Replies['admin_event_search'][number];

function toAdminEventRow(row: FoundEvent) {
  return {
    ...basics(row),
    status: row.status || 'live',
    isPulled: row.is_pulled,
    formerDetails: row.former_details,
    thumbnailUrl: row.photos?.[0] ?? null,
    // Named like the columns of a profile, as the console shows both in the same card.
    poster: {
      id: row.pioneer_id,
      full_name: row.poster_name || 'User',
      avatar_url: row.poster_avatar || null,
      reputation: safeNum(row.poster_reputation),
      trust_rank: safeNum(row.poster_trust),
      verification_level: safeNum(row.poster_vl),
      home_city_id: row.poster_home_city || null,
      event_banned: Boolean(row.poster_banned),
      walletNc: safeNum(row.poster_wallet_nc),
    },
    totalCount: safeNum(row.total_count),
  };
}
export type AdminEventRow = ReturnType<typeof toAdminEventRow>;

export const normalizeAdminEventRow = (row: FoundEvent | null): AdminEventRow | null => row && toAdminEventRow(row);
