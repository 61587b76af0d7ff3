import type { Texts } from '@/design/language/text';

/** The form that puts something up for sale. */
export const addListing = {
  al_new_listing: { en: 'New listing', hi: 'नई लिस्टिंग' },
  al_what_posting: { en: 'What are you posting?', hi: 'आप क्या बेच रहे हैं?' },
  al_product_desc: { en: 'Something to sell', hi: 'बेचने की कोई चीज़' },
  al_service_desc: { en: 'Work that you do', hi: 'आपका कोई काम' },
  al_good_photos: {
    en: 'Clear photos in daylight sell faster.',
    hi: 'उजाले में ली साफ़ फ़ोटो से सामान जल्दी बिकता है।',
    easy: { en: 'Take clear photos.', hi: 'साफ़ फ़ोटो लें।' },
  },
  al_min_photos: { en: 'This category needs at least {count}.', hi: 'इस श्रेणी में कम से कम {count} चाहिए।' },
  al_cover_first: { en: 'The first is the cover.', hi: 'पहली फ़ोटो कवर बनेगी।' },
  al_title_hint_product: { en: 'e.g. Wooden study table', hi: 'जैसे: लकड़ी की मेज़' },
  al_title_hint_service: { en: 'e.g. Cooler repair at home', hi: 'जैसे: घर पर कूलर की मरम्मत' },
  x_add_listing_subcategory: { en: 'Subcategory', hi: 'किस तरह का' },
  x_add_listing_price: { en: 'Price', hi: 'कीमत' },
  x_add_listing_set_a_competitive_price_for: {
    en: 'For one unit. With 0 you give it away; left empty, buyers ask you.',
    hi: 'एक की कीमत। 0 लिखें तो मुफ़्त; खाली छोड़ें तो खरीदार आपसे पूछेंगे।',
    easy: { en: 'The price of one. 0 is free.', hi: 'एक का दाम। 0 = मुफ़्त।' },
  },
  al_describe: { en: 'Its age, its state, what comes with it…', hi: 'कितना पुराना है, हालत कैसी है, साथ में क्या मिलेगा…' },
  alx_category_details: { en: 'More about it', hi: 'और जानकारी' },
  x_add_listing_using_fallback_neighborhood_list_dat: {
    en: 'The areas could not be loaded, so this list may be short.',
    hi: 'मोहल्ले लोड नहीं हुए, इसलिए यह सूची अधूरी हो सकती है।',
  },
  x_add_listing_item_condition: { en: 'Condition', hi: 'हालत' },
  x_add_listing_price_negotiable: { en: 'Price negotiable', hi: 'मोल-भाव हो सकता है' },
  x_add_listing_buyers_can_suggest_a_different: {
    en: 'Buyers can suggest a different price.',
    hi: 'खरीदार अपनी कीमत बता सकते हैं।',
  },
  x_add_listing_pickup_meetup_location: { en: 'Meeting place', hi: 'मिलने की जगह' },
  x_add_listing_e_g_near_rajwada_indore: { en: 'e.g. At the bus stand gate', hi: 'जैसे: बस अड्डे के गेट पर' },
  x_add_listing_suggest_a_safe_public_meeting: { en: 'Suggest a safe, public place.', hi: 'कोई सुरक्षित, खुली जगह बताएँ।' },
  al_phone_opt: { en: 'Phone (optional)', hi: 'फ़ोन (चाहें तो)' },
  x_add_listing_your_phone_hidden_until_buyer: { en: 'Your number', hi: 'आपका नंबर' },
  x_add_listing_stored_privately_only_shown_to: {
    en: 'Kept private. Only buyers who unlock the listing see it.',
    hi: 'नंबर छिपा रहेगा। सिर्फ़ अनलॉक करने वाले खरीदार देखेंगे।',
    easy: { en: 'Only those who pay see it.', hi: 'NC देने वाले ही देखेंगे।' },
  },
  x_add_listing_quantity_units: { en: 'Quantity (units)', hi: 'कितने पीस हैं?' },
  x_add_listing_each_batch_of_10_units: {
    en: 'The fee is paid once for each batch of 10 units.',
    hi: 'हर 10 पीस पर एक बार फ़ीस लगती है।',
  },
  x2_add_listing_you_can_keep_up_to: {
    en: 'You can keep up to {maxActive} listings live in a city.',
    hi: 'एक शहर में आपकी {maxActive} लिस्टिंग तक लाइव रह सकती हैं।',
  },
  x_add_listing_listing_fee_nc: { en: 'Listing fee: {v} NC', hi: 'लिस्टिंग फ़ीस: {v} NC' },
  al_fee_batch: { en: '{fee} NC per batch of 10 × 1 batch', hi: 'हर 10 पीस पर {fee} NC × 1' },
  al_fee_batches: { en: '{fee} NC per batch of 10 × {batches} batches', hi: 'हर 10 पीस पर {fee} NC × {batches}' },
  alx_trade_safely: { en: 'Trade safely', hi: 'सावधानी से सौदा करें' },
  al_post_listing: { en: 'Post', hi: 'पोस्ट करें' },

  al_select_city: { en: 'Select your city to continue', hi: 'आगे बढ़ने के लिए अपना शहर चुनें' },
  x2_add_listing_add_a_title: { en: 'Add a title', hi: 'नाम लिखें' },
  x2_add_listing_choose_a_subcategory: { en: 'Choose a subcategory', hi: 'चुनें कि यह किस तरह का है' },
  x2_add_listing_choose_your_neighborhood: { en: 'Choose your area', hi: 'अपना मोहल्ला चुनें' },
  al_add_one_photo: { en: 'Add at least 1 photo', hi: 'कम से कम 1 फ़ोटो जोड़ें' },
  x2_add_listing_add_at_least_photo: { en: 'Add at least {minPhotos} photos', hi: 'कम से कम {minPhotos} फ़ोटो जोड़ें' },
  x2_add_listing_price_is_too_large_maximum: {
    en: 'The price is too large: ₹9,99,99,999 at most',
    hi: 'कीमत बहुत ज़्यादा है: ₹9,99,99,999 तक ही लिखें',
  },
  al_phone_invalid: {
    en: 'Enter a valid contact number (8–15 digits), or leave it blank.',
    hi: 'सही नंबर (8–15 अंक) लिखें, या खाली छोड़ दें।',
  },
  al_phone_in_number: {
    en: 'You wrote your phone number in place of a price or a number.',
    hi: 'कीमत या किसी संख्या की जगह आपका फ़ोन नंबर लिखा है।',
  },
  x2_add_listing_fill_in_the_required_category: {
    en: 'Fill in the required details of this category',
    hi: '“और जानकारी” के ज़रूरी सवालों के जवाब दें',
  },
  al_category_closed: { en: 'This category takes no listings right now', hi: 'इस श्रेणी में अभी लिस्टिंग नहीं हो सकती' },
  al_fee_loading: { en: 'Loading the fee…', hi: 'फ़ीस लोड हो रही है…' },
  al_fee_not_loaded: {
    en: 'The fee could not be loaded. Press Post to try again.',
    hi: 'फ़ीस लोड नहीं हुई। फिर कोशिश के लिए “पोस्ट करें” दबाएँ।',
  },
  al_verify_to_post: { en: 'Verify your account to post a listing.', hi: 'लिस्टिंग डालने के लिए अपना खाता वेरिफ़ाई करें।' },

  spcx_checking_market_rates: { en: 'Checking market rates…', hi: 'बाज़ार भाव देख रहे हैं…' },
  spcx_market_rates_last_90_days: { en: 'Market rates, last 90 days', hi: 'पिछले 90 दिन का बाज़ार भाव' },
  spcx_median_samples: {
    en: 'Middle price {v} · {sample_count} listings',
    hi: 'बीच का भाव {v} · {sample_count} लिस्टिंग',
  },
  spcx_looks_competitive: { en: 'Your price looks right', hi: 'आपकी कीमत ठीक लगती है' },
  spcx_very_high_double_check: { en: 'Very high: please check it', hi: 'बहुत ज़्यादा है: एक बार जाँच लें' },
  spcx_very_low_may_look_like: { en: 'Very low: it may look like a scam', hi: 'बहुत कम है: लोगों को धोखा लग सकता है' },
  spcx_above_typical_may_get_fewer: {
    en: 'Above the usual: you may get fewer offers',
    hi: 'आम भाव से ऊपर: ऑफ़र कम आ सकते हैं',
  },
  spcx_below_typical_fine_if_intentional: {
    en: 'Below the usual: fine if you mean it',
    hi: 'आम भाव से नीचे: सोचकर रखी है तो ठीक',
  },
} satisfies Texts;
