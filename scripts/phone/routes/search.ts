import type { Visits } from '../visit';

export const visits: Visits = {
  // This phone reaches no speech service, so it gets the ordinary form.
  EasyPost: { params: { module: 'market' }, leadsTo: 'AddListing', shows: /फ़ोटो/ },
};
