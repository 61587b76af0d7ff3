/** The database leaves out the same words: `search_is_filler`. */
export const STOP_WORDS: ReadonlySet<string> = new Set([
  ...'me my an the is are want need show find get for to in on at of and or some please near rent i a'.split(' '),
  ...'मुझे मेरा मेरी चाहिए दिखाओ दिखाइए है हैं का की के में पर और या कुछ करो करना लेना दो'.split(' '),
]);

const rows = (pairs: string) => pairs.split(', ').map((pair) => pair.split(' ') as [string, string]);
const NUKTA = '\u093c';
const VOWELS = rows('अ a, आ aa, इ i, ई ee, उ u, ऊ oo, ए e, ऐ ai, ओ o, औ au, ऋ ri, ं n, ँ n, ः h');
const CONSONANTS = new Map([
  ...rows('क k, ख kh, ग g, घ gh, ङ n, च ch, छ chh, ज j, झ jh, ञ n, ट t, ठ th, ड d, ढ dh, ण n'),
  ...rows('त t, थ th, द d, ध dh, न n, प p, फ ph, ब b, भ bh, म m, य y, र r, ल l, व v, श sh, ष sh, स s, ह h'),
  ...rows('क q, ख kh, ग g, ज z, ड r, ढ rh, फ f').map(([letter, latin]) => [letter + NUKTA, latin] as const),
]);
/** After these a consonant has no "a" of its own. */
const SIGNS = new Map([...rows('ा a, ि i, ी ee, ु u, ू oo, े e, ै ai, ो o, ौ au, ृ ri'), ['\u094d', ''], [NUKTA, '']]);
export const ROMAN_TABLE: ReadonlyMap<string, string> = new Map([...VOWELS, ...CONSONANTS, ...SIGNS]);

/** The words of a query that are worth searching for, in their order. */
export const tokens = (text: string | null | undefined): string[] =>
  (text ?? '')
    .toLowerCase()
    .split(/[^\p{L}\p{M}\p{N}]+/u)
    .filter((word) => word.length > 1 && !STOP_WORDS.has(word));

/** Devanagari in plain Latin letters; empty for a text without any. */
export function romanize(text: string | null | undefined): string {
  const decomposed = (text ?? '').replace(/[\u0958-\u095e]/g, (letter) => letter.normalize('NFD'));
  const letters: string[] = decomposed.match(/[कखगजडढफ]\u093c|[\s\S]/g) ?? [];
  if (!letters.some((letter) => ROMAN_TABLE.has(letter))) return '';
  return letters
    .map((letter, index) => {
      const next = letters[index + 1];
      const hasVowel = CONSONANTS.has(letter) && next !== undefined && !SIGNS.has(next);
      return (ROMAN_TABLE.get(letter) ?? letter) + (hasVowel ? 'a' : '');
    })
    .join('');
}
