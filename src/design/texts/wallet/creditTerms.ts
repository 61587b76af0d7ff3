import type { Texts } from '@/design/language/text';

/** The terms page shows these in this order. */
export const creditTerms = {
  x_terms_and_conditio_1_definition_of_nc_nuvato: {
    en: "1. Definition. NC (Nuvato Credits) are digital value units used only inside the app. They are a closed-system prepaid instrument for Nuvato's own digital services, such as listing fees, advertisement boosts and verified badges. They are not a cryptocurrency, legal tender or an investment.",
    hi: '1. परिभाषा। NC (Nuvato क्रेडिट) डिजिटल इकाइयाँ हैं जो केवल ऐप के अंदर चलती हैं। ये Nuvato की अपनी डिजिटल सेवाओं, जैसे लिस्टिंग फ़ीस, विज्ञापन बूस्ट और सत्यापित बैज, के लिए क्लोज़्ड-सिस्टम प्रीपेड साधन हैं। ये क्रिप्टोकरेंसी, वैध मुद्रा या निवेश नहीं हैं।',
  },
  x_terms_and_conditio_2_pricing_purchase: { en: '2. Pricing and purchase', hi: '2. कीमत और खरीद' },
  x_terms_and_conditio_nc_can_be_purchased_within: {
    en: 'NC can be purchased within the app at the fixed rate of 1 NC = ₹1.00.',
    hi: 'NC ऐप में 1 NC = ₹1.00 की तय दर पर खरीदे जा सकते हैं।',
  },
  x_terms_and_conditio_prices_for_nc_bundles_are: {
    en: 'Prices for NC bundles include GST unless the checkout says otherwise.',
    hi: 'NC पैक की कीमत में GST शामिल है, जब तक भुगतान के समय कुछ और न लिखा हो।',
  },
  x_terms_and_conditio_nuvato_reserves_the_right_to: {
    en: 'Nuvato reserves the right to change prices or bundles at any time without notice.',
    hi: 'Nuvato कीमतें या पैक कभी भी बिना सूचना के बदल सकता है।',
  },
  x_terms_and_conditio_3_usage_non_transferability: {
    en: '3. Usage and non-transferability',
    hi: '3. इस्तेमाल और ट्रांसफ़र पर रोक',
  },
  x_terms_and_conditio_internal_use_only_nc_can: {
    en: 'Internal use only: NC can pay only for services of the platform itself.',
    hi: 'केवल ऐप के अंदर: NC से सिर्फ़ इसी प्लेटफ़ॉर्म की सेवाओं का भुगतान हो सकता है।',
  },
  x_terms_and_conditio_no_p2p_transfers_nc_cannot: {
    en: 'No transfers: NC cannot be transferred to other users, sold, or used to buy goods or services from other users.',
    hi: 'ट्रांसफ़र नहीं: NC दूसरे यूज़र को भेजे या बेचे नहीं जा सकते, और इनसे दूसरे यूज़र का सामान या सेवा नहीं खरीदी जा सकती।',
  },
  x_terms_and_conditio_no_cash_withdrawals_nc_has: {
    en: 'No cash withdrawals: NC have no cash value outside the app and cannot be withdrawn or exchanged. NC and your rupee reward balance are separate and are never converted into each other.',
    hi: 'नकद निकासी नहीं: ऐप के बाहर NC का कोई नकद मूल्य नहीं है और इन्हें निकाला या बदला नहीं जा सकता। NC और रुपयों का रिवॉर्ड बैलेंस अलग हैं और कभी एक-दूसरे में नहीं बदलते।',
  },
  x_terms_and_conditio_4_refund_cancellation_policy: {
    en: '4. Refund and cancellation policy',
    hi: '4. रिफ़ंड और रद्द करने की नीति',
  },
  x_terms_and_conditio_non_refundable_all_purchases_of: {
    en: 'Non-refundable: every purchase of NC is final once the NC are credited.',
    hi: 'रिफ़ंड नहीं: NC वॉलेट में आ जाने के बाद हर खरीद अंतिम है।',
  },
  x_terms_and_conditio_consumer_protection_in_the_event: {
    en: 'Consumer protection: after a technical error (money taken but NC not credited, or a service that fails after NC were spent), contact support within 48 hours. Once the failure is verified, Nuvato will do one of the following:',
    hi: 'उपभोक्ता सुरक्षा: तकनीकी गड़बड़ी होने पर (पैसे कटे पर NC नहीं मिले, या NC खर्च होने के बाद सेवा नहीं मिली) 48 घंटे के अंदर सहायता टीम से संपर्क करें। गड़बड़ी की पुष्टि होने पर Nuvato इनमें से एक काम करेगा:',
  },
  x_terms_and_conditio_a_refund_the_inr_amount: {
    en: '(a) refund the rupee amount to the payment source that it came from; or',
    hi: '(क) रकम उसी माध्यम में लौटाएगा जिससे भुगतान हुआ था; या',
  },
  x_terms_and_conditio_b_credit_the_missing_nc: {
    en: '(b) credit the missing NC.',
    hi: '(ख) छूटे हुए NC आपके वॉलेट में जोड़ेगा।',
  },
  x_terms_and_conditio_change_of_mind_requests_will: {
    en: 'Change-of-mind requests will not be accepted.',
    hi: 'मन बदल जाने पर रिफ़ंड नहीं मिलेगा।',
  },
  x_terms_and_conditio_5_expiration_termination: { en: '5. Expiry and termination', hi: '5. अवधि और समाप्ति' },
  x_terms_and_conditio_nuvato_reserves_the_right_to_2: {
    en: 'Nuvato reserves the right to forfeit an NC balance for a breach of the terms of service, for fraud, or after more than 12 months of inactivity.',
    hi: 'सेवा शर्तें तोड़ने पर, धोखाधड़ी पर, या खाता 12 महीने से ज़्यादा निष्क्रिय रहने पर Nuvato NC बैलेंस ज़ब्त कर सकता है।',
  },
  x_terms_and_conditio_6_jurisdiction: { en: '6. Jurisdiction', hi: '6. न्याय क्षेत्र' },
  x_terms_and_conditio_any_disputes_regarding_nc_transactio: {
    en: 'Any disputes regarding NC transactions fall under the exclusive jurisdiction of the courts of {city}, India.',
    hi: 'NC के लेन-देन से जुड़े सभी विवाद केवल {city}, भारत की अदालतों के अधिकार क्षेत्र में आएँगे।',
  },
} satisfies Texts;
