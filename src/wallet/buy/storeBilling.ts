import { createCreditsPurchaseIntent } from '@/lib/api/wallet';
import { supabase } from '@/lib/supabase';
import {
  loadStore,
  type Store,
  type StoreError,
  type StoreProduct,
  type StorePurchase,
  type StoreSubscription,
} from '@/platform/store';

/** `id` is the store's product id. The discount is only shown: prices come from the store. */
export type NcPack = { id: string; nc: number; discountPct?: number };

export const NC_PACKS: NcPack[] = [
  { id: 'nc_30', nc: 30 },
  { id: 'nc_50', nc: 50 },
  { id: 'nc_100', nc: 100 },
  { id: 'nc_200', nc: 200, discountPct: 2.5 },
  { id: 'nc_500', nc: 500, discountPct: 4 },
  { id: 'nc_1000', nc: 1000, discountPct: 10 },
];
export const NC_PRODUCT_IDS = NC_PACKS.map((pack) => pack.id);

let subscriptions: StoreSubscription[] = [];
/** The intent of each product's last started purchase. */
const pendingIntents = new Map<string, string>();

export const isPlayBillingAvailable = () => loadStore() !== undefined;

/** Listens for the store's purchases, unfinished earlier ones too. Returns a function that stops it. */
export async function startBilling(onCredited?: (nc: number) => void, onError?: (error: StoreError) => void) {
  const store = loadStore();
  const nothingToStop = async () => {};
  if (!store) return nothingToStop;
  try {
    await store.connect();
  } catch (error) {
    onError?.(error as StoreError);
    return nothingToStop;
  }
  // A start that was overtaken while it connected would otherwise go on listening.
  unsubscribe();
  subscriptions = [
    store.onPurchase((purchase) => void credit(store, purchase, onCredited).catch((error) => onError?.(error))),
    store.onError((error) => onError?.(error)),
  ];
  return stopBilling;
}

/** A purchase stays unfinished until the backend has credited it, so that the store delivers it again. */
async function credit(store: Store, purchase: StorePurchase, onCredited?: (nc: number) => void) {
  const { productId } = purchase;
  const purchaseToken = purchase.purchaseToken || purchase.purchaseTokenAndroid;
  if (!productId || !purchaseToken) return;
  const { data, error } = await supabase.functions.invoke('playbilling-verify', {
    body: { purchaseId: pendingIntents.get(productId) ?? null, productId, purchaseToken },
  });
  if (error || data?.ok !== true) throw new Error(data?.error || error?.message || 'verify_failed');
  await store.finish(purchase, { isConsumable: true }).catch(() => {});
  pendingIntents.delete(productId);
  onCredited?.(data.nc);
}

function unsubscribe() {
  for (const subscription of subscriptions.splice(0)) {
    try {
      subscription.remove();
    } catch {
      // The store has dropped it already.
    }
  }
}

export async function stopBilling() {
  unsubscribe();
  await loadStore()
    ?.disconnect()
    .catch(() => {});
}

export async function getNcProducts(): Promise<StoreProduct[]> {
  const products = await loadStore()
    ?.getProducts(NC_PRODUCT_IDS)
    .catch(() => null);
  return Array.isArray(products) ? products : [];
}

/** The outcome arrives through the callbacks of `startBilling`. */
export async function buyNcPack(productId: string) {
  const store = loadStore();
  if (!store) throw new Error('play_billing_unavailable');
  const pack = NC_PACKS.find(({ id }) => id === productId);
  if (!pack) throw new Error('unknown_pack');
  const intent = await createCreditsPurchaseIntent({
    creditsAmount: pack.nc,
    provider: 'GOOGLE_PLAY',
    note: 'NC pack (Play Billing)',
    meta: { product_id: pack.id, rate: '1 NC = Rs 1' },
  });
  if (intent?.id) pendingIntents.set(productId, intent.id);
  return store.requestPurchase([productId]);
}
