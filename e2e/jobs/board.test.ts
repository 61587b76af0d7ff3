import { expect, test } from 'vitest';
import { C } from '@/design/theme/jobs';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

test('work that fits no category goes on the board, with a rate in the digits of a Hindi keyboard, until its writer takes it off', async () => {
  const work = 'कुएँ की सफ़ाई और मोटर निकालना';
  const page = await openAs(app, 'rajesh_pal', '/');
  await openModule(page, 'jobs');
  await press(page, /मुझे काम चाहिए/);
  await press(page, 'समझ लिया');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, /^बताएँ, आप क्या काम कर सकते हैं/);
  await press(page, /पोस्ट करें$/);
  await page.getByLabel('एक लाइन में बताएँ').fill(work);
  await page.getByLabel('आपका रेट, ₹ में (चाहें तो)').fill('८००');
  await press(page, 'बोर्ड पर पोस्ट करें');
  await page.getByText(work).waitFor();
  await page.getByText('₹800/दिन').waitFor();
  await expectAccessible(page, { brandColours: Object.values(C) });

  await press(page, 'मेरी पोस्ट बंद करें');
  await answer(page, 'बंद करें');
  await expect.poll(() => page.getByText(work).count()).toBe(0);
});
