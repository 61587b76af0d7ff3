import type { Texts } from '@/design/language/text';

/** The sheets that unlock, rate and report. */
export const sheets = {
  x2_unlock_job_sheet_open_this_job: {
    en: 'Open this job',
    hi: 'यह नौकरी खोलें',
    easy: { en: 'Unlock this job', hi: 'यह काम अनलॉक करें' },
  },
  x2_unlock_job_sheet_open_this_profile: {
    en: 'Open this profile',
    hi: 'यह प्रोफ़ाइल खोलें',
    easy: { en: 'Unlock the number', hi: 'नंबर अनलॉक करें' },
  },
  // What this job has of the three, as "details, place and contact".
  ujsx_opens: { en: '{parts} — and you can apply.', hi: '{parts} — और आप आवेदन कर सकते हैं।' },
  ujsx_opens_details: {
    en: 'Full details',
    hi: 'पूरी जानकारी',
    easy: { en: 'Everything about it', hi: 'काम की पूरी बात' },
  },
  ujsx_opens_place: { en: 'exact location', hi: 'सटीक जगह' },
  ujsx_opens_contact: {
    en: "the employer's contact",
    hi: 'नियोक्ता का संपर्क',
    easy: { en: 'the phone number', hi: 'फ़ोन नंबर' },
  },
  ujsx_opens_applying: { en: 'You can apply.', hi: 'आप आवेदन कर सकते हैं।' },
  ujsx_card_first: {
    en: 'To apply you also need a worker card. It is free and takes two minutes.',
    hi: 'आवेदन के लिए कामगार कार्ड भी चाहिए। वह मुफ़्त है और दो मिनट में बन जाता है।',
  },
  ujsx_card_off: {
    en: 'Your worker card is switched off. To apply you first have to switch on “I am looking for work”.',
    hi: 'आपका कामगार कार्ड बंद है। आवेदन के लिए पहले “मुझे काम चाहिए” चालू करना होगा।',
  },
  ujsx_never_pay_people: {
    en: 'Applying then costs nothing more. Never pay anybody to get work.',
    hi: 'फिर आवेदन के लिए और कुछ नहीं लगेगा। काम पाने के लिए किसी को पैसे न दें।',
  },
  ujsx_and: { en: 'and', hi: 'और' },
  ujsx_profile_blurb: {
    en: 'Their phone and WhatsApp number, to call them right away.',
    hi: 'इनका फ़ोन और WhatsApp नंबर, ताकि आप तुरंत बात कर सकें।',
  },
  ujsx_keep: {
    en: 'One time. It stays open for you.',
    hi: 'एक ही बार। फिर यह आपके लिए खुली रहेगी।',
    easy: { en: 'Pay once.', hi: 'एक ही बार देना है।' },
  },
  ujsx_pay: {
    en: 'Open for {fee} NC',
    hi: '{fee} NC में खोलें',
    easy: { en: 'Pay {fee} NC', hi: '{fee} NC दें' },
  },
  ujsx_view_job: { en: 'View the job', hi: 'नौकरी देखें', easy: { en: 'See the job', hi: 'काम देखें' } },
  ujsx_view_profile: { en: 'View the profile', hi: 'प्रोफ़ाइल देखें' },
  ujsx_costs: { en: 'Costs', hi: 'कीमत' },
  ujsx_you_have: { en: 'You have', hi: 'आपके पास' },
  ujsx_you_need_more_nc: { en: 'You need {short} NC more.', hi: 'आपको {short} NC और चाहिए।' },
  ujsx_you_have_already_opened_this: {
    en: 'This is open for you already. There is nothing to pay.',
    hi: 'यह आपके लिए पहले से अनलॉक है। कुछ नहीं कटेगा।',
  },
  ujsx_get_nc: { en: 'Buy credits', hi: 'क्रेडिट खरीदें' },
  ujsx_not_now: { en: 'Not now', hi: 'अभी नहीं' },
  ujsx_of_opened_today: { en: '{v} of {daily_limit} unlocked today', hi: 'आज {daily_limit} में से {v} अनलॉक किए' },
  ujsx_could_not_read_the_price: { en: "The price didn't load.", hi: 'कीमत लोड नहीं हुई।' },
  ujsx_could_not_unlock: { en: "It couldn't be unlocked. Please try again.", hi: 'अनलॉक नहीं हो सका। फिर कोशिश करें।' },

  jrmx_this_job_hasn_t_been: { en: "This job hasn't been completed yet.", hi: 'यह काम अभी पूरा नहीं हुआ है।' },
  jrmx_could_not_load_the_questions: { en: "The questions didn't load.", hi: 'सवाल लोड नहीं हुए।' },
  jrmx_no_rating_questions_are_set: {
    en: 'No rating questions are set up for this work yet.',
    hi: 'इस काम के लिए रेटिंग के सवाल अभी तय नहीं हैं।',
  },
  jrmx_questions_for_1_10: { en: 'Questions for {scopeLabel}, from 1 to 10', hi: '{scopeLabel}: सवाल, 1 से 10 तक' },
  jrmx_rate_on_1_10_10: { en: 'Rate from 1 to 10. 10 is best.', hi: '1 से 10 तक अंक दें। 10 सबसे अच्छा है।' },
  jrmx_last_day_to_rate: { en: 'Last day to rate', hi: 'रेटिंग देने का आखिरी दिन' },
  jrmx_days_left_to_rate: { en: '{daysLeft} days left to rate', hi: 'रेटिंग देने के लिए {daysLeft} दिन बाकी' },
  jrmx_you_have_already_rated_this: { en: 'You have already rated this job.', hi: 'आप इस काम की रेटिंग दे चुके हैं।' },
  jrmx_the_rating_window_has_closed: { en: 'The time to rate is over', hi: 'रेटिंग देने का समय निकल गया' },
  jrmx_ratings_for_this_job_closed: {
    en: 'Ratings for this job closed on {closesLabel}.',
    hi: 'इस काम की रेटिंग {closesLabel} को बंद हो गई।',
  },
  jrmx_the_7_day_rating_window: { en: 'The 7 days for rating are over.', hi: 'रेटिंग देने के 7 दिन पूरे हो गए।' },
  jrmx_cell: { en: '{label}: {n} of 10', hi: '{label}: 10 में से {n}' },
  jrmx_overall: { en: 'Overall', hi: 'कुल रेटिंग' },
  jrmx_share_your_experience: { en: 'How was it?', hi: 'आपका अनुभव कैसा रहा?' },
  jrmx_ratings_are_permanent_and_cannot: {
    en: "A rating is for good and can't be changed.",
    hi: 'रेटिंग एक बार देने के बाद बदली नहीं जा सकती।',
  },
  jrmx_rating_submitted: { en: 'Rating submitted', hi: 'रेटिंग जमा हो गई' },
  jrmx_both_of_you_have_rated: {
    en: 'You have both rated. The ratings can be seen now.',
    hi: 'आप दोनों ने रेटिंग दे दी है। अब ये दिखेंगी।',
  },
  jrmx_saved_it_becomes_visible_once: {
    en: 'Saved. It will show once the other side has rated too.',
    hi: 'सेव हो गई। सामने वाले के रेटिंग देने पर यह दिखेगी।',
  },
  jrmx_could_not_submit_the_rating: {
    en: "The rating couldn't be submitted. Please try again.",
    hi: 'रेटिंग जमा नहीं हो सकी। फिर कोशिश करें।',
  },

  jrmox_subtitle: { en: 'Report this {target}', hi: '{target} की शिकायत दर्ज करें' },
  jrmox_job_card: { en: 'job post', hi: 'काम की पोस्ट' },
  jrmox_worker_profile: { en: 'worker profile', hi: 'कामगार की प्रोफ़ाइल' },
  jrmox_employer_profile: { en: 'employer', hi: 'काम देने वाले' },
  jrmox_comment: { en: 'comment', hi: 'कमेंट' },
  jrmox_target: { en: 'post', hi: 'इस पोस्ट' },
  jrmox_limits_5_reports_day_10: {
    en: 'You can file 5 reports a day and 10 a month.',
    hi: 'एक दिन में 5 और एक महीने में 10 शिकायतें कर सकते हैं।',
  },
  jrmox_ends_work: {
    en: 'If the report is upheld, your work with them ends here, and you can rate each other.',
    hi: 'शिकायत सही निकली तो इनके साथ आपका काम यहाँ खत्म हो जाएगा, और आप एक-दूसरे को रेटिंग दे सकेंगे।',
  },
  jrmox_describe_the_issue_in_detail: { en: 'What happened, and when?', hi: 'क्या हुआ, और कब?' },
  jrmox_min_20_chars: { en: 'At least 20 letters', hi: 'कम से कम 20 अक्षर' },
  jrmox_evidence_photos: { en: 'photos', hi: 'फ़ोटो' },
  jrmox_what_happens_next: { en: 'What happens next', hi: 'आगे क्या होगा' },
  jrmox_valid_report_you_get_nc: {
    en: 'If it is true: you get 15 NC and 20 reputation.',
    hi: 'शिकायत सही निकली: आपको 15 NC और 20 रेपुटेशन मिलेंगे।',
  },
  jrmox_invalid_report_nc_10_not: {
    en: 'If it is untrue: the {fee} NC are not returned.',
    hi: 'शिकायत गलत निकली: {fee} NC वापस नहीं मिलेंगे।',
  },
  jrmox_inconclusive_nc_10_refunded_no: {
    en: "If it can't be decided: you get the {fee} NC back.",
    hi: 'फ़ैसला नहीं हो सका: {fee} NC वापस मिलेंगे।',
  },
  jrmox_report_filed: { en: 'Report filed', hi: 'शिकायत दर्ज हो गई' },
  jrmox_nc_10_deducted_if_your: {
    en: '{fee} NC have been taken. If your report is true, you get 15 NC.',
    hi: '{fee} NC कट गए हैं। शिकायत सही निकली तो आपको 15 NC मिलेंगे।',
  },
  errx_report: { en: "The report couldn't be filed. Please try again.", hi: 'शिकायत दर्ज नहीं हो सकी। फिर कोशिश करें।' },
} satisfies Texts;
