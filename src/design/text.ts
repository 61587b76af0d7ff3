import type { laterTexts } from './texts/later';
import { startTexts } from './texts/start';

/** One text in both languages, and its simpler wording for easy mode where it has one. */
type Text = { en: string; hi: string; easy?: { en: string; hi: string } };
export type Texts = Record<string, Text>;
export type TextKey = keyof typeof startTexts | keyof typeof laterTexts;
export type TextValues = Record<string, string | number>;
type Table = Record<string, string>;
type Tables = { en: Table; hi: Table; [lang: string]: Table | undefined };

export function byLanguage(texts: Texts): Tables {
  const tables: Tables = { en: {}, hi: {} };
  for (const [key, { en, hi, easy }] of Object.entries(texts)) {
    tables.en[key] = en;
    tables.hi[key] = hi;
    if (easy) {
      tables.en[`easy.${key}`] = easy.en;
      tables.hi[`easy.${key}`] = easy.hi;
    }
  }
  return tables;
}

/** Every text of the app by language and key. A simpler wording stands under `easy.` and its key. */
export const APP_STRINGS = byLanguage(startTexts);

let later: Promise<void> | undefined;

/** Fetches the texts that the first screen can do without. After a failure the next call tries again. */
export function loadAllTexts(): Promise<void> {
  later ??= import('./texts/later').then(
    ({ laterTexts }) => {
      const { en, hi } = byLanguage(laterTexts);
      Object.assign(APP_STRINGS.en, en);
      Object.assign(APP_STRINGS.hi, hi);
    },
    (error) => {
      later = undefined;
      throw error;
    },
  );
  return later;
}

let currentLang = 'hi';
let currentMode: 'full' | 'easy' = 'full';

export function setI18nLang(lang: string) {
  if (APP_STRINGS[lang]) currentLang = lang;
}

export function setI18nMode(mode: string) {
  currentMode = mode === 'easy' ? 'easy' : 'full';
}

export const getI18nMode = () => currentMode;

/** The text of a key made from a value (`r_cond_${condition}`), which the table may lack. */
export function findText(key: string, lang = 'en', values: TextValues = {}): string | undefined {
  const table = APP_STRINGS[lang] ?? APP_STRINGS.en;
  const find = (name: string) => table[name] ?? APP_STRINGS.en[name];
  let text = (currentMode === 'easy' ? find(`easy.${key}`) : undefined) ?? find(key);
  for (const [name, value] of Object.entries(values)) text = text?.replace(`{${name}}`, () => String(value));
  return text;
}

export const at = (key: TextKey, lang?: string): string => findText(key, lang) ?? key;

/** Fills the first `{name}` of each value. */
export const atf = (key: TextKey, lang?: string, values?: TextValues): string => findText(key, lang, values) ?? key;

/** For code that holds no language of its own. */
export const tl = (key: TextKey, values?: TextValues): string => atf(key, currentLang, values);
