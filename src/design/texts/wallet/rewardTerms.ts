import type { Texts } from '@/design/language/text';

/** The terms page shows these in this order. */
export const rewardTerms = {
  x_terms_and_conditio_1_what_a_reward_is: { en: '1. What a reward is', hi: '1. रिवॉर्ड क्या है' },
  x_terms_and_conditio_nuvato_may_set_aside_a: {
    en: "Nuvato may set aside a monthly reward pool for a city. It is shared among the city's eligible contributors in proportion to the contribution points that each earned that month by posting, reviewing and voting on local information.",
    hi: 'Nuvato हर महीने किसी शहर के लिए कुछ रकम अलग रख सकता है: यही रिवॉर्ड पूल है। यह शहर के उन लोगों में बँटता है जो शर्तें पूरी करते हैं। जिसने उस महीने यहाँ की जानकारी पोस्ट करके, उसकी समीक्षा करके और उस पर वोट देकर जितने पॉइंट कमाए, उसी हिसाब से उसका हिस्सा होता है।',
  },
  x_terms_and_conditio_a_reward_is_a_discretionary: {
    en: 'A reward is a discretionary recognition. It is not a wage, not a payment under a service contract and not a prize of any game or contest. Nothing is promised or owed in advance.',
    hi: 'रिवॉर्ड देना या न देना Nuvato की मर्ज़ी है। यह तनख्वाह नहीं है, किसी ठेके का पैसा नहीं है, और किसी खेल या मुकाबले का इनाम भी नहीं। पहले से कोई वादा नहीं होता, और Nuvato पर कोई उधार नहीं बनता।',
  },
  x_terms_and_conditio_rewards_are_limited_by_the: {
    en: 'Rewards are limited by the pool that Nuvato funds for the city that month. Nuvato decides whether and how much to fund, and may change or stop it for future months.',
    hi: 'किसी महीने उतना ही रिवॉर्ड बँटता है जितना Nuvato ने शहर के पूल में रखा है। पूल रखना है या नहीं, और कितना, यह Nuvato तय करता है। आगे के महीनों के लिए वह इसे बदल या बंद कर सकता है।',
  },
  x_terms_and_conditio_before_you_can_earn_anything: {
    en: 'Before you can earn anything, you are shown a short explainer of the programme and confirm that you have read it. No contribution points are awarded until that confirmation is recorded. You are asked once, and once more after a material change of these terms.',
    hi: 'कमाई शुरू होने से पहले ऐप थोड़े में बताता है कि रिवॉर्ड कैसे मिलते हैं, और आप बताते हैं कि आपने इसे पढ़ लिया। यह दर्ज होने तक कोई पॉइंट नहीं मिलता। यह एक बार पूछा जाता है, और शर्तों में बड़ा बदलाव होने पर एक बार और।',
  },
  x_terms_and_conditio_2_your_reward_balance: { en: '2. Your reward balance', hi: '2. आपका रिवॉर्ड बैलेंस' },
  x_terms_and_conditio_your_reward_balance_shown_in: {
    en: 'Your reward balance, shown in rupees, is an accrued entitlement recorded by Nuvato. It is not money held for you, and not a deposit, a prepaid instrument, or a bank or e-money balance. Money moves only when you redeem to a bank account or UPI ID.',
    hi: 'रुपयों में दिखने वाला रिवॉर्ड बैलेंस वह हक है जो आपने कमाया और Nuvato ने दर्ज किया है। यह आपके लिए रखा हुआ पैसा नहीं है। यह जमा रकम, प्रीपेड कार्ड जैसी चीज़, बैंक का बैलेंस या ई-मनी भी नहीं है। पैसा तभी भेजा जाता है जब आप उसे बैंक खाते या UPI ID में निकालते हैं।',
  },
  x_terms_and_conditio_your_reward_balance_cannot_be: {
    en: 'Your reward balance cannot be transferred, sold, assigned or exchanged. It can only be redeemed to your own verified account.',
    hi: 'रिवॉर्ड बैलेंस किसी को भेज, बेच या सौंप नहीं सकते, और किसी चीज़ से बदल नहीं सकते। इसे सिर्फ़ अपने सत्यापित खाते में निकाल सकते हैं।',
  },
  x_terms_and_conditio_3_redemption_rate: { en: '3. Redemption rate', hi: '3. रिडेम्पशन दर: निकालने पर कितना मिलता है' },
  x_terms_and_conditio_when_you_ask_to_redeem: {
    en: 'When you ask to redeem, your payout is the redeemed balance multiplied by the redemption rate in force. The rate and the rupee amount are shown before you confirm.',
    hi: 'आपको मिलने वाली रकम = निकाली गई रकम × उस समय की रिडेम्पशन दर। दर और रुपये आपके पक्का करने से पहले दिखते हैं।',
  },
  x_terms_and_conditio_the_redemption_rate_is_not: {
    en: "The redemption rate is not a fee or a deduction. The part of the balance that is not paid out returns to your city's reward pool. Redeeming costs nothing.",
    hi: 'रिडेम्पशन दर कोई फ़ीस या कटौती नहीं है। जो हिस्सा आपको नहीं मिलता, वह आपके शहर के रिवॉर्ड पूल में लौट जाता है। पैसे निकालने की कोई फ़ीस नहीं है।',
  },
  x_terms_and_conditio_the_rate_that_applies_to: {
    en: 'The rate that applies to a request is the one shown when you submit it, and it is recorded with the request. A later change applies only to later requests. Rates may differ between cities.',
    hi: 'अनुरोध भेजते समय जो दर दिखी, वही लगती है और अनुरोध के साथ दर्ज होती है। दर बाद में बदले, तो सिर्फ़ बाद के अनुरोधों पर लगती है। अलग-अलग शहरों में दर अलग हो सकती है।',
  },
  x_terms_and_conditio_4_eligibility_and_limits: {
    en: '4. Eligibility and limits',
    hi: '4. कौन निकाल सकता है, और कितना',
  },
  x_terms_and_conditio_to_redeem_you_must_have: {
    en: "To redeem you must have level 2 (Aadhaar) verification, a PAN added once, a verified phone number, and your full name and home city on your profile. The holder's name of the bank account or UPI ID must match your verified profile.",
    hi: 'पैसे निकालने के लिए ये ज़रूरी हैं: लेवल 2 (आधार) का वेरिफ़िकेशन, एक बार जोड़ा हुआ PAN, सत्यापित मोबाइल नंबर, और प्रोफ़ाइल पर पूरा नाम और अपना शहर। बैंक खाता या UPI ID जिस नाम पर है, वह आपकी सत्यापित प्रोफ़ाइल के नाम से मिलना चाहिए।',
  },
  x_terms_and_conditio_minimum_and_maximum_amounts_per: {
    en: 'Minimum and maximum amounts per request, and daily and monthly limits, are shown in the app and may change for future requests. How often you can make requests may be limited.',
    hi: 'एक बार में कम से कम और ज़्यादा से ज़्यादा कितना निकाल सकते हैं, और एक दिन या महीने में कितना, यह ऐप में दिखता है। आगे के अनुरोधों के लिए यह बदल सकता है। कितनी बार अनुरोध भेज सकते हैं, इसकी भी सीमा हो सकती है।',
  },
  x_terms_and_conditio_5_review_period_and_payment: {
    en: '5. Review period and payment',
    hi: '5. जाँच का समय और भुगतान',
  },
  x_terms_and_conditio_every_request_is_held_for: {
    en: 'Every request is held for a review period shown in the app, currently 30 days from submission. It is paid to the bank account or UPI ID that you gave after that period ends.',
    hi: 'हर अनुरोध पहले जाँच में रहता है। कितने दिन, यह ऐप में दिखता है: अभी अनुरोध भेजने से 30 दिन। उसके बाद पैसे आपके दिए हुए बैंक खाते या UPI ID में जाते हैं।',
  },
  x_terms_and_conditio_you_may_cancel_a_request: {
    en: 'You may cancel a request at any time while it is pending, and the full amount returns to your balance. A request that is not approved also returns in full, and the reason is shown.',
    hi: 'जब तक अनुरोध जाँच में है, आप उसे कभी भी रद्द कर सकते हैं, और पूरी रकम बैलेंस में लौट आती है। अनुरोध मंज़ूर न हो, तब भी पूरी रकम लौटती है और कारण दिखता है।',
  },
  x_terms_and_conditio_6_tax: { en: '6. Tax', hi: '6. टैक्स' },
  x_terms_and_conditio_any_amount_you_receive_is: {
    en: 'Any amount you receive is your income, and it is for you to declare it and pay tax on it. Tax is deducted at source only where the law requires, and is then shown in the payout.',
    hi: 'आपको मिली हर रकम आपकी आमदनी है। उसे सरकार को बताना और उस पर टैक्स देना आपकी ज़िम्मेदारी है। टैक्स पहले से तभी कटता है जब कानून में ज़रूरी हो, और वह भुगतान में दिखता है।',
  },
  x_terms_and_conditio_7_misuse_and_forfeiture: { en: '7. Misuse and forfeiture', hi: '7. गलत इस्तेमाल, और उसका नतीजा' },
  x_terms_and_conditio_contribution_points_and_reward_balan: {
    en: 'Contribution points and reward balances gained by false, duplicated, automated or coordinated activity may be reduced or removed and returned to the pool. Redemptions may be frozen during a review, and a balance forfeited when misuse is established. One bank account or UPI ID used by several accounts is a sign of misuse and is reviewed.',
    hi: 'झूठी या दोहराई गई पोस्ट से, मशीन से, या आपस में मिलकर कमाए गए पॉइंट और बैलेंस घटाए या हटाए जा सकते हैं, और पूल में लौटाए जा सकते हैं। जाँच के दौरान निकासी रुक सकती है। गलत इस्तेमाल साबित हो जाए, तो बैलेंस वापस लिया जा सकता है। कई लोगों के खातों में एक ही बैंक खाता या UPI ID होना गलत इस्तेमाल का इशारा है, और उसकी जाँच होती है।',
  },
  x_terms_and_conditio_8_records: { en: '8. Records', hi: '8. रिकॉर्ड' },
  x_terms_and_conditio_every_reward_credited_every_redempti: {
    en: 'Every reward credited, every redemption request and every payment is recorded in your wallet history, with the amount redeemed, the rate applied, the amount paid and the amount returned to the pool.',
    hi: 'हर रिवॉर्ड, हर अनुरोध और हर भुगतान आपके वॉलेट में दर्ज रहता है। वहाँ दिखता है कि कितना निकाला, कौन-सी दर लगी, कितना मिला और कितना पूल में लौटा।',
  },
} satisfies Texts;
