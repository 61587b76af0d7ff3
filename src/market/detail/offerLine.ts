import { findText } from '@/design/texts/market';
import { formatRupees } from '@/lib/values/numbers';
import type { MyOffer } from './useListingContact';

/** "₹4,000 ×3 · Pending" */
export function offerLine({ offered_price_inr, quantity, status }: MyOffer, lang: string) {
  const word = findText(`mm_st_${status}`, lang) ?? status.replace(/_/g, ' ');
  return `${formatRupees(offered_price_inr)}${quantity > 1 ? ` ×${quantity}` : ''} · ${word}`;
}
