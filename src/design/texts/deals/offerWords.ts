import type { Texts } from '@/design/language/text';

/** An offer's statuses and events, which the inbox names too. */
export const offerWords = {
  mm_st_pending: { en: 'Pending', hi: 'जवाब बाकी' },
  mm_st_accepted: { en: 'Accepted', hi: 'मंज़ूर' },
  mm_st_meetup_set: { en: 'Meetup set', hi: 'मिलना तय' },
  mm_st_completed: { en: 'Completed', hi: 'पूरा हुआ' },
  mm_st_declined: { en: 'Declined', hi: 'अस्वीकार', easy: { en: 'Declined', hi: 'मंज़ूर नहीं हुआ' } },
  mm_st_cancelled: { en: 'Cancelled', hi: 'रद्द' },
  mm_st_expired: { en: 'Expired', hi: 'समय खत्म' },
  mm_st_disputed: { en: 'Disputed', hi: 'विवाद में' },
  mm_st_admin_cancelled: { en: 'Cancelled by Nuvato', hi: 'Nuvato ने रद्द किया' },
  mc_event_offer_opened: { en: 'Offer opened', hi: 'ऑफ़र बना' },
  mc_event_counter: { en: 'Counter offer', hi: 'काउंटर ऑफ़र', easy: { en: 'A new price', hi: 'नया दाम' } },
  mc_event_accept: { en: 'Offer accepted', hi: 'ऑफ़र मंज़ूर' },
  mc_event_decline: { en: 'Offer declined', hi: 'ऑफ़र अस्वीकार', easy: { en: 'Offer declined', hi: 'ऑफ़र मंज़ूर नहीं हुआ' } },
  mc_event_meetup_set: { en: 'Meetup set', hi: 'मिलना तय' },
  mc_event_deposit_promised: {
    en: 'Deposit promised',
    hi: 'जमा का वादा',
    easy: { en: 'Deposit promised', hi: 'डिपॉज़िट देने का वादा' },
  },
  mc_event_handoff: { en: 'Item handed over', hi: 'हैंडओवर', easy: { en: 'Item handed over', hi: 'सामान मिल गया' } },
  mc_event_complete: { en: 'Deal complete', hi: 'डील पूरी', easy: { en: 'Deal complete', hi: 'सौदा पूरा हुआ' } },
  mc_event_cancel: { en: 'Cancelled', hi: 'रद्द' },
  mc_event_refund: { en: 'Refund', hi: 'रिफंड', easy: { en: 'Money back', hi: 'पैसे वापस' } },
  mc_event_advance_committed: {
    en: 'Advance promised',
    hi: 'अग्रिम वादा',
    easy: { en: 'Advance promised', hi: 'एडवांस देने का वादा' },
  },
  mc_event_advance_acked: {
    en: 'Advance received',
    hi: 'अग्रिम मिला',
    easy: { en: 'Advance received', hi: 'एडवांस मिला' },
  },
  mc_event_advance_returned: {
    en: 'Advance returned',
    hi: 'अग्रिम वापस',
    easy: { en: 'Advance returned', hi: 'एडवांस वापस' },
  },
  mc_event_admin_note: { en: 'Admin note', hi: 'एडमिन सूचना' },
  mc_event_system: { en: 'Update', hi: 'सूचना' },
  mc_ended_expired: { en: 'Offer expired', hi: 'ऑफ़र का समय खत्म' },
  mm_new_enquiry: { en: 'New enquiry', hi: 'नई पूछताछ' },
  mm_buyer: { en: 'Buyer', hi: 'खरीदार' },
  mm_seller: { en: 'Seller', hi: 'विक्रेता' },
} satisfies Texts;
