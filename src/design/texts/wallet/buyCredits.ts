import type { Texts } from '@/design/language/text';

export const buyCredits = {
  br_buy_nc: { en: 'Buy credits', hi: 'क्रेडिट खरीदें' },
  br_choose_pack: { en: 'Choose a pack', hi: 'पैक चुनें' },
  br_coming_soon: { en: 'Coming soon', hi: 'जल्द आ रहा है' },
  br_coming_soon_body: {
    en: "You can't buy credits yet. Until then you get them with each verification level, and from coupons.",
    hi: 'अभी क्रेडिट खरीदे नहीं जा सकते। तब तक वेरिफ़िकेशन के हर लेवल पर और कूपन से क्रेडिट पाएँ।',
    easy: { en: "You can't buy credits yet.", hi: 'अभी क्रेडिट खरीदे नहीं जा सकते।' },
  },
  brp_failed: { en: "The purchase didn't finish", hi: 'खरीद पूरी नहीं हुई' },
  brp_failed_body: {
    en: 'If you were charged, open this page again and your credits will be added.',
    hi: 'अगर पैसे कटे हैं, तो यह पेज फिर खोलें। आपके क्रेडिट जुड़ जाएँगे।',
  },
  brp_start_failed: { en: "The purchase couldn't start", hi: 'खरीद शुरू नहीं हो सकी' },
  brp_start_failed_body: {
    en: "You haven't been charged. Please try again.",
    hi: 'आपके पैसे नहीं कटे हैं। कृपया फिर कोशिश करें।',
  },
  brp_save: { en: 'Save {n}%', hi: '{n}% बचत' },
  brp_buy_a11y: { en: 'Buy {nc} NC for {price}', hi: '{nc} NC खरीदें, कीमत {price}' },
  brp_note: {
    en: "You pay through your phone's app store. Credits can't be refunded or withdrawn.",
    hi: 'भुगतान आपके फ़ोन के ऐप स्टोर से होगा। क्रेडिट के पैसे न वापस होते हैं, न निकाले जा सकते हैं।',
  },
  brp_unavailable: { en: "The store's prices didn't load.", hi: 'स्टोर से कीमतें नहीं मिल सकीं।' },
  brp_retry: { en: 'Try again', hi: 'फिर कोशिश करें' },
} satisfies Texts;
