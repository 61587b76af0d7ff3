/*
 * Visits to the rental screens, from the side of the owner, of the one who rents and of the
 * default resident. Items and requests are looked up in the seeded database when a visit is
 * walked, so a missing row fails that visit alone.
 */
import type { Find, Visits } from '../visit';

/**
 * find answers the first row only. Without the `order by`, the database could put a different item
 * first on another run.
 */
const free = async (find: Find) => ({
  id: await find(`select id from v_rental_items_card where is_available_now and pricing_unit = 'day' order by id`),
});

const OWNER = 'vikram_singh@nuvato.test';
/**
 * Takes the status now and `find` later, when targetOf has a database to ask.
 */
const requestIn = (status: string) => (find: Find) => find(`select id from rental_requests where status = '${status}'`);
const chatIn = (status: string) => async (find: Find) => ({ openChatRequestId: await requestIn(status)(find) });

export const visits: Visits = {
  Rentals: { shows: /\d+ लिस्टिंग/, taps: [{ on: /^कोई भी कीमत/, shows: '₹1,000/दिन तक' }] },
  RentalDetail: { params: free, shows: 'रोज़ का किराया', taps: [{ on: /^कमेंट/, shows: /^कमेंट$/ }] },
  AddRental: { shows: 'आप क्या किराये पर दे रहे हैं?', taps: [{ on: 'घर / PG / फ़्लैट', shows: 'PG / हॉस्टल का कमरा' }] },
  RentalManagement: [
    { as: OWNER, params: { initialTab: 'incoming' }, shows: 'Swati Bajpai' },
    { as: OWNER, params: chatIn('pending'), shows: /किराये का अनुरोध|Rental request opened/ },
  ],
  MyRentals: { as: 'swati_bajpai@nuvato.test', shows: 'Vikram Singh' },
  ActiveRental: { as: OWNER, shows: 'Swati Bajpai' },
  RentalDispute: { as: OWNER, shows: 'टेंट में रात भर पानी टपकता रहा।' },
  RentalChat: {
    as: OWNER,
    // The request goes in under `requestId`, yet the walk waits for RentalManagement, as the route
    // only leads on to it.
    params: async (find) => ({ requestId: await requestIn('approved')(find) }),
    leadsTo: 'RentalManagement',
    shows: /डिपॉज़िट की याद दिलाएँ|Send deposit reminder/,
  },
};
