import type { Texts } from '@/design/language/text';

/** The check through DigiLocker, which people can only ask for so far. */
export const digiLocker = {
  vdlsx_verify: { en: 'Verify {label}', hi: '{label} वेरिफ़ाई करें' },
  vdlsx_verify_via_digilocker: { en: 'Verify {label} with DigiLocker', hi: 'DigiLocker से {label} वेरिफ़ाई करें' },
  vdlsx_digilocker_is_the_government_of: {
    en: "DigiLocker is the Government of India's document service. It confirms a document without a photo of it.",
    hi: 'DigiLocker भारत सरकार की दस्तावेज़ सेवा है। इससे दस्तावेज़ की जाँच बिना फ़ोटो भेजे हो जाती है।',
    easy: {
      en: 'DigiLocker is a government service that checks documents.',
      hi: 'DigiLocker सरकारी सेवा है, जो कागज़ जाँचती है।',
    },
  },
  vdlsx_digilocker_integration_is_launching_soon: {
    en: 'Verifying with DigiLocker is coming soon.',
    hi: 'DigiLocker से वेरिफ़िकेशन जल्द शुरू होगा।',
  },
  vdlsx_notify_me_when_ready: { en: 'I want this', hi: 'मुझे यह चाहिए' },
  vdlsx_verify_with_photo: { en: 'Verify with a photo of your ID', hi: 'अपनी ID की फ़ोटो से वेरिफ़ाई करें' },
  vdlsx_your_recent_attempts: { en: 'Your recent requests', hi: 'आपके हाल के अनुरोध' },
  vdlsx_no_attempts_yet: { en: 'No requests yet.', hi: 'अभी कोई अनुरोध नहीं है।' },
  vdlsx_request_recorded: { en: 'Request recorded', hi: 'अनुरोध दर्ज हो गया' },
  vdlsx_our_digilocker_integration_goes_live: {
    en: "DigiLocker doesn't work in Nuvato yet. Look here again.",
    hi: 'Nuvato में DigiLocker अभी शुरू नहीं हुआ है। यहाँ फिर देखें।',
  },
  vdlsx_got_it: { en: 'Got it', hi: 'ठीक है' },
  vdlsx_error: { en: "That didn't work", hi: 'अभी नहीं हो पाया' },
  vdlsx_please_try_again: { en: 'Please try again.', hi: 'कृपया फिर कोशिश करें।' },
  vdlsx_status_pending: { en: 'PENDING', hi: 'इंतज़ार में' },
  vdlsx_status_succeeded: { en: 'SUCCEEDED', hi: 'जाँच पूरी' },
  vdlsx_doc_aadhaar: { en: 'Aadhaar', hi: 'आधार' },
  vdlsx_doc_pan: { en: 'PAN', hi: 'पैन' },
  vdlsx_doc_dl: { en: 'Driving Licence', hi: 'ड्राइविंग लाइसेंस' },
  vdlsx_doc_address: { en: 'Address proof', hi: 'पते का प्रमाण' },
  vdlsx_doc_rc: { en: 'Vehicle RC', hi: 'वाहन RC' },
  vdlsx_doc_passport: { en: 'Passport', hi: 'पासपोर्ट' },
  vdlsx_doc_voter_id: { en: 'Voter ID', hi: 'वोटर आईडी' },
} satisfies Texts;
