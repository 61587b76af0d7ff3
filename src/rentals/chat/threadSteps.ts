import type { RentalRequest } from '@/lib/api/rentals/records';
import { isClosed, isOut } from '../manage/requestFacts';

/**
 * The steps that a chat offers whatever its cards say. Until the pickup both sides can call it off, and whatever was agreed
 * can be complained about for ever after. From the pickup on, and while a deposit is on its way back, the cards have that button.
 */
export function threadSteps(request: RentalRequest): ('cancel' | 'report_problem')[] {
  if (isClosed(request)) return ['report_problem'];
  if (isOut(request) || request.cancel_requested_at) return [];
  return request.approved_at ? ['cancel', 'report_problem'] : ['cancel'];
}
