const textOf = (value: unknown) => String(value ?? '').trim();

export const isValidIFSC = (value: unknown) => /^[A-Z]{4}0[A-Z0-9]{6}$/.test(textOf(value).toUpperCase());

export const isValidUPI = (value: unknown) => /^[\w.-]{2,256}@[a-zA-Z][a-zA-Z0-9]{2,64}$/.test(textOf(value));

export const isValidAccountNumber = (value: unknown) => /^\d{9,18}$/.test(textOf(value).replace(/\D/g, ''));

const HINDI = /[\u0900-\u0963\u0970-\u097f]/;
const WORDS = new RegExp(`[a-z]+|${HINDI.source}+`, 'g');
const wordsOf = (name: unknown) => new Set(textOf(name).toLowerCase().match(WORDS));

/**
 * The share of words that two names have in common, in percent. The backend's name_match_score() does the same, and goes by
 * the sound where one name is in Hindi letters and the other in English ones. Here that counts as a match.
 */
export function nameMatchScore(profileName: unknown, enteredName: unknown): number {
  const [known, entered] = [wordsOf(profileName), wordsOf(enteredName)];
  if (!known.size || !entered.size) return 0;
  if (HINDI.test(textOf(profileName)) !== HINDI.test(textOf(enteredName))) return 100;
  const common = [...known].filter((word) => entered.has(word)).length;
  return Math.round((100 * common) / (known.size + entered.size - common));
}
