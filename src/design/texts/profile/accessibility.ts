/*
 * Words for the settings on how the app looks, reads aloud and takes dictation. They explain two
 * app styles, a separate switch for bigger text, a sample to try them on, and the speaker and mic
 * buttons. profile.ts spreads them into the profile texts.
 */
import type { Texts } from '@/design/language/text';

/**
 * `satisfies` checks the shape yet keeps the exact keys, from which `TextKey` in profile.ts is
 * derived. A key is only an identifier and may not match its words:
 * `asx_contest_rules_and_entries_can` is about tapping the speaker. The two `display_reading` keys
 * carry the same words, so change them together. `asx_no_voice` is no word-for-word translation:
 * each version names its own language as the one that can't be read aloud.
 */
export const accessibility = {
  pfx_display_reading: { en: 'Display & reading', hi: 'स्क्रीन और पढ़ना' },
  asx_display_reading: { en: 'Display & reading', hi: 'स्क्रीन और पढ़ना' },

  asx_app_style: { en: 'App style', hi: 'ऐप का रूप' },
  asx_all_the_details: { en: 'All the details', hi: 'पूरी जानकारी' },
  asx_more_on_screen_smaller_text: { en: 'More on screen, smaller text', hi: 'स्क्रीन पर ज़्यादा, अक्षर छोटे' },
  asx_big_pictures: { en: 'Big pictures', hi: 'बड़ी तस्वीरें' },
  asx_bigger_text_bigger_buttons: { en: 'Bigger text, bigger buttons', hi: 'बड़े अक्षर, बड़े बटन' },
  asx_both_show_everything_and_cost: {
    en: 'Both show everything and cost the same. Switch whenever you like.',
    hi: 'दोनों में सब कुछ मिलता है और दाम एक ही हैं। जब चाहें बदलें।',
  },
  asx_bigger_text_and_app_style: {
    en: 'Bigger text and app style are separate. Use either one, or both.',
    hi: 'बड़े अक्षर और ऐप का रूप अलग-अलग हैं। कोई एक चुनें या दोनों।',
  },

  asx_big_text: { en: 'Big text', hi: 'बड़े अक्षर' },
  asx_use_larger_text_everywhere: { en: 'Use larger text everywhere', hi: 'हर जगह बड़े अक्षर' },
  asx_boosts_font_size_across_the: {
    en: 'Makes the text bigger across the whole app.',
    hi: 'पूरे ऐप में अक्षर बड़े हो जाते हैं।',
  },

  asx_text_size: { en: 'Text size', hi: 'अक्षरों का आकार' },
  asx_preview: { en: 'Preview', hi: 'ऐसा दिखेगा' },
  asx_hello_this_is_a_sample: {
    en: 'Hello! This is a sample of how texts look and sound.',
    hi: 'नमस्ते! ऐप की बातें ऐसी दिखेंगी और ऐसी सुनाई देंगी।',
  },

  asx_read_aloud: { en: 'Read aloud', hi: 'पढ़कर सुनाना' },
  asx_enable_read_aloud_buttons: { en: 'Show read-aloud buttons', hi: 'सुनने के बटन दिखाएँ' },
  asx_contest_rules_and_entries_can: {
    en: 'Tap the speaker beside a text to hear it.',
    hi: 'किसी बात को सुनने के लिए उसके पास बना स्पीकर दबाएँ।',
  },
  asx_no_voice: { en: "English can't be read aloud here.", hi: 'यहाँ हिंदी पढ़कर सुनाने की सुविधा नहीं है।' },
  asx_tap_speaker_to_test: { en: 'Tap the speaker to test it', hi: 'आज़माने के लिए स्पीकर दबाएँ' },

  asx_voice_input: { en: 'Voice input', hi: 'बोलकर लिखें' },
  asx_wherever_you_see_a_mic: {
    en: 'Wherever you see a mic, you can speak instead of typing.',
    hi: 'जहाँ भी माइक दिखे, वहाँ लिखने की जगह बोल सकते हैं।',
  },

  asx_reset_to_defaults: { en: 'Reset to defaults', hi: 'पहले जैसा करें' },
} satisfies Texts;
