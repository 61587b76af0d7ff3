import type { Texts } from '@/design/language/text';

export const onboarding = {
  ofsx_back: { en: 'Go back', hi: 'पीछे जाएँ' },
  // The other language, in its own script.
  ofsx_txt: { en: 'हिंदी', hi: 'English' },
  x_onboarding_flow_change_language: { en: 'Change language', hi: 'भाषा बदलें' },
  ofsx_leave_sign_up: { en: 'Leave sign-up?', hi: 'साइन अप छोड़ना है?' },
  ofsx_what_you_ve_entered_so: {
    en: "What you've entered so far will be lost.",
    hi: 'आपने अब तक जो भरा है, वह मिट जाएगा।',
  },
  ofsx_stay: { en: 'Stay here', hi: 'यहीं रहें' },
  ofsx_leave: { en: 'Leave', hi: 'छोड़ें' },

  x2_step_identity_tell_us_about_you: { en: 'Tell us about you', hi: 'अपने बारे में बताएँ' },
  x2_step_identity_just_the_basics_you_can: {
    en: 'Just the basics. You can add the rest later.',
    hi: 'बस ज़रूरी बातें। बाकी बाद में जोड़ सकते हैं।',
  },
  x2_step_location_where_do_you_live: { en: 'Where do you live?', hi: 'आप कहाँ रहते हैं?' },
  x2_step_location_your_home_city_decides_the: {
    en: 'Your home city decides the news, jobs, rentals and events you see — and where you count as a local.',
    hi: 'आपकी होम सिटी तय करती है कि आपको कौन-सी खबरें, नौकरियाँ, किराये और इवेंट दिखें — और वहाँ आप लोकल माने जाते हैं।',
    easy: { en: "You'll see what is going on in your city.", hi: 'आपको अपने शहर की बातें दिखेंगी।' },
  },
} satisfies Texts;
