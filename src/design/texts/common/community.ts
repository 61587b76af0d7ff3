import type { Texts } from '@/design/language/text';

/** Votes on what others have posted, and reports of it. */
export const community = {
  dd_additional_details: { en: 'Tell us more (if you like)', hi: 'और बताएँ (चाहें तो)' },
  dd_submit_report: { en: 'Send report', hi: 'शिकायत भेजें' },
  dd_report_failed: {
    en: "The report wasn't sent. Please try again.",
    hi: 'शिकायत नहीं भेजी जा सकी। कृपया फिर कोशिश करें।',
  },
  dd_report_earlier: {
    en: 'We had your report, and have added what you say now. We look into it.',
    hi: 'आपकी शिकायत हमारे पास थी। अभी जो बताया, वह भी जोड़ दिया है। हम इसे देखेंगे।',
  },
  dd_report_submitted: { en: 'Thank you. We look into it.', hi: 'धन्यवाद। हम इसे देखेंगे।' },

  rr_fake: { en: 'Fake venue', hi: 'ऐसी कोई जगह नहीं है' },
  x_vote_thanks_received: { en: 'Thank you!', hi: 'धन्यवाद!' },
  x_vote_thanks_your: { en: 'Your', hi: 'आपका' },
  x_vote_thanks_vote_recorded_tail: { en: 'vote has been recorded.', hi: 'वोट दर्ज हो गया है।' },
  x_vote_thanks_recorded_plain: { en: 'Your vote has been recorded.', hi: 'आपका वोट दर्ज हो गया है।' },
  x_vote_thanks_modal_cp_if_it_matches_the: {
    en: '+{cpNum} CP if it matches the community',
    hi: 'समुदाय से मेल खाने पर +{cpNum} CP',
    easy: { en: '+{cpNum} points if most agree', hi: 'फ़ैसला आपके वोट जैसा हुआ, तो +{cpNum} पॉइंट' },
  },
  x_vote_thanks_earned: {
    en: 'You earned +{cp} CP for checking',
    hi: 'जाँच के लिए आपको +{cp} CP मिले',
    easy: { en: 'You got +{cp} points', hi: 'आपको +{cp} पॉइंट मिले' },
  },
  x_vote_thanks_done: { en: 'Done', hi: 'ठीक है' },
  x_vote_thanks_approve: { en: 'Approve', hi: 'स्वीकृत', easy: { en: 'Right', hi: 'सही है' } },
  x_vote_thanks_reject: { en: 'Reject', hi: 'अस्वीकृत', easy: { en: 'Wrong', hi: 'गलत है' } },
  x_vote_thanks_remove: { en: 'Remove', hi: 'हटाएँ' },
  x_vote_thanks_unsure: { en: 'Unsure', hi: 'अनिश्चित', easy: { en: "Don't know", hi: 'पता नहीं' } },
  x_vote_thanks_keep: { en: 'Keep', hi: 'बनाए रखें', easy: { en: 'Keep it', hi: 'रहने दें' } },
  rr_spam: { en: 'Spam', hi: 'फ़ालतू प्रचार' },
  rr_duplicate: { en: 'Duplicate listing', hi: 'यह जगह दो बार दर्ज है' },
  rr_wrong_location: { en: 'Wrong location', hi: 'पता या नक्शा गलत है' },
  rr_wrong_info: { en: 'Wrong information', hi: 'जानकारी गलत है' },
  rr_closed: { en: 'Closed for good', hi: 'हमेशा के लिए बंद हो गई' },
  rr_misleading: { en: 'Misleading information', hi: 'गुमराह करने वाली जानकारी' },
  rr_offensive: { en: 'Offensive content', hi: 'अपमानजनक बातें या फ़ोटो' },
  rr_scam: { en: 'Scam or fraud', hi: 'ठगी या धोखा' },
  rr_copyright: { en: 'Copyright issue', hi: 'किसी और की फ़ोटो या लेख' },
  rr_other: { en: 'Something else', hi: 'कुछ और' },

  rm_approve: { en: 'Approve', hi: 'सही है' },
  dr_unsure: { en: 'Not sure', hi: 'पता नहीं' },
  dr_reject: { en: 'Reject', hi: 'गलत है' },
  errx_submit: { en: "It couldn't be submitted. Please try again.", hi: 'जमा नहीं हो सका। कृपया फिर कोशिश करें।' },
  errx_try_again: { en: 'Please try again.', hi: 'कृपया फिर कोशिश करें।' },
  x_review_vote_bar_this_listing_is_under_review: {
    en: 'This listing is being checked: give your vote',
    hi: 'यह लिस्टिंग जाँच में है — अपना वोट दें',
    easy: { en: 'Is this right? Vote', hi: 'क्या यह सही है? वोट दें' },
  },
  x_review_vote_bar_blind_vote_current_results_are: {
    en: "Blind vote: the results so far are hidden, to keep it fair. You earn CP when your vote matches the community's decision.",
    hi: 'छिपा वोट: निष्पक्षता के लिए अभी के नतीजे छिपे हैं। आपका वोट समुदाय के अंतिम फ़ैसले से मेल खाने पर CP मिलते हैं।',
    easy: {
      en: "You don't see the others' votes. You get points if most agree with you.",
      hi: 'दूसरों के वोट नहीं दिखते। फ़ैसला आपके वोट जैसा हुआ, तो पॉइंट मिलेंगे।',
    },
  },
  x_review_vote_bar_level_1_accounts_vote_at: {
    en: 'Votes of Level 1 accounts weigh less (and earn half the CP). Verify to Level 2 (Aadhaar) for full weight.',
    hi: 'लेवल 1 वालों का वोट कम गिना जाता है, और CP आधे मिलते हैं। आधार दिखाकर लेवल 2 लें, तो वोट पूरा गिना जाएगा।',
    easy: {
      en: 'Your vote counts less for now. Show your Aadhaar and it counts more.',
      hi: 'अभी आपका वोट कम गिना जाता है। आधार दिखाएँ, तो पूरा गिना जाएगा।',
    },
  },
  x_review_vote_bar_why_reject_min_3_characters: {
    en: 'Why reject it? (at least 3 characters)',
    hi: 'अस्वीकार क्यों? (कम से कम 3 अक्षर)',
    easy: { en: 'Why is it wrong?', hi: 'यह गलत क्यों है?' },
  },
  x_review_vote_bar_reason_needed: { en: 'A reason is needed', hi: 'कारण ज़रूरी है' },
  x_review_vote_bar_please_add_a_short_reason: {
    en: 'To reject it, write a short reason (at least 3 characters).',
    hi: 'अस्वीकार करने के लिए छोटा सा कारण लिखें (कम से कम 3 अक्षर)।',
    easy: { en: 'Write in a few words why it is wrong.', hi: 'दो शब्दों में लिखें कि क्या गलत है।' },
  },
  x_review_vote_bar_vote_recorded: { en: 'Vote recorded', hi: 'वोट दर्ज हुआ' },
  x2_review_vote_bar_thanks_you_earned_cp_for: {
    en: 'Thank you! You earned +{cp} CP for checking.',
    hi: 'धन्यवाद! जाँच के लिए आपको +{cp} CP मिले।',
  },
  x_review_vote_bar_couldn_t_vote: { en: "Couldn't vote", hi: 'वोट नहीं हो सका' },
  // The vote itself stands between these two.
  x_review_vote_bar_vote_recorded_2: { en: 'Vote recorded (', hi: 'वोट दर्ज हुआ (' },
  x_review_vote_bar_thanks_for_helping_verify_this: {
    en: '). Thank you for helping to check this listing.',
    hi: ')। इस लिस्टिंग को जाँचने में मदद के लिए धन्यवाद।',
  },

  vex_done: { en: 'Done', hi: 'हो गया' },
} satisfies Texts;
