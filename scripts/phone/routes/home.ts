import type { Visits } from '../visit';

export const visits: Visits = {
  HomeScreen: { tab: 'Home', shows: 'रोज़ की ज़रूरतें' },
};
