export const createNews = {
  cnx_remove_photo: { en: 'Remove photo', hi: 'फ़ोटो हटाएँ' },
  cnx_remove_video: { en: 'Remove video', hi: 'वीडियो हटाएँ' },
  cnx_pick_failed: {
    en: 'This file could not be opened. Please pick another one.',
    hi: 'यह फ़ाइल खुल नहीं सकी। कृपया दूसरी चुनें।',
  },
  cnx_press_again: {
    en: 'Your news is already up. Press Post again to add the missing photos or video.',
    hi: 'आपकी खबर लग चुकी है। बाकी फ़ोटो या वीडियो जोड़ने के लिए फिर से पोस्ट दबाएँ।',
  },
};
