import type { Texts } from '@/design/language/text';

/** Suggesting how a place should be listed. */
export const placeCorrection = {
  sc_title: { en: 'Suggest a correction', hi: 'सुधार सुझाएँ' },
  sc_editing: { en: 'Editing', hi: 'इसमें सुधार' },
  sc_type: { en: 'What should change?', hi: 'क्या बदलना चाहिए?' },
  sc_info_update: { en: 'Update information', hi: 'जानकारी बदल गई है' },
  sc_desc_info_update: {
    en: 'Name, address, phone number, hours or description',
    hi: 'नाम, पता, फ़ोन नंबर, समय या जगह का परिचय',
  },
  sc_photo_add: { en: 'Add photos', hi: 'फ़ोटो जोड़ें' },
  sc_desc_photo_add: { en: 'Up to 5 of your own', hi: 'अपनी खींची हुई 5 फ़ोटो तक' },
  sc_error_fix: { en: 'Fix a mistake', hi: 'गलती ठीक करें' },
  sc_desc_error_fix: { en: 'Something is written wrong', hi: 'कुछ गलत लिखा है' },
  sc_detail_add: { en: 'Add details', hi: 'और जानकारी जोड़ें' },
  sc_desc_detail_add: {
    en: 'Phone number, opening hours, website and more',
    hi: 'फ़ोन नंबर, खुलने का समय, वेबसाइट या और कुछ',
  },
  sc_step2: { en: 'Step 2: Provide details', hi: 'चरण 2: जानकारी दें' },

  sc_place_name: { en: 'Place name', hi: 'जगह का नाम' },
  sc_ph_place_name: { en: 'Correct place name', hi: 'जगह का सही नाम' },
  sc_address: { en: 'Address', hi: 'पता' },
  sc_ph_address: { en: 'Correct address', hi: 'सही पता' },
  sc_short_desc: { en: 'Short description', hi: 'थोड़े शब्दों में' },
  sc_ph_desc: { en: 'Correct short description', hi: 'थोड़े शब्दों में सही जानकारी' },
  sc_moved: { en: 'Has it moved?', hi: 'क्या यह जगह कहीं और चली गई है?' },
  sc_moved_msg: {
    en: 'Then the old pin is taken off the map. “No” if only the address was written wrong.',
    hi: 'तब नक्शे से पुरानी जगह का निशान हट जाएगा। सिर्फ़ पता गलत लिखा था, तो “नहीं” चुनें।',
  },
  sc_moved_yes: { en: 'Yes, it has moved', hi: 'हाँ, जगह बदली है' },
  sc_additional_details: { en: 'Additional details', hi: 'और जानकारी' },
  sc_ph_details: { en: 'Anything else worth adding', hi: 'जो भी जोड़ने लायक हो' },
  sc_phone_contact: { en: 'Phone / contact', hi: 'फ़ोन / संपर्क' },
  sc_ph_phone: { en: 'Correct phone number', hi: 'सही फ़ोन नंबर' },
  sc_website: { en: 'Website', hi: 'वेबसाइट' },
  sc_ph_website: { en: 'Correct website', hi: 'सही वेबसाइट' },
  sc_add_photo: { en: 'Add photo', hi: 'फ़ोटो जोड़ें' },

  sc_explanation: { en: 'Your explanation', hi: 'आपका कारण' },
  sc_explanation_hint: { en: 'Explain it in at least 10 characters', hi: 'कम से कम 10 अक्षरों में समझाएँ' },
  sc_explanation_placeholder: {
    en: 'What is wrong, and what should it say instead?',
    hi: 'क्या गलत है, और उसकी जगह क्या लिखा होना चाहिए?',
  },
  sc_cp_note: {
    en: 'A new fact or photo earns you points when a moderator accepts it, once for each place.',
    hi: 'नई जानकारी या फ़ोटो मॉडरेटर मंज़ूर करे, तो आपको पॉइंट मिलते हैं, हर जगह के लिए एक बार।',
    easy: { en: 'If it is right, you get points.', hi: 'सुधार सही हुआ तो आपको पॉइंट मिलेंगे।' },
  },
  sc_submit: { en: 'Send correction', hi: 'सुधार भेजें' },
  sc_success: { en: 'Correction sent', hi: 'सुधार भेज दिया गया' },
  sc_success_msg: {
    en: 'Thanks — your correction has been sent for review.',
    hi: 'धन्यवाद — आपका सुधार समीक्षा के लिए भेज दिया गया है।',
    easy: { en: 'Thank you. We will check it.', hi: 'धन्यवाद। हम इसे जाँचेंगे।' },
  },

  sc_verify_title: { en: 'Verify your account first', hi: 'पहले अपना खाता वेरिफ़ाई करें' },
  sc_verify_body: {
    en: 'People on Level 1 and above can send corrections. It takes about 2 minutes.',
    hi: 'लेवल 1 या उससे ऊपर के लोग सुधार भेज सकते हैं। लगभग 2 मिनट लगते हैं।',
  },
  sc_error: { en: "That didn't work. Please try again.", hi: 'यह नहीं हो पाया। कृपया फिर कोशिश करें।' },
  sc_incomplete: {
    en: 'Please describe what needs correcting before submitting.',
    hi: 'भेजने से पहले बताएँ कि क्या सुधारना है।',
  },
  sc_err_already_pending: {
    en: 'Your last correction of this place is still being checked.',
    hi: 'इस जगह के लिए आपका पिछला सुधार अभी जाँचा जा रहा है।',
  },
  sc_err_too_many: {
    en: 'Several of your corrections are still being checked. Please wait for them.',
    hi: 'आपके कई सुधार अभी जाँचे जा रहे हैं। कृपया उनका इंतज़ार करें।',
  },
  sc_err_nothing: { en: 'Nothing has been changed yet.', hi: 'अभी कुछ बदला नहीं गया है।' },
  sc_err_not_live: { en: "This place can't be corrected now.", hi: 'इस जगह में अभी सुधार नहीं हो सकता।' },
} satisfies Texts;
