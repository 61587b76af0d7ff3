/*
 * Checks the accessibility store together with its record in localStorage: what a load accepts,
 * how early choices combine with it, and how text size, large text and reset act on each other. A
 * test usually writes a record, loads a store from it and compares the state, the record or both.
 * The storage is emptied before each test, because a record would otherwise carry over into the
 * next.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { getI18nMode } from '@/design/language/text';
import { DEFAULTS } from '@/design/theme/accessibility';
import { createAccessibilityStore } from './accessibilityStore';

const KEY = '@nuvato_a11y_v1';
const kept = () => JSON.parse(localStorage.getItem(KEY) ?? 'null');

beforeEach(() => localStorage.clear());

async function start(record?: unknown) {
  // A string goes in as it is, which lets a test store broken JSON. Anything else is serialised,
  // and without a record the key stays absent.
  if (record !== undefined) localStorage.setItem(KEY, typeof record === 'string' ? record : JSON.stringify(record));
  const store = createAccessibilityStore();
  await store.load();
  return store;
}

describe('at the start', () => {
  it('a new phone gets the defaults, and keeps them', async () => {
    const store = createAccessibilityStore();
    expect(store.get().hydrated).toBe(false);
    await store.load();
    expect(store.get()).toMatchObject({ ...DEFAULTS, hydrated: true });
    expect(kept()).toEqual(DEFAULTS);
  });

  // The third column holds what must differ from the record after the load. A size of 2.5 falls
  // back to the default 1, not to the largest 2, while the valid largeText beside it stays true.
  it.each([
    ['all that it holds', { ...DEFAULTS, fontScale: 2, uiMode: 'easy', easyDeclined: true }, {}],
    ['the smallest text', { fontScale: 0.85 }, {}],
    ['no text larger than the largest', { fontScale: 2.5, largeText: true }, { fontScale: 1 }],
    ['no text size written as text', { fontScale: '1.5', ttsEnabled: false }, { fontScale: 1 }],
    ['no unknown mode', { uiMode: 'EASY', easyOffered: true }, { uiMode: 'full' }],
    [
      'no flag that is none',
      { largeText: 1, ttsEnabled: null, fontScale: 1.5 },
      { largeText: false, ttsEnabled: true },
    ],
  ])('takes from the phone %s', async (_, record, mended) => {
    const store = await start(record);
    expect(store.get()).toMatchObject({ ...DEFAULTS, ...record, ...mended, hydrated: true });
    expect(getI18nMode()).toBe(store.get().uiMode);
  });

  // Broken JSON makes the parse throw, while null and 7 parse but spread to no members. Both ways
  // end in the defaults.
  it.each(['{broken', '', 'null', '7'])('gets over a record that reads "%s"', async (record) => {
    expect((await start(record)).get()).toMatchObject({ ...DEFAULTS, hydrated: true });
  });

  it('a choice made while the record is on its way wins over it', async () => {
    localStorage.setItem(KEY, JSON.stringify({ ...DEFAULTS, fontScale: 1.5, uiMode: 'full', ttsEnabled: false }));
    const store = createAccessibilityStore();
    const loaded = store.load();
    // The load has not been awaited yet, so both choices are shown now and queued. Over the
    // defaults, large text gives 1.3; made again over the kept 1.5 it leaves 1.5, because the
    // larger size wins.
    store.get().setUiMode('easy');
    store.get().setLargeText(true);
    expect(store.get()).toMatchObject({ uiMode: 'easy', fontScale: 1.3 });
    await loaded;
    const chosen = { ...DEFAULTS, uiMode: 'easy', largeText: true, fontScale: 1.5, ttsEnabled: false };
    expect(store.get()).toMatchObject(chosen);
    expect(kept()).toEqual(chosen);
  });
});

describe('text size', () => {
  // Each case starts from 1.5 with large text on, so an ignored value must leave exactly that.
  it.each<[string, number | string, number, boolean]>([
    ['grows to the largest', 5, 2, true],
    ['shrinks to the smallest, which is no large text', 0.5, 0.85, false],
    ['reads a number from a text', '1.15', 1.15, false],
    ['stays large from 1.3 on', 1.3, 1.3, true],
    ['ignores what is no number', 'big', 1.5, true],
    ['ignores the infinite', Number.POSITIVE_INFINITY, 1.5, true],
  ])('%s', async (_, value, fontScale, largeText) => {
    const store = await start({ fontScale: 1.5, largeText: true });
    store.get().setFontScale(value);
    expect(store.get()).toMatchObject({ fontScale, largeText });
    expect(kept()).toMatchObject({ fontScale, largeText });
  });

  it('follows the large-text switch up, but not down', async () => {
    const store = await start();
    store.get().setFontScale(1.5);
    // A size of 1.5 alone does not turn large text on; the link from size to switch works only
    // downwards, below 1.3.
    expect(store.get().largeText).toBe(false);
    store.get().setFontScale(1);
    store.get().setLargeText(true);
    expect(store.get().fontScale).toBe(1.3);
    store.get().setLargeText(false);
    expect(store.get().fontScale).toBe(1.3);
  });
});

it('a reset forgets all but that easy mode was offered and declined', async () => {
  const store = await start({ fontScale: 2, uiMode: 'easy', ttsEnabled: false });
  store.get().declineEasyMode();
  store.get().resetDefaults();
  expect(kept()).toEqual({ ...DEFAULTS, easyOffered: true, easyDeclined: true });
  expect(getI18nMode()).toBe('full');
});
