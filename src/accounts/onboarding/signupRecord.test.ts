/*
 * Checks how a stored profile fills the wizard's record: how a full name is split, and when a
 * username counts as chosen. Each row lays its own fields over an otherwise empty profile, so it
 * names only what matters to it.
 */
import { expect, test } from 'vitest';
import { NEW_RECORD, type Profile, withProfile } from './signupRecord';

const PROFILE: Profile = {
  handle: 'user_0a1b2c',
  handle_is_provisional: true,
  first_name: null,
  last_name: null,
  full_name: null,
  dob: null,
  preferred_language: null,
  avatar_url: null,
  onboarding_completed: false,
};

// With one word splitName returns no names at all, so the empty ones of NEW_RECORD stay.
test.each<[string, Partial<Profile>, object]>([
  ['three words', { full_name: ' Asha Devi  Verma ' }, { firstName: 'Asha', lastName: 'Devi Verma' }],
  ['one word', { full_name: 'Asha' }, { firstName: '', lastName: '' }],
  [
    'a first name that is the whole name',
    { first_name: 'Asha Verma', full_name: 'Asha Verma' },
    { firstName: 'Asha Verma', lastName: '' },
  ],
  [
    'a username that the app gave out',
    {},
    { handle: '', originalHandle: null, handleChecked: false, handleAvailable: false },
  ],
  [
    'a chosen username',
    { handle: 'asha', handle_is_provisional: false },
    { handle: 'asha', originalHandle: 'asha', handleChecked: true, handleAvailable: true },
  ],
])('a profile with %s', (_, profile, filled) => {
  expect(withProfile(NEW_RECORD, { ...PROFILE, ...profile })).toMatchObject(filled);
});
