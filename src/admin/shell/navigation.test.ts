/*
 * Pins down where route targets lead and what the finder offers first, using the real tables
 * without a backend or any rendering.
 */
import { expect, test } from 'vitest';
import { findPlaces } from './finderIndex';
import { type AdminRouteTarget, translateTarget } from './routeTarget';

// In the first row `subTab` wins over `sub`, so the target leads to the ledger. In the last, MONEY
// is no older name, so its `subTab` is not read and no tab results.
test.each<[AdminRouteTarget, string, string | undefined]>([
  [{ section: 'OPS', subTab: 'WALLET', sub: 'FEES' }, 'MONEY', 'LEDGER'],
  [{ section: 'OPS', subTab: 'EXPERIMENTS' }, 'SYSTEM', 'AB'],
  [{ section: 'V3CONFIG' }, 'SYSTEM', 'V3'],
  [{ section: 'V3CONFIG', sub: 'FORMS' }, 'SYSTEM', undefined],
  [{ section: 'MODERATION', sub: 'IDENTITY' }, 'REVIEW', 'IDENTITY'],
  [{ section: 'PEOPLE', sub: 'USERS' }, 'PEOPLE', 'DIRECTORY'],
  [{ section: 'MONEY', subTab: 'FEES' }, 'MONEY', undefined],
])('%j leads to %s, %s', (target, section, sub) => expect(translateTarget(target)).toEqual({ section, sub }));

test.each([
  ['tickets', 'Support'],
  ['quota', 'Listing quota'],
  ['Version', 'App version & updates'],
  ['unlock price', 'Marketplace unlock prices'],
  ['city price', 'Unlock fee by city'],
  ['kyc', 'Identity'],
  ['refunds', 'Rental refunds'],
  ['fee', 'Withdraw fee & per-module fees'],
  ['xyzzy', undefined],
])('the finder knows what operators mean by %j', (typed, label) => {
  const { settings, screens } = findPlaces(typed);
  // Settings come before screens, so a screen can be first only when no setting matched, as with
  // "tickets". No match at all gives undefined.
  expect([...settings, ...screens][0]?.label).toBe(label);
});

test('the finder puts what begins with the words first, and offers the first pages before anything is typed', () => {
  const { settings, screens } = findPlaces(' Money');
  // The first three have paths that begin with "money"; the last only mentions it, though it
  // stands second in the table.
  expect(settings.map(({ id }) => id)).toEqual(['set_fees', 'set_coupons', 'set_fraud', 'set_v3fees']);
  expect(screens).toHaveLength(7);
  expect(findPlaces('  ').settings).toEqual([]);
  expect(findPlaces('  ').screens.at(-1)?.path).toBe('Review › Social');
});
