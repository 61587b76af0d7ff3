/*
 * Visits to the main screen and to its tabs by name. Main comes three times, so each of its taps
 * starts from a fresh reset, not on top of what another has opened.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  Main: [
    { shows: 'प्रयागराज', taps: [{ on: 'शहर बदलें', shows: 'अंडमान और निकोबार' }] },
    { shows: 'प्रयागराज', taps: [{ on: /^सूचना/, shows: 'आपकी पहचान की जाँच हो गई' }] },
    { shows: 'प्रयागराज', taps: [{ on: /पोस्ट/, shows: 'कुछ बेचें' }] },
  ],
  Home: { shows: 'प्रयागराज' },
  Feed: { leadsTo: 'HomeScreen', shows: 'प्रयागराज' },
  Wallet: { leadsTo: 'WalletScreen', shows: 'प्रयागराज' },
  Profile: { leadsTo: 'ProfileScreen', shows: 'asha_tripathi' },
};
