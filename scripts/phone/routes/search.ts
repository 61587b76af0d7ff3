import type { Visits } from '../visit';

export const visits: Visits = {
  // The search is no route: it covers the home feed.
  HomeScreen: {
    tab: 'Home',
    shows: 'लोग, जगहें, चीज़ें खोजें',
    taps: [
      { on: 'लोग, जगहें, चीज़ें खोजें', shows: 'प्रयागराज में लोकप्रिय' },
      { on: 'बाइक', shows: /\d+ नतीजे/ },
    ],
  },
  // This phone reaches no speech service, so it gets the ordinary form.
  EasyPost: { params: { module: 'market' }, leadsTo: 'AddListing', shows: /फ़ोटो/ },
};
