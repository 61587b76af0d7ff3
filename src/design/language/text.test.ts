/*
 * Tests the text lookup on made-up entries, then checks the wordings in the texts folder. The
 * entries go into the shared tables, and mode and language are module state too, so a case that
 * changes the mode sets it back for the next. The second part imports the text files while the
 * suite is being collected, and its tests then go through the resulting lists.
 */
import { readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { beforeAll, describe, expect, it } from 'vitest';
import { APP_STRINGS, at, atf, byCount, setI18nLang, setI18nMode, type TextKey, type Texts, tl } from './text';

describe('lookup', () => {
  beforeAll(() => {
    Object.assign(APP_STRINGS.en, {
      both: 'Both',
      english: 'English',
      empty: 'Not empty',
      simple: 'Verify',
      'easy.simple': 'Check',
      twice: '{n} of {n}, {left} left',
    });
    // `english` has no Hindi and falls back, while the empty Hindi of `empty` counts as a text and
    // must not.
    Object.assign(APP_STRINGS.hi, { both: 'दोनों', empty: '', simple: 'सत्यापन' });
  });

  // The easy wording of `simple` exists in English only, yet in easy mode it wins over the full
  // Hindi one. 'EASY' is not 'easy' and therefore means full mode.
  it.each([
    ['full', 'both', 'hi', 'दोनों'],
    ['full', 'both', 'mr', 'Both'],
    ['full', 'both', undefined, 'Both'],
    ['full', 'english', 'hi', 'English'],
    ['full', 'empty', 'hi', ''],
    ['full', 'nowhere', 'hi', 'nowhere'],
    ['full', 'simple', 'hi', 'सत्यापन'],
    ['easy', 'simple', 'hi', 'Check'],
    ['easy', 'both', 'hi', 'दोनों'],
    ['EASY', 'simple', 'en', 'Verify'],
  ])('in %s mode gives %s in %s as "%s"', (mode, key, lang, text) => {
    setI18nMode(mode);
    expect(at(key as TextKey, lang)).toBe(text);
    setI18nMode('full');
  });

  it('fills the first place of each value and leaves the rest', () => {
    // `$&` would insert the matched text if it were used as a replacement string. `unknown` has no
    // place in the text and changes nothing.
    const values = { n: 3, left: '$&', unknown: 1 };
    expect(atf('twice' as TextKey, 'en', values)).toBe('3 of {n}, $& left');
    expect(atf('twice' as TextKey)).toBe('{n} of {n}, {left} left');
  });

  it.each([
    ['places_many', 1, 'places_one'],
    ['places_many', 0, 'places_many'],
    ['listings', 1, 'listings_one'],
    ['listings', 2, 'listings'],
  ])('by the key %s for %i takes %s', (plural, count, key) => {
    expect(byCount(plural, count)).toBe(key);
  });

  it('speaks Hindi until it is told otherwise, and ignores languages that it lacks', () => {
    expect(tl('cancel')).toBe('रद्द करें');
    setI18nLang('en');
    setI18nLang('mr');
    expect(tl('cancel')).toBe('Cancel');
    expect(tl('hdr_city_a11y', { city: 'Prayagraj' })).toBe('City: Prayagraj. Change city');
  });
});

describe('the texts', async () => {
  const texts: (Texts[string] & { key: string })[] = [];
  const folder = join(import.meta.dirname, '../texts');
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.ts') || file.endsWith('phrases.ts')) continue;
    // Imported before the skip below, since loading the tables is what fills `APP_STRINGS` for the
    // first check.
    const families: Texts[] = Object.values(await import(join(folder, file)));
    // The files at the top are the tables, which register the families in the folders.
    if (dirname(file) === '.') continue;
    for (const family of families) for (const [key, text] of Object.entries(family)) texts.push({ key, ...text });
  }
  // A text with an easier wording is listed twice under its key, so the language checks cover both
  // wordings.
  const wordings = texts.flatMap(({ key, easy, ...full }) => [{ key, ...full }, ...(easy ? [{ key, ...easy }] : [])]);

  it('are all registered, and no key stands in two families', () => {
    const keys = texts.map(({ key }) => key);
    expect(keys.filter((key) => !(key in APP_STRINGS.en))).toEqual([]);
    // Keeps the second and later uses of a key. Registering it twice would silently overwrite the
    // first text.
    expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
  });

  it('have the same values to fill in both languages', () => {
    const placeholders = (text: string) => text.match(/\{\w+\}/g)?.sort();
    // Sorted, because the two languages may order their values differently. Without placeholders
    // both sides are undefined and agree.
    for (const { key, en, hi } of wordings) expect(placeholders(hi), key).toEqual(placeholders(en));
  });

  it('are written in both languages, the Hindi in Devanagari', () => {
    for (const { key, en, hi } of wordings) {
      expect(en.trim() && hi.trim(), key).not.toBe('');
      // Names, placeholders and runs of capitals may stay in Latin letters, so they are taken out
      // first.
      const words = hi.replace(/\{\w+\}|Nuvato|WhatsApp|English|[A-Z]{2,}/g, '');
      // Fails when a Latin letter is left and no Devanagari at all: 'Cancel' fails, while a mix of
      // both scripts passes.
      expect(words, key).not.toMatch(/^[^\u0900-\u097f]*[a-z][^\u0900-\u097f]*$/i);
    }
  });
});
