import { useLanguage } from '@/design/language/language';

export type OwnTexts<Key extends string = string> = Record<Key, [en: string, hi: string]>;

/** The lookup of a screen that keeps a text table of its own. */
export function useOwnTexts<Key extends string>(table: OwnTexts<Key>) {
  const { lang } = useLanguage();
  return (key: Key) => table[key][lang === 'hi' ? 1 : 0];
}
