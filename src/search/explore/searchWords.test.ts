/*
 * Checks the word rules behind the search: splitting and romanizing text, matching it to
 * categories, choosing a worker's role, finding the route of a result, and noticing when easy mode
 * should be offered. Most cases are rows of one table that name a rule, its input and the expected
 * value. The easy mode test is a sequence instead, as its signals add up from one step to the
 * next.
 */
import { expect, test } from 'vitest';
import { romanize, tokens } from '@/lib/search/searchTokens';
import { isIndicLocale, recordSignal, resetSignals, shouldOfferEasyMode } from '../public/easyModeSignals';
import { searchTarget, workerRoleFor } from '../results/searchTarget';
import { matchVoiceTargets, suggestTargets, targetKey } from './voiceTargets';

/**
 * Mason is the role to fall back on. It isn't among the listed roles, so a result of Mason shows
 * that none of those was chosen.
 */
const worker = (roles: string[]) => ({ module: 'workers', id: '1', subcategory_id: 'Mason', extra: { roles } });
/**
 * Brings each rule into the same form, one text in and one value out, so that a table row can call
 * it by name.
 */
const RULES = {
  tokens,
  romanize,
  matches: (text: string) => matchVoiceTargets(text).map(targetKey),
  firstMatch: (text: string) => matchVoiceTargets(text)[0]?.subcategoryId,
  firstSuggestion: (text: string) => suggestTargets(text)[0]?.categoryId,
  roleOfTwo: (q: string) => workerRoleFor(worker(['House Cleaner', 'Cook']), q),
  // With a single listed role the answer is Mason even for the query 'cook'; the query decides
  // only between several.
  roleOfOne: (q: string) => workerRoleFor(worker(['Cook']), q),
  route: (module: string) => searchTarget({ module, id: '1' })?.route,
};

// Some rows come in pairs that mark a limit: 'ca' already suggests vehicles, while 'c' is too
// short to suggest anything.
test.each<[keyof typeof RULES, string, unknown]>([
  ['tokens', 'Flat, 2BHK — near me!! please', ['flat', '2bhk']],
  ['tokens', 'मेरा घर, आपका घर', ['घर', 'आपका', 'घर']],
  ['tokens', 'co-living ई-बाइक ₹5000 २ BHK', ['co', 'living', 'बाइक', '5000', 'bhk']],
  ['tokens', 'ये ए.सी. है', ['ये', 'सी']],
  ['romanize', 'मुझे बाइक चाहिए', 'mujhe baika chahie'],
  ['romanize', 'गाड़ी सब्ज़ी किराये', 'garee sabzee kiraye'],
  ['romanize', 'कंप्यूटर', 'kanpyootar'],
  ['romanize', 'दुःख', 'duhkh'],
  ['romanize', 'ज\u093cरूरत', 'zaroorat'],
  ['romanize', '\u095bरूरत', 'zaroorat'],
  ['romanize', 'लैपटॉप', 'laipata\u0949p'],
  ['romanize', 'मेरा २ घर', 'mera २ ghar'],
  ['romanize', 'bike ॐ', ''],
  ['firstMatch', 'road bike', 'bicycles'],
  ['firstMatch', 'scootys', 'scooters'],
  ['matches', 'a bike, please', []],
  ['matches', 'other', []],
  ['matches', 'मुझे बाइक चाहिए', expect.arrayContaining(['rentals:vehicles::'])],
  ['firstSuggestion', 'ca', 'vehicles'],
  ['firstSuggestion', 'c', undefined],
  ['roleOfTwo', 'cook near me', 'Cook'],
  ['roleOfTwo', 'near me', 'Mason'],
  ['roleOfOne', 'cook', 'Mason'],
  ['route', 'people', 'PublicProfile'],
  ['route', 'posts', undefined],
])('%s of "%s"', (rule, text, expected) => {
  // Compares by content, which lists need, and also accepts the row that asks for a list merely
  // containing one key.
  expect(RULES[rule](text)).toEqual(expected);
});

test('isIndicLocale takes a whole language code, not its first letters', () => {
  const indic = ['hi', 'hi-in', 'mr_in', 'bn-bd', 'or', 'en-in-u-hi', 'en_in_hi'];
  // The filter keeps the order, so the result equals the first list only if all of its codes pass
  // and the four added ones fail. Of those, 'hin' and 'orig' start with the letters of valid
  // codes.
  expect([...indic, 'en_in', 'ta_in', 'hin', 'orig'].filter((locale) => isIndicLocale(locale))).toEqual(indic);
});

test('easy mode is offered after two searches in vain, or one in Hindi, and only once', () => {
  const flags = { hydrated: true, isEasy: false, easyOffered: false, easyDeclined: false };
  // Gives a pair, the answer for English and then for Hindi, with the same flags and locale.
  const offers = (more = {}) => ['en', 'hi'].map((lang) => shouldOfferEasyMode({ ...flags, ...more }, lang, 'en-in'));
  // The signals are shared state that outlives a single call, so they are emptied before counting
  // starts.
  resetSignals();
  expect(offers()).toEqual([false, false]);
  recordSignal('abandonedSearch');
  expect(offers()).toEqual([false, true]);
  recordSignal('abandonedSearch');
  expect(offers()).toEqual([true, true]);
  // Two signals are on record here and would bring the offer in both languages, so each flag has
  // to hold it back by itself.
  for (const more of [{ hydrated: false }, { isEasy: true }, { easyOffered: true }, { easyDeclined: true }])
    expect(offers(more)).toEqual([false, false]);
});
