import type { RentalRequest } from '@/lib/api/rentals/records';
import { indiaDay } from '@/lib/values/dates';
import { isClosed, isOut, isService } from '../manage/requestFacts';

export type ThreadStep = 'begin' | 'complete' | 'not_yet' | 'not_over' | 'cancel' | 'report_problem';

/**
 * The steps that a chat offers whatever its cards say. Until the pickup both sides can call it off, and whatever was agreed
 * can be complained about for ever after. From the pickup on, and while a deposit is on its way back, the cards have that button.
 */
export function threadSteps(request: RentalRequest, isOwner: boolean): ThreadStep[] {
  const usual = (): ThreadStep[] => {
    if (isClosed(request)) return ['report_problem'];
    if (request.rental_can_deny && !isOwner) return ['cancel'];
    if (isOut(request) || request.cancel_requested_at || request.deposit_due_at) return [];
    return request.approved_at ? ['cancel', 'report_problem'] : ['cancel'];
  };
  const steps = [...withoutCode(request, isOwner), ...usual()];
  // Until the end, the card of the deposit asks for that.
  if (request.rental_lacks_deposit && isClosed(request)) steps.unshift('not_yet');
  if (request.rental_goes_on && !isService(request)) steps.unshift('not_over');
  return steps;
}

/** On its first day a rental begins with the code. After that nobody needs it, and after the last day it may be over. */
function withoutCode(request: RentalRequest, isOwner: boolean): ThreadStep[] {
  const today = indiaDay();
  const isCalledOff = request.cancel_requested_at !== null;
  if (!request.rental_can_begin || (String(request.start_date) >= today && !isCalledOff)) return [];
  // The days are long over, and both are asked for the deposit.
  if (request.deposit_due_at && !isCalledOff && !isClosed(request)) return [];
  if (String(request.end_date) > today) return ['begin'];
  // Only the owner knows whether a thing is back.
  if (request.flow_bucket === 'short_term') return [isOwner ? 'complete' : 'begin'];
  return request.flow_bucket === 'long_term' ? ['begin', 'complete'] : ['complete'];
}
