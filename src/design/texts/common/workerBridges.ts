import type { Texts } from '@/design/language/text';

/** The workers that are suggested below a place, an event, a rental or a listing. */
export const workerBridges = {
  jcd_fit_worker: { en: 'Worker', hi: 'कामगार' },
  wb_title: { en: 'Workers nearby', hi: 'पास के कामगार' },
  wb_new: { en: 'new', hi: 'नए' },
  wb_feature: { en: 'connecting with nearby workers', hi: 'पास के कामगारों से बात' },
  wb_failed: { en: "The chat couldn't be opened. Please try again.", hi: 'चैट नहीं खुल सकी। फिर कोशिश करें।' },
} satisfies Texts;
