import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Texts by key, encrypted with a key that never leaves the phone. Any call can fail. */
export const secureStore = {
  get: (key: string): Promise<string | null> => getItemAsync(key),
  set: (key: string, value: string): Promise<void> => setItemAsync(key, value),
  remove: (key: string): Promise<void> => deleteItemAsync(key),
};
