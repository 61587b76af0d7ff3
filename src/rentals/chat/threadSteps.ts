import type { RentalRequest } from '@/lib/api/rentals/records';
import { isClosed, isService } from '../manage/requestFacts';

export type ThreadStep = 'begin' | 'complete' | 'not_yet' | 'not_over' | 'cancel' | 'report_problem';

/** The steps that a chat offers whatever its cards say. Until the end, the card of the deposit asks for that. */
export const threadSteps = (request: RentalRequest) =>
  ((request.rental_steps ?? []) as ThreadStep[]).filter(
    (step) => !(step === 'not_yet' && !isClosed(request)) && !(step === 'not_over' && isService(request)),
  );
