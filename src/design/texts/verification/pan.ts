import type { Texts } from '@/design/language/text';

/** The PAN that the first withdrawal waits for. */
export const pan = {
  x_pan_verification_pan_verification: { en: 'PAN verification', hi: 'PAN वेरिफ़िकेशन' },
  x_pan_verification_one_time_step_before_your: {
    en: 'One-time step before your first payout',
    hi: 'पहले भुगतान से पहले एक बार का कदम',
    easy: { en: 'Only once', hi: 'सिर्फ़ एक बार' },
  },
  x_pan_verification_indian_tax_rules_require_a: {
    en: "Indian tax rules require a PAN on record before we can transfer earnings to your bank. You'll never be asked again.",
    hi: 'भारतीय टैक्स नियमों के अनुसार कमाई आपके बैंक में भेजने से पहले PAN दर्ज होना ज़रूरी है। यह आपसे दोबारा कभी नहीं पूछा जाएगा।',
    easy: {
      en: 'We need your PAN to send money to your bank. Only once.',
      hi: 'बैंक में पैसे भेजने के लिए आपका PAN चाहिए। सिर्फ़ एक बार।',
    },
  },
  x_pan_verification_your_pan_ending: { en: 'Your PAN ending', hi: 'आपका PAN, जिसके आख़िरी अंक' },
  x_pan_verification_was_submitted_on: { en: 'was submitted on', hi: 'हैं, जमा हुआ' },
  x_pan_verification_moderators_in_your_city_are: {
    en: '. Moderators in your city are reviewing it now.',
    hi: 'को। आपके शहर के मॉडरेटर अभी इसकी जाँच कर रहे हैं।',
  },
  x_pan_verification_of_reviews_complete: {
    en: '{v} of {quorum_required} reviews complete',
    hi: '{quorum_required} में से {v} जाँच पूरी',
  },
  x_pan_verification_we_ll_send_you_a: {
    en: "We'll send you a notification the moment it's decided. Nothing else is needed from you.",
    hi: 'फ़ैसला होते ही हम आपको सूचना भेजेंगे। आपको और कुछ नहीं करना है।',
    easy: { en: 'We will tell you.', hi: 'फ़ैसला होते ही हम बताएँगे।' },
  },
  x_pan_verification_refresh_status: { en: 'Refresh status', hi: 'स्थिति ताज़ा करें' },
  x_pan_verification_pan_verified: { en: 'PAN verified', hi: 'PAN वेरिफ़ाई हो गया' },
  x_pan_verification_pan_ending: { en: 'PAN ending', hi: 'PAN, आख़िरी अंक' },
  x_pan_verification_is_on_record_you_can: {
    en: 'is on record. You can withdraw your earnings — no further verification needed.',
    hi: 'दर्ज है। आप अपनी कमाई निकाल सकते हैं — और वेरिफ़िकेशन की ज़रूरत नहीं।',
  },
  x_pan_verification_continue_to_withdraw: { en: 'Continue to withdraw', hi: 'निकासी पर आगे बढ़ें' },
  x_pan_verification_fix_the_issue_above_and: {
    en: "Fix the issue above and submit again below — there's no limit on re-tries.",
    hi: 'ऊपर की समस्या ठीक करें और नीचे फिर से जमा करें — कितनी भी बार कोशिश कर सकते हैं।',
  },
  x_pan_verification_your_pan: { en: 'Your PAN', hi: 'आपका PAN' },
  x_pan_verification_10_characters_5_letters_4: {
    en: '10 characters — 5 letters, 4 digits, 1 letter',
    hi: '10 अक्षर — 5 अक्षर, 4 अंक, 1 अक्षर',
  },
  x_pan_verification_photo_of_your_pan_card: { en: 'Photo of your PAN card', hi: 'आपके PAN कार्ड की फ़ोटो' },
  x_pan_verification_lay_it_flat_avoid_glare: {
    en: 'Lay it flat, avoid glare, keep all 10 characters readable',
    hi: 'सपाट रखें, चमक से बचें, सभी 10 अक्षर साफ़ पढ़े जाएँ',
    easy: { en: 'The number must be easy to read', hi: 'नंबर साफ़ दिखना चाहिए' },
  },
  x_pan_verification_front_camera_only_taken_right: {
    en: 'Front camera only — taken right now, not from your gallery',
    hi: 'सिर्फ़ सामने का कैमरा — अभी ली गई, गैलरी से नहीं',
    easy: { en: 'Take a photo of your face', hi: 'अपने चेहरे की फ़ोटो लें' },
  },
  x_pan_verification_your_pan_and_photos_are: {
    en: 'Your PAN and photos are stored privately and shown only to the moderators reviewing your request. They are never public and never shared with other users.',
    hi: 'आपका PAN और फ़ोटो निजी रूप से रखे जाते हैं और सिर्फ़ आपकी रिक्वेस्ट जाँचने वाले मॉडरेटर को दिखते हैं। ये कभी सार्वजनिक नहीं होते और दूसरे उपयोगकर्ताओं से साझा नहीं होते।',
    easy: { en: 'Only those who check your PAN see it.', hi: 'आपका PAN सिर्फ़ जाँच करने वाले देखते हैं।' },
  },
  x_pan_verification_pan_submitted: { en: 'PAN submitted', hi: 'PAN जमा हो गया' },
  x_pan_verification_your_city_s_moderators_will: {
    en: "Your city's moderators will review it shortly. We'll notify you the moment it's done — you can withdraw right after.",
    hi: 'आपके शहर के मॉडरेटर जल्द इसकी जाँच करेंगे। पूरा होते ही हम आपको बताएँगे — उसके तुरंत बाद आप निकासी कर सकते हैं।',
    easy: { en: 'After the check you can take out your money.', hi: 'जाँच के बाद आप पैसे निकाल सकेंगे।' },
  },
  x_pan_verification_nuvato_needs_your_camera_to: {
    en: 'Nuvato needs your camera to capture your PAN card and a live selfie. You can enable it in Settings.',
    hi: 'आपका PAN कार्ड और लाइव सेल्फ़ी लेने के लिए Nuvato को कैमरा चाहिए। आप इसे सेटिंग में चालू कर सकते हैं।',
  },
  pan_declaration: {
    en: 'I confirm this PAN belongs to me and the photos are my own. I authorise Nuvato to verify these details before paying my earnings. I understand that false information can lead to rejection, account restrictions or legal action.',
    hi: 'यह PAN और ये फ़ोटो मेरे ही हैं। मेरी कमाई भेजने से पहले Nuvato इनकी जाँच कर सकता है। मुझे पता है कि झूठी जानकारी देने पर अनुरोध नामंज़ूर हो सकता है, खाते पर रोक लग सकती है या कानूनी कार्रवाई हो सकती है।',
  },
  x2_pan_verification_retake_photo: { en: 'Retake photo', hi: 'फिर से फ़ोटो लें' },
  x2_pan_verification_retake_selfie: { en: 'Retake selfie', hi: 'फिर से सेल्फ़ी लें' },
  x2_pan_verification_enter_your_10_character_pan: {
    en: 'Enter your 10-character PAN to continue',
    hi: 'आगे बढ़ने के लिए अपना 10 अक्षर का PAN लिखें',
  },
  x2_pan_verification_capture_a_photo_of_your: { en: 'Take a photo of your PAN card', hi: 'अपने PAN कार्ड की फ़ोटो लें' },
  errx_pan_load: { en: "The status of your PAN didn't load.", hi: 'आपके PAN की स्थिति पता नहीं चल सकी।' },
} satisfies Texts;
