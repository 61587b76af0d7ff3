/**
 * Fixes the string codes of events, votes, RSVPs and reports as read-only constants and derives
 * types from them. Each status-like object maps a name to the identical string, so `as const` with
 * `keyof typeof` yields a union that describes keys and values alike: EVENT_STATUS.live is 'live',
 * and 'live' is an EventStatus. The lists are readonly tuples whose order is the written one.
 */
export const EVENT_STATUS = {
  pending: 'pending',
  in_review: 'in_review',
  live: 'live',
  past: 'past',
  rejected: 'rejected',
  removed: 'removed',
  expired_review: 'expired_review',
} as const;
export const POSTER_TYPES = { scout: 'scout', owner: 'owner', moderator: 'moderator', admin: 'admin' } as const;
export const REVIEW_VOTES = { approve: 'approve', reject: 'reject', unsure: 'unsure' } as const;
export const URGENCY_LEVELS = { normal: 'normal', priority: 'priority', emergency: 'emergency' } as const;
export const RSVP_STATUS = { going: 'going', interested: 'interested', not_going: 'not_going' } as const;
/**
 * Taken from the keys, not the values, so a key must stay spelled exactly like its value;
 * otherwise the type would accept a string the object never yields.
 */
export type EventStatus = keyof typeof EVENT_STATUS;
export type PosterType = keyof typeof POSTER_TYPES;
export type ReviewVote = keyof typeof REVIEW_VOTES;
export type Urgency = keyof typeof URGENCY_LEVELS;
export type RsvpStatus = keyof typeof RSVP_STATUS;

export const AGE_BUCKETS = ['13-17', '18-24', '25-34', '35-44', '45-54', '55+'] as const;
export const OCCUPATION_BUCKETS = ['student', 'professional', 'business', 'homemaker', 'retired', 'other'] as const;
export const GENDERS = ['male', 'female', 'other', 'all'] as const;

/**
 * `labelKey` cannot be computed from `code`, because the prefix varies: 'spam' has 'rr_spam' while
 * 'fake' has 'ev_rr_fake'. Read it from the entry.
 */
export const REPORT_REASONS = [
  { code: 'fake', labelKey: 'ev_rr_fake', icon: 'shield-outline' },
  { code: 'spam', labelKey: 'rr_spam', icon: 'mail-unread-outline' },
  { code: 'duplicate', labelKey: 'ev_rr_duplicate', icon: 'copy-outline' },
  { code: 'wrong_location', labelKey: 'rr_wrong_location', icon: 'location-outline' },
  { code: 'wrong_date', labelKey: 'ev_rr_wrong_date', icon: 'calendar-outline' },
  { code: 'misleading', labelKey: 'rr_misleading', icon: 'alert-circle-outline' },
  { code: 'offensive', labelKey: 'rr_offensive', icon: 'warning-outline' },
  { code: 'scam', labelKey: 'rr_scam', icon: 'skull-outline' },
  { code: 'copyright', labelKey: 'rr_copyright', icon: 'document-outline' },
  { code: 'other', labelKey: 'rr_other', icon: 'ellipsis-horizontal-circle-outline' },
] as const;

/** Contribution points, as the backend awards them. */
export const CP_VALUES = {
  pioneer_approved: 50,
  enricher_approved: 20,
  pioneer_rejected: -10,
  review_correct: 5,
  review_fast_bonus: 3,
  review_enrichment_correct: 3,
  review_wrong_approve: -5,
  review_wrong_reject: -2,
  report_confirmed: 8,
  mod_tiebreak: 10,
} as const;
