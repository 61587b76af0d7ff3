import { useMemo } from 'react';
import { startTexts } from '../texts/start';
import { useAccessibility } from '../theme/accessibility';
import { useLanguage } from './language';

/** One text in both languages, and its simpler wording for easy mode where it has one. */
type Text = { en: string; hi: string; easy?: { en: string; hi: string } };
export type Texts = Record<string, Text>;
/** The keys that this file's `at` takes: those of the start. Each table in `design/texts` has its own. */
export type TextKey = keyof typeof startTexts;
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

let currentLang = 'hi';
let currentMode: 'full' | 'easy' = 'full';

export function setI18nLang(lang: string) {
  if (APP_STRINGS[lang]) currentLang = lang;
}

export function setI18nMode(mode: string) {
  currentMode = mode === 'easy' ? 'easy' : 'full';
}

export const getI18nMode = () => currentMode;

/** For tables that are read as `TEXTS.key[lang]`: in easy mode each text gives its simpler wording, where it has one. */
export const withEasy = <Key extends string>(texts: Record<Key, Text>) =>
  Object.fromEntries(
    Object.entries<Text>(texts).map(([key, { easy, ...full }]) => {
      const now = () => (easy && currentMode === 'easy' ? easy : full);
      return [
        key,
        {
          get en() {
            return now().en;
          },
          get hi() {
            return now().hi;
          },
        },
      ];
    }),
  ) as Record<Key, { en: string; hi: string }>;

/** The text of a key made from a value (`r_cond_${condition}`), which the table may lack. */
export function findText(key: string, lang = 'en', values: TextValues = {}): string | undefined {
  const table = APP_STRINGS[lang] ?? APP_STRINGS.en;
  const find = (name: string) => table[name] ?? APP_STRINGS.en[name];
  let text = (currentMode === 'easy' ? find(`easy.${key}`) : undefined) ?? find(key);
  for (const [name, value] of Object.entries(values)) text = text?.replace(`{${name}}`, () => String(value));
  return text;
}

type SingularOf<Plural extends string> = Plural extends `${infer Name}_many` ? `${Name}_one` : `${Plural}_one`;

/**
 * The key that fits a number: `t(byCount('places_many', n), { n })` takes `places_one` when n is 1, and the plural for
 * all others, 0 too. The plural of `places_one` may also be plain `places`. A missing singular fails to compile.
 */
export const byCount = <Plural extends string>(plural: Plural, count: number) =>
  (count === 1 ? plural.replace(/(_many)?$/, '_one') : plural) as Plural | SingularOf<Plural>;

/** Finds texts by key. Only the type differs from table to table, so that another area's key fails to compile. */
export type Lookup<Key extends string> = {
  at(key: Key, lang?: string): string;
  /** Fills the first `{name}` of each value. */
  atf(key: Key, lang?: string, values?: TextValues): string;
  /** For code that holds no language of its own. */
  tl(key: Key, values?: TextValues): string;
  findText: typeof findText;
  /** For screens: `const t = useText()`, then `t('key', { n })` in the reader's language. */
  useText(): (key: Key, values?: TextValues) => string;
};
export type KeyOf<Table> = Table extends Lookup<infer Key> ? Key : never;

const textOf = (key: string, lang?: string, values?: TextValues) => findText(key, lang, values) ?? key;

const lookup: Lookup<string> = {
  at: (key, lang) => textOf(key, lang),
  atf: textOf,
  tl: (key, values) => textOf(key, currentLang, values),
  findText,
  useText: function useText() {
    const { lang } = useLanguage();
    const { isEasy } = useAccessibility();
    // biome-ignore lint/correctness/useExhaustiveDependencies: easy mode changes the wording, so memos must run again
    return useMemo(() => (key, values) => textOf(key, lang, values), [lang, isEasy]);
  },
};

export const { at, atf, tl, useText }: Lookup<TextKey> = lookup;

/**
 * Adds a table to `APP_STRINGS` when its module loads, so an area's texts are downloaded with its code. The lookup also
 * takes the keys of the table that it builds on.
 */
export function registerTexts<Own extends Texts, BaseKey extends string = TextKey>(
  texts: Own,
  _base?: Lookup<BaseKey>,
): Lookup<(keyof Own & string) | BaseKey> {
  const { en, hi } = byLanguage(texts);
  Object.assign(APP_STRINGS.en, en);
  Object.assign(APP_STRINGS.hi, hi);
  return lookup;
}
