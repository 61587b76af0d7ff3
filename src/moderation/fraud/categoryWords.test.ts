/*
 * Checks category names in English and Hindi, including the ways out when a name has no entry.
 */
import { expect, test } from 'vitest';
import { categoryWords } from './categoryWords';

// Furniture's English is its code as words; a job's words pass unchanged; null gives a dash.
test.each([
  ['discover', 'service_repair', 'Services & Repair', 'सेवाएँ और मरम्मत'],
  ['marketplace', 'furniture_decor', 'furniture decor', 'फ़र्नीचर और सजावट'],
  ['rental', 'event_gear', 'event gear', 'इवेंट का सामान'],
  ['job', 'Logistics & Delivery', 'Logistics & Delivery', 'Logistics & Delivery'],
  ['event', null, '—', '—'],
])('of %s, %s is called "%s" and "%s"', (module, code, en, hi) => {
  expect([categoryWords(module, code, 'en'), categoryWords(module, code, 'hi')]).toEqual([en, hi]);
});
