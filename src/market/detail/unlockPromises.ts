import { at, atf } from '@/design/texts/market';
import type { ListingPage } from './useListingContact';

type Listing = Pick<ListingPage['listing'], 'price_band' | 'has_phone' | 'has_meeting_place' | 'has_map_pin'>;

/** What an unlock opens, beside the form's locked answers: only what the seller has given. */
export function unlockPromises(listing: Listing, lang: string, levelForContact: number | null = null): string[] {
  const contact = [
    listing.has_phone && at('md_unlock_phone', lang),
    listing.has_meeting_place && at('md_unlock_place', lang),
    listing.has_map_pin && at('mdsx_exact_address_map_pin', lang),
  ].filter((what) => what !== false);
  return [
    ...(listing.price_band ? [at('md_unlock_b1', lang)] : []),
    at('md_unlock_b2', lang),
    ...contact.map((what) => (levelForContact ? atf('md_unlock_later', lang, { what, level: levelForContact }) : what)),
  ];
}
