/*
 * Visits to the marketplace: browsing, one thing for sale, the chat about an offer, the lists of
 * someone who sells or buys, and the form for a new listing. visits.ts makes each entry of a list
 * a visit of its own, with its own person and params. Taps run in order, and each waits for its
 * words, so a later tap can press what an earlier one has opened.
 */
import type { Visits } from '../visit';

/**
 * Written out, not looked up by a query, so the seed must keep this listing under this very id.
 */
const bed = { id: '48000000-0000-4000-8000-000000000001' };

export const visits: Visits = {
  Marketplace: { shows: /\d+ चीज़ें उपलब्ध/, taps: [{ on: /^कोई भी कीमत/, shows: '₹10,000 तक' }] },
  MarketplaceDetail: [
    { params: bed, shows: 'शीशम का डबल बेड' },
    {
      as: 'ritu_saxena@nuvato.test',
      params: { id: '48000000-0000-4000-8000-000000000005' },
      shows: 'Chat with the seller',
      taps: [
        { on: 'Chat with the seller', shows: /^Offer$/ },
        { on: /^Offer$/, shows: 'How will you pay?' },
      ],
    },
  ],
  MarketplaceChat: [
    {
      as: 'ritu_saxena@nuvato.test',
      params: { offerId: '48000000-0000-4000-8001-000000000003' },
      shows: 'शाम को कभी भी',
    },
    {
      as: 'thomas_dsouza@nuvato.test',
      params: { offerId: '48000000-0000-4000-8001-000000000001' },
      shows: 'क्या यह अभी भी है?',
      taps: [{ on: /^(Counter|अपना दाम दें)$/, shows: '+500' }],
    },
  ],
  MarketplaceManagement: [
    { as: 'ritu_saxena@nuvato.test', shows: 'शीशम का डबल बेड' },
    { as: 'thomas_dsouza@nuvato.test', params: { initialTab: 'disputes' }, shows: 'दो किताबें कम हैं' },
    { as: 'ritu_saxena@nuvato.test', params: { initialTab: 'saved' }, shows: 'DSLR कैमरा, दो लेंस' },
    { as: 'ritu_saxena@nuvato.test', params: { initialTab: 'enquiries' }, shows: 'a spare one in the bag' },
  ],
  AddListing: {
    params: { prefill: { categoryId: 'furniture_decor' } },
    shows: 'किससे बना है',
  },
};
