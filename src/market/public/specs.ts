/*
 * Turns spec fields into text for the reader. `textOf` also decides what counts as an answer:
 * `usable` keeps a field if it is masked or its text isn't empty, `readable` then drops the masked
 * ones, and the chips build on that.
 */
import { at } from '@/design/texts/common';
import type { ListingSpecField } from '@/lib/api/market/types';

type Fields = ListingSpecField[] | null | undefined;

/**
 * Falls back to the plain label and at last to the id when the Hindi is lacking.
 */
export const labelOf = (field: ListingSpecField, lang: string) =>
  (lang === 'hi' && field.hindi_label) || field.label || field.id;

export function textOf({ value, unit, hindi_words }: ListingSpecField, lang: string): string {
  // Comes first so that false reads as a word for "no" and isn't joined with a unit.
  if (typeof value === 'boolean') return at(value ? 'yes' : 'no', lang);
  const worded = (word: string) => (lang === 'hi' && hindi_words?.[word]) || word;
  const text = (Array.isArray(value) ? value : [String(value ?? '')]).map(worded).join(', ');
  // The unit needs a text in front of it. A value of 0 has become "0" by now, which is truthy, so
  // it gives "0 years", while an empty value stays empty.
  return text && unit ? `${text} ${worded(unit)}` : text;
}

/** Those with a value, or with one that is kept back. */
export const usable = (fields: Fields) =>
  Array.isArray(fields) ? fields.filter((field) => field.masked || textOf(field, 'en')) : [];

export const readable = (fields: Fields) => usable(fields).filter(({ masked }) => !masked);

export const specChipTexts = (fields: Fields, lang: string, max = 2) =>
  readable(fields)
    .slice(0, max)
    .map((field) => textOf(field, lang));
