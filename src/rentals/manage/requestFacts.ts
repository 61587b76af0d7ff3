import { byCount } from '@/design/language/text';
import { at, atf } from '@/design/texts/rentals';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { rightNow } from '@/lib/clock';
import { formatDate, indiaDay } from '@/lib/values/dates';
import { resolveUnit } from '../public/rentalPricing';

const HOUR = 3_600_000;

export type Role = 'owner' | 'renter';

export const roleIn = (request: RentalRequest, uid: string): Role => (request.owner_id === uid ? 'owner' : 'renter');
export const isClosed = ({ status }: RentalRequest) => ['completed', 'cancelled', 'declined'].includes(status);
const DAYS_AFTER_THE_END = 7;
/** What was agreed can still be talked about for a week after its end, as money or things may be on their way. */
export const isChatOpen = (request: RentalRequest) =>
  !isClosed(request) ||
  (request.approved_at !== null && Date.parse(request.closed_at ?? '') > rightNow() - DAYS_AFTER_THE_END * 24 * HOUR);
export const awaitsPickup = ({ status }: RentalRequest) => status === 'deposit_paid' || status === 'handoff_unverified';
/** Without one, the terms are all that stands before the pickup. */
export const hasDeposit = (request: RentalRequest) => request.deposit_amount_paise > 0;
/** The owner has a deposit, which a cancellation must bring back. */
export const holdsDeposit = (request: RentalRequest) => awaitsPickup(request) && hasDeposit(request);
/** Somebody's work: nobody picks it up or brings it back. */
export const isService = ({ rental_items: item }: RentalRequest) => item?.listing_kind === 'service';
export const isToReturn = (request: RentalRequest) =>
  isOut(request) && !request.freed_at && request.flow_bucket === 'short_term';
/** The deposit is asked for, and the owner hasn't said that the thing is back. */
export const mayBeOut = (request: RentalRequest) => isToReturn(request) && request.deposit_due_at !== null;
export const isOut = ({ status }: RentalRequest) => status === 'active' || status === 'return_initiated';
/** Only the owner has said that it began, and the renter can say no. */
export const canDeny = (request: RentalRequest) => isOut(request) && Boolean(request.rental_steps?.includes('cancel'));
export const wholeRupees = (paise: unknown) => Math.round((Number(paise) || 0) / 100);

export const hoursUntil = (moment: string, now: number) => Math.max(0, Math.ceil((Date.parse(moment) - now) / HOUR));

/** Below 0 once the day has passed. */
export const daysLeft = (day: string | null, now: number) =>
  day ? Math.round((Date.parse(day) - Date.parse(indiaDay(now))) / (24 * HOUR)) : null;

/** Nothing is left to agree on. */
export const isOver = ({ end_date }: RentalRequest, now = rightNow()) => (daysLeft(end_date, now) ?? 1) <= 0;

export function qtyWord(pricingUnit: string, n: number, lang: string): string {
  const unit = resolveUnit({ pricing_unit: pricingUnit });
  return unit === 'oneoff' ? at('rmx_qty_oneoff', lang) : atf(byCount(`rmx_qty_${unit}_many`, n), lang, { n });
}

export const shortDate = (day: string | null, lang: string) => (day ? formatDate(day, lang, 'dayMonth') : '—');
