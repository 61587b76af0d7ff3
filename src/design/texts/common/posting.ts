import type { Texts } from '@/design/language/text';

/** The sheet behind the Post button. */
export const posting = {
  // These three are titles: short enough for one line of very large letters.
  psox_what_are_you_posting: { en: 'What to post?', hi: 'क्या पोस्ट करें?' },
  psox_jobs_title: { en: 'Hire or work?', hi: 'काम दें या करें?' },
  evf_post_how: { en: 'Whose event?', hi: 'इवेंट किसका है?' },
  psox_fees_shown_before_you_start: {
    en: 'You see every fee before you start.',
    hi: 'हर फ़ीस शुरू करने से पहले दिखती है।',
  },
  psox_needs_level_verify: { en: 'Needs Level {need}: verify first', hi: 'लेवल {need} चाहिए: पहले वेरिफ़ाई करें' },

  psox_rent_out: { en: 'Rent something out', hi: 'किराये पर दें' },
  psox_sell: { en: 'Sell something', hi: 'कुछ बेचें' },
  psox_hire: { en: 'Hire someone', hi: 'काम पर रखें' },
  psox_add_event: { en: 'Add an event', hi: 'इवेंट जोड़ें' },
  psox_add_place: { en: 'Add a place', hi: 'जगह जोड़ें' },
  psox_report_news: { en: 'Report city news', hi: 'शहर की खबर दें' },

  psox_hire_gig: { en: 'Hire for a short job', hi: 'छोटे काम के लिए बुलाएँ' },
  psox_hire_gig_sub: { en: 'A few hours, a day, one task', hi: 'कुछ घंटे, एक दिन या कोई एक काम' },
  psox_hire_regular: { en: 'Hire a regular employee', hi: 'पक्की नौकरी पर रखें' },
  psox_hire_regular_sub: { en: 'A steady job with a monthly salary', hi: 'हर महीने तनख्वाह वाली नौकरी' },
  psox_offer_work: { en: 'Offer your work', hi: 'अपना काम दिखाएँ' },
  psox_work_sub: { en: 'Let people who need help find you', hi: 'ताकि काम देने वाले आपको ढूँढ सकें' },
  evf_mode_scout: { en: "Someone else's event", hi: 'किसी और का इवेंट' },
  evf_mode_scout_sub: { en: 'Tell the city about it', hi: 'शहर को इसके बारे में बताएँ' },
  evf_mode_owner: { en: 'My own event', hi: 'मेरा अपना इवेंट' },
  evf_mode_owner_fee: { en: 'Posting fee: {fee}', hi: 'पोस्ट करने की फ़ीस: {fee}' },
  evf_mode_owner_nofee: { en: 'You see the fee before you post', hi: 'पोस्ट करने से पहले फ़ीस दिखेगी' },
  psox_share_thought: { en: 'Share a thought', hi: 'अपनी बात कहें' },
} satisfies Texts;
