import type { Texts } from '@/design/language/text';

/** Shared widgets that no first screen shows. */
export const widgets = {
  x_verify_account_document: { en: 'Document', hi: 'दस्तावेज़' },
  pe_video: { en: 'Video', hi: 'वीडियो' },
  x_media_lightbox_double_tap_or_pinch_to: {
    en: 'Double-tap or pinch to zoom',
    hi: 'ज़ूम करने के लिए दो बार टैप करें या पिंच करें',
  },
  x_location_map_view_open_in_google_maps_directions: {
    en: 'Open in Google Maps · Directions',
    hi: 'Google Maps में खोलें · रास्ता',
  },
  qr_search_more: { en: 'Search and filter', hi: 'खोजें और छाँटें' },
  qr_show_bar: { en: 'Show search and filters', hi: 'खोज और फ़िल्टर दिखाएँ' },
  qr_show_filters: { en: 'Show filters', hi: 'फ़िल्टर दिखाएँ' },
  mm_keep: { en: 'Keep', hi: 'रहने दें' },
  sc_verify_btn: { en: 'Verify now', hi: 'अभी वेरिफ़ाई करें' },
  dsp_under_review: { en: 'Under review', hi: 'समीक्षा जारी', easy: { en: 'Being checked', hi: 'जाँच चल रही है' } },
  rm_cancel_request: { en: 'Cancel request', hi: 'अनुरोध रद्द करें' },
  x_rental_management_day_one: { en: '1 day', hi: '1 दिन' },
  x_rental_management_day: { en: '{n} days', hi: '{n} दिन' },
  nd_like: { en: 'Like', hi: 'पसंद' },
  nd_comment: { en: 'Comment', hi: 'कमेंट' },
  md_reply: { en: 'Reply', hi: 'जवाब' },
  ci_friends: { en: 'Friends', hi: 'दोस्त' },
  evst_past: { en: 'Over', hi: 'हो चुका' },
  rentals_got_it: { en: 'Got it', hi: 'ठीक है' },
  x2_chat_message_list_someone: { en: 'Someone', hi: 'कोई' },
} satisfies Texts;
