/*
 * Visits to places: as a visitor, as an owner, and as a guest who has yet to pick a city.
 */
import type { Find, Visits } from '../visit';

/**
 * Found by its name, so the visits don't depend on the id.
 */
const sangam = async (find: Find) => ({
  placeId: await find(`select id from places where place_name = 'Triveni Sangam'`),
});

/**
 * The guest's first tap needs both `^` and `$`: the heading "अपना शहर चुनें" ends in the same
 * words as the button "शहर चुनें".
 */
export const visits: Visits = {
  Discover: { shows: 'Triveni Sangam' },
  DiscoverDetail: [
    { params: sangam, shows: 'Triveni Sangam' },
    { tab: 'Home', params: sangam, shows: 'त्रिवेणी संगम' },
  ],
  PostDiscover: { shows: 'जगह किसकी है?' },
  SubmitCorrection: { params: sangam, shows: 'Triveni Sangam' },
  OwnerDashboard: { as: 'sanjay_kesar@nuvato.test', shows: 'Kirana' },
  DiscoverScreen: {
    as: 'guest',
    tab: 'Discover',
    shows: 'अपना शहर चुनें',
    taps: [
      { on: /^शहर चुनें$/, shows: 'अंडमान और निकोबार' },
      { on: /^प्रयागराज/, shows: 'Triveni Sangam', isFarDown: true },
    ],
  },
};
