import { findText } from '@/design/texts/market';
import { totalLabel } from '../deals/dealFacts';
import type { MyOffer } from './useListingContact';

/** "₹4,000 · 3 units · Pending" */
export function offerLine({ offered_price_inr, quantity, status }: MyOffer, lang: string) {
  const word = findText(`mm_st_${status}`, lang) ?? status.replace(/_/g, ' ');
  return `${totalLabel(offered_price_inr, quantity, lang)} · ${word}`;
}
