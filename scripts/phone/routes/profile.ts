/*
 * Visits to a person's own profile with its settings and listings, and to the public profile of
 * someone else. ProfileScreen opens in its tab, so targetOf nests it under Main, while the other
 * routes lie above the tabs. The moderator's taps depend on their order: the second presses what
 * the first has brought up, and the fourth what the third has.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  ProfileScreen: [
    {
      tab: 'Profile',
      shows: 'asha_tripathi',
      taps: [
        { on: 'खाता', shows: 'मेरी लिस्टिंग' },
        { on: /^मॉडरेटर/, shows: 'पहचान और संपर्क' },
      ],
    },
    {
      tab: 'Profile',
      as: 'moderator@nuvato.test',
      shows: 'खाता',
      taps: [
        { on: /^मॉडरेटर/, shows: 'शिकायत वाली जगहें' },
        { on: /शिकायत वाली जगहें/, shows: 'शिकायत खारिज' },
        { on: 'सभी चुनें', shows: 'सभी जगहें हटाएँ' },
        { on: 'सभी जगहें हटाएँ', shows: 'सबूत काफ़ी नहीं' },
      ],
    },
  ],
  EditProfile: { shows: '/300' },
  PublicProfile: { params: { userId: '00000000-0000-4000-8000-000000000005' }, shows: 'rahul_mishra' },
  Listings: [
    { shows: 'रिंग लाइट' },
    { params: { module: 'market' }, shows: 'बिके' },
    { params: { module: 'events' }, shows: 'ने देखा' },
    { params: { module: 'news' }, shows: 'दिन बाकी' },
  ],
  SavedRentals: [{ shows: 'को सेव किया' }, { params: { tab: 'jobs' }, shows: '₹' }],
  PrivacySettings: { shows: 'उपयोग का विश्लेषण' },
  AccessibilitySettings: { shows: 'ऐप का रूप' },
};
