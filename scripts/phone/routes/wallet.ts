/*
 * Visits to the wallet, the two steps of a withdrawal, the credits and the terms.
 */
import type { Visits } from '../visit';

/**
 * The amounts for the bank details are handed over ready-made and have to agree: 95 percent of 999
 * is 949.05, given as 949, and 999 - 949 leaves 50 for the pool.
 */
export const visits: Visits = {
  WalletScreen: {
    tab: 'Wallet',
    shows: 'का इस महीने का रिवॉर्ड पूल',
    taps: [{ on: 'मेरी कमाई', shows: 'कुल रिवॉर्ड पूल' }],
  },
  WithdrawRequest: { tab: 'Wallet', shows: 'asha.tripathi@testbank' },
  WithdrawBankDetails: {
    tab: 'Wallet',
    params: {
      amountInr: 999,
      payoutInr: 949,
      poolReturnInr: 50,
      redemptionPercent: 95,
      holdDays: 30,
      profile: { full_name: 'Asha Tripathi' },
    },
    shows: '₹949',
    taps: [{ on: 'बैंक चुनें', shows: 'State Bank of India' }],
  },
  BuyCredits: { shows: 'जल्द आ रहा है' },
  TermsAndConditions: { as: 'guest', shows: 'भारत की अदालतें' },
};
