import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    discover_get_review_queue: 'guests see on the home feed what waits for votes',
    discover_neighborhood_counts: 'guests look at places',
    is_open_at: 'discover_places asks it for every reader',
    place_normal_fees: 'the lock shows guests the price',
  },
  ownersView: {
    discover_places: 'shows contacts to those who have paid',
  },
  read: {
    discover_places: 'a live place names who posted it',
  },
  changed: {
    'places.view_count': 'a counter',
    'places.save_count': 'a counter',
    'places.share_count': 'a counter',
    'places.feed_score': 'follows from the counters',
  },
  call: {
    discover_cast_vote: 'votes decide over places',
  },
  idle: {
    'discover_categories.max_photos_general': 'the form has one limit for all, and the console no field for this one',
    'discover_categories.max_photos_owner': 'the same',
    'discover_categories.max_videos_general': 'the same',
    'discover_categories.max_videos_owner': 'the same',
  },
} satisfies OpenOnPurpose;
