import type { Texts } from '@/design/language/text';

/** The terms page shows these in this order. */
export const rewardTerms = {
  x_terms_and_conditio_1_what_a_reward_is: { en: '1. What a reward is', hi: '1. रिवॉर्ड क्या है' },
  x_terms_and_conditio_nuvato_may_set_aside_a: {
    en: "Nuvato may set aside a monthly reward pool for a city. It is shared among the city's eligible contributors in proportion to the contribution points that each earned that month by posting, reviewing and voting on local information.",
    hi: 'Nuvato किसी शहर के लिए हर महीने एक रिवॉर्ड पूल रख सकता है। यह उस शहर के पात्र योगदानकर्ताओं में उन पॉइंट के अनुपात में बँटता है, जो उन्होंने उस महीने स्थानीय जानकारी पोस्ट करके, उसकी समीक्षा करके और उस पर वोट देकर कमाए।',
  },
  x_terms_and_conditio_a_reward_is_a_discretionary: {
    en: 'A reward is a discretionary recognition. It is not a wage, not a payment under a service contract and not a prize of any game or contest. Nothing is promised or owed in advance.',
    hi: 'रिवॉर्ड Nuvato के विवेक से दिया जाने वाला सम्मान है। यह न वेतन है, न किसी सेवा अनुबंध का भुगतान, न किसी खेल या प्रतियोगिता का इनाम। पहले से न कोई वादा है, न कोई देनदारी।',
  },
  x_terms_and_conditio_rewards_are_limited_by_the: {
    en: 'Rewards are limited by the pool that Nuvato funds for the city that month. Nuvato decides whether and how much to fund, and may change or stop it for future months.',
    hi: 'रिवॉर्ड उस महीने शहर के लिए रखे गए पूल तक सीमित हैं। पूल रखना है या नहीं और कितना, यह Nuvato तय करता है, और आगे के महीनों के लिए इसे बदल या बंद कर सकता है।',
  },
  x_terms_and_conditio_before_you_can_earn_anything: {
    en: 'Before you can earn anything, you are shown a short explainer of the programme and confirm that you have read it. No contribution points are awarded until that confirmation is recorded. You are asked once, and once more after a material change of these terms.',
    hi: 'कमाई शुरू होने से पहले आपको इस कार्यक्रम की छोटी जानकारी दिखाई जाती है और आप उसे पढ़ने की पुष्टि करते हैं। पुष्टि दर्ज होने तक कोई पॉइंट नहीं मिलता। यह एक बार पूछा जाता है, और शर्तों में बड़ा बदलाव होने पर एक बार फिर।',
  },
  x_terms_and_conditio_2_your_reward_balance: { en: '2. Your reward balance', hi: '2. आपका रिवॉर्ड बैलेंस' },
  x_terms_and_conditio_your_reward_balance_shown_in: {
    en: 'Your reward balance, shown in rupees, is an accrued entitlement recorded by Nuvato. It is not money held for you, and not a deposit, a prepaid instrument, or a bank or e-money balance. Money moves only when you redeem to a bank account or UPI ID.',
    hi: 'रुपयों में दिखने वाला रिवॉर्ड बैलेंस Nuvato के पास दर्ज आपका अर्जित हक है। यह आपके लिए रखा गया पैसा, जमा रकम, प्रीपेड साधन, बैंक बैलेंस या ई-मनी नहीं है। पैसा तभी भेजा जाता है जब आप बैंक खाते या UPI ID में रिडीम करते हैं।',
  },
  x_terms_and_conditio_your_reward_balance_cannot_be: {
    en: 'Your reward balance cannot be transferred, sold, assigned or exchanged. It can only be redeemed to your own verified account.',
    hi: 'रिवॉर्ड बैलेंस किसी को भेजा, बेचा, सौंपा या बदला नहीं जा सकता। इसे केवल आपके अपने सत्यापित खाते में रिडीम किया जा सकता है।',
  },
  x_terms_and_conditio_3_redemption_rate: { en: '3. Redemption rate', hi: '3. रिडेम्पशन दर' },
  x_terms_and_conditio_when_you_ask_to_redeem: {
    en: 'When you ask to redeem, your payout is the redeemed balance multiplied by the redemption rate in force. The rate and the rupee amount are shown before you confirm.',
    hi: 'रिडीम की गई रकम को उस समय की रिडेम्पशन दर से गुणा करके आपका भुगतान बनता है। दर और रकम आपकी पुष्टि से पहले दिखाई जाती हैं।',
  },
  x_terms_and_conditio_the_redemption_rate_is_not: {
    en: "The redemption rate is not a fee or a deduction. The part of the balance that is not paid out returns to your city's reward pool. Redeeming costs nothing.",
    hi: 'रिडेम्पशन दर कोई फ़ीस या कटौती नहीं है। जिस हिस्से का भुगतान नहीं होता, वह आपके शहर के रिवॉर्ड पूल में लौटता है। रिडीम करने का कोई शुल्क नहीं है।',
  },
  x_terms_and_conditio_the_rate_that_applies_to: {
    en: 'The rate that applies to a request is the one shown when you submit it, and it is recorded with the request. A later change applies only to later requests. Rates may differ between cities.',
    hi: 'रिक्वेस्ट जमा करते समय दिखी दर ही लागू होती है और रिक्वेस्ट के साथ दर्ज होती है। बाद का बदलाव केवल बाद की रिक्वेस्ट पर लागू होता है। अलग शहरों में दर अलग हो सकती है।',
  },
  x_terms_and_conditio_4_eligibility_and_limits: { en: '4. Eligibility and limits', hi: '4. पात्रता और सीमाएँ' },
  x_terms_and_conditio_to_redeem_you_must_have: {
    en: "To redeem you must have level 2 (Aadhaar) verification, a PAN added once, a verified phone number, and your full name and home city on your profile. The holder's name of the bank account or UPI ID must match your verified profile.",
    hi: 'रिडीम करने के लिए लेवल 2 (आधार) वेरिफ़िकेशन, एक बार जोड़ा गया PAN, सत्यापित फ़ोन नंबर, और प्रोफ़ाइल पर पूरा नाम व अपना शहर होना ज़रूरी है। बैंक खाते या UPI ID के धारक का नाम आपकी सत्यापित प्रोफ़ाइल से मिलना चाहिए।',
  },
  x_terms_and_conditio_minimum_and_maximum_amounts_per: {
    en: 'Minimum and maximum amounts per request, and daily and monthly limits, are shown in the app and may change for future requests. How often you can make requests may be limited.',
    hi: 'हर रिक्वेस्ट की न्यूनतम और अधिकतम रकम तथा रोज़ और महीने की सीमाएँ ऐप में दिखती हैं और आगे की रिक्वेस्ट के लिए बदल सकती हैं। रिक्वेस्ट की संख्या भी सीमित की जा सकती है।',
  },
  x_terms_and_conditio_5_review_period_and_payment: {
    en: '5. Review period and payment',
    hi: '5. जाँच की अवधि और भुगतान',
  },
  x_terms_and_conditio_every_request_is_held_for: {
    en: 'Every request is held for a review period shown in the app, currently 30 days from submission. It is paid to the bank account or UPI ID that you gave after that period ends.',
    hi: 'हर रिक्वेस्ट ऐप में दिखाई गई जाँच अवधि तक रोकी जाती है, जो अभी जमा करने से 30 दिन है। उसके बाद आपके दिए बैंक खाते या UPI ID में भुगतान होता है।',
  },
  x_terms_and_conditio_you_may_cancel_a_request: {
    en: 'You may cancel a request at any time while it is pending, and the full amount returns to your balance. A request that is not approved also returns in full, and the reason is shown.',
    hi: 'लंबित रिक्वेस्ट आप कभी भी रद्द कर सकते हैं और पूरी रकम बैलेंस में लौट आती है। रिक्वेस्ट मंज़ूर न होने पर भी पूरी रकम लौटती है और कारण दिखाया जाता है।',
  },
  x_terms_and_conditio_6_tax: { en: '6. Tax', hi: '6. टैक्स' },
  x_terms_and_conditio_any_amount_you_receive_is: {
    en: 'Any amount you receive is your income, and it is for you to declare it and pay tax on it. Tax is deducted at source only where the law requires, and is then shown in the payout.',
    hi: 'आपको मिली हर रकम आपकी आय है। उसे घोषित करना और उस पर टैक्स देना आपकी ज़िम्मेदारी है। स्रोत पर टैक्स तभी कटता है जब कानून में ज़रूरी हो, और वह भुगतान में दिखाया जाता है।',
  },
  x_terms_and_conditio_7_misuse_and_forfeiture: { en: '7. Misuse and forfeiture', hi: '7. दुरुपयोग और ज़ब्ती' },
  x_terms_and_conditio_contribution_points_and_reward_balan: {
    en: 'Contribution points and reward balances gained by false, duplicated, automated or coordinated activity may be reduced or removed and returned to the pool. Redemptions may be frozen during a review, and a balance forfeited when misuse is established. One bank account or UPI ID used by several accounts is a sign of misuse and is reviewed.',
    hi: 'झूठी, दोहराई गई, स्वचालित या मिलीभगत वाली गतिविधि से मिले पॉइंट और बैलेंस घटाए या हटाए जा सकते हैं और पूल में लौटाए जा सकते हैं। जाँच के दौरान निकासी रोकी जा सकती है और दुरुपयोग साबित होने पर बैलेंस ज़ब्त हो सकता है। कई खातों में एक ही बैंक खाता या UPI ID होना दुरुपयोग का संकेत है और उसकी जाँच होती है।',
  },
  x_terms_and_conditio_8_records: { en: '8. Records', hi: '8. रिकॉर्ड' },
  x_terms_and_conditio_every_reward_credited_every_redempti: {
    en: 'Every reward credited, every redemption request and every payment is recorded in your wallet history, with the amount redeemed, the rate applied, the amount paid and the amount returned to the pool.',
    hi: 'हर रिवॉर्ड, हर रिक्वेस्ट और हर भुगतान आपकी वॉलेट हिस्ट्री में दर्ज होता है: रिडीम की गई रकम, लागू दर, भुगतान की रकम और पूल में लौटी रकम के साथ।',
  },
} satisfies Texts;
