import { readdirSync } from 'node:fs';
import { APP_STRINGS, registerTexts } from '@/design/language/text';
import { CREATE_NEWS_STRINGS } from '@/news/posting/createNewsStrings';
import type { Words } from '../../scripts/phone/visit';

// Each table adds its texts to the app's when it is imported.
for (const file of readdirSync('src/design/texts'))
  if (file.endsWith('.ts')) await import(`../../src/design/texts/${file.replace(/\.ts$/, '')}.ts`);

// This form keeps its own, as their keys are too general for the app's table.
registerTexts(Object.fromEntries(Object.entries(CREATE_NEWS_STRINGS).map(([key, text]) => [`form_${key}`, text])));

type Lang = 'hi' | 'en';
const TEXTS = (['hi', 'en'] as const).flatMap((lang) =>
  Object.entries(APP_STRINGS[lang]).map(([key, text]) => ({ key, lang, text })),
);

const VALUE = /\{\w+\}/g;
export const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const fits = (text: string, words: Words) => (typeof words === 'string' ? text.includes(words) : words.test(text));

/** The words themselves, and what easy mode says for them. */
export function waysToSay(words: Words, lang: Lang): Words[] {
  const simpler = Object.entries(APP_STRINGS[lang])
    .filter(([, text]) => fits(text.replace(VALUE, '1'), words))
    .map(([key]) => APP_STRINGS[lang][`easy.${key}`])
    .filter((text) => text !== undefined);
  return [words, ...simpler.map((text) => new RegExp(text.split(VALUE).map(escaped).join('.+')))];
}

const keys = new Set(TEXTS.map(({ key }) => key));
const wordsOf = (lang: Lang) => new Set(TEXTS.filter((entry) => entry.lang === lang).map(({ text }) => text));
const ours = { hi: wordsOf('hi'), en: wordsOf('en') };
const LETTERS = { hi: /\p{Script=Devanagari}{2}/u, en: /[a-z]{2}/i };

/** A text's key in its place. Single words, such as "save", may be the text itself. */
export const isKey = (text: string) =>
  (/[_.]/.test(text) && keys.has(text)) || /^(easy\.)?[a-z]+(_[a-z0-9]+)+$/.test(text);

/** One of the app's own texts, and not what somebody has written. */
export const isOurs = (text: string, lang: Lang) => ours[lang].has(text);

/** One of the app's own texts in the other language. People write short words too, and in any language. */
export function isForeign(text: string, lang: Lang) {
  const other = lang === 'hi' ? 'en' : 'hi';
  return text.length > 3 && LETTERS[other].test(text) && isOurs(text, other) && !isOurs(text, lang);
}
