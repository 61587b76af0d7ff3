/**
 * Holds the short safety texts of the jobs area in English and Hindi, with the function that turns
 * one of them into a string. A screen takes a single pair, such as a title or a button, and passes
 * it to pick with the user's language. MONEY_LINE, LIST_FOOTER and each point of FIRST_ENTRY are
 * such pairs themselves; the larger constants have to be taken apart first. HIGH_RISK speaks to
 * the reader of a post and POSTER_WARNING to its writer, about the same kind of wording.
 */
export type Bilingual = { en: string; hi: string };

/**
 * Gives Hindi only if lang is exactly "hi" and the Hindi text is not empty; otherwise English, and
 * an empty string if that is lacking too. The || matters: with ?? an empty Hindi text would be
 * shown as a blank. So "Got it" with an empty hi comes back as "Got it" for "hi", and a tag such
 * as "hi-IN" gets English. A null or undefined text yields an empty string, not an error.
 */
export const pick = (text: { en: string; hi?: string | null } | null | undefined, lang?: string): string =>
  (lang === 'hi' && text?.hi) || text?.en || '';

/**
 * The subtitle names the number of points in words, "Four" and "चार", so adding or removing a
 * point means changing it in both languages. The icon names are inferred as plain strings here, so
 * a misspelt one goes unnoticed in this object, unlike in WHY_LABELS, where the Glyph type checks
 * them.
 */
export const FIRST_ENTRY = {
  title: { en: 'Before you start', hi: 'शुरू करने से पहले' },
  subtitle: { en: 'Four things that keep people safe here.', hi: 'चार बातें जो यहाँ लोगों को सुरक्षित रखती हैं।' },
  points: [
    {
      icon: 'cash-outline',
      en: 'Never pay to get a job. Applying on Nuvato is free, and no genuine employer asks for a registration, training, security or "refundable" fee.',
      hi: 'काम पाने के लिए कभी पैसे न दें। Nuvato पर आवेदन मुफ़्त है। कोई सच्चा काम देने वाला रजिस्ट्रेशन, ट्रेनिंग, सिक्योरिटी या "वापस मिलने वाली" फ़ीस नहीं माँगता।',
    },
    {
      icon: 'chatbubbles-outline',
      en: 'Keep the conversation in the app. Being pushed to WhatsApp or Telegram before you have even met is a warning sign.',
      hi: 'बातचीत ऐप में ही रखें। मिलने से पहले ही कोई WhatsApp या टेलीग्राम पर बुलाए, तो सावधान हो जाएँ।',
    },
    {
      icon: 'people-outline',
      en: 'Meet in a public place the first time. Tell someone at home where you are going and whom you are meeting.',
      hi: 'पहली बार लोगों के बीच, खुली जगह पर मिलें। घर पर बताकर जाएँ कि कहाँ और किससे मिलने जा रहे हैं।',
    },
    {
      icon: 'document-text-outline',
      en: 'Settle the pay, the hours and the work in the chat before you start, so there is a record if something goes wrong.',
      hi: 'शुरू करने से पहले पैसे, समय और काम चैट में तय कर लें, ताकि गड़बड़ होने पर सबूत रहे।',
    },
  ],
  legal: {
    en: 'Nuvato is a listing platform. It employs nobody, does not check that every claim in a post is true, and is no party to any agreement, work or payment between two users. You deal with each other at your own risk.',
    hi: 'Nuvato सिर्फ़ लिस्टिंग की जगह है। यह किसी को काम पर नहीं रखता, पोस्ट की हर बात की जाँच नहीं करता, और दो लोगों के बीच के किसी समझौते, काम या भुगतान में शामिल नहीं है। आप आपस में लेन-देन अपने जोखिम पर करते हैं।',
  },
  more: { en: 'Read the full terms', hi: 'पूरी शर्तें पढ़ें' },
  agree: { en: 'I understand', hi: 'समझ लिया' },
};

/**
 * The first point of FIRST_ENTRY cut to one line, with the reminder that Nuvato stands outside the
 * deal.
 */
export const MONEY_LINE = {
  en: 'Applying is free. Never pay anyone to get work — Nuvato is not part of this deal.',
  hi: 'आवेदन करना मुफ़्त है। काम पाने के लिए किसी को पैसे न दें — इस सौदे में Nuvato शामिल नहीं है।',
};

/**
 * Rests on the same ground as INTERMEDIARY_STATEMENT: users write the posts, so checking them is
 * left to the reader.
 */
export const LIST_FOOTER = {
  en: 'Posts are written by users, not by Nuvato. Check the details yourself before you commit.',
  hi: 'पोस्ट उपयोगकर्ता लिखते हैं, Nuvato नहीं। तय करने से पहले जानकारी खुद जाँच लें।',
};

/** Stands above a card whose wording scans as high risk. */
export const HIGH_RISK = {
  title: { en: 'Take extra care with this one', hi: 'इसमें ज़्यादा सावधानी बरतें' },
  body: {
    en: 'This post uses wording we often see in scams. Do not pay any fee, do not share Aadhaar or PAN, and do not move the conversation off the app.',
    hi: 'इस पोस्ट में ऐसी भाषा है जो अक्सर ठगी में दिखती है। कोई फीस न दें, आधार या पैन साझा न करें, और बातचीत ऐप के बाहर न ले जाएँ।',
  },
  report: { en: 'Report this post', hi: 'इस पोस्ट की शिकायत करें' },
  proceed: { en: 'I understand, continue', hi: 'समझ लिया, आगे बढ़ें' },
};

/** Asks whoever is about to post such wording. */
export const POSTER_WARNING = {
  title: { en: 'Check your wording', hi: 'अपनी भाषा जाँच लें' },
  body: {
    en: 'Posts that mention a fee, an advance payment or an outside phone number get flagged for review and may be removed. Asking a job seeker for money is not allowed on Nuvato.',
    hi: 'जिन पोस्ट में फीस, एडवांस पेमेंट या बाहरी फ़ोन नंबर का ज़िक्र होता है, उन्हें समीक्षा के लिए चिह्नित किया जाता है और हटाया जा सकता है। Nuvato पर काम खोजने वाले से पैसे माँगना मना है।',
  },
  fix: { en: 'Let me edit it', hi: 'ठीक करें' },
  postAnyway: { en: 'Post anyway', hi: 'फिर भी पोस्ट करें' },
};
