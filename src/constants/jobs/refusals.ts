/*
 * Maps the codes with which the jobs backend refuses a request to a sentence in English and Hindi.
 * The codes fall into two tables that do not refer to each other, so whoever looks one up has to
 * know which table applies or try both. The second table starts with the imported hiring refusals
 * and adds its own entries after them, so on a shared code the entry written here wins. Limits
 * such as 30 invites, 10 alerts or 7 days are plain words in the sentences: changing one here
 * changes what people read, not what is enforced.
 */
import { HIRING_REFUSALS } from './hiringRefusals';

/**
 * English comes first and Hindi second. The labels en and hi exist only for the type checker; at
 * run time a row is an array read by index, and as both parts are strings, a swapped pair
 * compiles. A row is not the object that pick expects, so it has to be turned into one first. A
 * code without a row reads as undefined, so a lookup needs a fallback. Placeholders in braces,
 * such as {level}, are left as they are here: the caller fills them in, and both languages must
 * carry the same one.
 */
type Sentences = Record<string, [en: string, hi: string]>;

/** The codes that the jobs service turns into sentences wherever a procedure refuses with one. */
export const SERVICE_REFUSALS: Sentences = {
  not_authenticated: ['Please sign in first.', 'पहले साइन इन करें।'],
  not_authorised: ['You do not have permission to do that.', 'आपको यह करने की अनुमति नहीं है।'],
  not_your_job: ['This job post is not yours.', 'यह काम आपने पोस्ट नहीं किया है।'],
  job_not_found: ['That job no longer exists.', 'यह काम अब मौजूद नहीं है।'],
  job_not_active: ['This job is no longer active.', 'यह काम अब चालू नहीं है।'],
  already_active: ['This job is already live.', 'यह काम पहले से चालू है।'],
  cannot_invite_yourself: ['You cannot invite yourself.', 'आप खुद को न्योता नहीं दे सकते।'],
  daily_invite_limit_reached: [
    "You have reached today's invite limit (30). Try again tomorrow.",
    'आज के 30 न्योते पूरे हो गए। कल फिर कोशिश करें।',
  ],
  alert_limit_reached: [
    'You already have 10 job alerts. Delete one to add another.',
    'काम के 10 अलर्ट पहले से हैं। नया जोड़ने के लिए एक हटाएँ।',
  ],
  invite_not_found_or_closed: ['This invitation is no longer open.', 'इस न्योते का समय निकल चुका है।'],
  insufficient_balance: ['Not enough NC in your wallet.', 'आपके वॉलेट में पर्याप्त NC नहीं है।'],
  forbidden: ['This application was not sent to you.', 'यह आवेदन आपको नहीं भेजा गया था।'],
  application_not_found: ['That application no longer exists.', 'यह आवेदन अब मौजूद नहीं है।'],
  card_not_found: ['That job post no longer exists.', 'यह पोस्ट अब मौजूद नहीं है।'],
  already_rated: ['You have already rated this job.', 'आप इस काम की रेटिंग दे चुके हैं।'],
  not_completed: ['You can rate once the job is marked complete.', 'काम पूरा होने के बाद ही रेटिंग दे सकते हैं।'],
  window_expired: ['The 7-day rating window has closed.', 'रेटिंग देने के 7 दिन पूरे हो चुके हैं।'],
  no_schema: ['No rating questions are set up for this kind of work yet.', 'इस काम के लिए रेटिंग के सवाल अभी नहीं बने हैं।'],
  engagement_not_found: ['That job record no longer exists.', 'इस काम का रिकॉर्ड अब मौजूद नहीं है।'],
  no_conversation: ['There is no chat for this job yet.', 'इस काम की अभी कोई चैट नहीं है।'],
  no_worker_card: ['Create your worker card first.', 'पहले अपना कामगार कार्ड बनाएँ।'],
  not_your_skill: ['That work is not on your card.', 'यह काम आपके कार्ड पर नहीं है।'],
  duplicate_skill: ['This work is already on your card.', 'यह काम आपके कार्ड पर पहले से है।'],
  skill_limit_reached: [
    'You can show 10 kinds of work. Turn one off to add another.',
    'आप 10 तरह के काम दिखा सकते हैं। नया जोड़ने के लिए एक बंद करें।',
  ],
  bad_pay_mode: ['Choose how you want to show your rate.', 'चुनें कि अपना रेट कैसे दिखाना है।'],
  card_unavailable: ['This worker card is not available right now.', 'यह कामगार कार्ड अभी उपलब्ध नहीं है।'],
};

/** The codes of single operations. */
export const OPERATION_REFUSALS: Sentences = {
  ...HIRING_REFUSALS,
  daily_unlock_limit: [
    'You have unlocked 30 cards today. Try again tomorrow.',
    'आज आप 30 कार्ड अनलॉक कर चुके हैं। कल फिर कोशिश करें।',
  ],
  already_unlocked: ['You have already unlocked this job.', 'आप यह काम पहले ही अनलॉक कर चुके हैं।'],
  cannot_unlock_own: ['This is your own job post.', 'यह आपकी अपनी पोस्ट है।'],
  no_wallet: ['NC wallet not found. Please contact support.', 'NC वॉलेट नहीं मिला। सपोर्ट से संपर्क करें।'],
  target_not_found: ['That job no longer exists.', 'यह अब मौजूद नहीं है।'],
  unlock_required: ['Unlock this card first.', 'पहले यह कार्ड अनलॉक करें।'],
  already_applied: ['You have already applied to this job.', 'आप इस काम के लिए आवेदन कर चुके हैं।'],
  cannot_apply_own: ['You cannot apply to your own job.', 'आप अपने ही काम के लिए आवेदन नहीं कर सकते।'],
  no_worker_profile: ['Create your worker profile to apply.', 'आवेदन के लिए पहले अपना कामगार कार्ड बनाएँ।'],
  own_card_off: [
    'Your worker card is switched off. Switch on “I am looking for work” to apply.',
    'आपका कामगार कार्ड बंद है। आवेदन के लिए “मुझे काम चाहिए” चालू करें।',
  ],
  company_required: [
    'Add your company details to post a regular job.',
    'नियमित नौकरी डालने के लिए पहले अपनी कंपनी की जानकारी भरें।',
  ],
  job_level_required: [
    'You need Level {level} verification to post this job.',
    'यह नौकरी डालने के लिए लेवल {level} सत्यापन चाहिए।',
  ],
  job_removed: [
    "This job was removed by Nuvato and can't be posted again. Post a new job instead.",
    'यह नौकरी Nuvato ने हटा दी थी, इसे दोबारा पोस्ट नहीं कर सकते। नई नौकरी डालें।',
  ],
  repost_required: ['To make this job live again, repost it.', 'इस नौकरी को फिर से चालू करने के लिए इसे दोबारा पोस्ट करें।'],
  job_part_locked: ["That can't be changed on a posted job.", 'पोस्ट की गई नौकरी में यह बदला नहीं जा सकता।'],
  otp_expired: ['That code has expired or is wrong. Ask for a new one.', 'यह कोड पुराना है या गलत है। नया कोड मँगाएँ।'],
  cannot_withdraw: ['This application can no longer be withdrawn.', 'यह आवेदन अब वापस नहीं लिया जा सकता।'],
  comment_too_short: ['Write a few more words.', 'थोड़ा और लिखें।'],
  comment_not_found: ['That question no longer exists.', 'यह सवाल अब मौजूद नहीं है।'],
  already_answered: ['You have answered this question already.', 'आप इस सवाल का जवाब दे चुके हैं।'],
  category_not_available: ["This kind of work can't be posted at the moment.", 'इस तरह का काम अभी पोस्ट नहीं हो सकता।'],
  pay_range_reversed: ['The highest pay is below the lowest.', 'अधिकतम रकम न्यूनतम रकम से कम है।'],
  daily_report_limit: ['Daily report limit reached (max 5/day).', 'एक दिन में 5 ही शिकायतें हो सकती हैं।'],
  monthly_report_limit: ['Monthly report limit reached (max 10/month).', 'एक महीने में 10 ही शिकायतें हो सकती हैं।'],
  duplicate_report: ['You already have an open report on this target.', 'इस पर आपकी एक शिकायत पहले से चल रही है।'],
  cannot_report_self: ['You cannot report yourself.', 'आप अपनी ही शिकायत नहीं कर सकते।'],
  description_too_short: ['Description must be at least 20 characters.', 'कम से कम 20 अक्षर लिखें।'],
  already_decided: ['This has been decided already.', 'इस पर फ़ैसला हो चुका है।'],
  daily_request_limit: ['Daily limit reached (max 3 requests/day).', 'एक दिन में 3 ही सुझाव भेज सकते हैं।'],
  duplicate_request: ['This request already exists.', 'यह सुझाव पहले से मौजूद है।'],
  title_too_short: ['Title must be at least 5 characters.', 'नाम में कम से कम 5 अक्षर लिखें।'],
  amount_required: ['Enter an amount above 0.', '0 से बड़ी रकम लिखें।'],
  user_not_found: ['Nobody has that id.', 'इस ID का कोई खाता नहीं है।'],
  invalid_fee: ['A fee is a whole number from 0 up.', 'फ़ीस 0 या उससे बड़ी पूरी संख्या होनी चाहिए।'],
  older_taxonomy: ['This app is older than the catalogue. Update it first.', 'यह ऐप कैटलॉग से पुराना है। पहले इसे अपडेट करें।'],
};
