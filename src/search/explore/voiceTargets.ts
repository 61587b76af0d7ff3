// Recognises the name of a category in what somebody says or types. Building the list takes a while on a cheap phone,
// so only the search's own code imports this.
import { SEARCH_MODULE_ROUTE } from '@/constants/search/searchModules';
import { romanize } from '@/lib/search/searchTokens';
import { applyVoiceKeywords } from '@/lib/voice/voiceKeywords';
import { type CatalogueEntry, catalogueEntries } from './catalogueEntries';

/**
 * One entry per phrase, not per category: the same ids recur under each name, number and script.
 */
export type VoiceTarget = Omit<CatalogueEntry, 'en' | 'hi'> & {
  route: (typeof SEARCH_MODULE_ROUTE)[string];
  label: { en: string; hi: string };
  phrase: string;
};
type Said = string | null | undefined;

/**
 * Words too broad to point to one category. They are dropped only as whole phrases, so a longer
 * phrase that contains one stays.
 */
const GENERIC_TARGET_WORDS = new Set([
  ...'other others misc miscellaneous general service services item items product products more all'.split(' '),
  ...['अन्य', 'अन्य सेवाएं', 'सेवा', 'सेवाएं', 'सामान'],
]);
const IN_PARENTHESES = /\([^)]*\)/g;

const clean = (text: Said) => (text ?? '').toLowerCase().replace(/\s+/g, ' ').trim();
/**
 * Adds or removes a plain "s": "bikes" gives "bike", and "plumber" gives "plumbers".
 */
const otherNumber = (piece: string) => (/[^s]s$/.test(piece) ? piece.slice(0, -1) : `${piece}s`);

/**
 * Splits a catalogue name into what people may say. "Cars & Bikes (Used)" gives "used", "cars" and
 * "bikes", each joined by its other number, such as "car" and "bike", and by its romanized form.
 * Length is checked again at the end, since romanizing can change it.
 */
function phrasesOf(name = ''): string[] {
  const parts = [
    ...(name.match(IN_PARENTHESES) ?? []).map((part) => part.slice(1, -1)),
    name.replace(IN_PARENTHESES, ' '),
  ];
  return [...new Set(parts.flatMap((part) => part.split(/[/,&|+]+/)).map(clean))]
    .flatMap((piece) => [piece, otherNumber(piece)])
    .filter((form) => form.length >= 3 && !GENERIC_TARGET_WORDS.has(form))
    .flatMap((form) => [form, romanize(form)])
    .filter((phrase) => phrase.length >= 3);
}

/**
 * Sorted once, longest phrase first, with catalogue order between equals. `matchVoiceTargets`
 * filters this list without sorting, so its promise of the longest first rests on this order.
 */
const TARGETS: VoiceTarget[] = catalogueEntries()
  .flatMap(({ en, hi, ...ids }) => {
    const target = {
      ...ids,
      route: SEARCH_MODULE_ROUTE[ids.module],
      label: { en: en || hi || '', hi: hi || en || '' },
    };
    return [...phrasesOf(en), ...phrasesOf(hi)].map((phrase) => ({ ...target, phrase }));
  })
  .map((target, place) => ({ target, place }))
  .sort((a, b) => b.target.phrase.length - a.target.phrase.length || a.place - b.place)
  .map(({ target }) => target);

export const VOICE_TARGET_COUNT = TARGETS.length;

/**
 * Ids that are null or undefined become empty places between the colons, so the position still
 * tells which id is which.
 */
export const targetKey = ({ module, categoryId, subcategoryId, roleId }: VoiceTarget) =>
  [module, categoryId, subcategoryId, roleId].join(':');

/**
 * Keeps the first phrase of each category, so the caller must pass the targets best first.
 */
function firstOfEach(targets: VoiceTarget[], max: number): VoiceTarget[] {
  const taken = new Map<string, VoiceTarget>();
  for (const target of targets) {
    if (taken.size >= max) break;
    if (!taken.has(targetKey(target))) taken.set(targetKey(target), target);
  }
  return [...taken.values()];
}

/** As it is, in English, and in Latin letters. */
const formsOf = (text: Said) =>
  [...new Set([text, applyVoiceKeywords(text).query, romanize(clean(text))].map(clean))].filter(
    (form) => form.length >= 2,
  );

/** What a sentence names as whole phrases, the longest phrase first. */
export function matchVoiceTargets(text: Said, max = 4): VoiceTarget[] {
  if (clean(text).length < 3) return [];
  // The spaces around both form and phrase make whole words match: "car" is found in "used car"
  // but not in "card".
  const haystacks = formsOf(text).map((form) => ` ${form} `);
  return firstOfEach(
    TARGETS.filter(({ phrase }) => haystacks.some((haystack) => haystack.includes(` ${phrase} `))),
    max,
  );
}

/**
 * For "car" typed, "car" scores 3, "car wash" 2, "used car" 1 and "scar" 0.
 */
function scoreOf(phrase: string, typed: string): number {
  if (phrase.startsWith(typed)) return phrase === typed ? 3 : 2;
  return phrase.includes(` ${typed}`) ? 1 : 0;
}

/** What the text typed so far may be heading for, best first. */
export function suggestTargets(text: Said, max = 5): VoiceTarget[] {
  if (clean(text).length < 2) return [];
  const forms = formsOf(text);
  // A cheap check on the long list first; it lets "scar" through for "car", which the score then
  // removes. Equal scores go to the shorter phrase, then to catalogue order.
  const hits = TARGETS.filter(({ phrase }) => forms.some((form) => phrase.includes(form)))
    .map((target, place) => ({ target, place, score: Math.max(...forms.map((form) => scoreOf(target.phrase, form))) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.target.phrase.length - b.target.phrase.length || a.place - b.place);
  return firstOfEach(
    hits.map(({ target }) => target),
    max,
  );
}

export default { matchVoiceTargets, suggestTargets, VOICE_TARGET_COUNT };
