import { afterAll, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import type { StorePurchase } from '@/platform/store';
import { PASSWORD } from '../../../backend/local/testing';
import { storeService } from '../../../backend/supabase/tests/wallet/storeService';

const [backend, service] = await Promise.all([appBackend(), storeService()]);
const { buyNcPack, getNcProducts, startBilling } = await import('./storeBilling');
const { supabase } = await import('@/lib/supabase');
await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
await backend.setFunctionSettings(service.settings);
afterAll(() => {
  service.close();
  return backend.close();
});

const purchases = async () => (await supabase.from('nc_purchases').select('nc_amount, provider_payment_id')).data;

test('without a store nothing is sold', async () => {
  await expect(buyNcPack('nc_100')).rejects.toThrow('play_billing_unavailable');
  expect([await getNcProducts(), await purchases()]).toEqual([[], []]);
});

test('a purchase is finished with the store only once the backend has credited it', async () => {
  let deliver = (_: StorePurchase) => {};
  const finish = vi.fn(() => Promise.reject(new Error('The store is gone')));
  globalThis.nuvatoStore = {
    connect: async () => {},
    disconnect: async () => {},
    getProducts: async () => [],
    requestPurchase: async () => {},
    onError: () => ({ remove() {} }),
    onPurchase(listener) {
      deliver = listener;
      return { remove() {} };
    },
    finish,
  };
  const [credited, failed] = [vi.fn(), vi.fn()];
  await startBilling(credited, failed);
  await expect(buyNcPack('nc_7')).rejects.toThrow('unknown_pack');
  await buyNcPack('nc_50');

  deliver({ productId: 'nc_50', purchaseToken: 'nc_50-waiting' });
  await vi.waitFor(() => expect(failed).toHaveBeenCalledWith(new Error('not_purchased')), 20_000);
  expect(finish).not.toHaveBeenCalled();

  deliver({ productId: 'nc_50', purchaseTokenAndroid: 'nc_50-paid-1' });
  await vi.waitFor(() => expect(credited).toHaveBeenCalledWith(50), 20_000);
  expect(finish).toHaveBeenCalledOnce();
  expect(await purchases()).toEqual([{ nc_amount: 50, provider_payment_id: 'nc_50-paid-1' }]);
});
