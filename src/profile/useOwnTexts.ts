import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';

/** The last pair is the wording of easy mode, for texts that need one. */
export type OwnTexts<Key extends string = string> = Record<
  Key,
  [en: string, hi: string, easy?: [en: string, hi: string]]
>;

/** The lookup of a screen that keeps a text table of its own. */
export function useOwnTexts<Key extends string>(table: OwnTexts<Key>) {
  const { lang } = useLanguage();
  const { isEasy } = useAccessibility();
  return (key: Key) => {
    const [en, hi, easy] = table[key];
    return ((isEasy && easy) || [en, hi])[lang === 'hi' ? 1 : 0];
  };
}
