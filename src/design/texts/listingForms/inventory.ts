import type { Texts } from '@/design/language/text';

/** The panel in which an owner keeps a live rental's stock true. */
export const inventory = {
  rinv_manage: { en: 'Manage availability', hi: 'खाली है या नहीं, बताएँ' },
  rinv_free_note: {
    en: 'None of this costs NC and none of it shortens the days you paid for. Your listing stays live and searchable either way.',
    hi: 'इसमें कोई NC नहीं लगता और आपके खरीदे हुए दिन भी कम नहीं होते। लिस्टिंग हर हाल में दिखती और खोज में मिलती रहेगी।',
  },
  rinv_not_loaded: { en: "Couldn't load this listing's stock", hi: 'इस लिस्टिंग की गिनती लोड नहीं हुई' },
  av_booked_title: { en: 'Booked right now', hi: 'अभी बुक है' },
  av_booked_body: {
    en: 'A rental is running on this listing, so renters see it as unavailable. It frees up on its own when that finishes — or free it now if the booking fell through.',
    hi: 'यह अभी किराये पर है, इसलिए खाली नहीं दिखती। वापस आते ही अपने आप खाली हो जाएगी। बुकिंग टूट गई हो, तो अभी खाली करें।',
  },
  av_free_now: { en: 'Free it now', hi: 'अभी खाली करें' },
} satisfies Texts;
