/*
 * Maps a notification type to the glyph and colour it is drawn with. getIcon looks a type up and
 * falls back to a general bell, so callers get a look for whatever string they pass. `faint` then
 * makes a background from such a colour by adding two hex digits of opacity: '#112233' becomes
 * '#1122331F', about 12 percent. That works only on six-digit hex colours, so each colour used
 * here must be one.
 */
import type { Glyph } from '@/design/theme/icons';
import { NOTIFICATION_COLOR } from '@/design/theme/notifications';
import { COLOR, MODULE } from '@/design/theme/theme';

/**
 * Short names for the table below, where the same few colours return in many rows.
 */
const { green: GREEN, blue: BLUE, pink: PINK } = NOTIFICATION_COLOR;

/**
 * Glyph limits the icon to names the design's icon type knows, so a misspelt one fails when types
 * are checked and not on the screen.
 */
type Look = { icon: Glyph; color: string };

/**
 * Stands in for a type without an entry, so a record with an unfamiliar type can still be drawn.
 */
const OTHER: Look = { icon: 'notifications-outline', color: COLOR.brand };

/** How a notification looks, by what has happened. */
export const TYPE_ICONS: Record<string, Look> = {
  rental_request_new: { icon: 'home-outline', color: BLUE },
  rental_request_accepted: { icon: 'checkmark-circle-outline', color: GREEN },
  rental_request_rejected: { icon: 'close-circle-outline', color: COLOR.danger },
  rental_deposit_paid: { icon: 'wallet-outline', color: GREEN },
  rental_active: { icon: 'key-outline', color: GREEN },
  rental_completion_pending: { icon: 'time-outline', color: COLOR.brand },
  rental_completed: { icon: 'checkmark-done-outline', color: GREEN },
  rental_disputed: { icon: 'warning-outline', color: COLOR.danger },
  rental_message: { icon: 'chatbubble-outline', color: BLUE },
  marketplace_offer_new: { icon: 'pricetag-outline', color: MODULE.market.accent },
  marketplace_offer_accepted: { icon: 'checkmark-circle-outline', color: GREEN },
  marketplace_offer_rejected: { icon: 'close-circle-outline', color: COLOR.danger },
  marketplace_deal_completed: { icon: 'bag-check-outline', color: GREEN },
  marketplace_message: { icon: 'chatbubble-outline', color: MODULE.market.accent },
  job_hire_request: { icon: 'briefcase-outline', color: MODULE.market.accent },
  job_hire_accepted: { icon: 'checkmark-circle-outline', color: GREEN },
  job_hire_rejected: { icon: 'close-circle-outline', color: COLOR.danger },
  job_completed: { icon: 'trophy-outline', color: GREEN },
  hire_message: { icon: 'chatbubble-outline', color: MODULE.market.accent },
  wallet_credit: { icon: 'arrow-down-circle-outline', color: GREEN },
  wallet_debit: { icon: 'arrow-up-circle-outline', color: COLOR.danger },
  event_review_started: { icon: 'calendar-outline', color: PINK },
  discover_place_approved: { icon: 'compass-outline', color: GREEN },
  discover_place_rejected: { icon: 'close-circle-outline', color: COLOR.danger },
  discover_place_flagged: { icon: 'flag-outline', color: COLOR.danger },
  discover_place_waiting: { icon: 'time-outline', color: COLOR.brand },
  discover_correction_accepted: { icon: 'checkmark-circle-outline', color: GREEN },
  discover_correction_rejected: { icon: 'close-circle-outline', color: COLOR.danger },
  discover_place_unlocked: { icon: 'lock-open-outline', color: MODULE.discover.accent },
  discover_subscription_expiring: { icon: 'time-outline', color: COLOR.brand },
  discover_subscription_expired: { icon: 'alert-circle-outline', color: COLOR.danger },
  review_posted: { icon: 'flag-outline', color: COLOR.danger },
  item_back: { icon: 'checkmark-circle-outline', color: GREEN },
  admin_broadcast: { icon: 'megaphone-outline', color: COLOR.brand },
};

/**
 * The type arrives as a plain string, so only the table's own keys count. A bare lookup of
 * 'constructor' would find what objects inherit and return a function without icon or color.
 * 'wallet_credit' gives the green arrow, and an unlisted 'abc' gives OTHER.
 */
export const getIcon = (type: string): Look => (Object.hasOwn(TYPE_ICONS, type) && TYPE_ICONS[type]) || OTHER;

/** The same colour, faint, for what lies behind it. */
export const faint = (color: string) => `${color}1F`;
