/*
 * Words for the list of things a member has kept: its titles and counts, its empty states, what
 * became of a listing since, and the messages for removing one and taking that back.
 */
import type { Texts } from '@/design/language/text';

/**
 * `{count}` and `{live}` need the same spelling in both languages; 5 and 3 give "5 saved · 3
 * available". `sr_removed` says that the listing itself is gone, while `sr_removed_toast` says
 * that the member took it off the list. A paused listing may return, so its text must not sound
 * final. `sr_err_save` speaks of saving again, which fits a failed undo and not a first save.
 */
export const savedItems = {
  itx_saved_title: { en: 'Saved items', hi: 'सेव की हुई चीज़ें' },
  itx_saved_sub: { en: 'What you kept for later', hi: 'जो आपने बाद के लिए रखा है' },
  itx_saved_empty: { en: 'Nothing saved here yet', hi: 'यहाँ अभी कुछ सेव नहीं है' },
  itx_saved_empty_hint: {
    en: 'Tap the bookmark on anything that you want to find again.',
    hi: 'जो चीज़ फिर देखनी हो, उस पर सेव का निशान दबाएँ।',
  },
  itx_no_longer_live: { en: 'No longer live', hi: 'अब चालू नहीं' },
  sr_items_saved: { en: '{count} saved', hi: '{count} सेव' },
  sr_items_saved_live: { en: '{count} saved · {live} available', hi: '{count} सेव · {live} उपलब्ध' },
  sr_saved_on: { en: 'Saved on {date}', hi: '{date} को सेव किया' },
  sr_paused: { en: 'Paused', hi: 'रुकी हुई' },
  sr_paused_sub: { en: 'The owner has paused it. It may come back.', hi: 'मालिक ने इसे रोका है। यह फिर आ सकती है।' },
  sr_removed: { en: 'Removed', hi: 'हटाई गई' },
  sr_removed_sub: { en: 'This listing is gone.', hi: 'यह लिस्टिंग अब नहीं है।' },
  sr_removed_toast: { en: 'Removed from saved', hi: 'सेव से हटाया' },
  sr_undo: { en: 'Undo', hi: 'वापस लाएँ' },
  sr_no_saved: { en: 'No saved rentals', hi: 'किराये की कोई चीज़ सेव नहीं' },
  sr_tap_bookmark: {
    en: 'Tap the bookmark on a listing to keep it here.',
    hi: 'लिस्टिंग पर सेव का निशान दबाएँ, वह यहाँ मिलेगी।',
  },
  sr_browse: { en: 'Browse rentals', hi: 'किराये की चीज़ें देखें' },
  sr_err_load: { en: 'Could not load what you saved.', hi: 'सेव की हुई चीज़ें लोड नहीं हुईं।' },
  sr_err_remove: { en: 'Could not remove it.', hi: 'हट नहीं पाया।' },
  sr_err_save: { en: 'Could not save it again.', hi: 'फिर से सेव नहीं हो पाया।' },
  mp_product: { en: 'Product', hi: 'सामान' },
  mp_service: { en: 'Service', hi: 'सेवा' },
} satisfies Texts;
