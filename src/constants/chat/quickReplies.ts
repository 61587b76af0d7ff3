export type QuickReplySets = Partial<Record<string, { en: string[]; hi: string[] }>>;

export const DEFAULT_QUICK_REPLIES: QuickReplySets = {
  friend: {
    en: ['Hi 👋', 'How are you?', "Let's meet", 'On my way', 'Call me'],
    hi: ['नमस्ते 👋', 'कैसे हो?', 'मिलते हैं', 'रास्ते में हूँ', 'कॉल करो'],
  },
  hire: {
    en: ["I'm available", "What's the pay?", 'When to start?', 'Share location', 'Deal 👍'],
    hi: ['मैं उपलब्ध हूँ', 'पेमेंट कितना?', 'कब शुरू करें?', 'लोकेशन भेजें', 'मंज़ूर 👍'],
  },
  marketplace: {
    en: ['Is it available?', 'Final price?', 'Can I see it today?', 'Share location', "I'll take it"],
    hi: ['क्या उपलब्ध है?', 'आख़िरी दाम?', 'क्या आज देख सकते हैं?', 'लोकेशन भेजें', 'मुझे चाहिए'],
  },
  rental: {
    en: ['Is it available?', 'For how long?', 'Can I see it today?', 'Share location', "Let's book"],
    hi: ['क्या उपलब्ध है?', 'कितने समय के लिए?', 'क्या आज देख सकते हैं?', 'लोकेशन भेजें', 'बुक करें'],
  },
};

/** Once the thread's deal is agreed. */
export const LOCKED_QUICK_REPLIES: QuickReplySets = {
  hire: {
    en: ['Share work address 📍', 'When do I start?', "I've reached", 'Work completed ✅', 'Thank you 🙏'],
    hi: ['काम का पता भेजें 📍', 'कब शुरू करूँ?', 'मैं यहाँ हूँ', 'काम पूरा हुआ ✅', 'धन्यवाद 🙏'],
  },
  marketplace: {
    en: ['Where shall we meet?', 'Share landmark 📍', "I'm on my way", 'Reached the spot', 'Great deal, thanks 👍'],
    hi: ['कहाँ मिलें?', 'लैंडमार्क भेजें 📍', 'रास्ते में हूँ', 'मैं यहाँ हूँ', 'बढ़िया डील, धन्यवाद 👍'],
  },
  rental: {
    en: ['When can I pick it up?', 'Share landmark 📍', "I'm on my way", 'Item received 👍', 'Returning it tomorrow'],
    hi: ['कब ले जाएँ?', 'लैंडमार्क भेजें 📍', 'रास्ते में हूँ', 'सामान मिल गया 👍', 'कल वापस मिल जाएगा'],
  },
};

/** For whoever owns the thing or hires, as the sets above are the other side's questions. */
const OWNER_REPLIES: QuickReplySets = {
  marketplace: {
    en: ['Yes, it is available', 'When can you come?', 'Share location'],
    hi: ['हाँ, उपलब्ध है', 'आप कब आ सकते हैं?', 'लोकेशन भेजें'],
  },
  rental: {
    en: ['Yes, it is available', 'For how long?', 'When can you come?', 'Share location'],
    hi: ['हाँ, उपलब्ध है', 'कितने समय के लिए?', 'आप कब आ सकते हैं?', 'लोकेशन भेजें'],
  },
};
const LOCKED_OWNER_REPLIES: QuickReplySets = {
  hire: {
    en: ['Share location', 'When will you arrive?', 'Thank you 🙏'],
    hi: ['लोकेशन भेजें', 'आप कब तक पहुँचेंगे?', 'धन्यवाद 🙏'],
  },
  rental: {
    en: ['When can you come?', 'Share landmark 📍', "I'm on my way", 'Thank you 🙏'],
    hi: ['आप कब आ सकते हैं?', 'लैंडमार्क भेजें 📍', 'रास्ते में हूँ', 'धन्यवाद 🙏'],
  },
};

/** Undefined where the built-in replies suit both sides. */
export const repliesOfOwner = (kind: string, isAgreed: boolean, lang: string) =>
  (isAgreed ? LOCKED_OWNER_REPLIES : OWNER_REPLIES)[kind]?.[lang === 'hi' ? 'hi' : 'en'];
