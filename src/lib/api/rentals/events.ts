import type { Json } from '../../database';
import { rpc } from '../../rpc';
import type { Id } from './calls';

export type RentalEventPayload = Partial<
  Record<'item_id' | 'request_id' | 'city_id' | 'category' | 'subcategory' | 'search_query', Id>
> & { amount_paise?: number | null; meta?: object };

const THROTTLE_MS = 60_000;
const PRUNE_ABOVE = 256;
const ALWAYS_SENT = new Set([
  'unlock_paid',
  'unlock_attempted',
  'request_sent',
  'request_approved',
  'request_declined',
  'booking_completed',
  'booking_cancelled',
  'rented_disputed',
  'rated',
  'pickup_verified',
  'return_verified',
  'offer_redeemed',
]);

const lastSent = new Map<string, number>();

function shouldDrop(kind: string, { item_id, request_id, search_query, category }: RentalEventPayload): boolean {
  if (ALWAYS_SENT.has(kind)) return false;
  const key = [kind, item_id, request_id, search_query, category].join('|');
  const now = Date.now();
  if (now - (lastSent.get(key) ?? Number.NEGATIVE_INFINITY) < THROTTLE_MS) return true;
  lastSent.set(key, now);
  if (lastSent.size > PRUNE_ABOVE) for (const [old, at] of lastSent) if (at < now - THROTTLE_MS) lastSent.delete(old);
  return false;
}

/** Records an event for the operators' rental figures. Nobody waits for it, and it never fails. */
export async function trackRental(kind: string, payload: RentalEventPayload = {}): Promise<void> {
  if (!kind || shouldDrop(kind, payload)) return;
  await rpc('rental_events_post', {
    p_event_kind: kind,
    p_item_id: payload.item_id ?? null,
    p_request_id: payload.request_id ?? null,
    p_city_id: payload.city_id ?? null,
    p_category: payload.category ?? null,
    p_subcategory: payload.subcategory ?? null,
    p_amount_paise: payload.amount_paise ?? null,
    p_search_query: payload.search_query ?? null,
    p_meta: (payload.meta ?? {}) as Json,
  }).catch(() => {});
}

export async function resolveActiveOffer(asked: { kind: Id; cityId?: Id; category?: Id; subcategory?: Id }) {
  if (!asked.kind) return null;
  const { data } = await rpc('rental_offers_resolve', {
    p_offer_kind: asked.kind,
    p_city_id: asked.cityId || '*',
    p_category: asked.category || '*',
    p_subcategory: asked.subcategory || '*',
  });
  return data?.[0] ?? null;
}

export async function redeemRentalOffer(asked: {
  offerId: Id;
  itemId?: Id;
  requestId?: Id;
  savedPaise?: number;
  meta?: object;
}) {
  if (!asked.offerId) return null;
  const { data } = await rpc('rental_offers_redeem', {
    p_offer_id: asked.offerId,
    p_item_id: asked.itemId ?? null,
    p_request_id: asked.requestId ?? null,
    p_saved_paise: asked.savedPaise ?? 0,
    p_meta: (asked.meta ?? {}) as Json,
  });
  return data;
}
