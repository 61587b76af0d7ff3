import { useEffect, useState } from 'react';
import { tl } from '@/design/texts/wallet';
import { showAlert } from '@/platform/alert';
import { type StoreError, type StoreProduct, USER_CANCELLED } from '@/platform/store';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { buyNcPack, getNcProducts, startBilling, stopBilling } from './storeBilling';

/** Runs billing while the packs are shown. `products` is null until the store has answered. */
export function useStorePacks(onCredited: (nc: number) => void) {
  const [products, setProducts] = useState<StoreProduct[] | null>(null);
  const [busyPack, setBusyPack] = useState<string | null>(null);
  const [tries, setTries] = useState(0);

  const credited = useEffectEvent((nc: number) => {
    setBusyPack(null);
    onCredited(nc);
  });
  const failed = useEffectEvent((error: StoreError) => {
    setBusyPack(null);
    if (error.code === USER_CANCELLED) return;
    console.warn(busyPack ? '[BuyNcPacks] purchase' : '[BuyNcPacks] billing', error.code, error.message);
    if (busyPack) showAlert(tl('brp_failed'), tl('brp_failed_body'));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another try starts billing again
  useEffect(() => {
    let isLive = true;
    setProducts(null);
    void startBilling(credited, failed)
      .then((stop) => (isLive ? getNcProducts() : stop().then(() => [])))
      .catch(() => [])
      .then((answer) => isLive && setProducts(answer));
    return () => {
      isLive = false;
      void stopBilling();
    };
  }, [tries]);

  async function buy(packId: string) {
    setBusyPack(packId);
    try {
      await buyNcPack(packId);
    } catch (error) {
      setBusyPack(null);
      if ((error as StoreError).code === USER_CANCELLED) return;
      console.warn('[BuyNcPacks] start', (error as Error).message);
      showAlert(tl('brp_start_failed'), tl('brp_start_failed_body'));
    }
  }

  return { products, busyPack, buy, retry: () => setTries(tries + 1) };
}
