/*
 * Declares what the events part of the database leaves open, each entry with a short reason.
 * Entries are grouped by the kind of access: what guests may call, which views and tables may be
 * read, what may still be added, which counters change. Keys are database names, with a column
 * written as table.column, so renaming a function, table or column means changing its key here
 * too. The object is plain data and runs nothing.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

/**
 * Checking with satisfies makes a misshapen entry a type error, yet keeps the exact keys in the
 * exported type.
 */
export default {
  guestsCall: {
    event_list_live: "guests see a city's events",
    event_neighborhood_counts: 'how many events are on where',
    event_get_feed_by_preferences: 'guests see events on the home feed',
    event_get_personalized_feed: 'guests see events on the home feed',
    event_get_feed_review_cards: 'guests see on the home feed what waits for votes',
    event_get_review_queue: 'guests see what waits for votes',
    event_get_unlock_fee: 'a price',
    event_owner_fee_quote: 'a price',
    event_owner_post_fee: 'a price',
    is_free_event_thread: 'the policy of the comments asks it',
    author_name: 'a column of a comment',
    my_like: 'a column of a comment',
  },
  ownersView: {
    events: 'shows contacts to those who have paid',
    event_enrichments: 'shows a suggested description to those who have paid',
    event_reviews: 'says what the own votes did to the own reputation',
    event_report_votes: "shows a city's staff each other's votes",
    event_enrichment_votes: "shows a city's staff each other's votes",
  },
  read: {
    events: 'an event names who posted it',
    event_comments: 'the first two threads are free to read',
    event_enrichments: "an event's page lists its corrections",
  },
  blockedAdd: {
    event_visits: 'a counter',
    event_review_skips: 'only they see it',
    event_rsvps: 'the organiser sees a number',
  },
  onHoldAdd: { event_preferences: 'their own settings' },
  call: {
    event_cast_review: 'votes decide over events',
  },
  changed: {
    'city_events.view_count': 'a counter',
    'city_events.save_count': 'a counter',
    'city_events.share_count': 'a counter',
    'city_events.report_count': 'a counter',
    'city_events.rsvp_count': 'a counter',
    'city_events.interested_count': 'a counter',
    'city_events.feed_score': 'follows from the counters',
    'event_comments.like_count': 'a counter',
  },
} satisfies OpenOnPurpose;
