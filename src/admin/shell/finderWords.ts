/** What operators call a page of the console, by the finder's id for it. */
export const ALSO_CALLED: Record<string, string> = {
  TODAY: 'dashboard home overview figures',
  'REVIEW:ALL': 'queue pending approvals waiting inbox moderation',
  'REVIEW:CONTENT': 'flagged reported listings places events news corrections approve reject',
  'REVIEW:IDENTITY': 'kyc aadhaar pan selfie documents verification verify badge',
  'REVIEW:PAYOUTS': 'disputes conflicts holds refunds',
  'REVIEW:SUPPORT': 'tickets complaints help customer care contact emails',
  'REVIEW:SOCIAL': 'thoughts comments abuse toxic',
  'REVIEW:RECOVERY': 'lost account locked out password sign-in login',
  'PEOPLE:DIRECTORY': 'users residents members accounts banned suspended churn retention',
  'PEOPLE:MODERATORS': 'volunteers staff applications salary',
  'PEOPLE:TASKS': 'campaigns penalties bad posts rewards',
  'PEOPLE:QUIZ': 'questions answers survey segments',
  'MONEY:LEDGER': 'transactions wallets balances credits rupees payments history',
  'MONEY:PAYOUTS': 'payouts upi bank transfers cash paid',
  'MONEY:PAYLOG': 'payouts paid history export',
  'MONEY:POOL': 'rewards monthly points shares distribution',
  'MONEY:FRAUD': 'rings fake accounts frozen scam signals',
  'MONEY:NC': 'promo codes vouchers gifts bonus grants credits',
  'MONEY:FEES': 'redemption rate charges commission minimum prices',
  'MODULES:ALL': 'places events news rentals marketplace jobs listings categories takedown',
  'MODULES:HEALTH': 'backlog volume conversions',
  'REACH:COMPOSE': 'broadcasts notifications messages announcement sms send',
  'REACH:OFFERS': 'deals banners ads advertisement',
  'REACH:HEALTH': 'notifications delivered failed opened',
  'REACH:OPTIN': 'consent privacy marketing',
  'REACH:CAMPAIGNS': 'marketing',
  'SYSTEM:HEALTH': 'errors jobs cron server outage crash slow speed',
  'SYSTEM:CITIES': 'towns launch neighbourhoods',
  'SYSTEM:AB': 'variants tests',
  'SYSTEM:V3': 'forms fields configuration settings',
  'SYSTEM:AUDIT': 'logs history who changed decisions',
};

/** Settings that have no page of their own, by the finder's id for the page that holds them. */
export const SETTINGS_ALSO_CALLED: Record<string, string> = {
  set_fees: 'charges commission posting price',
  set_v3fees: 'unlock posting listing contact prices charges',
  set_forms: 'questions fields posting',
  set_ratings: 'stars reviews',
  set_coupons: 'promo codes vouchers gifts bonus',
  set_mods: 'volunteers salary',
};

/**
 * Splits both the synonyms and the typed text in the same way, so that they can be compared word
 * by word. Hyphens stay within a word, so "sign-in" is one word, while "price/fee" gives two.
 * Empty pieces must go, because every name starts with an empty string and such a piece would
 * match anything. Text without Latin letters, digits or hyphens gives no words, which `isCalled`
 * counts as no match; `every` alone would accept it. The plural rule there needs a name of more
 * than three letters: "quotas" finds "quota", but "pans" doesn't find "pan".
 */
const words = (text: string) =>
  text
    .toLowerCase()
    .split(/[^a-z0-9-]+/)
    .filter(Boolean);

/** Whether each word that was typed begins one of these, or differs from it by its ending alone: "quotas" is "quota". */
export const isCalled = (names: string, typed: string) =>
  words(typed).length > 0 &&
  words(typed).every((asked) =>
    words(names).some((name) => name.startsWith(asked) || (name.length > 3 && asked === `${name}s`)),
  );
