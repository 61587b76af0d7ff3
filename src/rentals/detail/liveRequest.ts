import type { RentalRequest } from '@/lib/api/rentals/records';

const STATES = {
  pending: { word: 'pending', tone: 'wait' },
  approved: { word: 'approved', tone: 'good' },
  deposit_paid: { word: 'deposit', tone: 'good' },
  handoff_unverified: { word: 'handoff', tone: 'warn' },
  active: { word: 'active', tone: 'good' },
  return_initiated: { word: 'returning', tone: 'warn' },
} as const;

type Request = Pick<RentalRequest, 'status' | 'start_date' | 'end_date'> & Partial<Pick<RentalRequest, 'freed_at'>>;

/**
 * How a request stands while it runs. One without dates is a mere enquiry, and leaves the renter free to ask, as does one
 * whose thing is free again, though its deposit may never come back.
 */
export function liveRequest(request: Request | null) {
  if (!request || !(request.status in STATES) || request.freed_at) return null;
  const isEnquiry = request.status === 'pending' && !request.start_date && !request.end_date;
  return isEnquiry ? null : STATES[request.status as keyof typeof STATES];
}
