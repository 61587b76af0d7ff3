/*
 * Holds the words that greet a newcomer, in English and Hindi, as two separate sets. The first is
 * four cards, each with a title, a body and a key line, plus the buttons to skip, go on and
 * finish. The second is a guide that explains five ideas of the app: credits, reputation, trust,
 * votes and verification. Some bodies carry an `easy` wording in both languages; titles and key
 * lines have none. Everything here is plain data, so the order of cards and slides on screen rests
 * on whoever reads the keys.
 */
import type { Texts } from '@/design/language/text';

/**
 * The slide numbers count texts, not slides: they run in threes of heading, body and closing line,
 * so headings are 1, 4, 7, 10 and 13, and 11 is the body of the fourth idea. A text put in between
 * would shift that pattern. `{nc}` in 15 is the one placeholder, and it must stay in both
 * languages: with 250 it reads "All bonuses together: 250 NC." The starting 100 in 6 and level 1
 * in 12 are written out, so a changed rule means editing both languages. Card 4 says a choice
 * comes next, so it reads right only just before that step.
 */
export const welcome = {
  welcome_skip: { en: 'Skip', hi: 'छोड़ें' },
  welcome_next: { en: 'Next', hi: 'आगे' },
  welcome_ready: { en: "I'm ready", hi: 'शुरू करें' },
  welcome_card1_title: { en: 'A gift to begin with', hi: 'शुरुआत एक तोहफ़े से' },
  welcome_card1_body: {
    en: 'There are free credits (NC) in your wallet. You use them to see phone numbers and for some posts.',
    hi: 'आपके वॉलेट में मुफ़्त क्रेडिट (NC) हैं। इनसे आप फ़ोन नंबर देख सकते हैं और कुछ पोस्ट डाल सकते हैं।',
    easy: {
      en: 'There are free credits (NC) in your wallet.',
      hi: 'आपके वॉलेट में मुफ़्त क्रेडिट (NC) हैं।',
    },
  },
  welcome_card1_keyline: { en: 'Verify who you are and get more.', hi: 'अपनी पहचान वेरिफ़ाई करें और ज़्यादा पाएँ।' },
  welcome_card2_title: { en: 'Your whole city in one app', hi: 'पूरा शहर एक ही ऐप में' },
  welcome_card2_body: {
    en: 'Find work, a room to rent, things to buy, events, places and the news of your city. And post your own.',
    hi: 'काम, किराये का कमरा, खरीदने की चीज़ें, इवेंट, जगहें और शहर की खबरें यहाँ पाएँ। और अपनी पोस्ट भी डालें।',
    easy: {
      en: 'Work, rooms, things to buy, and news.',
      hi: 'काम, कमरे, खरीदने की चीज़ें और खबरें।',
    },
  },
  welcome_card2_keyline: {
    en: "Tap the city's name at the top to look at another city.",
    hi: 'दूसरा शहर देखने के लिए ऊपर शहर का नाम दबाएँ।',
  },
  welcome_card3_title: { en: 'People you can trust', hi: 'भरोसे के लोग' },
  welcome_card3_body: {
    en: 'People show who they are, and the city checks what they post. Ratings tell you how others found them.',
    hi: 'यहाँ लोग अपनी पहचान वेरिफ़ाई कराते हैं और शहर के लोग उनकी पोस्ट जाँचते हैं। रेटिंग से पता चलता है कि औरों का अनुभव कैसा रहा।',
    easy: {
      en: 'The mark with a tick shows who has been checked.',
      hi: 'सही का निशान बताता है कि किसकी पहचान जाँची गई है।',
    },
  },
  welcome_card3_keyline: {
    en: "Never pay for anything that you haven't seen.",
    hi: 'जो चीज़ देखी न हो, उसके पैसे कभी न दें।',
  },
  welcome_card4_title: { en: 'Your data is yours', hi: 'आपकी जानकारी आपकी है' },
  welcome_card4_body: {
    en: 'Next, you choose what we may use. You can change your mind at any time.',
    hi: 'अब आप चुनेंगे कि हम आपकी कौन-सी जानकारी इस्तेमाल करें। इसे आप कभी भी बदल सकते हैं।',
    easy: { en: 'You choose what we may use.', hi: 'आप चुनें कि हम क्या इस्तेमाल करें।' },
  },
  welcome_card4_keyline: {
    en: 'We never ask for your password or a code on the phone.',
    hi: 'हम फ़ोन पर कभी आपका पासवर्ड या OTP नहीं माँगते।',
  },

  x_welcome_guide_moda_how_nuvato_works: { en: 'How Nuvato works', hi: 'Nuvato कैसे काम करता है' },
  x_welcome_guide_moda_let_s_go: { en: "Let's go!", hi: 'चलिए शुरू करें!' },
  dr_skip: { en: 'Skip', hi: 'छोड़ें' },
  x_welcome_slide_1: { en: 'Credits (NC)', hi: 'क्रेडिट (NC)' },
  x_welcome_slide_2: {
    en: 'NC are the credits of Nuvato. You use them to see phone numbers and for some posts.',
    hi: 'NC यानी Nuvato के क्रेडिट। इनसे आप फ़ोन नंबर देख सकते हैं और कुछ पोस्ट डाल सकते हैं।',
  },
  x_welcome_slide_3: { en: 'You find them in your wallet.', hi: 'ये आपको वॉलेट में मिलेंगे।' },
  x_welcome_slide_4: { en: 'Reputation', hi: 'रेपुटेशन' },
  x_welcome_slide_5: {
    en: 'It shows how much others can trust you. It goes up when you are fair, and down when you let people down.',
    hi: 'इससे पता चलता है कि लोग आप पर कितना भरोसा कर सकते हैं। ईमानदारी से काम करने पर यह बढ़ती है, धोखा देने या न पहुँचने पर घटती है।',
    easy: { en: 'Deal fairly, and people trust you more.', hi: 'ईमानदारी से काम करें, लोगों का भरोसा बढ़ेगा।' },
  },
  x_welcome_slide_6: { en: 'Everybody begins with 100.', hi: 'सब 100 से शुरू करते हैं।' },
  x_welcome_slide_7: { en: 'VedavOvod: trust', hi: 'VedavOvod: भरोसा' },
  x_welcome_slide_8: {
    en: 'It shows how far the city trusts your news. It rises when others find your posts helpful.',
    hi: 'यह दिखाता है कि शहर आपकी खबरों पर कितना भरोसा करता है। जब औरों को आपकी पोस्ट काम की लगती है, तो यह बढ़ता है।',
    easy: { en: 'Give true news, and trust grows.', hi: 'सच्ची खबर दें, भरोसा बढ़ेगा।' },
  },
  x_welcome_slide_9: {
    en: 'A post that has to be removed costs trust.',
    hi: 'जो पोस्ट हटानी पड़े, उससे भरोसा घटता है।',
  },
  x_welcome_slide_10: { en: 'Vote Power (VP)', hi: 'वोट पावर (VP)' },
  x_welcome_slide_11: {
    en: 'The people of the city decide which new posts are right. Vote Power is how much your vote counts.',
    hi: 'कौन-सी नई पोस्ट सही है, यह शहर के लोग तय करते हैं। वोट पावर बताती है कि आपके वोट का कितना वज़न है।',
    easy: { en: 'This is how much your vote counts.', hi: 'यह बताती है कि आपका वोट कितना गिना जाता है।' },
  },
  x_welcome_slide_12: {
    en: 'It begins once you have verified level 1.',
    hi: 'लेवल 1 वेरिफ़ाई करते ही यह चालू हो जाती है।',
  },
  x_welcome_slide_13: { en: 'Verification', hi: 'वेरिफ़िकेशन' },
  x_welcome_slide_14: {
    en: 'Show step by step who you are. With each level you may do more, and you get credits.',
    hi: 'एक-एक कदम से बताएँ कि आप कौन हैं। हर लेवल पर आप ज़्यादा काम कर सकते हैं और क्रेडिट भी मिलते हैं।',
  },
  x_welcome_slide_15: {
    en: 'All bonuses together: {nc} NC. Verify soon!',
    hi: 'कुल संभव बोनस: {nc} NC। जल्दी वेरिफ़ाई करें!',
  },
} satisfies Texts;
