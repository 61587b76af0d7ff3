import type { Texts } from '@/design/language/text';

/** The terms page shows these in this order. */
export const creditTerms = {
  x_terms_and_conditio_1_definition_of_nc_nuvato: {
    en: "1. Definition. NC (Nuvato Credits) are digital value units used only inside the app. They are a closed-system prepaid instrument for Nuvato's own digital services, such as listing fees, advertisement boosts and verified badges. They are not a cryptocurrency, legal tender or an investment.",
    hi: '1. NC क्या हैं। NC (Nuvato क्रेडिट) डिजिटल क्रेडिट हैं जो सिर्फ़ इस ऐप में चलते हैं। ये प्रीपेड हैं: पहले खरीदें, फिर इनसे Nuvato की अपनी डिजिटल सेवाओं की फ़ीस दें, जैसे लिस्टिंग की फ़ीस, विज्ञापन का बूस्ट या सत्यापित बैज। ये क्रिप्टोकरेंसी नहीं हैं, सरकारी पैसा नहीं हैं, और निवेश भी नहीं।',
  },
  x_terms_and_conditio_2_pricing_purchase: { en: '2. Pricing and purchase', hi: '2. कीमत और खरीद' },
  x_terms_and_conditio_nc_can_be_purchased_within: {
    en: 'NC can be purchased within the app at the fixed rate of 1 NC = ₹1.00.',
    hi: 'NC ऐप में खरीदे जाते हैं। तय दर है: 1 NC = ₹1.00।',
  },
  x_terms_and_conditio_prices_for_nc_bundles_are: {
    en: 'Prices for NC bundles include GST unless the checkout says otherwise.',
    hi: 'NC पैक की कीमत में GST शामिल है, जब तक भुगतान के समय कुछ और न लिखा हो।',
  },
  x_terms_and_conditio_nuvato_reserves_the_right_to: {
    en: 'Nuvato reserves the right to change prices or bundles at any time without notice.',
    hi: 'Nuvato कीमतें या पैक कभी भी, बिना बताए बदल सकता है।',
  },
  x_terms_and_conditio_3_usage_non_transferability: {
    en: '3. Usage and non-transferability',
    hi: '3. NC कहाँ चलते हैं, और कहाँ नहीं',
  },
  x_terms_and_conditio_internal_use_only_nc_can: {
    en: 'Internal use only: NC can pay only for services of the platform itself.',
    hi: 'सिर्फ़ ऐप के अंदर: NC से सिर्फ़ इस ऐप की अपनी सेवाओं की फ़ीस दे सकते हैं।',
  },
  x_terms_and_conditio_no_p2p_transfers_nc_cannot: {
    en: 'No transfers: NC cannot be transferred to other users, sold, or used to buy goods or services from other users.',
    hi: 'किसी को नहीं भेज सकते: NC दूसरे सदस्यों को भेज या बेच नहीं सकते, और इनसे उनका सामान या सेवा नहीं खरीद सकते।',
  },
  x_terms_and_conditio_no_cash_withdrawals_nc_has: {
    en: 'No cash withdrawals: NC have no cash value outside the app and cannot be withdrawn or exchanged. NC and your rupee reward balance are separate and are never converted into each other.',
    hi: 'नकद नहीं मिलता: ऐप के बाहर NC का कोई मोल नहीं है, और इन्हें निकाल या बदल नहीं सकते। NC और रुपयों का रिवॉर्ड बैलेंस अलग-अलग हैं, और एक से दूसरा नहीं बनता।',
  },
  x_terms_and_conditio_4_refund_cancellation_policy: {
    en: '4. Refund and cancellation policy',
    hi: '4. पैसे वापस मिलने और रद्द करने के नियम',
  },
  x_terms_and_conditio_non_refundable_all_purchases_of: {
    en: 'Non-refundable: every purchase of NC is final once the NC are credited.',
    hi: 'पैसे वापस नहीं: NC वॉलेट में आ गए, तो खरीद पक्की है।',
  },
  x_terms_and_conditio_consumer_protection_in_the_event: {
    en: 'Consumer protection: after a technical error (money taken but NC not credited, or a service that fails after NC were spent), contact support within 48 hours. Once the failure is verified, Nuvato will do one of the following:',
    hi: 'गड़बड़ी होने पर आपका हक: पैसे कटे पर NC नहीं मिले, या NC कटे पर सेवा नहीं मिली, तो 48 घंटे के अंदर सपोर्ट को बताएँ। जाँच में गड़बड़ी सही निकली, तो Nuvato इनमें से एक काम करेगा:',
  },
  x_terms_and_conditio_a_refund_the_inr_amount: {
    en: '(a) refund the rupee amount to the payment source that it came from; or',
    hi: '(क) रुपये वहीं लौटाएगा जहाँ से भुगतान हुआ था; या',
  },
  x_terms_and_conditio_b_credit_the_missing_nc: {
    en: '(b) credit the missing NC.',
    hi: '(ख) जो NC नहीं मिले, वे आपके वॉलेट में जोड़ेगा।',
  },
  x_terms_and_conditio_change_of_mind_requests_will: {
    en: 'Change-of-mind requests will not be accepted.',
    hi: 'मन बदल जाने पर पैसे वापस नहीं मिलेंगे।',
  },
  x_terms_and_conditio_5_expiration_termination: { en: '5. Expiry and termination', hi: '5. NC कब वापस लिए जा सकते हैं' },
  x_terms_and_conditio_nuvato_reserves_the_right_to_2: {
    en: 'Nuvato reserves the right to forfeit an NC balance for a breach of the terms of service, for fraud, or after more than 12 months of inactivity.',
    hi: 'ऐप की शर्तें तोड़ने पर, धोखाधड़ी करने पर, या 12 महीने से ज़्यादा ऐप न चलाने पर Nuvato बचे हुए NC वापस ले सकता है।',
  },
  x_terms_and_conditio_6_jurisdiction: { en: '6. Jurisdiction', hi: '6. कौन-सी अदालत' },
  x_terms_and_conditio_any_disputes_regarding_nc_transactio: {
    en: 'Any disputes regarding NC transactions fall under the exclusive jurisdiction of the courts of {city}, India.',
    hi: 'NC के लेन-देन पर कोई विवाद हो, तो फ़ैसला सिर्फ़ {city}, भारत की अदालतें करेंगी।',
  },
} satisfies Texts;
