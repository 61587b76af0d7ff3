import { trackRental } from '@/lib/api/rentals/events';
import type { RentalRequest } from '@/lib/api/rentals/records';

export const trackRequest = (kind: string, request: RentalRequest, meta?: Record<string, string | number>) =>
  void trackRental(kind, {
    request_id: request.id,
    item_id: request.item_id,
    category: request.rental_items?.category,
    meta,
  });
