/*
 * Words on how complete a profile is, from Bronze to Gold, with a nudge towards the next step.
 */
import type { Texts } from '@/design/language/text';

/**
 * Go by the words and not the keys: `x2_profile_completene_verified_is_one_step_away` says only
 * that the profile is almost complete and promises no verification. profile.ts spreads this object
 * last, so a key repeated here replaces the words of the parts before it.
 */
export const standing = {
  pfx_apply: { en: 'Apply', hi: 'आवेदन करें' },
  pfx_active: { en: 'Active', hi: 'चालू' },
  x2_profile_completene_bronze: { en: 'Bronze profile', hi: 'ब्रॉन्ज़ प्रोफ़ाइल' },
  x2_profile_completene_silver: { en: 'Silver profile', hi: 'सिल्वर प्रोफ़ाइल' },
  x2_profile_completene_gold: { en: 'Gold profile', hi: 'गोल्ड प्रोफ़ाइल' },
  x2_profile_completene_complete_a_few_more_to: {
    en: 'Fill in a few more things, so that people know who you are.',
    hi: 'कुछ और बातें भरें, ताकि लोग आपको पहचान सकें।',
  },
  x2_profile_completene_just_a_few_more_to: { en: 'Just a few more to reach Silver.', hi: 'सिल्वर के लिए बस कुछ बातें और।' },
  x2_profile_completene_almost_gold_keep_going: { en: 'Almost Gold. Keep going!', hi: 'गोल्ड बस पास ही है। लगे रहिए!' },
  x2_profile_completene_verified_is_one_step_away: {
    en: 'Your profile is almost complete.',
    hi: 'आपकी प्रोफ़ाइल लगभग पूरी है।',
  },
  x2_profile_completene_maxed_out_you_re_a: {
    en: 'All done. Your profile is complete!',
    hi: 'बहुत बढ़िया! आपकी प्रोफ़ाइल पूरी है।',
  },
} satisfies Texts;
