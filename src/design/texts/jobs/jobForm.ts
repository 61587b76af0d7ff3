import type { Texts } from '@/design/language/text';

/** The questions that operators add to a job category. `mf_key_` names a field and `mf_opt_` an option that has no label of its own. */
export const jobForm = {
  x_magic_form_no_form_schema_available_yet: {
    en: 'There is no form for this category yet.',
    hi: 'इस कैटेगरी के लिए अभी कोई फ़ॉर्म नहीं है।',
    easy: { en: 'There are no questions here.', hi: 'यहाँ कोई सवाल नहीं है।' },
  },
  x_pay_slider_min: { en: 'Min ₹', hi: 'न्यूनतम ₹', easy: { en: 'From ₹', hi: 'कम से कम ₹' } },
  x_pay_slider_max: { en: 'Max ₹', hi: 'अधिकतम ₹', easy: { en: 'Up to ₹', hi: 'ज़्यादा से ज़्यादा ₹' } },
  mfx_per_task: { en: '/task', hi: '/काम' },

  mf_key_shift: { en: 'Shift', hi: 'शिफ़्ट' },
  mf_key_experience: { en: 'Experience', hi: 'अनुभव' },
  mf_key_pay: { en: 'Pay', hi: 'पैसे' },
  mf_key_neighborhood: { en: 'Neighbourhood', hi: 'मोहल्ला' },
  mf_key_when: { en: 'When', hi: 'कब' },
  mf_key_when_can_start: { en: 'When Can Start', hi: 'कब से शुरू कर सकते हैं' },
  mf_key_expected_pay: { en: 'Expected Pay', hi: 'कितने पैसे चाहिए' },
  mf_key_cover_line: { en: 'A line about you', hi: 'अपने बारे में एक लाइन' },

  mf_opt_morning: { en: 'Morning', hi: 'सुबह' },
  mf_opt_day: { en: 'Day', hi: 'दिन' },
  mf_opt_evening: { en: 'Evening', hi: 'शाम' },
  mf_opt_night: { en: 'Night', hi: 'रात' },
  mf_opt_flexible: { en: 'Flexible', hi: 'कभी भी' },
  mf_opt_fresher: { en: 'Fresher', hi: 'नया भी चलेगा' },
  mf_opt_0_2: { en: '0–2 years', hi: '0–2 साल' },
  mf_opt_2_5: { en: '2–5 years', hi: '2–5 साल' },
  mf_opt_5_plus: { en: '5+ years', hi: '5+ साल' },
  mf_opt_now: { en: 'Now', hi: 'अभी' },
  mf_opt_today: { en: 'Today', hi: 'आज' },
  mf_opt_tomorrow: { en: 'Tomorrow', hi: 'कल' },
  mf_opt_this_week: { en: 'This Week', hi: 'इसी हफ़्ते' },
  mf_opt_this_month: { en: 'This Month', hi: 'इसी महीने' },

  x_doc_capture_uploaded: { en: '{displayLabel} uploaded', hi: '{displayLabel} अपलोड हो गया' },
  x_doc_capture_take_photo: { en: 'Take photo', hi: 'फ़ोटो लें' },
  x_doc_capture_from_gallery: { en: 'From gallery', hi: 'गैलरी से' },
  x_doc_capture_uploading: { en: 'Uploading…', hi: 'अपलोड हो रहा है…' },
  x_doc_capture_sign_in_first: { en: 'Sign in first', hi: 'पहले साइन इन करें' },
  x_doc_capture_sign_in_before_uploading_documents: {
    en: 'Sign in before uploading documents.',
    hi: 'दस्तावेज़ अपलोड करने से पहले साइन इन करें।',
  },
  x_doc_capture_camera_permission_needed: { en: 'Camera permission needed', hi: 'कैमरे की अनुमति चाहिए' },
  x_doc_capture_enable_camera_in_your_device: {
    en: 'Enable the camera in your phone’s settings.',
    hi: 'फ़ोन की सेटिंग में कैमरा चालू करें।',
  },
  x_doc_capture_pick_failed: {
    en: 'The photo could not be taken. Please try again.',
    hi: 'फ़ोटो नहीं ली जा सकी। फिर कोशिश करें।',
  },
  x_doc_capture_upload_failed: {
    en: 'The photo could not be uploaded. Please try again.',
    hi: 'फ़ोटो अपलोड नहीं हो सकी। फिर कोशिश करें।',
  },

  x2_doc_capture_hold_portrait: {
    en: 'Hold the paper upright and fill the frame',
    hi: 'कागज़ को खड़ा रखें और पूरा फ़्रेम में लें',
  },
  x2_doc_capture_hold_flat_fill_the_frame: { en: 'Lay it flat and fill the frame', hi: 'सीधा रखें और पूरा फ़्रेम में लें' },
} satisfies Texts;
