import { expect, onTestFinished, test } from 'vitest';
import { storeService } from '../../backend/supabase/tests/wallet/storeService';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

/** Has a price for all packs but the largest, and delivers every purchase twice. */
const STAND_IN_STORE = `globalThis.nuvatoStore = {
  connect: async () => {}, disconnect: async () => {}, finish: async () => {},
  onError: () => ({ remove() {} }),
  onPurchase(listener) { this.deliver = listener; return { remove() {} }; },
  getProducts: async (ids) => ids.slice(0, 5).map((productId) => ({ productId, localizedPrice: '₹' + productId.slice(3) })),
  async requestPurchase([productId]) {
    for (const _ of [1, 2]) this.deliver({ productId, purchaseToken: productId + '-paid-1' });
  },
}`;

test('a pack that the store delivers twice is credited once, and the wallet shows it', async () => {
  const service = await storeService();
  onTestFinished(service.close);
  await app.backend.setFunctionSettings(service.settings);
  const { rows } = await app.backend.db.query(
    `select balance_paise from wallets where id = user_wallet('00000000-0000-4000-8000-000000000001')`,
  );
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.evaluate(STAND_IN_STORE);
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await page.getByRole('button', { name: 'NC खरीदें', exact: true }).click();
  expect(await page.getByRole('button', { name: /^1000 NC/ }).isDisabled()).toBe(true);
  await expectAccessible(page);
  await page.getByRole('button', { name: /^200 NC/ }).click();
  await page
    .getByText(`${rows[0]?.balance_paise + 200} NC`, { exact: true })
    .first()
    .waitFor();
});
