import '@/design/texts/discover/refusals';
import type { Tables } from '../../database';
import type { Replies } from '../../replies';
import { forgetNeighborhoods, neighborhoodsOf } from '../neighborhoods';
import { safeArr, safeNum, safeStr } from '../rowValues';

export { friendlyErr, friendlyFailure, safeArr, safeNum, safeStr } from '../rowValues';

export const PLACE_STATUS = {
  pending: 'pending',
  in_review: 'in_review',
  live: 'live',
  rejected: 'rejected',
  removed: 'removed',
  expired_review: 'expired_review',
  unlisted: 'unlisted',
} as const;
export const POSTER_TYPES = { general: 'general', owner: 'owner', moderator: 'moderator', admin: 'admin' } as const;
export const REVIEW_VOTES = { approve: 'approve', reject: 'reject', unsure: 'unsure' } as const;
export type PlaceStatus = keyof typeof PLACE_STATUS;
export type PosterType = keyof typeof POSTER_TYPES;
export type ReviewVote = keyof typeof REVIEW_VOTES;

/** What somebody may report a place for. The catalogue has an older list of its own. */
export const REPORT_REASONS = [
  { code: 'fake', labelKey: 'rr_fake', icon: 'shield-outline' },
  { code: 'spam', labelKey: 'rr_spam', icon: 'mail-unread-outline' },
  { code: 'duplicate', labelKey: 'rr_duplicate', icon: 'copy-outline' },
  { code: 'wrong_location', labelKey: 'rr_wrong_location', icon: 'location-outline' },
  { code: 'wrong_info', labelKey: 'rr_wrong_info', icon: 'alert-circle-outline' },
  { code: 'closed', labelKey: 'rr_closed', icon: 'lock-closed-outline' },
  { code: 'misleading', labelKey: 'rr_misleading', icon: 'alert-circle-outline' },
  { code: 'offensive', labelKey: 'rr_offensive', icon: 'warning-outline' },
  { code: 'scam', labelKey: 'rr_scam', icon: 'skull-outline' },
  { code: 'copyright', labelKey: 'rr_copyright', icon: 'document-outline' },
  { code: 'other', labelKey: 'rr_other', icon: 'ellipsis-horizontal-circle-outline' },
] as const;

/** Contribution points, as the backend awards them. */
export const CP_VALUES = {
  place_approved: 50,
  enricher_approved: 20,
  place_rejected: -10,
  review_correct: 5,
  review_fast_bonus: 3,
  review_enrichment_correct: 3,
  review_wrong_approve: -5,
  review_wrong_reject: -2,
  report_confirmed: 8,
  mod_tiebreak: 10,
} as const;

export const DOCTOR_CATEGORY_IDS: ReadonlySet<string> = new Set(['hospital', 'clinic']);
export const HIGHLIGHT_CATEGORY_IDS = ['heritage', 'tourist_spot', 'iconic_place'];

/** What an opening-hours picker stores, under the days' English names in lower case. */
export type DayHours = { open?: string; close?: string; closed?: boolean };
export type OperatingHours = { [day: string]: DayHours | boolean | undefined; is24_7?: boolean };

/** The fee is in rupees. */
export type PlaceDoctor = {
  id: string;
  name: string;
  qualification: string | null;
  specialty: string | null;
  experienceYears: number | null;
  consultationFee: number | null;
  availableDays: object;
  photoUrl: string | null;
  contactPhone: string | null;
  displayOrder: number;
};

/** A place as the app knows it. Contacts that the reader has not paid for are empty. Fees ending in Nc are credits. */
export type DiscoverPlace = {
  id: string;
  cityId: string;
  categoryId: string;
  /** As the backend calls it. */
  categoryName: string;
  neighborhoodId: string | null;
  placeName: string;
  shortDescription: string;
  longDescription: string;
  address: string | null;
  street: string | null;
  area: string | null;
  geoLat: number | null;
  geoLng: number | null;
  geoVerified: boolean;
  photos: string[];
  videoUrls: string[];
  tags: string[];
  categoryData: Record<string, unknown>;
  posterType: PosterType;
  /** Empty for those who are to judge it, and where the account is gone. */
  pioneerId: string | null;
  isAdminPost: boolean;
  isModeratorPost: boolean;
  ownerName: string | null;
  contactPhones: string[];
  whatsapp: string | null;
  email: string | null;
  website: string | null;
  socials: Record<'instagram' | 'facebook' | 'youtube' | 'twitter', string | null>;
  ownerVerificationTier: number;
  priceRange: string | null;
  feeDetails: string | null;
  operatingHours: OperatingHours;
  is24_7: boolean;
  doctors: PlaceDoctor[];
  saveCount: number;
  viewCount: number;
  shareCount: number;
  reportCount: number;
  correctionCount: number;
  feedScore: number;
  status: PlaceStatus;
  reviewDeadline: string | null;
  totalVotes: number;
  approveVotes: number;
  rejectVotes: number;
  unsureVotes: number;
  approveScore: number;
  rejectScore: number;
  unsureScore: number;
  threshold: number;
  approvedAt: string | null;
  decidedAt: string | null;
  cpEarnedTotal: number;
  ncSpent: number;
  isHighlight: boolean;
  /** The owner's switch; null until it is used. */
  isOpen: boolean | null;
  unlockFeeNc: number;
  /** Whether the reader sees the contacts, for whatever reason. */
  seesContacts: boolean;
  /** What there is to unlock, also while the reader doesn't see it. */
  has: { number: boolean; links: boolean; doctors: boolean; location: boolean; ownerName: boolean };
  subscriptionActive: boolean;
  subscriptionStatus: string;
  subscriptionExpiresAt: string | null;
  subscriptionStart: string | null;
  subscriptionFeeNc: number;
  autoRenew: boolean;
  lastPaymentAt: string | null;
  nextPaymentAt: string | null;
  subscriptionMonths: number;
  isFlagged: boolean;
  /** Reports took it off the list, and staff have yet to look. */
  isAutoRemoved: boolean;
  /** Staff have removed it. Only its poster and staff learn that. */
  isTakenDown: boolean;
  postedRemotely: boolean;
  posterLat: number | null;
  posterLng: number | null;
  createdAt: string;
  updatedAt: string;

  /** In lists and details of a city, but not among one's own places. */
  neighborhoodName?: string | null;
  /** The rest comes with a detail, where somebody is signed in. */
  saved?: boolean;
  isUnlocked?: boolean;
  unlockedUntil?: string;
};

type Always = 'id' | 'city_id' | 'category_id' | 'place_name' | 'short_description' | 'long_description';
/** The record has fields for these, but the view doesn't have them. */
type Missing = Record<
  'threshold' | 'correction_count' | 'cp_earned_total' | 'nc_spent' | 'subscription_fee_nc',
  number
> &
  Record<'next_payment_at', string> &
  Record<'doctors', unknown>;

/** A row of the view `discover_places`, which procedures answer too. */
export type PlaceRow = Omit<Tables<'discover_places'>, 'category_data' | 'operating_hours'> &
  Record<Always | 'created_at' | 'updated_at', string> & {
    poster_type: PosterType;
    status: PlaceStatus;
    category_data: Record<string, unknown>;
    operating_hours: OperatingHours;
  } & Partial<Missing>;

/** Of the table, or as a form has left it among a place's answers. */
type DoctorEntry = { id: string } & Partial<
  Record<'name' | 'doctor_name' | 'doctorName' | 'qualification' | 'specialty', string> &
    Record<'photo_url' | 'photoUrl' | 'contact_phone' | 'contactPhone', string> &
    Record<'experience_years' | 'experienceYears' | 'consultation_fee' | 'consultationFee', number> &
    Record<'display_order' | 'displayOrder', number> &
    Record<'available_days' | 'availableDays', object>
>;

export function normalizeDoctors(rows: unknown): PlaceDoctor[] {
  return safeArr<DoctorEntry>(rows)
    .map((row) => ({
      id: row.id,
      name: row.doctor_name || row.doctorName || row.name || '',
      qualification: row.qualification || null,
      specialty: row.specialty || null,
      experienceYears: row.experience_years ?? row.experienceYears ?? null,
      consultationFee: row.consultation_fee ?? row.consultationFee ?? null,
      availableDays: row.available_days || row.availableDays || {},
      photoUrl: row.photo_url || row.photoUrl || null,
      contactPhone: row.contact_phone || row.contactPhone || null,
      displayOrder: row.display_order ?? row.displayOrder ?? 0,
    }))
    .filter(({ name }) => name);
}

export function normalizePlace(row: PlaceRow): DiscoverPlace;
export function normalizePlace(row: PlaceRow | null): DiscoverPlace | null;
export function normalizePlace(row: PlaceRow | null): DiscoverPlace | null {
  if (!row) return null;
  const coordinate = (value: unknown) => (value === null || value === undefined ? null : safeNum(value));
  const votes = [row.approve_votes, row.reject_votes, row.unsure_votes].map((count) => safeNum(count));
  const [approveVotes = 0, rejectVotes = 0, unsureVotes = 0] = votes;
  return {
    id: row.id,
    cityId: row.city_id,
    categoryId: row.category_id,
    categoryName: row.category_label || row.category_id,
    neighborhoodId: row.neighborhood_id,
    placeName: row.place_name,
    shortDescription: row.short_description,
    longDescription: row.long_description,
    address: row.address,
    street: row.street || null,
    area: row.area || null,
    geoLat: coordinate(row.geo_lat),
    geoLng: coordinate(row.geo_lng),
    geoVerified: Boolean(row.geo_verified),
    photos: row.photos ?? [],
    videoUrls: row.video_urls ?? [],
    tags: row.tags ?? [],
    categoryData: row.category_data || {},
    posterType: row.poster_type || 'general',
    pioneerId: row.pioneer_id,
    isAdminPost: Boolean(row.is_admin_post),
    isModeratorPost: Boolean(row.is_moderator_post),
    ownerName: row.owner_name,
    contactPhones: row.contact_phones ?? [],
    whatsapp: row.whatsapp,
    email: row.email,
    website: row.website,
    socials: {
      instagram: row.social_instagram || null,
      facebook: row.social_facebook || null,
      youtube: row.social_youtube || null,
      twitter: row.social_twitter || null,
    },
    ownerVerificationTier: safeNum(row.owner_verification_tier),
    priceRange: row.price_range,
    feeDetails: row.fee_details,
    operatingHours: row.operating_hours || {},
    is24_7: Boolean(row.is_24_7),
    doctors: normalizeDoctors(row.category_data?.doctors || row.doctors),
    saveCount: safeNum(row.save_count),
    viewCount: safeNum(row.view_count),
    shareCount: safeNum(row.share_count),
    reportCount: safeNum(row.report_count),
    correctionCount: safeNum(row.correction_count),
    feedScore: safeNum(row.feed_score),
    status: row.status || 'pending',
    reviewDeadline: row.review_deadline,
    totalVotes: safeNum(row.total_votes ?? approveVotes + rejectVotes + unsureVotes),
    approveVotes,
    rejectVotes,
    unsureVotes,
    approveScore: safeNum(row.approve_score),
    rejectScore: safeNum(row.reject_score),
    unsureScore: safeNum(row.unsure_score),
    threshold: safeNum(row.trust_threshold) || safeNum(row.threshold),
    approvedAt: row.approved_at,
    decidedAt: row.decided_at,
    cpEarnedTotal: safeNum(row.cp_earned_total),
    ncSpent: safeNum(row.nc_spent),
    isHighlight: HIGHLIGHT_CATEGORY_IDS.includes(row.category_id),
    isOpen: row.is_currently_open ?? null,
    unlockFeeNc: safeNum(row.unlock_fee_nc) || safeNum(row.subscription_fee_nc),
    seesContacts: Boolean(row.sees_contacts),
    has: {
      number: Boolean(row.has_number),
      links: Boolean(row.has_links),
      doctors: Boolean(row.has_doctors),
      location: Boolean(row.has_location),
      ownerName: Boolean(row.has_owner_name),
    },
    subscriptionActive: row.subscription_status === 'active',
    subscriptionStatus: row.subscription_status || 'none',
    subscriptionExpiresAt: row.subscription_end,
    subscriptionStart: row.subscription_start,
    subscriptionFeeNc: safeNum(row.subscription_fee_nc),
    autoRenew: Boolean(row.auto_renew),
    lastPaymentAt: row.last_payment_at,
    nextPaymentAt: row.next_payment_at ?? null,
    subscriptionMonths: safeNum(row.subscription_months),
    isFlagged: Boolean(row.is_flagged),
    isAutoRemoved: Boolean(row.is_auto_removed),
    isTakenDown: Boolean(row.is_taken_down),
    postedRemotely: Boolean(row.posted_remotely),
    posterLat: row.poster_lat,
    posterLng: row.poster_lng,
    createdAt: row.created_at,
    updatedAt: row.updated_at,
  };
}

export const normalizePlaces = (rows: PlaceRow[] | null): DiscoverPlace[] =>
  (rows ?? []).map((row) => normalizePlace(row));

/** A place in the console's search, with its poster. */
export type AdminPlaceRow = Pick<
  DiscoverPlace,
  | 'id'
  | 'placeName'
  | 'shortDescription'
  | 'longDescription'
  | 'address'
  | 'area'
  | 'street'
  | 'cityId'
  | 'neighborhoodId'
  | 'categoryId'
  | 'posterType'
  | 'status'
  | 'photos'
  | 'videoUrls'
  | 'reportCount'
  | 'correctionCount'
  | 'saveCount'
  | 'viewCount'
  | 'isFlagged'
  | 'feedScore'
  | 'createdAt'
> & {
  /** Its poster is banned or on hold. */
  isPulled: boolean;
  /** What corrections have replaced. */
  formerDetails: string | null;
  thumbnailUrl: string | null;
  poster: {
    id: string | null;
    full_name: string;
    avatar_url: string | null;
    reputation: number;
    trust_rank: number;
    verification_level: number;
    home_city_id: string | null;
    event_banned: boolean;
    walletNc: number;
  };
  /** How many the search has found altogether. */
  totalCount: number;
};

export function normalizeAdminPlaceRow(row: Replies['admin_discover_search'][number]): AdminPlaceRow {
  const photos = row.photos ?? [];
  return {
    id: row.id,
    placeName: safeStr(row.place_name),
    shortDescription: safeStr(row.short_description),
    longDescription: safeStr(row.long_description),
    address: row.address,
    area: row.area,
    street: row.street,
    cityId: row.city_id,
    neighborhoodId: row.neighborhood_id,
    categoryId: row.category_id || 'other',
    posterType: row.poster_type || 'general',
    status: row.status || 'live',
    photos,
    videoUrls: row.video_urls ?? [],
    thumbnailUrl: photos[0] ?? null,
    reportCount: safeNum(row.report_count),
    correctionCount: safeNum(row.correction_count),
    saveCount: safeNum(row.save_count),
    viewCount: safeNum(row.view_count),
    isFlagged: Boolean(row.is_flagged),
    isPulled: row.is_pulled,
    formerDetails: row.former_details,
    feedScore: safeNum(row.feed_score),
    createdAt: row.created_at,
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

/** Tells each place the name of its neighbourhood, and gives the same places back. */
export async function attachNeighborhoodNames(
  places: DiscoverPlace[],
  cityId: string | null | undefined,
): Promise<DiscoverPlace[]> {
  if (!places?.length) return safeArr(places);
  const neighborhoods = cityId ? await neighborhoodsOf(cityId).catch(() => []) : [];
  const names = new Map(neighborhoods.map(({ id, name }) => [id, name]));
  for (const place of places)
    if (place) place.neighborhoodName = names.get(place.neighborhoodId ?? '') ?? (place.area || null);
  return places;
}

export const clearNeighborhoodCache = (cityId: string | null = null) => forgetNeighborhoods(cityId);
