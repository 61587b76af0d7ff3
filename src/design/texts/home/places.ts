import type { Texts } from '../../language/text';

export const places = {
  phl_title: { en: 'Discover {city}', hi: '{city} घूमें' },
  phl_subtitle: {
    en: 'Heritage · tourist spots · iconic places near you',
    hi: 'पुरानी इमारतें · घूमने की जगहें · मशहूर जगहें',
  },
  prs_tag: { en: 'REVIEW', hi: 'समीक्षा' },
  prs_title: { en: 'Help shape {city}', hi: '{city} को सँवारें' },
  prs_all: { en: 'All', hi: 'सभी' },
  prs_sub_one: {
    en: '{count} new place needs a quick vote · earn CP',
    hi: '{count} नई जगह को आपका वोट चाहिए · पॉइंट पाएँ',
  },
  prs_sub_many: {
    en: '{count} new places need a quick vote · earn CP',
    hi: '{count} नई जगहों को आपका वोट चाहिए · पॉइंट पाएँ',
  },
  prs_untitled: { en: 'Untitled', hi: 'बिना नाम' },
  prs_tap_to_vote: { en: 'Tap to vote', hi: 'वोट दें' },

  dvd_under_review: { en: 'UNDER REVIEW · NEEDS YOUR VOTE', hi: 'समीक्षा में · आपका वोट चाहिए' },
  dvd_blind: {
    en: 'Blind vote — current results are hidden so your judgement stays independent.',
    hi: 'अब तक के वोट नहीं दिखते, ताकि आप अपनी समझ से फ़ैसला करें।',
  },
  dvd_privacy: {
    en: 'Address, map, contact info, owner name and poster identity are hidden during community review. Vote based on photos, place name, category and description.',
    hi: 'अभी पता, नक्शा, संपर्क, मालिक और पोस्ट करने वाले का नाम छिपा है। फ़ोटो, नाम, श्रेणी और जानकारी देखकर वोट दें।',
  },
  dvd_earn_prefix: { en: 'Earn', hi: 'आपको' },
  dvd_earn_suffix: {
    en: "if your vote matches the community's final decision.",
    hi: 'मिलेंगे, अगर आखिरी फ़ैसला भी आपके वोट जैसा हुआ।',
  },
  dvd_approve: { en: 'Approve', hi: 'मंज़ूर', easy: { en: 'Right', hi: 'सही है' } },
  dvd_unsure: { en: 'Unsure', hi: 'पता नहीं', easy: { en: "Don't know", hi: 'पता नहीं' } },
  dvd_reject: { en: 'Reject', hi: 'नामंज़ूर', easy: { en: 'Wrong', hi: 'गलत है' } },
  dvd_skip: { en: 'Skip · close', hi: 'छोड़ें · बंद करें' },
  dvd_vote_received: { en: 'Vote received', hi: 'वोट मिल गया' },
  dvd_vote_recorded: {
    en: 'Your {vote} vote was recorded.',
    hi: 'आपका “{vote}” वोट दर्ज हो गया।',
    easy: { en: 'Your vote: {vote}', hi: 'आपका वोट: {vote}' },
  },
  dvd_vote_approve_word: { en: 'approve', hi: 'मंज़ूर', easy: { en: 'right', hi: 'सही है' } },
  dvd_vote_unsure_word: { en: 'unsure', hi: 'पता नहीं', easy: { en: "don't know", hi: 'पता नहीं' } },
  dvd_vote_reject_word: { en: 'reject', hi: 'नामंज़ूर', easy: { en: 'wrong', hi: 'गलत है' } },
  dvd_outcome_approve: {
    en: 'If the community approves this place, you earn',
    hi: 'अगर लोग इस जगह को मंज़ूर करते हैं, तो आपको मिलेंगे',
  },
  dvd_outcome_reject: {
    en: 'If the community rejects this place, you earn',
    hi: 'अगर लोग इस जगह को नामंज़ूर करते हैं, तो आपको मिलेंगे',
  },
  dvd_done: { en: 'Done', hi: 'हो गया' },
  dvd_consensus: { en: 'Community consensus · target {target}', hi: 'लोगों के वोट · {target} पर फ़ैसला' },
} satisfies Texts;
