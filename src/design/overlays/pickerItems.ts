import type { Glyph } from '../theme/icons';

export type PickerItem = {
  id: string | number;
  label: string;
  sublabel?: string;
  /** Names by which it is found too, though they aren't shown. */
  otherNames?: string;
  icon?: Glyph;
  count?: number;
  a11yLabel?: string;
};

/** `default` is the order in which the items were given. */
export type PickerOrder = 'default' | 'az';

/** A text for comparing: accents and capitals don't count, but the vowel signs of Hindi do. */
export const fold = (text: unknown): string =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

export function orderItems(items: PickerItem[] | null | undefined, order: PickerOrder, lang: string): PickerItem[] {
  const shown = Array.isArray(items) ? items.filter(({ id, label }) => id && label) : [];
  if (order !== 'az') return shown;
  const { compare } = new Intl.Collator(lang === 'hi' ? 'hi' : 'en');
  return shown.sort((a, b) => compare(a.label, b.label));
}

export function findItems<Item extends PickerItem>(items: Item[], query: string): Item[] {
  const words = fold(query.trim());
  if (!words) return items;
  return items.filter((item) =>
    [item.label, item.sublabel, item.otherNames].some((text) => fold(text).includes(words)),
  );
}
