/*
 * Checks the report's exact text, blank lines included, for a full error, a plain object, a thrown
 * string and nothing at all.
 */
import { expect, it } from 'vitest';
import { errorReport } from './errorReport';

/**
 * A real stack would differ with machine and path, so a fixed one replaces it.
 */
const failure = Object.assign(new TypeError('x is not a function'), { stack: 'at Home' });

it.each([
  [
    'everything known',
    failure,
    'in App',
    'TypeError: x is not a function\nSTACK\nat Home\n\nCOMPONENT\nin App\n\nPlatform: android 34',
  ],
  ['no stack', { message: 'gone' }, 'in App', 'Error: gone\n\nCOMPONENT\nin App\n\nPlatform: android 34'],
  ['a thrown text', 'no network', undefined, 'Error: no network\n\nPlatform: android 34'],
  ['nothing thrown', undefined, null, 'Error: unknown\n\nPlatform: android 34'],
])('reports %s', (_, error, components, report) => {
  expect(errorReport(error, components, 'android 34')).toBe(report);
});
