import { requireOptionalNativeModule } from 'expo';

type Keystore = {
  getValueWithKeyAsync(key: string, options: object): Promise<string | null>;
  setValueWithKeyAsync(value: string, key: string, options: object): Promise<void>;
  deleteValueWithKeyAsync(key: string, options: object): Promise<void>;
};

function keystore(): Keystore {
  const found = requireOptionalNativeModule<Keystore>('ExpoSecureStore');
  if (!found) throw new Error('SecureStore is not part of this build');
  return found;
}

/** Texts by key, encrypted with a key that never leaves the phone. Any call can fail. */
export const secureStore = {
  get: async (key: string): Promise<string | null> => keystore().getValueWithKeyAsync(key, {}),
  set: async (key: string, value: string): Promise<void> => keystore().setValueWithKeyAsync(value, key, {}),
  remove: async (key: string): Promise<void> => keystore().deleteValueWithKeyAsync(key, {}),
};
