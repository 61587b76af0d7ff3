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
} satisfies Texts;
