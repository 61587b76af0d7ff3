/*
 * Visits to the identity checks. What shows depends on who is signed in, as the seed leaves each
 * person at another point: one has 1 of 3 reviews done, another reads of glare on the card.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  VerifyAccount: [
    {
      as: 'pooja_gupta@nuvato.test',
      params: { focusLevel: 2 },
      shows: 'फ़ोटो धुँधली है',
      taps: [{ on: 'नाम और पता', shows: 'pooja_gupta@nuvato' }],
    },
    { as: 'deepak_maurya@nuvato.test', tab: 'Wallet', shows: 'deepak_maurya@nuvato.test' },
  ],
  VerifyDigiLocker: { params: { docType: 'dl' }, shows: 'अभी कोई अनुरोध नहीं है' },
  PanVerification: [
    { as: 'farheen_k@nuvato.test', tab: 'Wallet', shows: '1 of 3 reviews complete' },
    { as: 'neha_agarwal@nuvato.test', tab: 'Wallet', shows: 'कार्ड पर चमक है' },
  ],
};
