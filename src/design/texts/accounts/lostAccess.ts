import type { Texts } from '@/design/language/text';

/** The ways back into an account. */
export const lostAccess = {
  lb_hero_title: { en: "Can't get into your account?", hi: 'अपने खाते में नहीं पहुँच पा रहे?' },
  lb_hero_sub: {
    en: "Start with a password reset — it's instant if you still have your email.",
    hi: 'पासवर्ड रीसेट से शुरू करें — अगर आपका ईमेल आपके पास है तो यह तुरंत हो जाता है।',
    easy: { en: 'Get a new password by email.', hi: 'ईमेल से नया पासवर्ड बनाएँ।' },
  },
  lb_step1: { en: 'Still have your email?', hi: 'क्या आपका ईमेल अब भी आपके पास है?' },
  lb_step1_sub: {
    en: "We'll send you a link that takes you straight to setting a new password.",
    hi: 'हम आपको एक लिंक भेजेंगे जो सीधे नया पासवर्ड सेट करने ले जाएगा।',
    easy: { en: 'We send you a link for a new password.', hi: 'हम एक लिंक भेजेंगे। उससे नया पासवर्ड बनाएँ।' },
  },
  lb_email_label: { en: 'Email on your account', hi: 'आपके खाते का ईमेल' },
  lb_send_reset: { en: 'Send reset link', hi: 'रीसेट लिंक भेजें' },
  lb_reset_sent: {
    en: 'Sent. Open the link in your email and the app will let you set a new password.',
    hi: 'भेज दिया। ईमेल में लिंक खोलें और ऐप आपको नया पासवर्ड सेट करने देगा।',
    easy: { en: 'Sent. Open the link in your email.', hi: 'भेज दिया। ईमेल में आया लिंक खोलें।' },
  },
  lb_err_email: { en: 'Enter the email address on your account.', hi: 'अपने खाते का ईमेल पता डालें।' },
  lb_err_send: {
    en: "Couldn't send the link. Check the address and try again.",
    hi: 'लिंक नहीं भेजा जा सका। पता जाँचकर दोबारा कोशिश करें।',
  },
  lb_step2: { en: 'Lost access to your email too?', hi: 'ईमेल तक भी पहुँच नहीं है?' },
  lb_step2_sub: {
    en: 'Then we verify you the slow, careful way. Email our support team with a clear photo of a government-issued ID — Aadhaar, voter ID, passport or driving licence. We match it against the account on file and reply within 48 hours.',
    hi: 'तब हम आपकी पहचान सावधानी से जाँचते हैं। सरकारी पहचान पत्र — आधार, वोटर आईडी, पासपोर्ट या ड्राइविंग लाइसेंस — की साफ़ फ़ोटो के साथ हमारी सपोर्ट टीम को ईमेल करें। हम उसे खाते से मिलाकर 48 घंटे में जवाब देंगे।',
    easy: {
      en: 'Email us a clear photo of your Aadhaar or another ID. We answer within 48 hours.',
      hi: 'अपने आधार या किसी और पहचान पत्र की साफ़ फ़ोटो हमें ईमेल करें। हम 48 घंटे में जवाब देंगे।',
    },
  },
  lb_open_ticket: { en: 'Email support', hi: 'सपोर्ट को ईमेल करें' },
  lb_fineprint: {
    en: "We'll never ask for your password, an OTP, or a payment to restore an account. If anyone does, it isn't us.",
    hi: 'हम कभी आपका पासवर्ड, OTP या खाता बहाल करने के लिए पैसे नहीं माँगते। अगर कोई माँगे, तो वह हम नहीं हैं।',
    easy: { en: 'We never ask for a password, an OTP or money.', hi: 'हम कभी पासवर्ड, OTP या पैसे नहीं माँगते।' },
  },
  lb_mail_fallback_title: { en: 'Contact support', hi: 'सपोर्ट से संपर्क करें' },
} satisfies Texts;
