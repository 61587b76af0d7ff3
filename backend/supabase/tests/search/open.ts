/*
 * Lists what the search leaves open to guests or to people on hold, and which views and changes
 * look like gaps but are meant, each with its reason. `satisfies` checks the shape and keeps the
 * literal keys.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    app_search: 'guests search the city; the index holds only what may be read without paying',
    discover_search: 'guests search the places that they may list; the rows come from the masking view',
    app_search_log: "a guest's searches are counted, and never become popular terms",
  },
  ownersView: {
    popular_searches: 'not granted: what was searched for, without who',
    search_word_shares: 'not granted: how common each word is',
  },
  again: { search_log: 'only statistics' },
  onHoldAdd: { search_log: 'they still look around' },
  changed: { search_log: "a guest's search is a row of nobody's" },
} satisfies OpenOnPurpose;
