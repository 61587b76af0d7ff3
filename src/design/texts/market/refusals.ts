import '../deals/refusals';
import { addRefusals } from '../../language/friendlyError';

addRefusals({
  contact_category_off: {
    en: "This category is switched off for now, so its sellers can't be contacted.",
    hi: 'यह श्रेणी अभी चालू नहीं है, इसलिए इसके विक्रेताओं से अभी संपर्क नहीं हो सकता।',
  },
  category_not_priced: { en: "This category isn't open at the moment.", hi: 'यह श्रेणी अभी चालू नहीं है।' },
  listing_not_live: { en: "This listing isn't for sale at the moment.", hi: 'यह अभी नहीं बिक रहा।' },
  listing_locked: { en: 'Unlock this listing first.', hi: 'पहले यह लिस्टिंग अनलॉक करें।' },
  listing_not_yours: { en: 'Only the seller can change this listing.', hi: 'इस लिस्टिंग को केवल विक्रेता बदल सकते हैं।' },
  listing_taken_down: {
    en: "Our team has taken this listing down, so it can't be changed.",
    hi: 'हमारी टीम ने यह लिस्टिंग हटा दी है, इसलिए इसे बदला नहीं जा सकता।',
  },
  listing_quota_reached: {
    en: "You can't have more live listings in this city. Take one down first.",
    hi: 'इस शहर में आपकी जितनी लिस्टिंग चल सकती हैं, उतनी चल रही हैं। पहले एक हटाएँ।',
  },
  listing_field_required: { en: 'Please fill in every field marked *.', hi: '* वाले सभी खाने भरें।' },
  listing_title_required: { en: 'Please enter a title for your listing.', hi: 'लिस्टिंग का नाम लिखें।' },
  listing_status_refused: {
    en: 'To bring this listing back, relist it.',
    hi: 'इसे वापस लाने के लिए “फिर लिस्ट करें” दबाएँ।',
  },
  listing_not_negotiable: { en: 'The price of this listing is fixed.', hi: 'इस लिस्टिंग का दाम तय है, मोलभाव नहीं होगा।' },
  stock_invalid: { en: 'Quantity must be at least 1.', hi: 'कम से कम 1 लिखें।' },
  stock_below_sold: {
    en: "The stock can't be less than what is sold or promised.",
    hi: 'जितना बिक चुका या तय हो चुका है, स्टॉक उससे कम नहीं हो सकता।',
  },
  stock_needed: { en: 'Everything is sold. Add stock first.', hi: 'सब बिक चुका है। पहले स्टॉक बढ़ाएँ।' },
  not_enough_units: { en: "There aren't that many left.", hi: 'इतना सामान अब नहीं बचा है।' },
  offer_not_found: { en: "This offer isn't available any more.", hi: 'यह ऑफ़र अब उपलब्ध नहीं है।' },
  offer_on_own_listing: { en: 'This is your own listing.', hi: 'यह आपकी अपनी लिस्टिंग है।' },
  offer_already_open: {
    en: 'You already have an offer on this listing.',
    hi: 'इस लिस्टिंग पर आपका एक ऑफ़र पहले से चल रहा है।',
  },
  offer_price_invalid: { en: 'Enter a valid price.', hi: 'सही कीमत लिखें।' },
  offer_payment_refused: {
    en: 'Pay the seller directly, in cash or by UPI.',
    hi: 'विक्रेता को सीधे नकद या UPI से भुगतान करें।',
  },
  offer_confirmed: {
    en: 'One of you has said that the deal is done. Confirm it too, or file a dispute.',
    hi: 'एक पक्ष कह चुका है कि सौदा पूरा हुआ। आप भी पुष्टि करें, या विवाद दर्ज करें।',
  },
  listing_promised: {
    en: 'Another buyer has just agreed to buy this. If they don’t, it will be for sale again.',
    hi: 'इसे खरीदने की बात किसी और से पक्की हुई है। सौदा न हुआ तो यह फिर बिकेगा।',
  },
  offer_moved_on: {
    en: "This step isn't possible any more.",
    hi: 'सौदे की स्थिति बदल गई है, इसलिए यह अभी नहीं हो सकता।',
  },
  offer_expired: { en: 'This offer has expired.', hi: 'इस ऑफ़र का समय खत्म हो गया है।' },
  offer_sellers_step: { en: 'Only the seller can accept or decline.', hi: 'ऑफ़र पर हाँ या ना सिर्फ़ विक्रेता कह सकते हैं।' },
  offer_terms_changed: {
    en: 'The offer has just changed. Please look at it again.',
    hi: 'ऑफ़र अभी-अभी बदला है। उसे दोबारा देख लें।',
  },
  offer_own_counter: {
    en: 'You named this price yourself. Wait until the buyer sends the same price back.',
    hi: 'यह दाम आपने ही बताया है। खरीदार यही दाम वापस भेजें, तब आप मंज़ूर कर सकते हैं।',
  },
  meetup_place_required: { en: 'Enter the place where you will meet.', hi: 'मिलने की जगह लिखें।' },
  deal_code_not_shown: {
    en: "No code yet. Ask the other person to tap 'Show my code' first.",
    hi: "अभी कोई कोड नहीं है। सामने वाले से पहले 'मेरा कोड दिखाएँ' दबाने को कहें।",
  },
  deal_code_tries: {
    en: 'Too many wrong codes. Please try again in 15 minutes.',
    hi: 'कई बार गलत कोड डाला गया। 15 मिनट बाद फिर कोशिश करें।',
  },
  deal_already_disputed: { en: 'This deal has a dispute already.', hi: 'इस सौदे पर विवाद पहले ही दर्ज हो चुका है।' },
  deal_dispute_too_short: { en: 'Please write at least 10 characters.', hi: 'कम से कम 10 अक्षर लिखें।' },
  deal_dispute_not_waiting: { en: "This dispute isn't waiting for you.", hi: 'इस विवाद पर आपके जवाब की ज़रूरत नहीं है।' },
  deal_already_rated: { en: 'You have rated this deal already.', hi: 'आप इस सौदे को रेटिंग दे चुके हैं।' },
  question_not_found: { en: "This question isn't there any more.", hi: 'यह सवाल अब नहीं है।' },
  question_replies_full: {
    en: 'This question has its five replies. Ask a new one.',
    hi: 'इस सवाल पर पाँच जवाब आ चुके हैं। नया सवाल पूछें।',
  },
});
