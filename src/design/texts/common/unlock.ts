import type { Texts } from '@/design/language/text';

/** The card that sells a look at what an item keeps back. */
export const unlock = {
  upx_unlock_the_full_details: { en: 'See everything', hi: 'पूरी जानकारी देखें' },
  upx_costs: { en: 'It costs', hi: 'कीमत' },
  upx_you_have: { en: 'You have', hi: 'आपके पास' },
  upx_get_more_nc: { en: 'Get {short} more NC', hi: '{short} NC और लें' },
  upx_open_for_nc: { en: 'Unlock for {cost} NC', hi: '{cost} NC में अनलॉक करें' },
  upx_free: { en: 'Free', hi: 'मुफ़्त' },
  upx_open_free: { en: 'See it for free', hi: 'मुफ़्त में देखें' },
  upx_price_unavailable: { en: 'The price is not known yet', hi: 'कीमत अभी पता नहीं' },
  upx_new_price_title: { en: 'The price has changed', hi: 'कीमत बदल गई है' },
  upx_new_price_body: {
    en: 'It now costs {cost} NC, not {before} NC. Nothing has been taken from your wallet.',
    hi: 'अब इसकी कीमत {before} NC नहीं, {cost} NC है। आपके वॉलेट से अभी कुछ नहीं कटा है।',
    easy: { en: 'It costs {cost} NC now. You have not paid yet.', hi: 'अब {cost} NC लगेंगे। अभी कुछ नहीं कटा है।' },
  },
  upx_pay: { en: 'Pay {cost} NC', hi: '{cost} NC दें' },
  upx_short_title: { en: 'Not enough credits', hi: 'क्रेडिट कम हैं' },
  upx_short_body: {
    en: 'This costs {cost} NC, and you have {balance} NC.',
    hi: 'इसकी कीमत {cost} NC है, और आपके पास {balance} NC हैं।',
  },
} satisfies Texts;
