import type { Visits } from '../visit';

export const visits: Visits = {
  ProfileScreen: { tab: 'Profile', shows: 'asha_tripathi' },
  AccessibilitySettings: { shows: 'ऐप का रूप' },
};
