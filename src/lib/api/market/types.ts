import type { Tables } from '../../database';
import type { MarketplaceFieldDef } from '../../market/listingModel';

export type { MarketplaceFieldDef };

/** An id as a screen may hold it; a missing one is refused before any request. */
export type Id = string | null | undefined;

/** Of a list. Up to 1,000 rows come at once. */
export type Page = { limit?: number; offset?: number };

/** One answer of the category's form, ready to show. */
export type ListingSpecField = {
  id: string;
  label?: string | null;
  hindi_label?: string | null;
  type?: MarketplaceFieldDef['type'];
  value?: string | number | boolean | string[] | null;
  unit?: string | null;
  hindi_words?: MarketplaceFieldDef['hindi_words'] | null;
  icon?: string | null;
  highlight?: boolean;
  /** Withheld until the viewer has paid. */
  masked?: boolean;
};

type Shown = Tables<'marketplace_listings'>;
type Always =
  | ('id' | 'city_id' | 'title' | 'category_id' | 'category_label' | 'type' | 'condition' | 'is_negotiable' | 'images')
  | ('has_map_pin' | 'has_meeting_place' | 'has_phone' | 'is_mine' | 'is_unlocked' | 'status' | 'is_active')
  | ('created_at' | 'updated_at')
  | ('quantity_total' | 'quantity_sold' | 'rating_avg' | 'rating_count' | 'offer_count' | 'view_count');

/** As the reader may see it: price, place and pin are null until paid for. Prices are whole rupees. */
export type Listing = Omit<Shown, Always> & { [Column in Always]: NonNullable<Shown[Column]> } & {
  /** In search results only. */
  card_fields?: ListingSpecField[];
};
/** Of a listing that is gone, only the save is left. */
export type SavedListing = Partial<Listing> & { listing_id: string; saved_at: string };

export type SellerSummary = Pick<
  Tables<'profiles'>,
  | ('id' | 'full_name' | 'avatar_url' | 'verification_level' | 'reputation' | 'home_city_id' | 'email_verified')
  | ('phone_verified' | 'phone_verified_at' | 'aadhaar_verified_at' | 'pan_verified_at' | 'dl_verified_at')
  | ('address_verified_at' | 'verified_seller_until' | 'verified_seller_since')
>;
export type ListingContact = { locked: boolean; phone: string | null; whatsapp: string | null };
export type Quote =
  | {
      ok: true;
      cost_nc: number;
      cost_source: 'category' | 'override';
      listing_fee_nc: number;
      min_photos: number;
      min_verification_level: number;
    }
  | { ok: false; reason: string; message: string };
export type CategoryPricing = Tables<'marketplace_category_pricing'>;

export type ListingDetail = {
  listing: Listing;
  seller: SellerSummary | null;
  viewer: {
    user_id: string | null;
    is_owner: boolean;
    is_unlocked: boolean;
    is_saved: boolean;
    dispute_deadline: string | null;
    /** The talk with the seller, once it is unlocked. */
    my_enquiry: string | null;
    /** The offer in whose chat they go on talking. */
    my_talk: string | null;
    my_offer: Offer | null;
    /** What they have agreed to buy here last, and haven't said to have got. */
    last_deal: Offer | null;
  };
  fields: ListingSpecField[];
  locked_preview: string[];
  contact: ListingContact | null;
  /** What is neither sold nor promised to somebody. */
  units_free: number;
  quote: Quote;
};

export type MarketplaceOfferStatus =
  | ('pending' | 'accepted' | 'meetup_set' | 'completed' | 'declined')
  | ('cancelled' | 'expired' | 'disputed' | 'admin_cancelled');
export type Offer = Omit<Tables<'marketplace_offers'>, 'status'> & { status: MarketplaceOfferStatus };

export type DealPartyProfile = Pick<
  SellerSummary,
  'id' | 'full_name' | 'avatar_url' | 'verification_level' | 'reputation' | 'home_city_id'
>;
export type OfferListingSummary = Pick<
  Listing,
  | ('id' | 'title' | 'images' | 'price_inr' | 'type' | 'status' | 'category_label' | 'subcategory_label' | 'city_id')
  | ('category_id' | 'is_negotiable' | 'payment_mode')
>;
export type OfferListRow = Offer & {
  marketplace_listings: OfferListingSummary | null;
  _listing_id: string;
  buyer_profile: DealPartyProfile | null;
  seller_profile: DealPartyProfile | null;
  /** The newest first. */
  marketplace_disputes: MarketDispute[];
  /** The buyer's word on the thing itself. */
  marketplace_product_ratings: { id: string } | null;
};

export type MarketDispute = Tables<'marketplace_disputes'>;
