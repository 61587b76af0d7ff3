import { getI18nMode, withEasy } from '@/design/language/text';

type Gate = {
  badge: string;
  title: string;
  subtitle: string;
  benefits: string[];
  cta: string;
  later: string;
  /** For people who are verified already; only a sheet that congratulates them has these. */
  titleVerified?: string;
  subtitleVerified?: string;
  doneVerified?: string;
};

/** Said after any post. */
const POSTED = {
  en: {
    badge: "You're live",
    title: 'Your listing is live! 🎉',
    titleVerified: 'Your listing is live! 🎉',
    cta: 'Verify to Level 2',
    later: "I'll do it later",
    doneVerified: 'Great, thanks!',
  },
  hi: {
    badge: 'लाइव हो गया',
    title: 'आपकी लिस्टिंग लाइव है! 🎉',
    titleVerified: 'आपकी लिस्टिंग लाइव है! 🎉',
    cta: 'लेवल 2 वेरिफ़ाई करें',
    later: 'बाद में',
    doneVerified: 'बढ़िया, धन्यवाद!',
  },
};

/** What the verification sheet says, by what made it open. */
export const GATE_COPY = {
  contact: {
    en: {
      badge: 'Level 2',
      title: 'Verify to view contact & location',
      subtitle:
        'Phone number, full address and the exact pickup location are shared only with Level 2–verified members. It keeps both sides safe.',
      benefits: ["See the owner's phone number", 'View the full address', 'Open the exact pickup point on the map'],
      cta: 'Verify to Level 2',
      later: 'Not now',
    },
    hi: {
      badge: 'लेवल 2',
      title: 'संपर्क और लोकेशन देखने के लिए वेरिफ़ाई करें',
      subtitle:
        'फ़ोन नंबर, पूरा पता और सटीक पिकअप लोकेशन सिर्फ़ लेवल 2 वेरिफ़ाइड सदस्यों के साथ साझा होते हैं। इससे दोनों पक्ष सुरक्षित रहते हैं।',
      benefits: ['मालिक का फ़ोन नंबर देखें', 'पूरा पता देखें', 'मैप पर सटीक पिकअप लोकेशन खोलें'],
      cta: 'लेवल 2 वेरिफ़ाई करें',
      later: 'अभी नहीं',
    },
  },
  chatOpen: {
    en: {
      badge: 'Level 2',
      title: 'Verify to read messages & start earning',
      subtitle:
        'You have interested customers! Level 2 verification unlocks your incoming chats so you can reply, build trust and close deals — safely and in-app.',
      benefits: [
        'Read every incoming message',
        'Reply, negotiate and share details in-app',
        'People see that your ID is checked',
      ],
      cta: 'Verify & unlock chats',
      later: "I'll verify later",
    },
    hi: {
      badge: 'लेवल 2',
      title: 'मैसेज पढ़ने और कमाई शुरू करने के लिए वेरिफ़ाई करें',
      subtitle:
        'आपके लिस्टिंग में लोगों की दिलचस्पी है! लेवल 2 वेरिफ़िकेशन आपके इनकमिंग चैट खोल देता है ताकि आप जवाब दे सकें, भरोसा बना सकें और सुरक्षित रूप से डील पूरी कर सकें।',
      benefits: ['हर इनकमिंग मैसेज पढ़ें', 'ऐप में जवाब दें और बातचीत करें', 'लोग देखें कि आपकी ID जाँची हुई है'],
      cta: 'वेरिफ़ाई करें और चैट खोलें',
      later: 'बाद में',
    },
  },
  unlock: {
    en: {
      badge: 'Level 1',
      title: 'Verify to unlock full details',
      subtitle:
        'A quick Level 1 verification (phone + email + basic details) unlocks full listing details across Nuvato.',
      benefits: ['See complete descriptions & specs', 'Post your own listings', 'Save and compare listings'],
      cta: 'Verify now',
      later: 'Not now',
    },
    hi: {
      badge: 'लेवल 1',
      title: 'पूरी जानकारी देखने के लिए वेरिफ़ाई करें',
      subtitle: 'एक त्वरित लेवल 1 वेरिफ़िकेशन (फ़ोन + ईमेल + बुनियादी जानकारी) से Nuvato पर पूरी लिस्टिंग जानकारी खुल जाती है।',
      benefits: ['पूरा विवरण और स्पेसिफ़िकेशन देखें', 'अपनी लिस्टिंग पोस्ट करें', 'लिस्टिंग सेव करें और तुलना करें'],
      cta: 'अभी वेरिफ़ाई करें',
      later: 'अभी नहीं',
    },
  },
  postLive: {
    en: {
      ...POSTED.en,
      subtitle:
        'One quick step to start earning: verify to Level 2 so you can read incoming messages from interested customers and reply safely.',
      subtitleVerified:
        "Nice — you're Level 2 verified, so you'll receive and can open messages from interested customers right away.",
      benefits: ['Read every incoming message', 'Reply and close deals in-app', 'People see that your ID is checked'],
    },
    hi: {
      ...POSTED.hi,
      subtitle:
        'कमाई शुरू करने के लिए एक आसान कदम: लेवल 2 वेरिफ़ाई करें ताकि आप इच्छुक ग्राहकों के इनकमिंग मैसेज पढ़ सकें और सुरक्षित रूप से जवाब दे सकें।',
      subtitleVerified: 'बढ़िया — आप लेवल 2 वेरिफ़ाइड हैं, इसलिए इच्छुक ग्राहकों के मैसेज तुरंत पा सकते हैं और खोल सकते हैं।',
      benefits: ['हर इनकमिंग मैसेज पढ़ें', 'ऐप में जवाब दें और डील पूरी करें', 'लोग देखें कि आपकी ID जाँची हुई है'],
    },
  },
  // Who sells reads and answers at any level.
  forSale: {
    en: {
      ...POSTED.en,
      subtitle: 'Buyers can write to you now, and you can answer. They trust a seller whose ID is checked.',
      subtitleVerified: 'When a buyer writes, you see it in your chats.',
      benefits: ['People see that your ID is checked', 'Answer offers in the chat too', 'Take out what you earn'],
    },
    hi: {
      ...POSTED.hi,
      subtitle: 'खरीदार अब आपको लिख सकते हैं और आप जवाब दे सकते हैं। जिसकी पहचान जाँची हुई हो, उस पर लोग ज़्यादा भरोसा करते हैं।',
      subtitleVerified: 'कोई खरीदार लिखेगा, तो आपकी चैट में दिखेगा।',
      benefits: ['लोग देखें कि आपकी ID जाँची हुई है', 'ऑफ़र का जवाब चैट में भी दें', 'अपनी कमाई निकालें'],
    },
  },
} satisfies Record<string, { en: Gate; hi: Gate }>;
export type GateVariant = keyof typeof GATE_COPY;

export const { SAFETY_LINE } = withEasy({
  SAFETY_LINE: {
    en: 'Verification keeps Nuvato safe — verified members are ID-checked, so every deal stays trustworthy.',
    hi: 'वेरिफ़िकेशन Nuvato को सुरक्षित रखता है — वेरिफ़ाइड सदस्यों की पहचान जाँची जाती है, जिससे हर डील भरोसेमंद रहती है।',
    easy: { en: 'We check who people are.', hi: 'यहाँ लोगों की पहचान जाँची जाती है।' },
  },
});

export const EXPLAINER = {
  en: {
    heading: 'How verification works',
    levels: [
      {
        tag: 'Level 1',
        title: 'Phone, email & basic details',
        desc: 'Unlocks browsing, posting listings and viewing full listing details.',
      },
      {
        tag: 'Level 2',
        title: 'A quick ID + selfie check',
        desc: 'Unlocks renting, posting city news and taking out your rewards.',
      },
    ],
    stepsHeading: 'To reach Level 2',
    steps: [
      'Enter the number of your Aadhaar or driving licence',
      'Take a photo of it',
      'Take a quick selfie',
      'We review it — usually within 48–72 hours',
    ],
    time: 'Takes about 2 minutes',
  },
  hi: {
    heading: 'वेरिफ़िकेशन कैसे काम करता है',
    levels: [
      {
        tag: 'लेवल 1',
        title: 'फ़ोन, ईमेल और बुनियादी जानकारी',
        desc: 'ब्राउज़िंग, लिस्टिंग पोस्ट करना और पूरी जानकारी देखना खोलता है।',
      },
      {
        tag: 'लेवल 2',
        title: 'त्वरित ID + सेल्फ़ी जाँच',
        desc: 'किराये का लेन-देन, शहर की खबर डालना और अपने रिवॉर्ड निकालना खोलता है।',
      },
    ],
    stepsHeading: 'लेवल 2 तक पहुँचने के लिए',
    steps: [
      'अपने आधार या ड्राइविंग लाइसेंस का नंबर लिखें',
      'उसकी फ़ोटो लें',
      'एक त्वरित सेल्फ़ी लें',
      'हम इसकी समीक्षा करते हैं — आमतौर पर 48–72 घंटे में',
    ],
    time: 'लगभग 2 मिनट लगते हैं',
  },
};

/** What easy mode says instead. */
const EASY_GATES: Record<GateVariant, { en: Partial<Gate>; hi: Partial<Gate> }> = {
  contact: {
    en: {
      title: 'First show your ID',
      subtitle: 'Then you see phone numbers and addresses.',
      benefits: ['Call the owner', 'See the address', 'See the place on the map'],
      cta: 'Show my ID',
    },
    hi: {
      title: 'पहले अपनी ID दिखाएँ',
      subtitle: 'फिर फ़ोन नंबर और पता दिखेगा।',
      benefits: ['मालिक को फ़ोन करें', 'पूरा पता देखें', 'नक्शे पर जगह देखें'],
      cta: 'ID दिखाएँ',
    },
  },
  chatOpen: {
    en: {
      title: 'Somebody wrote to you',
      subtitle: 'Show your ID to read it.',
      benefits: ['Read the messages', 'Answer them', 'Take out what you earn'],
      cta: 'Show my ID',
      later: 'Not now',
    },
    hi: {
      title: 'किसी ने आपको लिखा है',
      subtitle: 'पढ़ने के लिए अपनी ID दिखाएँ।',
      benefits: ['संदेश पढ़ें', 'जवाब दें', 'अपनी कमाई निकालें'],
      cta: 'ID दिखाएँ',
      later: 'अभी नहीं',
    },
  },
  unlock: {
    en: {
      title: 'First show who you are',
      subtitle: 'Give your phone number and email.',
      benefits: ['See everything', 'Post something yourself', 'Save what you like'],
      cta: 'Go on',
    },
    hi: {
      title: 'पहले अपनी पहचान दिखाएँ',
      subtitle: 'अपना फ़ोन नंबर और ईमेल दें।',
      benefits: ['पूरी जानकारी देखें', 'खुद पोस्ट करें', 'पसंद की चीज़ें सेव करें'],
      cta: 'आगे बढ़ें',
    },
  },
  postLive: {
    en: {
      title: 'Everybody can see it now! 🎉',
      titleVerified: 'Everybody can see it now! 🎉',
      subtitle: 'Show your ID to read what buyers write.',
      subtitleVerified: 'When somebody writes, you see it in your chats.',
      benefits: ['Read the messages', 'Answer them', 'Take out what you earn'],
      cta: 'Show my ID',
      later: 'Not now',
    },
    hi: {
      title: 'अब यह सबको दिखेगी! 🎉',
      titleVerified: 'अब यह सबको दिखेगी! 🎉',
      subtitle: 'लोगों के संदेश पढ़ने के लिए अपनी ID दिखाएँ।',
      subtitleVerified: 'कोई लिखेगा, तो आपकी चैट में दिखेगा।',
      benefits: ['संदेश पढ़ें', 'जवाब दें', 'अपनी कमाई निकालें'],
      cta: 'ID दिखाएँ',
      later: 'अभी नहीं',
    },
  },
  forSale: {
    en: {
      title: 'Everybody can see it now! 🎉',
      titleVerified: 'Everybody can see it now! 🎉',
      subtitle: 'Buyers can write to you. Show your ID, and they trust you more.',
      cta: 'Show my ID',
      later: 'Not now',
    },
    hi: {
      title: 'अब यह सबको दिखेगी! 🎉',
      titleVerified: 'अब यह सबको दिखेगी! 🎉',
      subtitle: 'खरीदार आपको लिख सकते हैं। ID दिखाएँ, तो वे ज़्यादा भरोसा करेंगे।',
      cta: 'ID दिखाएँ',
      later: 'अभी नहीं',
    },
  },
};

const spoken = (lang?: string) => (lang === 'hi' ? 'hi' : 'en');

export function gateCopy(variant: string, lang?: string): Gate {
  const known = Object.hasOwn(GATE_COPY, variant) ? (variant as GateVariant) : 'contact';
  const copy = GATE_COPY[known][spoken(lang)];
  return getI18nMode() === 'easy' ? { ...copy, ...EASY_GATES[known][spoken(lang)] } : copy;
}
export const safetyLine = (lang?: string): string => SAFETY_LINE[spoken(lang)];
export const explainerCopy = (lang?: string) => EXPLAINER[spoken(lang)];
