import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: {
    app_search: 'guests search the city; the index holds only what may be read without paying',
    app_search_log: "a guest's searches are counted, and never become popular terms",
  },
  changed: { search_log: "a guest's search is a row of nobody's" },
} satisfies OpenOnPurpose;
