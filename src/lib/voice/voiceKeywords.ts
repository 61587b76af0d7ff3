import { KEYWORD_TABLE } from './keywordTable';

const SCREEN_TRIGGERS = {
  Home: ['घर दिखाओ', 'घर खोलो', 'होम', 'home', 'मुख्य पेज'],
  Rentals: ['किराये पर', 'किराये दिखाओ', 'rentals', 'किराये', 'रेंट'],
  Listings: ['मेरी लिस्टिंग', 'my listings', 'मेरे विज्ञापन'],
  AddRental: ['नया विज्ञापन', 'नई लिस्टिंग', 'add rental', 'विज्ञापन डालो'],
  Marketplace: ['बाजार', 'मार्केटप्लेस', 'marketplace', 'खरीदो', 'बेचो'],
  Jobs: ['जॉब्स', 'नौकरी', 'नौकरियां', 'jobs', 'काम दिखाओ', 'रोज़गार'],
  Events: ['इवेंट्स', 'कार्यक्रम', 'events', 'मेले'],
  Discover: ['खोजो', 'discover', 'जगहें', 'कैफ़े', 'रेस्तरां'],
  CityNews: ['शहर की खबरें', 'खबरें', 'city news', 'news'],
  Wallet: ['वॉलेट', 'wallet', 'पैसा', 'बैलेंस'],
  Profile: ['प्रोफाइल', 'प्रोफ़ाइल', 'profile', 'मेरा खाता'],
  NotificationsInbox: ['सूचनाएं', 'नोटिफिकेशन', 'notifications', 'खबरें मेरी'],
  ChatInbox: ['चैट', 'बातचीत', 'chats', 'messages', 'संदेश'],
};
type Screen = keyof typeof SCREEN_TRIGGERS;

/** A longer phrase is tried before those inside it. Phrases of one length keep their order. */
function longestFirst<Row>(rows: Row[], phraseOf: (row: Row) => string): Row[] {
  return rows
    .map((row, place) => ({ row, place }))
    .sort((a, b) => phraseOf(b.row).length - phraseOf(a.row).length || a.place - b.place)
    .map(({ row }) => row);
}

export const VOICE_KEYWORDS = longestFirst(KEYWORD_TABLE, ({ hi }) => hi);

export const VOICE_NAV_TRIGGERS = longestFirst(
  (Object.keys(SCREEN_TRIGGERS) as Screen[]).flatMap((screen) =>
    SCREEN_TRIGGERS[screen].map((trigger) => ({ trigger, screen })),
  ),
  ({ trigger }) => trigger,
);

// `\b` knows only Latin letters. The full stop (।) and the digits are no part of a word.
const HINDI_LETTER = '[\\u0900-\\u0963\\u0970-\\u097f]';
/** Whole words only, or "सरकारी" (government) would ask for a "कार". Plural endings count, and a last dot (मेज़). */
const asHindiWords = (phrase: string) =>
  new RegExp(`(?<!${HINDI_LETTER})${phrase}\\u093c?(?:ें|ों)?(?!${HINDI_LETTER})`, 'g');

/** A query in Hindi or mixed with English as English search words, and the category that it asks for. */
export function applyVoiceKeywords(text: unknown) {
  let query = String(text ?? '');
  let category: string | null = null;
  let subcategory: string | null = null;

  for (const row of VOICE_KEYWORDS) {
    const rewritten = query.includes(row.hi) ? query.replace(asHindiWords(row.hi), ` ${row.en} `) : query;
    if (rewritten === query) continue;
    query = rewritten;
    category ??= row.category;
    subcategory ??= row.subcategory;
  }

  if (!category) {
    const isSaid = (word: string) => new RegExp(`\\b${word}\\b`, 'i').test(query);
    const row = VOICE_KEYWORDS.find((row) => row.category && row.en.split(' ').some(isSaid));
    category = row?.category ?? null;
    subcategory = row?.subcategory ?? null;
  }
  return { query: query.replace(/\s+/g, ' ').trim(), category, subcategory };
}

/** The screen that a phrase names, and what else was said. A trigger counts inside a word too. */
export function applyVoiceNav(text: unknown): { screen: Screen | null; residual: string } {
  const said = String(text ?? '').trim();
  const found = VOICE_NAV_TRIGGERS.find(({ trigger }) => said.toLowerCase().includes(trigger));
  if (!found) return { screen: null, residual: said };
  return { screen: found.screen, residual: said.replace(new RegExp(found.trigger, 'i'), '').trim() };
}
