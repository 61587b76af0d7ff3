/** Numbers by their words: English, Hindi in Latin letters, and Hindi without the dots below. */
const WORDS: [number, string][] = [
  [-0.25, 'पौने'],
  [0.25, 'सवा'],
  [0.5, 'साढे'],
  [1, 'one ek एक'],
  [1.5, 'dedh डेढ'],
  [2, 'two do दो'],
  [2.5, 'dhai ढाई'],
  [3, 'three teen तीन'],
  [4, 'four char chaar चार'],
  [5, 'five panch paanch पांच पाँच'],
  [6, 'six che chhe छह छः'],
  [7, 'seven saat सात'],
  [8, 'eight aath आठ'],
  [9, 'nine nau नौ'],
  [10, 'ten das दस'],
  [12, 'twelve बारह'],
  [15, 'fifteen पंद्रह'],
  [20, 'twenty बीस'],
  [25, 'पच्चीस'],
  [30, 'thirty तीस'],
  [40, 'forty चालीस'],
  [50, 'fifty पचास'],
  [60, 'sixty साठ'],
  [70, 'seventy सत्तर'],
  [80, 'eighty अस्सी'],
  [90, 'ninety नब्बे'],
  [100, 'hundred sau सौ'],
  [1000, 'thousand hazaar hazar हजार'],
  [100_000, 'lakh lakhs लाख'],
];
const VALUES = new Map(WORDS.flatMap(([value, words]) => words.split(' ').map((word) => [word, value] as const)));
const MONEY_BEFORE = /^(₹|rs|price|rent|kimat|keemat|daam|kiraya|कीमत|दाम|किराया)$/;
const MONEY_AFTER = /^(rs|rupees?|rupa?ye|रु|र[ुू]प(ये|ए|या))$/;
const DISTANCE = /^(km|kilomet.*|किलोमीटर|किमी)$/;

/**
 * The price in a spoken description, or null. Years, sizes and models are numbers too, so only one beside a word for
 * money counts, and failing that one said in thousands or hundreds.
 */
export function namedSum(said: string): number | null {
  const plain = said
    .normalize('NFD')
    .toLowerCase()
    .replace(/\u093c|,(?=\d)/g, '');
  const words = plain.match(/₹|\d+(?:\.\d+)?|[\p{L}\p{M}]+|,/gu) ?? [];
  let roundSum: number | null = null;
  for (let start = 0; start < words.length; start++) {
    const { sum, end, isRound } = numberAt(words, start);
    if (sum <= 0) continue;
    const [before = '', after = ''] = [words[start - 1], words[end]];
    start = end - 1;
    // The tail of a number whose first word is not known here: "पैंतीस हजार पांच सौ" is not 500.
    if ((VALUES.get(before) ?? 0) >= 100) continue;
    if (MONEY_BEFORE.test(before) || MONEY_AFTER.test(after)) return sum;
    if (isRound && !DISTANCE.test(after)) roundSum ??= sum;
  }
  return roundSum;
}

/** The number that begins at a word. A bare "हजार" is none: it may follow a number whose word is not known here. */
function numberAt(words: string[], start: number) {
  let total = 0;
  let pending = 0;
  let end = start;
  for (const word of words.slice(start)) {
    const value = VALUES.get(word);
    const previous = end > start ? (words[end - 1] ?? '') : '';
    if (/^\d/.test(word) && Math.abs(pending) < 1 && !/^\d/.test(previous)) pending += Number(word);
    else if (value && value < 100 && !/^\d/.test(previous)) pending += value;
    else if (value && value >= 100 && pending) {
      total += pending * value;
      pending = 0;
    } else break;
    end += 1;
  }
  return { sum: Math.round(total + pending), end, isRound: total > 0 };
}
