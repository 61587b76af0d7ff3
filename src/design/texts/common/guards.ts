import type { Texts } from '@/design/language/text';

/** What people are asked before a risky step, and before what they typed is lost. */
export const guards = {
  dgx_i_have_read_and_understood: {
    en: 'I have read and understood this.',
    hi: 'मैंने यह पढ़ लिया है और समझ लिया है।',
  },
  dgx_i_take_full_responsibility_for: {
    en: 'I take full responsibility for this step.',
    hi: 'इस कदम की पूरी ज़िम्मेदारी मेरी है।',
  },
  dgx_cancel: { en: 'Cancel', hi: 'रद्द करें' },
  dgx_i_agree_proceed: { en: 'I agree, go on', hi: 'सहमत हूँ, आगे बढ़ें' },

  ug_title: { en: 'Leave without posting?', hi: 'पोस्ट किए बिना जाना है?' },
  ug_title_changes: { en: 'Leave without saving?', hi: 'सेव किए बिना जाना है?' },
  ug_body: { en: 'What you have entered will be lost.', hi: 'आपने जो भरा है, वह मिट जाएगा।' },
  ug_keep: { en: 'Stay here', hi: 'यहीं रहें' },
  ug_discard: { en: 'Discard and leave', hi: 'मिटाकर जाएँ' },
} satisfies Texts;
