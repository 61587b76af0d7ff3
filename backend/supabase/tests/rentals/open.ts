import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    rentals_browse: 'guests browse rentals',
    rentals_item_detail: 'leaves out what the caller has not unlocked',
    rentals_get_units: "a listing's unit types are free to see",
    rentals_category_schema: 'the catalogue',
    rental_chat_resolve_flow: 'the catalogue',
    rental_fee: 'a price',
    rental_quoted_fee: 'a price',
    rental_get_pricing: 'a price',
    rentals_get_publish_price: 'a price',
    rentals_get_relist_price: 'a price',
    rentals_get_unlock_price: 'a price',
  },
  ownersView: {
    rental_listings: 'not granted: what the next two are made of',
    v_rental_items_card: 'live listings, without their paid details',
    v_rental_item_inventory: 'counts who waits, and names nobody',
    rental_capacity: 'not granted: what rental_availability is made of',
    rental_full_days: 'not granted: what rental_availability is made of',
    rental_availability: 'the days that are booked, but not by whom',
  },
  read: {
    v_rental_items_card: 'a listing names its owner',
    v_rental_items_teaser: 'a listing names its owner',
    rental_comments: 'comments are public',
    rental_person_ratings: 'scores are public',
    rental_product_ratings: 'scores are public',
  },
  changed: {
    rental_events: 'a log, whose rows name nobody without consent',
    'rental_offers.redemptions': 'a counter',
  },
} satisfies OpenOnPurpose;
