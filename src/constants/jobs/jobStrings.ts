import { byLanguage } from '@/design/language/text';

const STRINGS = {
  // Work or hire
  find_work: { en: 'I want to WORK', hi: 'मुझे काम चाहिए' },
  find_hire: { en: 'I want to HIRE', hi: 'मुझे कारीगर चाहिए' },

  // Counts
  jobs_in_city: { en: '{count} jobs in {city}', hi: '{city} में {count} नौकरियां' },
  workers_in_city: { en: '{count} workers in {city}', hi: '{city} में {count} कारीगर' },
  jobs_match: { en: '{count} jobs match', hi: '{count} नौकरियां मिली' },
  workers_match: { en: '{count} workers match', hi: '{count} कारीगर मिले' },
  jobs_nearby: { en: '{count} jobs nearby', hi: '{count} पास में' },
  workers_nearby: { en: '{count} workers nearby', hi: '{count} पास में' },

  // Search
  search_placeholder: { en: 'Search for work or a worker', hi: 'काम या कामगार खोजें' },
  search_voice_hint: { en: 'Say what you are looking for', hi: 'बोलें, क्या खोज रहे हैं' },
  recent_searches: { en: 'Recent searches', hi: 'हाल की खोज' },
  popular_searches: { en: 'Popular searches', hi: 'लोग यह खोजते हैं' },

  // Filters
  filter_all: { en: 'All', hi: 'सभी' },
  filter_gig: { en: 'Daily work', hi: 'दिहाड़ी काम' },
  filter_formal: { en: 'Steady jobs', hi: 'पक्की नौकरी' },
  filter_category: { en: 'Category', hi: 'श्रेणी' },
  filter_role: { en: 'Kind of work', hi: 'काम' },
  filter_neighborhood: { en: 'Neighbourhood', hi: 'मोहल्ला' },
  clear_filters: { en: 'Clear filters', hi: 'फ़िल्टर हटाएँ' },

  // Unlocking
  unlock: { en: 'Unlock', hi: 'अनलॉक करें' },
  unlock_nc: { en: 'Unlock – NC {fee}', hi: 'खोलें – NC {fee}' },
  unlock_all: { en: 'Unlock All – NC {total}', hi: 'सभी खोलें – NC {total}' },
  already_unlocked: { en: 'Unlocked', hi: 'खुला हुआ' },

  // Card facts and availability
  applications: { en: '{count} applied', hi: '{count} ने अप्लाई किया' },
  posted_ago: { en: '{time} ago', hi: '{time} पहले' },
  expires_in: { en: 'Expires in {days}d', hi: '{days} दिन में समाप्त' },
  available_now: { en: 'Available Now', hi: 'अभी उपलब्ध' },
  available_soon: { en: 'Available Soon', hi: 'जल्द उपलब्ध' },
  not_available: { en: 'Not Available', hi: 'उपलब्ध नहीं' },

  // Worker stats and badges
  rating: { en: 'Rating', hi: 'रेटिंग' },
  skill_rating: { en: 'Skill rating', hi: 'हुनर की रेटिंग' },
  jobs_completed: { en: 'Jobs done', hi: 'पूरे किए काम' },
  days_on_platform: { en: 'Days on Nuvato', hi: 'Nuvato पर दिन' },
  reputation: { en: 'Reputation', hi: 'रेपुटेशन' },
  trust_score: { en: 'Trust', hi: 'भरोसा' },
  vote_power: { en: 'Vote power', hi: 'वोट की ताकत' },
  response_rate: { en: 'Reply rate', hi: 'जवाब देने की दर' },
  repeat_hire: { en: 'Hired again', hi: 'दोबारा काम मिला' },
  verified_l1: { en: 'Verified, level 1', hi: 'सत्यापित, लेवल 1' },
  verified_l2: { en: 'Verified, level 2', hi: 'सत्यापित, लेवल 2' },
  trustworthy: { en: 'Trustworthy', hi: 'भरोसेमंद' },
  top_rated: { en: 'Top rated', hi: 'टॉप रेटेड' },
  reliable: { en: 'Reliable', hi: 'बात के पक्के' },
  quick_responder: { en: 'Replies fast', hi: 'जल्दी जवाब' },
  veteran: { en: 'Veteran', hi: 'पुराने कामगार' },
  local: { en: 'Local', hi: 'यहीं के' },
  docs_verified: { en: 'Documents verified', hi: 'दस्तावेज़ सत्यापित' },
  registered_business: { en: 'Registered business', hi: 'रजिस्टर्ड कारोबार' },

  // Worker profile
  create_worker_profile: { en: 'Create worker profile', hi: 'कामगार प्रोफ़ाइल बनाएँ' },
  edit_worker_profile: { en: 'Edit worker profile', hi: 'कामगार प्रोफ़ाइल बदलें' },
  what_work: { en: 'What work do you do?', hi: 'आप क्या काम करते हैं?' },
  how_long: { en: 'For how long?', hi: 'कितने समय से?' },
  when_available: { en: 'When can you work?', hi: 'आप कब काम कर सकते हैं?' },
  show_work: { en: 'Show your work', hi: 'अपना काम दिखाएँ' },
  your_skills: { en: 'Your skills', hi: 'आपके हुनर' },
  add_skill: { en: 'Add skill', hi: 'हुनर जोड़ें' },
  disable_skill: { en: 'Switch skill off', hi: 'हुनर बंद करें' },
  enable_skill: { en: 'Switch skill on', hi: 'हुनर चालू करें' },
  skill_level: { en: 'Skill level', hi: 'हुनर का लेवल' },
  education: { en: 'Education', hi: 'पढ़ाई' },
  experience: { en: 'Experience', hi: 'अनुभव' },
  certifications: { en: 'Certificates', hi: 'सर्टिफ़िकेट' },
  upload_document: { en: 'Upload document', hi: 'दस्तावेज़ अपलोड करें' },
  documents: { en: 'Documents', hi: 'दस्तावेज़' },
  pending_review: { en: 'Pending Review', hi: 'समीक्षा बाकी' },
  verified: { en: 'Verified', hi: 'सत्यापित' },
  rejected: { en: 'Rejected', hi: 'अस्वीकृत' },
  languages: { en: 'Languages', hi: 'भाषाएँ' },
  expected_pay: { en: 'Expected pay', hi: 'कितने पैसे चाहिए' },
  availability: { en: 'Availability', hi: 'कब उपलब्ध' },
  work_hours: { en: 'Work Hours', hi: 'काम का समय' },
  scope: { en: 'Shown in', hi: 'कहाँ दिखे' },
  work_photos: { en: 'Work photos', hi: 'काम की फ़ोटो' },
  profile_completeness: { en: 'Profile complete', hi: 'प्रोफ़ाइल कितनी पूरी' },
  profile_permanent_note: {
    en: 'Your worker profile is permanent and cannot be deleted. You can add new skills or disable old ones anytime.',
    hi: 'आपकी कारीगर प्रोफाइल स्थायी है और हटाई नहीं जा सकती। आप कभी भी नए कौशल जोड़ सकते हैं।',
  },

  // Job posting
  post_job: { en: 'Post a job', hi: 'काम पोस्ट करें' },
  post_gig: { en: 'Post Gig Job (NC {fee})', hi: 'दैनिक काम पोस्ट करें (NC {fee})' },
  post_regular: { en: 'Post Regular Job (NC {fee})', hi: 'नियमित नौकरी पोस्ट करें (NC {fee})' },
  job_title: { en: 'Job Title', hi: 'काम का शीर्षक' },
  job_title_placeholder: { en: 'e.g., Need plumber for bathroom repair', hi: 'जैसे, बाथरूम मरम्मत के लिए प्लम्बर चाहिए' },
  job_description: { en: 'Description', hi: 'विवरण' },
  job_description_placeholder: { en: 'Describe the work needed in detail...', hi: 'काम के बारे में विस्तार से बताएं...' },
  select_category: { en: 'Select Category', hi: 'श्रेणी चुनें' },
  select_role: { en: 'Select the work', hi: 'काम चुनें' },
  pay_range: { en: 'Pay Range', hi: 'वेतन सीमा' },
  pay_min: { en: 'Minimum', hi: 'न्यूनतम' },
  pay_max: { en: 'Maximum', hi: 'अधिकतम' },
  pay_unit: { en: 'Paid by', hi: 'पैसे किस हिसाब से' },
  job_type: { en: 'Job Type', hi: 'काम का प्रकार' },
  employer_type: { en: 'Employer type', hi: 'काम देने वाले का प्रकार' },
  start_date: { en: 'Start date', hi: 'शुरू होने की तारीख' },
  end_date: { en: 'End date', hi: 'खत्म होने की तारीख' },
  requirements: { en: 'Requirements', hi: 'आवश्यकताएं' },
  min_experience: { en: 'Min. Experience', hi: 'न्यूनतम अनुभव' },
  min_qualification: { en: 'Min. education', hi: 'कम से कम पढ़ाई' },
  gender_preference: { en: 'Gender Preference', hi: 'लिंग वरीयता' },
  company_details: { en: 'Company Details', hi: 'कंपनी विवरण' },
  company_name: { en: 'Company Name', hi: 'कंपनी का नाम' },
  company_address: { en: 'Company Address', hi: 'कंपनी का पता' },
  year_established: { en: 'Year Established', hi: 'स्थापना वर्ष' },
  website: { en: 'Website', hi: 'वेबसाइट' },
  contact_email: { en: 'Contact Email', hi: 'संपर्क ईमेल' },
  socials: { en: 'Social Media Links', hi: 'सोशल मीडिया' },
  company_required_note: {
    en: 'Company details are required for regular job posts (L2 verified).',
    hi: 'नियमित नौकरी के लिए कंपनी विवरण ज़रूरी है (L2 सत्यापित)।',
  },
  posting_fee_note: {
    en: 'Posting fee: NC {fee} will be deducted from your wallet.',
    hi: 'पोस्ट करने की फीस: आपके वॉलेट से NC {fee} काटा जाएगा।',
  },

  // Applications
  apply: { en: 'Apply', hi: 'आवेदन करें' },
  apply_to_job: { en: 'Apply for this job', hi: 'इस काम के लिए आवेदन करें' },
  cover_note: { en: 'Your note', hi: 'आपका संदेश' },
  cover_note_placeholder: { en: 'Say why you suit this work', hi: 'बताएँ कि आप इस काम के लिए क्यों सही हैं' },
  my_applications: { en: 'My applications', hi: 'मेरे आवेदन' },
  application_status: { en: 'Application status', hi: 'आवेदन की स्थिति' },
  pending: { en: 'Pending', hi: 'बाकी' },
  viewed: { en: 'Viewed', hi: 'देखा गया' },
  shortlisted: { en: 'Shortlisted', hi: 'चयनित' },
  hired: { en: 'Hired', hi: 'नौकरी मिली' },
  rejected_status: { en: 'Not Selected', hi: 'नहीं चुना गया' },
  withdrawn: { en: 'Withdrawn', hi: 'वापस लिया' },
  hire_worker: { en: 'Hire', hi: 'काम पर रखें' },

  // Engagement
  engagement_active: { en: 'Active', hi: 'चालू' },
  engagement_completed: { en: 'Completed', hi: 'पूरा हुआ' },
  confirm_complete: { en: 'Confirm Job Complete', hi: 'काम पूरा होने की पुष्टि करें' },
  waiting_other_party: { en: 'Waiting for other party to confirm', hi: 'दूसरे पक्ष की पुष्टि का इंतज़ार' },
  both_confirmed: { en: 'Both confirmed — Job completed!', hi: 'दोनों ने पुष्टि की — काम पूरा!' },

  // Rating
  rate_now: { en: 'Rate now', hi: 'अभी रेट करें' },
  rate_later: { en: 'Rate Later', hi: 'बाद में रेट करें' },
  rate_worker: { en: 'Rate Worker', hi: 'कारीगर को रेट करें' },
  rate_employer: { en: 'Rate Employer', hi: 'नियोक्ता को रेट करें' },
  skill_quality: { en: 'Quality of work', hi: 'काम की क्वालिटी' },
  punctuality: { en: 'Punctuality', hi: 'समय की पाबंदी' },
  communication: { en: 'Communication', hi: 'बातचीत' },
  professionalism: { en: 'Professionalism', hi: 'काम का ढंग' },
  value_for_money: { en: 'Value for money', hi: 'पैसा वसूल' },
  payment_reliability: { en: 'Pays on time', hi: 'समय पर पैसे' },
  respectfulness: { en: 'Respect', hi: 'इज़्ज़त से बर्ताव' },
  clarity_instructions: { en: 'Clear instructions', hi: 'साफ़ निर्देश' },
  work_environment: { en: 'Workplace', hi: 'काम का माहौल' },
  write_review: { en: 'Write a review (optional)', hi: 'समीक्षा लिखें (वैकल्पिक)' },
  add_photo: { en: 'Add photo of work (optional)', hi: 'काम की तस्वीर जोड़ें (वैकल्पिक)' },
  submit_rating: { en: 'Submit Rating', hi: 'रेटिंग जमा करें' },
  rating_blind_note: {
    en: 'Rating will be visible after both parties rate.',
    hi: 'दोनों पक्षों के रेट करने के बाद रेटिंग दिखाई देगी।',
  },
  rating_window_note: {
    en: 'You have 7 days to rate. After that, a default rating will be assigned.',
    hi: 'आपके पास 7 दिन हैं। उसके बाद डिफॉल्ट रेटिंग दी जाएगी।',
  },
  default_rating: { en: 'Auto-rated', hi: 'स्वतः रेटेड' },

  // Comments
  comments: { en: 'Comments', hi: 'कमेंट' },
  add_comment: { en: 'Write a comment', hi: 'कमेंट लिखें' },
  reply: { en: 'Reply', hi: 'जवाब दें' },
  like: { en: 'Like', hi: 'पसंद' },
  no_comments: { en: 'No comments yet', hi: 'अभी कोई कमेंट नहीं' },
  comments_verified_note: {
    en: 'Only people who have worked with this person can comment.',
    hi: 'केवल वे लोग टिप्पणी कर सकते हैं जिन्होंने इस व्यक्ति के साथ काम किया है।',
  },

  // Reports
  report: { en: 'Report', hi: 'शिकायत' },
  report_reason: { en: 'Reason', hi: 'कारण' },
  report_description: { en: 'Describe the issue (min 20 chars)', hi: 'समस्या बताएं (कम से कम 20 अक्षर)' },
  report_evidence: { en: 'Upload evidence (optional)', hi: 'सबूत अपलोड करें (वैकल्पिक)' },
  report_fee_note: {
    en: 'Filing a report costs NC {fee}. Valid reports earn NC 15 + reputation +20.',
    hi: 'शिकायत दर्ज करने की लागत NC {fee}। सही शिकायत पर NC 15 + प्रतिष्ठा +20 मिलेगी।',
  },
  file_report: { en: 'File Report (NC {fee})', hi: 'शिकायत दर्ज करें (NC {fee})' },

  // One-time codes
  enter_otp: { en: 'Enter OTP', hi: 'OTP दर्ज करें' },
  otp_shown_to: { en: "OTP is shown on {party}'s screen", hi: 'OTP {party} की स्क्रीन पर दिख रहा है' },
  otp_verify: { en: 'Verify OTP', hi: 'OTP सत्यापित करें' },
  otp_expired: { en: 'OTP expired. Generate a new one.', hi: 'OTP समाप्त हो गया। नया बनाएं।' },
  otp_wrong: { en: 'Wrong OTP. {remaining} attempts left.', hi: 'गलत OTP। {remaining} प्रयास शेष।' },

  // Service roles and deliveries
  service_roles: { en: 'Services', hi: 'सेवाएँ' },
  add_service_role: { en: 'Add a service', hi: 'सेवा जोड़ें' },
  toggle_available: { en: 'Change availability', hi: 'खाली हैं या नहीं, बताएँ' },
  rider_available: { en: 'Rider available', hi: 'राइडर उपलब्ध' },
  vehicle_type: { en: 'Vehicle', hi: 'वाहन' },
  delivery_request: { en: 'Delivery request', hi: 'डिलीवरी का अनुरोध' },
  pickup_address: { en: 'Pick-up address', hi: 'सामान लेने का पता' },
  drop_address: { en: 'Drop address', hi: 'सामान पहुँचाने का पता' },
  item_description: { en: 'What is being sent', hi: 'क्या भेजना है' },
  delivery_fee: { en: 'Delivery fee', hi: 'डिलीवरी की फ़ीस' },
  accept_delivery: { en: 'Accept delivery', hi: 'डिलीवरी लें' },
  reject_delivery: { en: 'Decline delivery', hi: 'डिलीवरी मना करें' },

  // Errors
  err_not_signed_in: { en: 'Please sign in first.', hi: 'कृपया पहले साइन इन करें।' },
  err_requires_l1: { en: 'Verification Level 1 required.', hi: 'सत्यापन स्तर 1 आवश्यक है।' },
  err_requires_l2: { en: 'Verification Level 2 required.', hi: 'सत्यापन स्तर 2 आवश्यक है।' },
  err_daily_limit: { en: 'Daily limit reached (30 unlocks/day).', hi: 'दैनिक सीमा पूरी (30 अनलॉक/दिन)।' },
  err_insufficient_nc: { en: 'Insufficient NC. Need {fee} NC.', hi: 'अपर्याप्त NC। {fee} NC चाहिए।' },
  err_no_wallet: { en: 'NC wallet not found.', hi: 'NC वॉलेट नहीं मिला।' },
  err_already_applied: { en: 'You have already applied.', hi: 'आप पहले ही अप्लाई कर चुके हैं।' },
  err_own_card: { en: 'Cannot unlock your own listing.', hi: 'अपनी खुद की लिस्टिंग अनलॉक नहीं कर सकते।' },
  err_card_not_found: { en: 'This listing is no longer available.', hi: 'यह लिस्टिंग अब उपलब्ध नहीं है।' },
  err_profile_not_found: { en: 'Worker profile not found.', hi: 'कारीगर प्रोफाइल नहीं मिला।' },
  err_max_skills: { en: 'Maximum 10 active skills allowed.', hi: 'अधिकतम 10 सक्रिय कौशल की अनुमति है।' },
  err_min_description: {
    en: 'Description must be at least 20 characters.',
    hi: 'विवरण कम से कम 20 अक्षर का होना चाहिए।',
  },

  // Jobs administration
  admin_jobs: { en: 'Jobs admin', hi: 'नौकरियों का एडमिन' },
  fee_config: { en: 'Fees', hi: 'फ़ीस' },
  penalty_config: { en: 'Penalties', hi: 'जुर्माने' },
  category_management: { en: 'Categories', hi: 'श्रेणियाँ' },
  audit_log: { en: 'Audit log', hi: 'बदलावों का रिकॉर्ड' },
  remove_card: { en: 'Remove job', hi: 'काम हटाएँ' },
  ban_worker: { en: 'Ban worker', hi: 'कामगार पर रोक लगाएँ' },
  apply_penalty: { en: 'Apply penalty', hi: 'जुर्माना लगाएँ' },
  verify_document: { en: 'Verify document', hi: 'दस्तावेज़ वेरिफ़ाई करें' },

  // Common words
  loading: { en: 'Loading…', hi: 'लोड हो रहा है…' },
  no_results: { en: 'Nothing found', hi: 'कुछ नहीं मिला' },
  retry: { en: 'Try again', hi: 'फिर कोशिश करें' },
  save: { en: 'Save', hi: 'सेव करें' },
  cancel: { en: 'Cancel', hi: 'रद्द करें' },
  done: { en: 'Done', hi: 'हो गया' },
  next: { en: 'Next', hi: 'आगे' },
  back: { en: 'Back', hi: 'पीछे' },
  skip: { en: 'Skip', hi: 'छोड़ें' },
  confirm: { en: 'Confirm', hi: 'पक्का करें' },
  close: { en: 'Close', hi: 'बंद करें' },

  // Other
  more_categories: { en: 'More categories...', hi: 'और श्रेणियां...' },
  voice_input: { en: 'Voice input', hi: 'बोलकर लिखें' },
  voice_recording: { en: 'Listening…', hi: 'सुन रहा है…' },
  voice_failed: { en: 'Voice input failed. Please type instead.', hi: 'आवाज़ इनपुट विफल। कृपया टाइप करें।' },
  location_permission: { en: 'Allow location to see work near you', hi: 'पास का काम देखने के लिए लोकेशन की अनुमति दें' },
  from_city: { en: 'From {city}', hi: '{city} से' },
};
export type JobStringKey = keyof typeof STRINGS;

/** The words of the posting form and of the rating and report sheets. They have no easy wording. */
export const JOB_STRINGS = byLanguage(STRINGS);

export function t(
  key: JobStringKey,
  lang = 'en',
  values: Record<string, string | number | null | undefined> = {},
): string {
  let text = JOB_STRINGS[lang === 'hi' ? 'hi' : 'en'][key] ?? key;
  for (const [name, value] of Object.entries(values)) text = text.replaceAll(`{${name}}`, () => String(value ?? ''));
  return text;
}

export const getPreferredLanguage = (
  profile?: { preferred_language?: string | null; language?: string | null } | null,
) => ((profile?.preferred_language || profile?.language) === 'hi' ? 'hi' : 'en');
