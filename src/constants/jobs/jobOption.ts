import type { Glyph } from '@/design/theme/icons';

/** `value` is what the database stores. Tables are in the order shown, and some screens show only their first rows. */
export type LabelledOption = { value: string; label_en: string; label_hi: string };
export type JobOption = LabelledOption & { icon: Glyph; emoji?: string };

/** A code that the table lacks is shown as it is. */
export function getOptionLabel(
  options: readonly LabelledOption[] | null | undefined,
  value?: string | null,
  lang = 'en',
): string {
  const option = options?.find((row) => row.value === value);
  return (lang === 'hi' && option?.label_hi) || option?.label_en || value || '';
}

export const labelsOf =
  (options: readonly LabelledOption[]) =>
  (value?: string | null, lang = 'en') =>
    getOptionLabel(options, value, lang);
