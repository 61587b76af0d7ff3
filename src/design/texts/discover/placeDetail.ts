import type { Texts } from '@/design/language/text';

/** The page of one place. */
export const placeDetail = {
  dd_place_details: { en: 'Place details', hi: 'जगह की जानकारी' },
  dd_unavailable: { en: 'This place is no longer listed', hi: 'यह जगह अब सूची में नहीं है' },
  dd_owner_listing: { en: 'From the owner', hi: 'मालिक की ओर से' },
  dd_community: { en: 'From residents', hi: 'शहर के लोगों से' },
  dd_saved_count: { en: 'Saved by {count}', hi: '{count} बार सेव हुई' },
  dd_description: { en: 'About this place', hi: 'इस जगह के बारे में' },
  dd_removed: {
    en: 'This place was removed. Only you and our team still see this page.',
    hi: 'यह जगह हटा दी गई है। यह पेज अब सिर्फ़ आपको और हमारी टीम को दिखता है।',
  },
  dd_good_to_know: { en: 'Good to know', hi: 'काम की बातें' },
  dd_facilities: { en: 'Facilities', hi: 'सुविधाएँ' },
  dd_a11y_facility: { en: '{label}: {state}', hi: '{label}: {state}' },
  dd_available: { en: 'available', hi: 'उपलब्ध' },
  dd_not_available: { en: 'not available', hi: 'उपलब्ध नहीं' },
  dd_details: { en: 'Details', hi: 'विवरण', easy: { en: 'More about it', hi: 'और जानकारी' } },
  dd_opening_hours: { en: 'Opening hours', hi: 'खुलने का समय' },
  dd_open24_daily: { en: 'Open day and night, every day', hi: 'हर दिन, दिन-रात खुला' },
  dd_today_suffix: { en: ' · Today', hi: ' · आज' },

  disc_open_now_badge: { en: 'Open now', hi: 'अभी खुला है' },
  disc_closed_now_badge: { en: 'Closed now', hi: 'अभी बंद है' },
  disc_highlight_badge: { en: 'City highlight', hi: 'शहर की खास जगह' },
  disc_verified: { en: 'Verified', hi: 'सत्यापित', easy: { en: 'Checked', hi: 'जाँचा हुआ' } },

  disc_directions: { en: 'Directions', hi: 'रास्ता' },
  ddsx_fix_info: { en: 'Fix info', hi: 'सुधार' },
  ddsx_suggest_a_correction: { en: 'Fix info: suggest a correction', hi: 'सुधार सुझाएँ' },
  dd_a11y_save: { en: 'Save this place', hi: 'यह जगह सेव करें' },
  dd_a11y_unsave: { en: 'Saved: take this place off your saved ones', hi: 'सेव है: इस जगह को सेव की हुई जगहों से हटाएँ' },
  dd_a11y_share: { en: 'Share this place', hi: 'यह जगह शेयर करें' },
  dd_a11y_directions: { en: 'Directions to this place', hi: 'इस जगह का रास्ता' },
  dd_a11y_report: { en: 'Report this place', hi: 'इस जगह की शिकायत करें' },

  dd_unlock_title: { en: 'Contact and exact address', hi: 'संपर्क और सही पता' },
  dd_lock_contact: { en: 'Phone number, WhatsApp and links', hi: 'फ़ोन नंबर, WhatsApp और लिंक' },
  dd_lock_address: { en: 'Full address and the way there', hi: 'पूरा पता और वहाँ का रास्ता' },
  ddsx_one_time_open_for_30: {
    en: 'Pay once, unlocked for 30 days.',
    hi: 'एक बार दें, 30 दिन अनलॉक रहेगा।',
    easy: { en: 'Pay once. See it for 30 days.', hi: 'एक बार दें। 30 दिन देखें।' },
  },
  dd_locked_teaser: { en: 'See the exact address for {fee} NC', hi: '{fee} NC में सही पता देखें' },
  dd_unlock_confirm: {
    en: 'It costs {fee} NC from your wallet. You then see the contact and the exact address for 30 days.',
    hi: 'आपके वॉलेट से {fee} NC कटेंगे। फिर 30 दिन तक संपर्क और सही पता दिखेगा।',
    easy: {
      en: 'It costs {fee} NC. You get the phone number and address for 30 days.',
      hi: '{fee} NC लगेंगे। 30 दिन फ़ोन नंबर और पता दिखेगा।',
    },
  },
  dd_unlock_success: { en: 'You can see the contact and the address now.', hi: 'अब आप संपर्क और पता देख सकते हैं।' },
  dd_unlock_in_review: {
    en: 'People from your city are still checking this place. After that its contact can be unlocked.',
    hi: 'आपके शहर के लोग अभी इस जगह को जाँच रहे हैं। उसके बाद संपर्क अनलॉक हो सकेगा।',
    easy: { en: 'This place is being checked. Come back later.', hi: 'इस जगह की जाँच चल रही है। बाद में देखें।' },
  },
  dd_unlocked_left: {
    en: 'Contact unlocked for another {time}',
    hi: 'संपर्क {time} और अनलॉक रहेगा',
    easy: { en: 'The contact is unlocked', hi: 'संपर्क अनलॉक है' },
  },
  dd_relocks: { en: 'Until {date}', hi: '{date} तक' },
  dd_your_listing: { en: 'This is your place', hi: 'यह आपकी जगह है' },
  dd_your_listing_sub: { en: 'You see everything without paying.', hi: 'आपको सब कुछ बिना पैसे दिए दिखता है।' },

  dd_contact: { en: 'Contact', hi: 'संपर्क' },
  dd_owner: { en: 'Owner', hi: 'मालिक' },
  dd_fees: { en: 'Fees', hi: 'फ़ीस' },
  dd_doctors: { en: 'Doctors', hi: 'डॉक्टर' },

  dd_report_place: { en: 'Report this place', hi: 'इस जगह की शिकायत' },
  dd_a11y_fullscreen: { en: 'See photos full screen', hi: 'फ़ोटो पूरी स्क्रीन पर देखें' },
  disc_save: { en: 'Save', hi: 'सेव करें' },
  disc_saved: { en: 'Saved', hi: 'सेव है' },
  disc_share: { en: 'Share', hi: 'शेयर' },
  disc_report: { en: 'Report', hi: 'शिकायत' },
  dd_err_save: { en: "This couldn't be saved. Please try again.", hi: 'यह सेव नहीं हो पाया। कृपया फिर कोशिश करें।' },
} satisfies Texts;
