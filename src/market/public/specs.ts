import { at } from '@/design/texts/common';
import type { ListingSpecField } from '@/lib/api/market';

type Fields = ListingSpecField[] | null | undefined;

export const labelOf = (field: ListingSpecField, lang: string) =>
  (lang === 'hi' && field.hindi_label) || field.label || field.id;

export function textOf({ value, unit }: ListingSpecField, lang: string): string {
  if (typeof value === 'boolean') return at(value ? 'yes' : 'no', lang);
  const text = Array.isArray(value) ? value.join(', ') : String(value ?? '');
  return text && unit ? `${text} ${unit}` : text;
}

/** Those with a value, or with one that is kept back. */
export const usable = (fields: Fields) =>
  Array.isArray(fields) ? fields.filter((field) => field.masked || textOf(field, 'en')) : [];

const readable = (fields: Fields) => usable(fields).filter(({ masked }) => !masked);

export const specChipTexts = (fields: Fields, lang: string, max = 2) =>
  readable(fields)
    .slice(0, max)
    .map((field) => textOf(field, lang));

export const specHighlights = (fields: Fields, lang: string, max = 6) =>
  readable(fields)
    .filter(({ highlight }) => highlight)
    .slice(0, max)
    .map((field) => ({ key: field.id, label: labelOf(field, lang), text: textOf(field, lang) }));
