import type { Texts } from '@/design/language/text';

/** An employer posts a job card. */
export const jobPosting = {
  pjx_step_category: { en: 'Category', hi: 'श्रेणी' },
  pjx_step_details: { en: 'Details', hi: 'जानकारी' },
  pjx_step_company: { en: 'Company', hi: 'कंपनी' },
  pjx_step_finish: { en: 'Finish', hi: 'पोस्ट' },
  pjx_blk_pay: { en: 'The highest pay is below the lowest.', hi: 'अधिकतम रकम न्यूनतम रकम से कम है।' },
  pjx_blk_title: { en: 'Write a title of at least 5 characters.', hi: 'कम से कम 5 अक्षर का शीर्षक लिखें।' },
  pjx_blk_website: { en: 'Check the website, as in example.com.', hi: 'वेबसाइट का पता जाँचें, जैसे example.com।' },
  pjx_blk_email: { en: 'Check the e-mail address, as in hr@example.com.', hi: 'ईमेल पता जाँचें, जैसे hr@example.com।' },
  pjx_type_the_job_yourself: { en: 'Type the job yourself', hi: 'काम का नाम खुद लिखें' },
  pjx_e_g_snake_catcher: { en: 'e.g. Snake catcher', hi: 'जैसे, साँप पकड़ने वाला' },
  pjx_your_post_goes_live_right: {
    en: 'Your post goes live right away. We will file it under the right category.',
    hi: 'आपकी पोस्ट तुरंत दिखने लगेगी। सही श्रेणी में हम रख देंगे।',
  },
  pjx_job_details: { en: 'Job details', hi: 'काम की जानकारी' },
  pjx_select_neighbourhood: { en: 'Select neighbourhood', hi: 'मोहल्ला चुनें' },
  pjx_none_entire_city: { en: 'None: the entire city', hi: 'कोई नहीं: पूरा शहर' },
  pjx_is_here: { en: 'The work is where I am now', hi: 'काम वहीं है, जहाँ मैं अभी हूँ' },
  pjx_is_here_body: {
    en: 'Then whoever opens your job is shown the way there.',
    hi: 'तब काम खोलने वालों को वहाँ का रास्ता दिखेगा।',
  },
  pjx_entire_city: { en: 'The entire city', hi: 'पूरा शहर' },
  pjx_search: { en: 'Search', hi: 'खोजें' },
  pjx_e_g_9_am_6: { en: 'e.g. 9 am to 6 pm', hi: 'जैसे, सुबह 9 से शाम 6 बजे' },
  pjx_how_many_people_to_hire: { en: 'How many people do you need?', hi: 'कितने लोग चाहिए?' },
  pjx_we_ll_ask_you_to: {
    en: 'We’ll ask you to close the post once that many are hired.',
    hi: 'इतने लोग मिल जाने पर हम पोस्ट बंद करने को पूछेंगे।',
  },
  pjx_how_soon_do_you_need: { en: 'How soon do you need them?', hi: 'कितनी जल्दी चाहिए?' },
  pjx_urgency_normal: { en: 'No rush', hi: 'कोई जल्दी नहीं' },
  pjx_urgency_urgent: { en: 'This week', hi: 'इसी हफ़्ते' },
  pjx_urgency_immediate: { en: 'Today / now', hi: 'आज / अभी' },
  pjx_urgent_jobs_appear_in_the: {
    en: 'Urgent jobs appear under “Hiring now”, and free workers are told at once. For a day’s work, “today” ends after 2 days and “this week” after 10.',
    hi: 'जल्दी वाले काम “तुरंत चाहिए” में दिखते हैं, और खाली कामगारों को तुरंत खबर जाती है। दिहाड़ी का काम “आज” चुनने पर 2 दिन बाद बंद होता है, “इसी हफ़्ते” पर 10 दिन बाद।',
    easy: { en: 'Free workers hear of urgent jobs at once.', hi: 'जल्दी वाले काम की खबर तुरंत जाती है।' },
  },
  pjx_what_else_do_you_offer: { en: 'What else do you offer?', hi: 'साथ में और क्या मिलेगा?' },
  pjx_after_pay_this_is_what: {
    en: 'After the pay, this is what workers look at first.',
    hi: 'पैसों के बाद कामगार सबसे पहले यही देखते हैं।',
  },
  pjx_category_specific_extras: { en: 'More about this kind of work', hi: 'इस काम के बारे में कुछ और' },
  pjx_company_name: { en: 'Name of the company or shop', hi: 'कंपनी या दुकान का नाम' },
  pjx_full_address: { en: 'Full address', hi: 'पूरा पता' },
  pjx_e_g_year: { en: 'e.g., 2018', hi: 'जैसे, 2018' },
  pjx_review_post: { en: 'Check and post', hi: 'जाँचें और पोस्ट करें' },
  pjx_people_to_hire: { en: 'People to hire', hi: 'कितने लोग' },
  pjx_number_shown: { en: 'Your number', hi: 'आपका नंबर' },
  pjx_number_to_payers: { en: '{number}, for workers who pay to see it', hi: '{number}, जो कामगार फ़ीस देकर देखेंगे' },
  pjx_number_to_nobody: {
    en: 'Nobody sees it: workers write to you in the app',
    hi: 'किसी को नहीं दिखेगा: कामगार ऐप में संदेश भेजेंगे',
  },
  pjx_posting_fee: { en: 'Posting fee', hi: 'पोस्ट करने की फ़ीस' },
  pjx_select_a_city: { en: 'Select a city first.', hi: 'पहले शहर चुनें।' },
  pjx_get_verified: { en: 'Get verified', hi: 'वेरिफ़ाई करें' },
  pjx_job_posted: { en: 'Your job is posted', hi: 'आपका काम पोस्ट हो गया' },
  pjx_all_my_posts: { en: 'All my job posts', hi: 'मेरी सभी पोस्ट' },
  pjx_instagram: { en: 'Instagram', hi: 'इंस्टाग्राम' },
  pjx_facebook: { en: 'Facebook', hi: 'फ़ेसबुक' },

  pjb_need_formal: {
    en: 'Company jobs need verification level {n}. It shows workers that the job is real.',
    hi: 'कंपनी की नौकरी पोस्ट करने के लिए लेवल {n} का वेरिफ़िकेशन चाहिए। इससे कामगारों को भरोसा होता है कि नौकरी असली है।',
  },
  pjb_need_any: {
    en: 'Posting a job needs verification level {n}. It takes a few minutes.',
    hi: 'काम पोस्ट करने के लिए लेवल {n} का वेरिफ़िकेशन चाहिए। इसमें कुछ ही मिनट लगते हैं।',
  },
  pjb_live_fee: {
    en: 'Workers can see it until {day}. {nc} NC was taken from your wallet.',
    hi: 'यह {day} तक कामगारों को दिखेगा। आपके वॉलेट से {nc} NC कटे।',
  },
  pjb_live_admin: {
    en: 'Workers can see it until {day}. No NC was charged.',
    hi: 'यह {day} तक कामगारों को दिखेगा। कोई NC नहीं कटा।',
  },
  pjb_failed: { en: 'The job could not be posted. Please try again.', hi: 'काम पोस्ट नहीं हो सका। फिर कोशिश करें।' },
  pjb_flag_asks_for_money: { en: 'Mentions a fee', hi: 'फीस का ज़िक्र' },
  pjb_flag_advance_payment: { en: 'Mentions advance payment', hi: 'एडवांस पेमेंट का ज़िक्र' },
  pjb_flag_off_platform_contact: { en: 'Moves chat off the app', hi: 'ऐप के बाहर बात' },
  pjb_flag_phone_in_text: { en: 'Phone number in the text', hi: 'टेक्स्ट में फ़ोन नंबर' },
  pjb_flag_external_link: { en: 'Outside link', hi: 'बाहरी लिंक' },
  pjb_flag_too_good_to_be_true: {
    en: 'Unusually high pay',
    hi: 'असामान्य रूप से ज़्यादा पैसे',
    easy: { en: 'Very high pay', hi: 'बहुत ज़्यादा पैसे' },
  },
  pjb_flag_asks_for_documents: { en: 'Asks for ID documents', hi: 'ID दस्तावेज़ माँगे' },
  pjb_flag_payment_details: { en: 'Shows payment details', hi: 'पेमेंट डिटेल दी' },

  pjcsx_admin_account_this_post_is: {
    en: 'Admin account: this post is free (normally NC {rawFee}).',
    hi: 'एडमिन खाता: यह पोस्ट मुफ़्त है (आम तौर पर NC {rawFee})।',
  },
  pjcsx_estimated_fee_nc: { en: 'Estimated fee: NC {resolvedListFee}', hi: 'अनुमानित फ़ीस: NC {resolvedListFee}' },
  pjcsx_free_admin_normally_nc: {
    en: 'Free for admins (normally NC {rawFee})',
    hi: 'एडमिन के लिए मुफ़्त (आम तौर पर NC {rawFee})',
  },

  x2_post_job_card_nc_will_be_deducted_from: {
    en: 'NC {postFee} will be deducted from your wallet. It is not refundable.',
    hi: 'NC {postFee} आपके वॉलेट से काटा जाएगा। यह वापसी योग्य नहीं है।',
    easy: { en: 'You pay {postFee} NC. No refund.', hi: '{postFee} NC कटेंगे। वापस नहीं मिलेंगे।' },
  },
  x2_post_job_card_no_nc_is_charged_on: {
    en: 'No NC is charged on an admin account, and no wallet entry is made.',
    hi: 'एडमिन खाते से कोई NC नहीं कटेगा और कोई वॉलेट एंट्री नहीं बनेगी।',
  },

  x_post_job_card_linkedin: { en: 'LinkedIn', hi: 'लिंक्डइन' },
  x_post_job_card_linkedin_url: { en: 'LinkedIn link', hi: 'लिंक्डइन का लिंक' },
  x_post_job_card_handle_or_url: { en: '@name or link', hi: '@नाम या लिंक' },
  x_post_job_card_facebook_url: { en: 'Facebook link', hi: 'फ़ेसबुक का लिंक' },
} satisfies Texts;
