import { expect, test } from 'vitest';
import type { MarketplaceFieldDef } from '@/lib/market/fieldDefs';
import { mergedFields } from './fieldDrafts';

/** "brand km*": two fields, the second with another label. */
const fields = (words: string): MarketplaceFieldDef[] =>
  words.split(' ').flatMap((word) => (word ? { id: word.replace(/\W/, ''), type: 'text', label: word } : []));

test.each([
  ['an added field', 'brand km', 'brand km colour', 'brand km owners', 'brand km colour owners'],
  ['a changed field', 'brand km', 'brand* km', 'brand km*', 'brand* km*'],
  ['a removed field', 'brand km', 'brand km*', 'km', 'km*'],
  ['our removal', 'brand km', 'km', 'brand km owners', 'km owners'],
  ['our order', 'brand km', 'km brand', 'brand* km', 'km brand*'],
  ['a field that both have changed', 'brand', 'brand*', 'brand!', 'brand*'],
])('%s stands when another admin has saved the form meanwhile', (_, loaded, edited, stored, saved) => {
  expect(mergedFields(fields(loaded), fields(edited), fields(stored))).toEqual(fields(saved));
});
