/*
 * Pins down which links an offer may follow and how its remaining time is worded.
 */
import { expect, test } from 'vitest';
import { setI18nLang } from '@/design/language/text';
import { fmtRemaining, offerTarget } from './offerRules';

// The spread turns each refused link, null included, into a row that expects null.
test.each<readonly [string | null, object | null]>([
  ['/wallet', { path: '/wallet' }],
  [' nuvato://events/42 ', { path: '/events/42' }],
  ['HTTPS://shop.test/A', { url: 'https://shop.test/A' }],
  ...['javascript:alert(1)', 'upi://pay?pa=x@y', 'tel:100', 'intent://x', '//shop.test', null].map(
    (link) => [link, null] as const,
  ),
])('the link %s leads to %j', (link, target) => expect(offerTarget(link)).toEqual(target));

test.each([
  [-1, 'Over'],
  [30, '1m left'],
  [3 * 3600 + 59, '3h left'],
  [53 * 3600, '2d 5h left'],
])('%i seconds before its end an offer says "%s"', (seconds, text) => {
  // The expected texts are English. With 0 as now, the seconds equal the time left: 53 hours make
  // 2 days and 5 hours.
  setI18nLang('en');
  expect(fmtRemaining(new Date(seconds * 1000).toISOString(), 0)).toBe(text);
});
