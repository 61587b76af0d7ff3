import '../deals/refusals';
import { addRefusals } from '../../language/friendlyError';

addRefusals({
  rental_not_found: { en: "This listing isn't available any more.", hi: 'यह लिस्टिंग अब उपलब्ध नहीं है।' },
  rental_request_not_found: { en: "This listing isn't available any more.", hi: 'यह लिस्टिंग अब उपलब्ध नहीं है।' },
  rental_is_own: { en: 'This is your own listing.', hi: 'यह आपकी अपनी लिस्टिंग है।' },
  rental_not_own: {
    en: 'Only the person who posted this listing can change it.',
    hi: 'इस लिस्टिंग को केवल वही बदल सकते हैं जिन्होंने इसे पोस्ट किया है।',
  },
  rental_taken_down: {
    en: "Our team has taken this listing down, so it can't be changed.",
    hi: 'हमारी टीम ने यह लिस्टिंग हटा दी है, इसलिए इसे बदला नहीं जा सकता।',
  },
  rental_is_let: {
    en: "There's a rental running on this listing. Finish or cancel it first.",
    hi: 'इस लिस्टिंग पर एक किराया चल रहा है। पहले उसे पूरा या रद्द करें।',
  },
  rental_not_party: { en: "This rental chat isn't yours.", hi: 'यह रेंटल चैट आपकी नहीं है।' },
  rental_other_side: {
    en: 'The other person has to do this step, not you.',
    hi: 'यह क़दम सामने वाले को उठाना है, आपको नहीं।',
  },
  duplicate_request: {
    en: "You've already asked about this one. Open the chat to see where it's got to.",
    hi: 'आप इसके बारे में पहले ही पूछ चुके हैं। बातचीत खोलकर देखें कि बात कहाँ तक पहुँची।',
  },
  no_units_left: {
    en: "That one's just been taken. Ask to be told when it's free again.",
    hi: 'यह अभी-अभी बुक हो गया। खाली होते ही बताने के लिए कह दें।',
  },
  unit_required: {
    en: "Pick which one you want first — they're priced differently.",
    hi: 'पहले चुनें कि आपको कौन सा चाहिए — सबके दाम अलग हैं।',
  },
  rental_dates_taken: {
    en: 'Those dates are already taken. Try different ones.',
    hi: 'ये तारीख़ें पहले से बुक हैं। कोई और तारीख़ चुनें।',
  },
  rental_closed: { en: 'This rental is already closed.', hi: 'यह किराया पहले ही बंद हो चुका है।' },
  rental_not_pending: { en: 'This request has already moved forward.', hi: 'यह अनुरोध पहले ही आगे बढ़ चुका है।' },
  rental_agreement_first: {
    en: "Tap 'I agree' on the rental agreement first.",
    hi: "पहले रेंटल एग्रीमेंट पर 'मैं सहमत हूँ' दबाएँ।",
  },
  rental_price_fixed: {
    en: 'The price can only be discussed before the deposit step.',
    hi: 'दाम पर बात केवल डिपॉज़िट से पहले हो सकती है।',
  },
  rental_no_offer: { en: "There's no offer waiting for you right now.", hi: 'अभी आपके लिए कोई ऑफ़र नहीं है।' },
  rental_started: {
    en: 'This rental has already started. Begin the return instead of cancelling.',
    hi: 'यह किराया शुरू हो चुका है। रद्द करने के बजाय वापसी शुरू करें।',
  },
  rental_nothing_pending: {
    en: "There's nothing waiting for you to confirm here.",
    hi: 'यहाँ आपके कन्फ़र्म करने के लिए कुछ भी बाक़ी नहीं है।',
  },
  rental_handoff_done: { en: 'This handover was already confirmed.', hi: 'यह हैंडओवर पहले ही कन्फ़र्म हो चुका है।' },
  rental_handoff_not_now: { en: "It's not time for this step yet.", hi: 'अभी इस क़दम का समय नहीं आया है।' },
  rental_no_code_yet: {
    en: "No code yet. Ask the other person to tap 'Show pickup code' first.",
    hi: "अभी कोई कोड नहीं है। सामने वाले से पहले 'पिकअप कोड दिखाएँ' दबाने को कहें।",
  },
  rental_count_invalid: {
    en: "That number isn't allowed. Totals start at 1 and taken can't go below 0.",
    hi: 'यह संख्या मान्य नहीं है। कुल कम से कम 1 और बुक कम से कम 0 होना चाहिए।',
  },
  rental_too_many_taken: {
    en: "You have {total}. You can't mark {taken} as taken — raise the total first.",
    hi: 'आपके पास {total} हैं। आप {taken} को बुक नहीं दिखा सकते — पहले कुल संख्या बढ़ाएँ।',
  },
  rental_too_many_types: {
    en: "That's too many types. Group similar ones together and use the count.",
    hi: 'इतने प्रकार नहीं जोड़ सकते। मिलते-जुलते को एक साथ रखें और संख्या बढ़ा दें।',
  },
  rental_type_unnamed: {
    en: "Give each one a name so renters know what they're picking.",
    hi: 'हर एक को नाम दें ताकि किराएदार समझ सकें कि वे क्या चुन रहे हैं।',
  },
  rental_type_count_invalid: {
    en: 'Each type can have between 1 and 500 units.',
    hi: 'हर प्रकार में 1 से 500 तक ही रखे जा सकते हैं।',
  },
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
