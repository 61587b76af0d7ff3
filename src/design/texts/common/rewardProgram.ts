import type { Texts } from '@/design/language/text';

/** What people read before they first earn contribution points. */
export const rewardProgram = {
  x_reward_program_gat_how_earning_works_in_your: {
    en: 'How earning works in your city',
    hi: 'आपके शहर में कमाई कैसे होती है',
  },
  x_reward_program_gat_one_read_once_then_you: {
    en: 'Read it once, and you are set.',
    hi: 'बस एक बार पढ़ लें, फिर आप तैयार हैं।',
  },
  x_reward_program_gat_every_month_nuvato_sets_aside: {
    en: "Every month Nuvato sets aside a reward pool for your city. It is shared among those who helped keep the city's information right, by how much each of them did. You earn contribution points by posting places or events, checking what others post, and voting.",
    hi: 'Nuvato हर महीने आपके शहर के लिए रिवॉर्ड पूल अलग रखता है। यह उन लोगों में बँटता है जिन्होंने शहर की जानकारी सही रखने में मदद की: जिसका जितना योगदान, उतना हिस्सा। जगह या इवेंट पोस्ट करने, दूसरों की पोस्ट जाँचने और वोट देने से योगदान पॉइंट मिलते हैं।',
    easy: {
      en: 'Help your city and get points. Every month, points bring a share of the reward.',
      hi: 'शहर की मदद करें और पॉइंट पाएँ। हर महीने पॉइंट के हिसाब से इनाम बँटता है।',
    },
  },
  x_reward_program_gat_you_earn_contribution_points: {
    en: 'You earn contribution points',
    hi: 'आपको योगदान पॉइंट मिलते हैं',
  },
  x_reward_program_gat_posting_a_place_or_event: {
    en: "For posting, and for checking or voting on other people's posts. Points come when others say that it is right.",
    hi: 'पोस्ट करने, और दूसरों की पोस्ट जाँचने या उस पर वोट देने के लिए। पॉइंट तब मिलते हैं जब शहर के दूसरे लोग उसे सही बताते हैं, बटन दबाते ही नहीं।',
    easy: {
      en: 'Post or vote. You get points when others say it is right.',
      hi: 'पोस्ट करें या वोट दें। दूसरे लोग उसे सही बताएँ, तब पॉइंट मिलते हैं।',
    },
  },
  x_reward_program_gat_the_city_pool_is_shared: { en: "The city's pool is shared", hi: 'शहर का रिवॉर्ड पूल बँटता है' },
  x2_reward_program_gat_at_month_end_your_city: {
    en: "At the end of the month your city's pool is shared by points.",
    hi: 'महीने के आखिर में आपके शहर का रिवॉर्ड पूल पॉइंट के हिसाब से बँटता है।',
  },
  x_reward_program_gat_your_reward_is_calculated_at: {
    en: 'Your reward is paid at a set rate',
    hi: 'रिवॉर्ड तय दर पर मिलता है',
  },
  x2_reward_program_gat_rewards_are_calculated_at_the: {
    en: 'The rate is {rate}% now: for every ₹1,000 of reward you receive ₹{perThousand}.',
    hi: 'अभी दर {rate}% है: हर ₹1,000 के रिवॉर्ड पर आपको ₹{perThousand} मिलते हैं।',
  },
  x_reward_program_gat_you_take_it_out_when: { en: 'Take it out when you like', hi: 'जब चाहें निकालें' },
  x2_reward_program_gat_minimum_per_request_paid_to: {
    en: 'From ₹{minInr} a request. The money comes to your bank account or UPI {holdDays} days after you ask for it.',
    hi: 'एक बार में कम से कम ₹{minInr}। माँगने के {holdDays} दिन बाद पैसे आपके बैंक खाते या UPI में आते हैं।',
  },
  x_reward_program_gat_worth_being_clear_about: { en: 'Worth being clear about', hi: 'यह साफ़ समझ लें' },
  x_reward_program_gat_a_reward_is_nuvato_s: {
    en: "• A reward is Nuvato's thanks for what you did. It is no salary, job, prize or game.",
    hi: '• रिवॉर्ड आपके योगदान के लिए Nuvato का धन्यवाद है। यह तनख्वाह, नौकरी, लॉटरी या खेल नहीं है।',
  },
  x_reward_program_gat_rewards_depend_on_the_pool: {
    en: "• Rewards depend on the city's pool of the month. They vary, and some months may have none.",
    hi: '• रिवॉर्ड उस महीने शहर के रिवॉर्ड पूल पर निर्भर है। यह घटता-बढ़ता है, और किसी महीने शायद न भी मिले।',
  },
  x_reward_program_gat_the_rate_you_see_when: {
    en: '• The rate that you see when you ask for your money is the rate you get. A change counts for later requests only.',
    hi: '• पैसे माँगते समय जो दर दिखती है, वही मिलती है। दर बदले तो वह बाद के अनुरोधों पर ही लागू होती है।',
  },
  x_withdraw_request_anything_you_receive_is_your: {
    en: '• Anything you receive is your own income to declare.',
    hi: '• आपको जो मिलता है वह आपकी अपनी आय है, जिसे घोषित करना होगा।',
  },
  x_reward_program_gat_points_earned_through_fake_duplicate: {
    en: "• Points from fake or repeated posts or arranged votes are taken back. Their share stays in the city's pool.",
    hi: '• नकली या दोहराई पोस्ट, या मिलीभगत से दिए वोट के पॉइंट वापस ले लिए जाते हैं, और उनका हिस्सा शहर के रिवॉर्ड पूल में लौट जाता है।',
  },
  x_reward_program_gat_the_full_terms_are_in: {
    en: 'The full terms are in the settings, under Terms and Conditions. The button below records that you have read this; you can read it again there at any time.',
    hi: 'पूरी शर्तें सेटिंग में “नियम और शर्तें” में हैं। नीचे का बटन दबाने पर दर्ज होगा कि आपने यह पढ़ लिया है। वहाँ इसे कभी भी फिर पढ़ सकते हैं।',
  },
  br_terms: { en: 'Terms and conditions', hi: 'नियम और शर्तें' },
  ls_not_now: { en: 'Not now', hi: 'अभी नहीं' },
  x_reward_program_gat_i_understand_let_s_go: { en: "I understand, let's go", hi: 'मैंने समझ लिया, आगे बढ़ें' },
} satisfies Texts;
