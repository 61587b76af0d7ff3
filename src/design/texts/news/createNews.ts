/**
 * Words for posting city news: trouble with a picked file, the reasons a post is refused, and a
 * post whose media is still missing. Names in braces are filled in by the caller and must be
 * spelled alike in both languages; with `used` 3 and `cap` 3 the English reads "You have posted 3
 * times today. The daily limit is 3." `cnx_press_again` is for news that is already up, so its
 * second press must add media and not post the news twice.
 */
export const createNews = {
  cnx_remove_video: { en: 'Remove video', hi: 'वीडियो हटाएँ' },
  cnx_pick_failed: {
    en: 'This file could not be opened. Please pick another one.',
    hi: 'यह फ़ाइल खुल नहीं सकी। कृपया दूसरी चुनें।',
  },
  cnx_refused_verification_required: {
    en: 'Verification Level {level} is needed to post city news.',
    hi: 'खबर देने के लिए लेवल {level} का वेरिफ़िकेशन चाहिए।',
  },
  cnx_refused_home_city_only: {
    en: 'City news can only be posted in your home city.',
    hi: 'आप केवल अपने शहर की खबर दे सकते हैं।',
  },
  cnx_refused_daily_limit: {
    en: 'You have posted {used} times today. The daily limit is {cap}.',
    hi: 'आज आप {used} पोस्ट कर चुके हैं। एक दिन में {cap} ही हो सकती हैं।',
  },
  cnx_refused_account_cannot_post_news: {
    en: 'This account cannot post city news.',
    hi: 'यह खाता खबर नहीं दे सकता।',
  },
  cnx_refused_missing_fields: {
    en: 'Missing required fields (title, tag, category, description).',
    hi: 'हेडलाइन, श्रेणी या जानकारी बाकी है।',
  },
  cnx_press_again: {
    en: 'Your news is already up. Press Post again to add the missing photos or video.',
    hi: 'आपकी खबर लग चुकी है। बाकी फ़ोटो या वीडियो जोड़ने के लिए फिर से पोस्ट दबाएँ।',
  },
};
