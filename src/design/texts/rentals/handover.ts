import type { Texts } from '@/design/language/text';

/** The codes and photos with which a rented thing changes hands. */
export const handover = {
  x_handoff_code_view_generating_secure_handoff_code: { en: 'Getting your code…', hi: 'आपका कोड बन रहा है…' },
  handoff_pickup_title: { en: 'Your pickup code', hi: 'आपका पिकअप कोड' },
  handoff_start_title: { en: 'Your start code', hi: 'शुरू करने का कोड' },
  handoff_show_start_cta: {
    en: 'Show it when you meet, and the booking begins.',
    hi: 'मिलने पर यह कोड दिखाएँ, और बुकिंग शुरू हो जाएगी।',
  },
  handoff_return_title: { en: 'Your return code', hi: 'आपका वापसी कोड' },
  handoff_show_cta: { en: 'Show it to the owner when you collect the item.', hi: 'चीज़ लेते समय यह कोड मालिक को दिखाएँ।' },
  handoff_show_return_cta: {
    en: 'Show it to the owner when you give the item back.',
    hi: 'चीज़ लौटाते समय यह कोड मालिक को दिखाएँ।',
  },
  handoff_offline_hint: { en: 'Works without internet', hi: 'बिना इंटरनेट भी चलता है' },
  x_handoff_code_view_couldn_t_issue_handoff_code: { en: "Couldn't get your code", hi: 'कोड नहीं मिल सका' },
  x_handoff_code_view_clear_cache_retry: { en: 'Try again', hi: 'फिर कोशिश करें' },
  handoff_verify_pickup_cta: { en: 'Verify pickup code', hi: 'पिकअप कोड जाँचें' },
  handoff_verify_return_cta: { en: 'Verify return code', hi: 'वापसी कोड जाँचें' },
  handoff_verify_now: { en: 'Verify now', hi: 'कोड जाँचें' },
  handoff_verify_subtitle: { en: "Type the 6 digits on the renter's phone.", hi: 'किरायेदार के फ़ोन पर दिख रहे 6 अंक लिखें।' },
  x_verify_handoff_cod_saved_offline: { en: 'Saved offline', hi: 'कोड फ़ोन में सेव हुआ' },
  handoff_offline_saved: {
    en: 'There is no internet. The code will be checked as soon as you are back online.',
    hi: 'इंटरनेट नहीं है। इंटरनेट आते ही कोड जाँच लिया जाएगा।',
  },
  handoff_all_digits: { en: 'Enter all 6 digits', hi: 'पूरे 6 अंक लिखें' },
  handoff_err_mismatch: {
    en: "That code didn't match. Ask the renter to read the current 6 digits again — codes refresh every 30 seconds.",
    hi: 'यह कोड सही नहीं है। किरायेदार से अभी दिख रहे 6 अंक फिर पूछें। कोड हर 30 सेकंड में बदलता है।',
  },
  handoff_err_verified: {
    en: 'This handoff was already verified. Nothing more to do here.',
    hi: 'यह कोड पहले ही जाँचा जा चुका है। अब कुछ नहीं करना है।',
  },
  handoff_err_replay: {
    en: 'This code was already used. Ask for the latest 6 digits.',
    hi: 'यह कोड इस्तेमाल हो चुका है। नए 6 अंक पूछें।',
  },
  handoff_err_expired: {
    en: 'The pickup window expired. Re-issue a fresh handoff code.',
    hi: 'पिकअप का समय निकल गया। नया कोड लें।',
  },
  handoff_err_signed_out: {
    en: "You're signed out. Please sign back in and try again.",
    hi: 'आप साइन आउट हैं। साइन इन करके फिर कोशिश करें।',
  },
  handoff_err_forbidden: {
    en: "You're not allowed to verify this code. Are you signed in as the right account?",
    hi: 'आप यह कोड नहीं जाँच सकते। क्या आप सही खाते से साइन इन हैं?',
  },
  handoff_err_stranger: { en: "This rental thread doesn't belong to you.", hi: 'यह बुकिंग आपकी नहीं है।' },
  handoff_err_no_secret: {
    en: "The renter hasn't generated their code yet. Ask them to tap 'Show Pickup Code' first.",
    hi: "किरायेदार ने अभी कोड नहीं बनाया। उनसे पहले 'पिकअप कोड दिखाएँ' दबाने को कहें।",
  },
  handoff_err_gone: { en: 'This rental request is no longer available.', hi: 'किराये का यह अनुरोध अब मौजूद नहीं है।' },
  handoff_err_network: {
    en: "Can't reach the server right now. Check your connection and retry.",
    hi: 'अभी संपर्क नहीं हो पा रहा। इंटरनेट जाँचकर फिर कोशिश करें।',
  },
  handoff_err_other: {
    en: 'Something went wrong while checking the code. Please try again or ask the other party to re-issue the code.',
    hi: 'कोड की जाँच नहीं हो सकी। फिर कोशिश करें या नया कोड माँगें।',
  },

  rm_photos_evidence_note: {
    en: "Photos taken here are kept as evidence. They'll be attached automatically if either side files a report.",
    hi: 'यहाँ ली गई फ़ोटो सबूत के तौर पर रखी जाती हैं। कोई शिकायत हुई तो ये अपने आप साथ लग जाएँगी।',
  },
  x2_handover_photo_cap_pickup_photos: { en: 'Photos at pickup', hi: 'लेते समय की फ़ोटो' },
  x2_handover_photo_cap_return_photos: { en: 'Photos at return', hi: 'लौटाते समय की फ़ोटो' },
  rp_optional: { en: '(optional)', hi: '(ज़रूरी नहीं)' },
  al_add_photo: { en: 'Add photo', hi: 'फ़ोटो जोड़ें' },
  x2_handover_photo_cap_add_more: { en: 'Add more', hi: 'और जोड़ें' },
  x2_handover_photo_cap_photograph_the_item_before_handover: {
    en: 'Photograph the item from all sides before the handover, with any scratches.',
    hi: 'सौंपने से पहले चीज़ की हर तरफ़ से फ़ोटो लें, खरोंच की भी।',
  },
  x2_handover_photo_cap_photograph_the_item_on_return: {
    en: 'Photograph the item from all sides when it comes back.',
    hi: 'लौटाते समय चीज़ की हर तरफ़ से फ़ोटो लें।',
  },
  x_handover_photo_cap_add_handover_photo: { en: 'Add Handover Photo', hi: 'सौंपने की फ़ोटो जोड़ें' },
  handover_photo_at_pickup: {
    en: "Photograph the item's condition before handover",
    hi: 'सौंपने से पहले चीज़ की हालत की फ़ोटो लें',
  },
  handover_photo_at_return: { en: "Photograph the item's condition on return", hi: 'लौटाते समय चीज़ की हालत की फ़ोटो लें' },
  x_handover_photo_cap_take_photo: { en: '📷 Take Photo', hi: '📷 फ़ोटो खींचें' },
  x_handover_photo_cap_choose_from_gallery: { en: '🖼 Choose from Gallery', hi: '🖼 गैलरी से चुनें' },
  x_handover_photo_cap_camera_access_is_needed_to: {
    en: 'Camera access is needed to take handover photos.',
    hi: 'फ़ोटो खींचने के लिए कैमरे की अनुमति चाहिए।',
  },
  x_handover_photo_cap_uploading: { en: 'Uploading…', hi: 'अपलोड हो रही है…' },
  x_handover_photo_cap_upload_failed: { en: 'Upload Failed', hi: 'अपलोड नहीं हुआ' },
  x2_handover_photo_cap_upload_permission_denied_the_rental: {
    en: 'The upload was not allowed. The rental may no longer be running. Please contact support.',
    hi: 'अपलोड की अनुमति नहीं मिली। हो सकता है किराया अब चालू न हो। कृपया सपोर्ट से संपर्क करें।',
    easy: { en: 'The photo was not taken. Ask support.', hi: 'फ़ोटो नहीं जुड़ी। सपोर्ट से पूछें।' },
  },
  x2_handover_photo_cap_photo_is_too_large_please: {
    en: 'The photo is too large. Please take one under 5MB.',
    hi: 'फ़ोटो बहुत बड़ी है। कृपया 5MB से छोटी फ़ोटो लें।',
  },
  x2_handover_photo_cap_invalid_file_type_only_jpeg: {
    en: 'Wrong kind of file. Only JPEG and PNG photos work.',
    hi: 'गलत फ़ाइल। सिर्फ़ JPEG और PNG फ़ोटो चलेंगी।',
  },
  x2_handover_photo_cap_you_must_be_signed_in: {
    en: 'You must be signed in to upload photos.',
    hi: 'फ़ोटो अपलोड करने के लिए साइन इन होना ज़रूरी है।',
  },
  handover_upload_failed: { en: 'Upload failed. Please try again.', hi: 'अपलोड नहीं हुआ। फिर कोशिश करें।' },
} satisfies Texts;
