import type { Texts } from '@/design/language/text';

/** What items of all kinds share: their page while there is nothing on it, their contacts, the sheet after posting. */
export const items = {
  state_empty_title: { en: 'Nothing here yet', hi: 'यहाँ अभी कुछ नहीं है' },
  dt_missing_title: { en: 'This is no longer here', hi: 'यह अब यहाँ नहीं है' },
  dt_missing_body: {
    en: 'It was taken down, or its time is over.',
    hi: 'इसे हटा दिया गया है, या इसका समय पूरा हो गया है।',
  },
  dt_failed_title: { en: "This didn't load", hi: 'यह लोड नहीं हो पाया' },
  dt_failed_body: {
    en: 'Check your internet connection and try again.',
    hi: 'अपना इंटरनेट कनेक्शन जाँचें और फिर कोशिश करें।',
  },
  rd_go_back: { en: 'Go back', hi: 'पीछे जाएँ' },

  nd_context_title: { en: 'Good to know', hi: 'यह भी जान लें' },

  itx_sign_in_to_save: { en: 'Sign in to save this.', hi: 'सेव करने के लिए साइन इन करें।' },
  itx_save_failed: { en: "This couldn't be saved. Try again.", hi: 'यह सेव नहीं हो पाया। फिर कोशिश करें।' },

  taken_down_support: {
    en: 'Our team has removed this. If you think it is a mistake, write to support.',
    hi: 'इसे हमारी टीम ने हटाया है। गलती लगे, तो सपोर्ट को लिखें।',
  },
  refused_post_again: { en: 'Is it real? Post it again.', hi: 'असली है? फिर से पोस्ट करें।' },
  refused_check_id: {
    en: "Is it real? Post it again. Once your ID is checked, a few votes can't refuse it.",
    hi: 'असली है? फिर से पोस्ट करें। आपकी पहचान की जाँच हो जाए, तो कुछ लोगों के वोट इसे रोक नहीं पाएँगे।',
    easy: {
      en: 'Is it real? Post it again. Get your ID checked first.',
      hi: 'असली है? पहले पहचान की जाँच कराएँ, फिर दोबारा पोस्ट करें।',
    },
  },

  status_live: { en: 'Live', hi: 'चालू' },
  status_expiring: { en: 'Ending soon', hi: 'जल्द खत्म' },
  status_paused: { en: 'Paused', hi: 'रुकी हुई' },
  status_closed: { en: 'Closed', hi: 'बंद' },

  pe_whatsapp: { en: 'WhatsApp', hi: 'WhatsApp' },
  cbox_could_not_open: { en: "That didn't open", hi: 'यह खुल नहीं पाया' },
  cbox_that_app_isn_t_available: {
    en: "The app for it isn't on this phone.",
    hi: 'इसके लिए जो ऐप चाहिए, वह इस फ़ोन में नहीं है।',
  },

  prof_copied: { en: 'Copied', hi: 'कॉपी हो गया' },
  x_share_sheet_link_copied_to_clipboard: { en: 'The link is copied.', hi: 'लिंक कॉपी हो गया।' },

  ps_live_title: { en: "It's posted!", hi: 'पोस्ट हो गई!' },
  ps_live_body: { en: 'Everyone in your city can see it now.', hi: 'अब आपके शहर में सब इसे देख सकते हैं।' },
  ps_review_title: { en: 'Sent for review', hi: 'जाँच के लिए भेज दी गई' },
  ps_review_body: {
    en: "People from your city check it first. Then it's visible to everyone.",
    hi: 'पहले आपके शहर के लोग इसे जाँचेंगे। फिर यह सबको दिखेगी।',
    easy: { en: 'It is checked first. Then everyone sees it.', hi: 'पहले जाँच होगी। फिर सबको दिखेगी।' },
  },
  ps_view: { en: 'See my post', hi: 'मेरी पोस्ट देखें' },
  ps_mine: { en: 'All my posts', hi: 'मेरी सभी पोस्ट' },
  ps_done: { en: 'Done', hi: 'हो गया' },
  ps_earlier_title: { en: "It's posted already", hi: 'यह पहले ही पोस्ट हो चुकी है' },
  ps_earlier_body: {
    en: 'Your first try got through after all. Nothing was posted or paid twice, and what you changed since is not in it.',
    hi: 'आपकी पहली कोशिश में ही पोस्ट हो गई थी। न दोबारा पोस्ट हुई, न दोबारा पैसे कटे। उसके बाद के बदलाव इसमें नहीं हैं।',
    easy: {
      en: 'It was posted at your first try. Your later changes are not in it.',
      hi: 'पहली बार में ही पोस्ट हो गई थी। बाद के बदलाव इसमें नहीं हैं।',
    },
  },
  ps_wait_meanwhile: { en: 'You can fill in the form meanwhile.', hi: 'तब तक आप फ़ॉर्म भर सकते हैं।' },
  ps_post_free: { en: 'Post it for free', hi: 'मुफ़्त में डालें' },
  ps_verify_bonus: { en: 'Verify to Level 2: {n} NC for you', hi: 'लेवल 2 वेरिफ़ाई करें: {n} NC पाएँ' },
  ps_short_stays: { en: 'What you have written stays here.', hi: 'आपका लिखा यहीं रहेगा।' },
  ps_short_buy: { en: 'Buy credits', hi: 'क्रेडिट खरीदें' },
  ps_unsure_title: { en: 'No answer came', hi: 'जवाब नहीं आया' },
  ps_unsure_body: {
    en: 'It may be live already: look in {list}.',
    hi: 'हो सकता है यह पोस्ट हो चुकी हो: "{list}" में देखें।',
  },
  ps_unsure_again: {
    en: "If you press the button here again, it's neither posted nor paid twice.",
    hi: 'यहीं से दोबारा भेजने पर न दो बार पोस्ट होगी, न दो बार पैसे कटेंगे।',
    easy: { en: 'You can press the button again.', hi: 'आप बटन फिर दबा सकते हैं।' },
  },
  ps_left_body: {
    en: 'It had been sent before you left. You find it in {list}.',
    hi: 'आपके जाने से पहले ही यह भेजी जा चुकी थी। "{list}" में देखें।',
  },
  od_title: { en: 'My places', hi: 'मेरी जगहें' },
  od_just_now: { en: 'Just now', hi: 'अभी' },
} satisfies Texts;
