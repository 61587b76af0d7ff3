export type StoreProduct = { productId: string; localizedPrice: string };
export type StorePurchase = { productId?: string; purchaseToken?: string; purchaseTokenAndroid?: string };
export type StoreError = { code?: string; message?: string };
export type StoreSubscription = { remove(): void };

/** The code of the store's error when the person has cancelled. */
export const USER_CANCELLED = 'user-cancelled';

/** What the app needs of a store billing library. */
export type Store = {
  connect(): Promise<unknown>;
  disconnect(): Promise<unknown>;
  onPurchase(listener: (purchase: StorePurchase) => void): StoreSubscription;
  onError(listener: (error: StoreError) => void): StoreSubscription;
  getProducts(productIds: string[]): Promise<StoreProduct[]>;
  requestPurchase(productIds: string[]): Promise<unknown>;
  finish(purchase: StorePurchase, options: { isConsumable: boolean }): Promise<unknown>;
};

declare global {
  /** The app ships without a billing library. A build that has one puts its adapter here before the app starts. */
  var nuvatoStore: Store | undefined;
}

export const loadStore = (): Store | undefined => globalThis.nuvatoStore;
