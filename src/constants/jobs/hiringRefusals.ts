/** What the checks of a worker's contact details say, by codes of our own. */
export const CONTACT_REFUSALS: Record<string, [en: string, hi: string]> = {
  mobile_length: ['Mobile number should be 10 digits.', 'मोबाइल नंबर 10 अंकों का होना चाहिए।'],
  mobile_start: ['Indian mobile numbers start with 6, 7, 8, or 9.', 'भारत के मोबाइल नंबर 6, 7, 8 या 9 से शुरू होते हैं।'],
  mobile_missing: ['Enter your mobile number.', 'अपना मोबाइल नंबर लिखें।'],
  email_length: ['Email is too long.', 'यह ईमेल बहुत लंबा है।'],
  email_form: ["That doesn't look like a valid email address.", 'यह ईमेल सही नहीं लगता। फिर से देखें।'],
};

/** The codes of hiring: applications' moves, deals, ratings, comments and deliveries. */
export const HIRING_REFUSALS: Record<string, [en: string, hi: string]> = {
  ...CONTACT_REFUSALS,
  invalid_year: ['Invalid year.', 'यह साल सही नहीं है।'],
  application_withdrawn: ['The worker has withdrawn this application.', 'कामगार ने यह आवेदन वापस ले लिया है।'],
  work_completed: ["This work is complete, so it can't be changed.", 'यह काम पूरा हो चुका है, अब बदला नहीं जा सकता।'],
  work_confirmed: [
    "One of you has said that the work is done, so it can't be called off. If that is untrue, say no in the chat.",
    'काम पूरा बताया जा चुका है, इसलिए अब रद्द नहीं हो सकता। यह गलत है तो चैट में "नहीं" कहें।',
  ],
  work_runs: [
    'This was agreed on more than a week ago. If it is over, or nobody came, say in the chat that it has ended.',
    'यह काम तय हुए एक हफ़्ते से ज़्यादा हो गया। खत्म हो गया हो या कोई आया ही न हो, तो चैट में बताएँ कि काम खत्म है।',
  ],
  engagement_not_active: ['This work is not under way.', 'यह काम अभी चालू नहीं है।'],
  cannot_hire_self: ["You can't hire yourself.", 'आप खुद को काम पर नहीं रख सकते।'],
  employer_not_found: ['This employer was not found.', 'काम देने वाले का कार्ड नहीं मिला।'],
  deal_in_progress: [
    'A deal is agreed already. Should the pay change? Agree on that by message.',
    'सौदा पहले ही पक्का हो चुका है। पैसे बदलने हों तो संदेश लिखकर तय कर लें।',
  ],
  deal_not_open: ['This proposal is no longer open.', 'इस प्रस्ताव का समय निकल चुका है।'],
  own_deal: ['The other side has to answer your proposal.', 'आपके प्रस्ताव का जवाब सामने वाले को देना है।'],
  deal_day_over: ['Choose a day from today on.', 'आज या उसके बाद का दिन चुनें।'],
  deal_ends_before_start: ["The work can't end before it starts.", 'आखिरी तारीख शुरू की तारीख से पहले नहीं हो सकती।'],
  wrong_direction: ['You can rate only the other side.', 'आप सिर्फ़ सामने वाले को रेटिंग दे सकते हैं।'],
  // The sheet has a score for every question that it shows.
  bad_scores: [
    'The questions have changed. Give your scores for the new ones and send them again.',
    'सवाल बदल गए हैं। नए सवालों पर अंक देकर फिर भेजें।',
  ],
  contact_in_public_text: [
    'Everybody can read this. Leave out phone numbers and links.',
    'इसे सब पढ़ सकते हैं। फ़ोन नंबर और लिंक न लिखें।',
  ],
  bad_comment_length: ['This is too short or too long.', 'यह बहुत छोटा या बहुत लंबा है।'],
  no_completed_engagement: [
    'You must have completed a job with this person to comment.',
    'कमेंट वही कर सकते हैं जिन्होंने इनके साथ कोई काम पूरा किया है।',
  ],
  wrong_target: ['Invalid comment target.', 'यहाँ कमेंट नहीं कर सकते।'],
  only_target_can_reply: ['Only the person being commented on can reply.', 'जवाब वही दे सकते हैं जिन पर कमेंट है।'],
  already_replied: ['You have already replied to this comment.', 'आप इस कमेंट का जवाब दे चुके हैं।'],
  not_rider: ['You must register as a rider first.', 'पहले राइडर के तौर पर जुड़ें।'],
  previously_cancelled: ['You were removed from this delivery.', 'आपको इस डिलीवरी से हटाया जा चुका है।'],
  wrong_otp: ['Wrong OTP. Please check and try again.', 'OTP गलत है। जाँचकर फिर डालें।'],
};
