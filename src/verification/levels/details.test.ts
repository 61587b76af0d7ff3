/*
 * Checks how `prefilled` merges saved values into the form, first when it is untouched and then on
 * a later load.
 */
import { expect, test } from 'vitest';
import type { MyProfile } from '@/lib/api/myProfile';
import { NO_DETAILS, prefilled } from './details';

const saved = (profile: Partial<MyProfile>) => ({ profile: profile as MyProfile, email: '' });
const home = saved({ address_line1: 'Civil Lines', first_name: 'Asha' });

test('a blank field takes what is saved, and stays blank once somebody has emptied it', () => {
  const filled = prefilled(NO_DETAILS, home);
  expect(filled).toMatchObject({ address_line1: 'Civil Lines', first_name: 'Asha' });
  // Passing `home` as the earlier load marks the address as cleared by hand; the pincode was blank
  // there, so it still fills in.
  const emptied = { ...filled, address_line1: '', first_name: 'Usha' };
  expect(prefilled(emptied, saved({ ...home.profile, pincode: '211001' }), home)).toMatchObject({
    address_line1: '',
    first_name: 'Usha',
    pincode: '211001',
  });
});
