import { expect, test } from 'vitest';
import { androidApp } from './openScreens';
import { RESIDENT } from './visits';
import { navigationOf, walk } from './walk';

const start = androidApp();
const EDIT = 'प्रोफ़ाइल बदलें';

test('shell: TalkBack goes to the heading of a screen that opens, and back to what was pressed', async () => {
  const { phone, backend } = await start(RESIDENT);
  await walk(phone, backend, 'ProfileScreen', { tab: 'Profile', shows: 'asha_tripathi' });
  await expect.poll(phone.heard).toBe('header प्रोफ़ाइल');
  const edit = phone.views().findLast(({ props }) => props.focusable && props.accessibilityLabel === EDIT);
  if (!edit) throw new Error(`Nothing to tap is called ${EDIT}.`);
  phone.tap(edit);
  await expect.poll(phone.heard).toBe(`header ${EDIT}`);
  navigationOf(phone).navigationRef.goBack();
  await expect.poll(phone.heard).toBe(`button ${EDIT}`);
  expect(phone.faults).toEqual([]);
  phone.stop();
});
