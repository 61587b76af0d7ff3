import type { Texts } from '@/design/language/text';

export const account = {
  rp_title: { en: 'Choose a new password', hi: 'नया पासवर्ड चुनें' },
  rp_sub: { en: 'From now on you sign in with this one.', hi: 'अब से आप इसी पासवर्ड से साइन इन करेंगे।' },
  rp_new_ph: { en: 'New password', hi: 'नया पासवर्ड' },
  rp_confirm_ph: { en: 'Once more', hi: 'फिर से लिखें' },
  rp_update: { en: 'Save password', hi: 'पासवर्ड सेव करें' },
  rp_rules: { en: 'Your password needs everything in the list.', hi: 'पासवर्ड में ऊपर लिखी हर बात होनी चाहिए।' },
  rp_mismatch: { en: "The two passwords aren't the same.", hi: 'दोनों पासवर्ड एक जैसे नहीं हैं।' },
  rp_update_failed: {
    en: "Couldn't change your password. Please try again.",
    hi: 'पासवर्ड नहीं बदला जा सका। कृपया फिर कोशिश करें।',
  },
  rp_alert_title: { en: 'Your new password is saved', hi: 'नया पासवर्ड सेव हो गया' },
  rp_alert_msg: {
    en: "You're signed in here. Everywhere else you have been signed out.",
    hi: 'आप यहाँ साइन इन हैं। बाकी सब जगह से आपको साइन आउट कर दिया गया है।',
  },

  x2_lost_both_account_help: { en: 'Account help', hi: 'खाता सहायता' },

  x2_set_home_city_prom_which_city_is_home: {
    en: 'Which city is home?',
    hi: 'आपकी होम सिटी कौन-सी है?',
    easy: { en: 'Which is your city?', hi: 'आपका शहर कौन-सा है?' },
  },
  x2_set_home_city_prom_we_never_saved_your_home: {
    en: 'Tell us your city once. You then see its news, jobs, rentals and events.',
    hi: 'हमने आपकी होम सिटी सहेजी नहीं थी। एक बार सेट कर दें — फिर खबरें, नौकरियाँ, किराये और इवेंट आपके असली शहर के दिखेंगे।',
    easy: { en: "You'll see what is going on in your city.", hi: 'आपको अपने शहर की बातें दिखेंगी।' },
  },
} satisfies Texts;
