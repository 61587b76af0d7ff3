import type { Texts } from '../../language/text';

export const offers = {
  ls_view: { en: 'View', hi: 'देखें' },
  x_orv_hyperlocal_off_for_you: { en: 'For You', hi: 'आपके लिए' },
  x2_orv_hyperlocal_off_local_offer_just_for_you: { en: 'A local offer just for you', hi: 'आपके लिए एक लोकल ऑफ़र' },
  x2_orv_hyperlocal_off_redeem_now: { en: 'Redeem now', hi: 'ऑफ़र लें' },
  x_orv_hyperlocal_off_tracked_for_personalisation_only_nev: {
    en: 'Tracked for personalisation only — never sold.',
    hi: 'सिर्फ़ आपके हिसाब से दिखाने के लिए दर्ज — कभी बेचा नहीं जाता।',
    easy: { en: 'We never sell what we know of you.', hi: 'आपकी जानकारी हम किसी को नहीं बेचते।' },
  },
  ofx_n_offers: { en: '{n} offers near you', hi: 'आपके आसपास {n} ऑफ़र' },
  ofx_local_offer: { en: 'Local offer', hi: 'लोकल ऑफ़र' },
  ofx_left_dh: { en: '{d}d {h}h left', hi: '{d} दिन {h} घंटे बाकी' },
  ofx_left_h: { en: '{h}h left', hi: '{h} घंटे बाकी' },
  ofx_left_m: { en: '{m}m left', hi: '{m} मिनट बाकी' },
} satisfies Texts;
