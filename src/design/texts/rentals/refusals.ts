import { addRefusals } from '../../language/friendlyError';

addRefusals({
  rental_code_tries: {
    en: 'Too many wrong codes. Please try again in 15 minutes.',
    hi: 'कई बार गलत कोड डाला गया। 15 मिनट बाद फिर कोशिश करें।',
  },
  rental_listing_gone: {
    en: 'Nuvato has removed this listing. Don’t hand over a deposit.',
    hi: 'Nuvato ने यह लिस्टिंग हटा दी है। डिपॉज़िट न दें।',
  },
  rental_booked: {
    en: 'This has just been promised to somebody else. Nothing was charged.',
    hi: 'यह अभी-अभी किसी और को मिल गई। आपके NC नहीं कटे।',
  },
  rental_locked: { en: 'Unlock the details first.', hi: 'पहले पूरी जानकारी अनलॉक करें।' },
  rental_category_unknown: { en: 'Pick another category for this listing.', hi: 'इस लिस्टिंग के लिए कोई और श्रेणी चुनें।' },
  rental_place_unknown: { en: 'Pick the city and the neighbourhood again.', hi: 'शहर और मोहल्ला फिर से चुनें।' },
  rental_title_needed: { en: 'Give your listing a title of up to 120 letters.', hi: 'लिस्टिंग का नाम लिखें, 120 अक्षर तक।' },
  rental_answer_needed: { en: 'Answer the questions that renters need.', hi: 'ज़रूरी सवालों के जवाब भरें।' },
  rental_photos_needed: { en: 'Add 3 to 10 photos.', hi: '3 से 10 फ़ोटो जोड़ें।' },
  rental_price_needed: { en: 'Check the rent and the deposit.', hi: 'किराया और डिपॉज़िट जाँच लें।' },
  rental_months_invalid: { en: 'A listing runs for 1 to 6 months.', hi: 'लिस्टिंग 1 से 6 महीने तक चलती है।' },
  rental_fee_missing: {
    en: 'No fee has been set for this category yet. Please tell support.',
    hi: 'इस श्रेणी की फ़ीस अभी तय नहीं है। कृपया सपोर्ट को बताएँ।',
  },
  rental_let_longer: {
    en: 'This would end before it is free again. Choose more months, or list it again then. Nothing was charged.',
    hi: 'यह समय चीज़ खाली होने से पहले ही खत्म हो जाएगा। ज़्यादा महीने चुनें, या तभी फिर लिस्ट करें। आपके NC नहीं कटे।',
  },
  rental_already_live: { en: 'This listing is live already.', hi: 'यह लिस्टिंग पहले से लाइव है।' },
  rental_units_needed: { en: 'Keep at least one type in the list.', hi: 'सूची में कम से कम एक प्रकार रखें।' },
  rental_has_unit_types: { en: 'Change the count of each type instead.', hi: 'हर प्रकार की संख्या अलग से बदलें।' },
  rental_has_no_unit_types: { en: 'This listing has no types to change.', hi: 'इस लिस्टिंग में अलग-अलग प्रकार नहीं हैं।' },
  rental_dates_invalid: {
    en: 'The end date must be after the start date.',
    hi: 'आखिरी तारीख शुरू की तारीख के बाद होनी चाहिए।',
  },
  rental_start_past: { en: 'The start date has passed.', hi: 'शुरू की तारीख निकल चुकी है।' },
  rental_too_long: {
    en: 'You can ask for up to 90 nights, or 24 months where rent is by the month.',
    hi: 'ज़्यादा से ज़्यादा 90 रातें माँग सकते हैं; महीने के किराये में 24 महीने।',
  },
  rental_enquiry_only: {
    en: 'This is only an enquiry. Ask the renter to send a request with dates.',
    hi: 'यह केवल पूछताछ है। किरायेदार से तारीखों के साथ अनुरोध भेजने को कहें।',
  },
  rental_days_over: { en: 'These days are over.', hi: 'ये दिन निकल चुके हैं।' },
  rental_step_not_now: { en: "It's not time for this step.", hi: 'अभी इस कदम का समय नहीं है।' },
  rental_cancel_pending: {
    en: 'This rental is being cancelled, so it can no longer start.',
    hi: 'यह बुकिंग रद्द हो रही है, इसलिए अब शुरू नहीं हो सकती।',
  },
  rental_code_needed: { en: 'Before its first day a rental can’t begin.', hi: 'बुकिंग पहले दिन से पहले शुरू नहीं हो सकती।' },
  rental_no_visit: { en: 'No visit is waiting for your answer.', hi: 'मिलने का कोई नया समय नहीं आया है।' },
  rental_photo_limit: { en: 'Up to 10 photos can be added here.', hi: 'यहाँ 10 फ़ोटो तक ही जोड़ सकते हैं।' },
  rental_photo_refused: {
    en: "This photo couldn't be added. Please take it again.",
    hi: 'यह फ़ोटो नहीं जुड़ सकी। कृपया फिर से लें।',
  },
  rental_words_contact: {
    en: 'Phone numbers and links can be shared once the owner has approved.',
    hi: 'फ़ोन नंबर और लिंक मालिक की मंज़ूरी के बाद ही भेज सकते हैं।',
  },
  rental_rating_invalid: { en: 'Give 1 to 5 stars.', hi: '1 से 5 स्टार दें।' },
  rental_dispute_incomplete: {
    en: 'Pick a reason and write at least 10 letters.',
    hi: 'वजह चुनें और कम से कम 10 अक्षर लिखें।',
  },
  rental_dispute_not_found: { en: "This dispute can't be found.", hi: 'यह विवाद नहीं मिला।' },
  rental_dispute_closed: { en: 'This dispute has been closed.', hi: 'यह विवाद बंद हो चुका है।' },
  rental_dispute_answered: {
    en: 'You have replied already. Your first reply stands.',
    hi: 'आप पहले ही जवाब दे चुके हैं। आपका पहला जवाब ही माना जाएगा।',
  },
  rental_terms_changed: {
    en: 'The owner has changed the rent, the deposit or the terms. Nothing was sent: please read them again.',
    hi: 'मालिक ने किराया, डिपॉज़िट या शर्तें बदल दी हैं। अनुरोध नहीं भेजा गया: इन्हें फिर से पढ़ लें।',
  },
  rental_offer_changed: {
    en: 'There is a newer offer. Please look at that one.',
    hi: 'इससे नया ऑफ़र आ चुका है। पहले उसे देख लें।',
  },
  rental_unit_gone: { en: 'This type is no longer in the listing.', hi: 'यह प्रकार अब लिस्टिंग में नहीं है।' },
  rental_outcome_unknown: { en: 'Pick one of the four outcomes.', hi: 'चार में से एक फ़ैसला चुनें।' },
  rental_offer_over: { en: 'This offer is no longer open to you.', hi: 'यह ऑफ़र अब आपके लिए नहीं है।' },
});
