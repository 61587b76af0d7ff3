import { trackRental } from '@/lib/api/rentals/events';
import type { HandoverStage, RentalDispute, RentalRequest } from '@/lib/api/rentals/records';
import type { CompletionSummary } from './requestFacts';

type AtStage = { request: RentalRequest; stage: HandoverStage };

/** What lies over the lists and the chat. It is mounted anew each time, so nothing typed for one request shows for another. */
export type Overlay =
  | ({ kind: 'code' | 'verify' | 'photos' } & AtStage)
  | { kind: 'rating' | 'fileDispute'; request: RentalRequest }
  | { kind: 'completed'; summary: CompletionSummary }
  | { kind: 'respond'; dispute: RentalDispute };

export const trackRequest = (kind: string, request: RentalRequest, meta?: Record<string, string | number>) =>
  void trackRental(kind, {
    request_id: request.id,
    item_id: request.item_id,
    category: request.rental_items?.category,
    meta,
  });
