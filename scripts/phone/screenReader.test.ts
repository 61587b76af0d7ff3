/*
 * Follows TalkBack's focus through one run of the app, as `phone.heard` tells it: to a heading
 * when a screen opens, back to the button when it closes. The end calls the app's own moveFocusTo
 * with a view that is gone.
 */
import { expect, test } from 'vitest';
import { androidApp } from './openScreens';
import { RESIDENT } from './visits';
import { walk } from './walk';

const start = androidApp();
const EDIT = 'प्रोफ़ाइल बदलें';
const BACK = 'पीछे जाएँ';
type Reader = typeof import('../../src/platform/screenReader');

test('shell: TalkBack goes to the heading of a screen that opens, and back to what was pressed', async () => {
  const { phone, backend } = await start(RESIDENT);
  await walk(phone, backend, 'ProfileScreen', { tab: 'Profile', shows: 'asha_tripathi' });
  await expect.poll(phone.heard).toBe('header प्रोफ़ाइल');
  // Screens below may still be drawn, so the last match is the one on top. The name must match
  // exactly, unlike in walk.
  const press = (name: string) => {
    const button = phone.views().findLast(({ props }) => props.focusable && props.accessibilityLabel === name);
    if (!button) throw new Error(`Nothing to tap is called ${name}.`);
    phone.tap(button);
  };
  press(EDIT);
  await expect.poll(phone.heard).toBe(`header ${EDIT}`);
  press(BACK);
  await expect.poll(phone.heard).toBe(`button ${EDIT}`);

  // The arrow is gone with its screen. Sent there, TalkBack would be lost, and the app may end.
  const { lastPressed, moveFocusTo } = phone.exportsOf<Reader>('src/platform/screenReader.ts');
  // The last press was on the back arrow, so this is a view that is no longer drawn.
  const gone = lastPressed();
  press(EDIT);
  await expect.poll(phone.heard).toBe(`header ${EDIT}`);
  const opener = lastPressed();
  if (!gone || !opener) throw new Error('What was pressed is not known.');
  // The lost view comes first on purpose: the focus has to pass over it and land on the second.
  moveFocusTo([gone, opener]);
  await expect.poll(phone.heard).toBe(`button ${EDIT}`);
  expect(phone.faults).toEqual([]);
  phone.stop();
});
