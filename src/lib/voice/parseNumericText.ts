import { numberWord, partWord } from './numberWords';

/** What multiplies the digits before it. Recognisers write हज़ार with its dot, without it, and with ज़ as one letter. */
const MULTIPLIERS: [RegExp, number][] = [
  [/^(sau|सौ)$/, 100],
  [/^(hazaa?r|ह(ज\u093c?|\u095b)ार)$/, 1000],
  [/^(lakhs?|लाख)$/, 100_000],
];
const RUPEES = /^(rs|rup|रु|रू)/;
const NUMBERS_AND_WORDS = /\d+(?:\.\d+)?|(?:[a-z]|[\u0900-\u0963])+/g;

/** An amount as it is typed or said: "₹1,500 per day", "5 हज़ार", "paanch hazaar". Null where the text names none. */
export function parseNumericText(text: string | number | null | undefined): number | null {
  const plain = String(text ?? '')
    .replaceAll(',', '')
    .toLowerCase()
    .replace(/(\d)\s*[-–]\s*\d+/, '$1') // of a range, the lower end
    .replace(/(\S+) (\d+)(?![\d.])/g, (said, word, digits) => {
      const part = partWord(word);
      return part ? String(Number(digits) + part) : said;
    });
  const words = plain.match(NUMBERS_AND_WORDS) ?? [];
  const first = words.findIndex(isDigits);
  return first < 0 ? sumOfWords(words) : sumOfDigits(words.slice(first));
}

const isDigits = (word = '') => /^\d/.test(word);

/** "2 lakh 50 hazaar", "5 hazaar 500 rupees"; but of "5 hazaar 2 din ke liye" the 2 is no part. */
function sumOfDigits(words: string[]): number {
  let total = 0;
  for (let place = 0; isDigits(words[place]); place += 2) {
    const [digits = '', next] = words.slice(place);
    const multiplier = MULTIPLIERS.find(([word]) => word.test(next ?? ''))?.[1];
    if (multiplier) {
      total += Math.round(Number(digits) * multiplier);
      continue;
    }
    const belongs = place === 0 || !next || RUPEES.test(next);
    return total + (belongs ? Number.parseInt(digits, 10) : 0);
  }
  return total;
}

/** "do lakh paanch hazaar", "dhai hazaar", "saadhe teen sau"; a part alone is one of what follows: "sava sau" is 125. */
function sumOfWords(words: string[]): number | null {
  let total = 0;
  let pending = 0;
  let part = 0;
  for (const word of words) {
    const multiplier = MULTIPLIERS.find(([spelling]) => spelling.test(word))?.[1];
    if (multiplier) {
      total += ((pending || 1) + part) * multiplier;
      pending = 0;
      part = 0;
    } else {
      pending += numberWord(word) ?? 0;
      part += partWord(word) ?? 0;
    }
  }
  return Math.floor(total + pending) || null;
}
