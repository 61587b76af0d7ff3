import type { Texts } from '@/design/language/text';

/** The form whose questions come from the backend, and the length of a listing. */
export const questions = {
  dsr_add: { en: 'Add', hi: 'जोड़ें' },
  x_magic_form_more_detail_one: { en: 'Add {n} more detail', hi: '{n} और जानकारी जोड़ें' },
  x_magic_form_more_detail: { en: 'Add {n} more details', hi: '{n} और जानकारी जोड़ें' },
  x_magic_form_optional_helps_you_get_more: {
    en: 'Optional. It helps you get more enquiries.',
    hi: 'ज़रूरी नहीं, पर इससे ज़्यादा लोग पूछते हैं।',
  },
  x2_magic_form_speak_your_answer_for: { en: 'Speak your answer for {label}', hi: 'जवाब बोलें: {label}' },
  x_magic_form_decrease: { en: 'Decrease {v}', hi: '{v} कम करें' },
  x_magic_form_increase: { en: 'Increase {v}', hi: '{v} बढ़ाएँ' },
  x_magic_form_min: { en: 'min {n}', hi: 'कम से कम {n}' },
  x_magic_form_max: { en: 'max {n}', hi: 'ज़्यादा से ज़्यादा {n}' },

  x_duration_picker_listing_duration: {
    en: 'Listing Duration',
    hi: 'लिस्टिंग की अवधि',
    easy: { en: 'How long?', hi: 'कितने समय के लिए?' },
  },
  x_add_rental_steps_month_one: { en: '1 month', hi: '1 महीना' },
  x_add_rental_steps_month: { en: '{n} months', hi: '{n} महीने' },
  x_duration_picker_cost_preview_approx: {
    en: 'Cost Preview (Approx)',
    hi: 'खर्च का अनुमान (लगभग)',
    easy: { en: 'About how much', hi: 'करीब कितने पैसे' },
  },
  x_duration_picker_for: { en: '{amount} for {months}', hi: '{amount} · {months}' },
  x_duration_picker_enter_a_price_to_see: {
    en: 'Enter a price to see the total estimate.',
    hi: 'कुल अनुमान देखने के लिए कीमत डालें।',
    easy: { en: 'Write the price first.', hi: 'पहले कीमत लिखें।' },
  },
  x_duration_picker_this_is_an_estimate_based: {
    en: 'This is an estimate based on your pricing mode (daily/hourly/monthly).',
    hi: 'यह आपकी कीमत के तरीक़े (रोज़/घंटे/महीने) पर आधारित अनुमान है।',
    easy: { en: 'This is a guess.', hi: 'यह अंदाज़ा है।' },
  },
} satisfies Texts;
