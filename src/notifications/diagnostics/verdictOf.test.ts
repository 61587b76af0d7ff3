/*
 * Pins the verdict of a fully working check and of checks with a fact or two changed, including
 * which reason wins when two apply.
 */
import { expect, test } from 'vitest';
import { verdictOf } from './verdictOf';

const WORKING = { nativeModule: true, signedIn: true, permission: 'granted', token: 'token', serverSaved: true };

test.each([
  [{}, 'ok'],
  [{ serverSaved: false }, 'stuck'],
  [{ token: null, serverSaved: null }, 'stuck'],
  [{ permission: 'blocked' }, 'blocked'],
  [{ permission: 'denied' }, 'off'],
  [{ permission: 'undetermined' }, 'off'],
  [{ signedIn: false, permission: 'blocked' }, 'signedOut'],
  [{ nativeModule: false, permission: 'unsupported' }, 'browser'],
])('a check with %o is %s', (change, verdict) => {
  expect(verdictOf({ ...WORKING, ...change })).toBe(verdict);
});
