import type { Texts } from '../../language/text';

export const digest = {
  digest_visiting: { en: 'Visiting', hi: 'घूमने आए हैं' },
  digest_moving: { en: 'Moving here', hi: 'यहाँ रहने आ रहे हैं' },
  digest_curious: { en: 'Just curious', hi: 'बस देख रहे हैं' },
  digest_tip_inspect: {
    en: 'Inspect in person before you pay — never send an advance deposit.',
    hi: 'पैसे देने से पहले खुद जाकर देखें — एडवांस कभी न भेजें।',
    easy: { en: 'See it first. Then pay.', hi: 'पहले देखें, फिर पैसे दें।' },
  },
  digest_tip_in_app: {
    en: 'Keep the talk in the app: if something goes wrong, it is your proof.',
    hi: 'बातचीत ऐप में ही रखें: कुछ गड़बड़ हो, तो यही आपका सबूत है।',
    easy: { en: 'Talk here in the app.', hi: 'बात इसी ऐप में करें।' },
  },
  digest_tip_verified: {
    en: 'Prefer verified listings, and report anything that feels off.',
    hi: 'सत्यापित लिस्टिंग चुनें, और कुछ गड़बड़ लगे तो शिकायत करें।',
    easy: { en: 'Is something wrong? Report it.', hi: 'कुछ गड़बड़ लगे, तो शिकायत करें।' },
  },
  digest_events: { en: 'Happening soon', hi: 'जल्द हो रहा है' },
  digest_events_sub: { en: 'Events in {city}', hi: '{city} में इवेंट' },
  digest_discover: { en: 'Loved places', hi: 'पसंदीदा जगहें' },
  digest_discover_sub: { en: 'Community-favourite spots', hi: 'लोगों की पसंद के ठिकाने' },
  digest_rentals: { en: 'Places to rent', hi: 'किराये के लिए जगहें' },
  digest_market: { en: 'On the market', hi: 'बिक्री के लिए' },
  digest_jobs: { en: 'Work here', hi: 'यहाँ काम' },
  digest_locals: { en: 'From locals', hi: 'यहाँ के लोगों से' },
  digest_locals_sub: { en: 'What people are saying', hi: 'लोग क्या कह रहे हैं' },
  digest_ask_locals: { en: 'Ask locals a question', hi: 'यहाँ के लोगों से सवाल पूछें' },
  digest_see_all: { en: 'See all', hi: 'सारे देखें' },
  digest_getting_ready: { en: 'Getting {city} ready…', hi: '{city} तैयार हो रहा है…' },
  digest_exploring: { en: "You're exploring", hi: 'आप देख रहे हैं' },
  digest_hint: {
    en: "Tell us why you're here — we'll tune what you see.",
    hi: 'बताएं आप क्यों आए हैं — हम वही दिखाएंगे जो आपके काम का है।',
    easy: { en: 'Why are you here?', hi: 'आप यहाँ क्यों आए हैं?' },
  },
  digest_safety: { en: 'Staying safe in a new city', hi: 'नए शहर में सुरक्षित रहें' },
  digest_full_feed: { en: 'Browse the full {city} feed', hi: '{city} की पूरी फ़ीड देखें' },
} satisfies Texts;
