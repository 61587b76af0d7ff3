import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    marketplace_field_defs: 'marketplace_listings asks it for every reader',
    marketplace_get_category_schema: "the categories' forms are public",
    marketplace_get_listing_contact: 'answers "locked" to whoever has not paid',
    marketplace_get_listing_detail: 'guests look at listings',
    marketplace_quote: 'the lock shows guests the price',
    marketplace_quote_city: 'the lock shows guests the price',
    marketplace_search_listings: 'guests look at listings',
  },
  ownersView: {
    marketplace_listings: 'shows price, place and locked answers to those who have paid',
    v_admin_dispute_console: 'has rows for admins only',
    v_cohort_retention: 'has rows for admins only',
    v_listing_price_signals: 'rounded figures over several listings',
    market_price_signals: 'not granted: the figures behind it',
    v_premier_sellers: 'a distinction that others see',
    v_trending_per_neighborhood: 'counts views, and names nobody',
    v_user_response_time: 'a figure that buyers see',
  },
  read: {
    marketplace_listings: 'a listing names its seller',
    marketplace_comments: 'questions and answers are public',
    marketplace_ratings: 'ratings are public',
    marketplace_product_ratings: 'ratings are public',
    v_premier_sellers: 'a distinction that others see',
    v_user_response_time: 'a figure that buyers see',
  },
  tells: { marketplace_comments: 'the seller hears of a question, and who asked of the answer' },
  blockedAdd: { user_views: 'only they see where they have looked' },
  changed: {
    'market_listings.view_count': 'a counter',
    'market_listings.report_count': 'a counter',
    'market_listings.offer_count': 'a counter',
  },
  idle: {
    'marketplace_category_pricing.featured_fee_nc': 'no listing can be featured, and the console has no field for it',
  },
} satisfies OpenOnPurpose;
