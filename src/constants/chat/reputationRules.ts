export const REPUTATION_RULES = {
  en: {
    title: 'What is Reputation?',
    lines: [
      'Reputation is your true identity and value in the app — it reflects your honesty and behaviour across everything you do here.',
      'You build it only through your own actions — good, completed interactions with real people (jobs, events, places, disputes — everywhere in the app).',
      'The higher you go, the harder each further step becomes — reaching the top is the toughest part.',
      'Bad behaviour — no-shows, late cancellations, breaking trust, losing reports or disputes — pulls it down, and a fall costs more than a rise gives.',
      'No one can hand it to you or take it away unfairly — not staff, not other users. You earn every bit of it yourself.',
      'It stays with you across the whole app — this is your real value.',
    ],
    easyLines: [
      'It shows how much others can trust you.',
      'It goes up when you do what you agreed, and people are happy.',
      'It goes down when you cancel late, stay away or cheat.',
      'It goes up slowly, and down fast.',
    ],
  },
  hi: {
    title: 'रेपुटेशन क्या है?',
    lines: [
      'रेपुटेशन ऐप में आपकी असली पहचान और मूल्य है — यह पूरी ऐप में आपके व्यवहार और ईमानदारी को दिखाती है।',
      'यह सिर्फ़ आपके अपने काम से बनती है — जब आप दूसरों के साथ अच्छे से, पूरे किए गए लेन-देन करते हैं (काम, इवेंट, जगहें, विवाद — सब जगह)।',
      'जितना ऊपर जाओगे, हर अगला कदम उतना ही मुश्किल होता जाता है — ऊपर पहुँचना सबसे कठिन है।',
      'गलत व्यवहार — ना-आना, देर से रद्द करना, भरोसा तोड़ना, रिपोर्ट/विवाद हारना — इसे नीचे गिराता है, और गिरना चढ़ने से ज़्यादा भारी पड़ता है।',
      'इसे कोई आपको दे नहीं सकता और न ही अनुचित तरीके से छीन सकता है — न कोई स्टाफ, न कोई यूज़र। इसे आप ख़ुद कमाते हैं।',
      'यह पूरी ऐप में आपके साथ रहती है — यही आपका असली मूल्य है।',
    ],
    easyLines: [
      'इससे पता चलता है कि लोग आप पर कितना भरोसा कर सकते हैं।',
      'जो तय हुआ, वह पूरा करें और लोग खुश हों, तो यह बढ़ती है।',
      'देर से रद्द करने, न पहुँचने या धोखा देने पर घटती है।',
      'यह धीरे बढ़ती है, पर जल्दी घटती है।',
    ],
  },
};
