import { addRefusals } from '@/design/language/friendlyError';

addRefusals({
  email_unconfirmed: { en: 'Open the link in our email first.', hi: 'पहले हमारे ईमेल में भेजा लिंक खोलें।' },
  email_not_own: { en: "Use this account's own email address.", hi: 'वही ईमेल लिखें जिससे यह खाता बना है।' },
  phone_malformed: { en: "That number doesn't look right.", hi: 'यह नंबर सही नहीं लगता।' },
  phone_tries: {
    en: "That's too many numbers for one day. Please try again tomorrow.",
    hi: 'एक दिन में इतने ही नंबर आज़मा सकते हैं। कल फिर कोशिश करें।',
  },
  contacts_unverified: { en: 'Verify your phone and email first.', hi: 'पहले अपना फ़ोन और ईमेल वेरिफ़ाई करें।' },
  first_name_missing: { en: 'Enter your first name.', hi: 'अपना पहला नाम लिखें।' },
  username_invalid: {
    en: 'A username has 3 to 20 letters, numbers and underscores, and begins with a letter.',
    hi: 'यूज़रनेम में 3 से 20 अंग्रेज़ी अक्षर, अंक या _ हो सकते हैं। शुरुआत अक्षर से करें।',
  },
  username_reserved: {
    en: 'Names that begin with "user_" are given out by the app. Try another.',
    hi: '"user_" से शुरू होने वाले नाम ऐप खुद देता है। कोई और चुनें।',
  },
  username_taken: { en: 'That username is taken. Try another.', hi: 'यह यूज़रनेम किसी और का है। कोई और चुनें।' },
  username_permanent: { en: "Your username can't be changed.", hi: 'आपका यूज़रनेम बदला नहीं जा सकता।' },
  address_line_missing: { en: 'Enter house and street.', hi: 'मकान और गली लिखें।' },
  pincode_malformed: { en: 'A pincode has 6 digits.', hi: 'पिनकोड में 6 अंक होते हैं।' },
  home_city_missing: { en: 'Set your home city first.', hi: 'पहले अपना शहर तय करें।' },
  details_too_long: { en: 'One of the entries is too long.', hi: 'लिखी गई कोई जानकारी बहुत लंबी है।' },
  identity_checked_already: { en: 'Your ID has been checked already.', hi: 'आपकी ID की जाँच पहले ही हो चुकी है।' },
  identity_request_waiting: { en: 'Your request is being reviewed.', hi: 'आपके अनुरोध की जाँच चल रही है।' },
  identity_photo_missing: { en: 'Take both photos again.', hi: 'दोनों फ़ोटो फिर से लें।' },
  declaration_missing: { en: 'Please accept the declaration to continue.', hi: 'आगे बढ़ने के लिए नीचे लिखी बात पर हाँ कहें।' },
  document_number_malformed: { en: 'Check the kind of document and its number.', hi: 'दस्तावेज़ और उसका नंबर जाँचें।' },
  application_not_found: { en: 'There is no such request.', hi: 'यह अनुरोध नहीं मिला।' },
  own_application: { en: 'You cannot review your own request.', hi: 'आप अपने ही अनुरोध की जाँच नहीं कर सकते।' },
  application_decided: { en: 'This request has already been decided.', hi: 'इस अनुरोध पर फ़ैसला हो चुका है।' },
  moderator_ineligible: {
    en: "You don't meet all the conditions for a moderator.",
    hi: 'आप मॉडरेटर बनने की सभी शर्तें पूरी नहीं करते।',
  },
  moderator_applied_already: { en: 'You have applied already.', hi: 'आप पहले ही आवेदन कर चुके हैं।' },
  salary_missing: { en: 'Enter a monthly salary above 0.', hi: 'महीने की तनख्वाह 0 से ज़्यादा लिखें।' },
});
