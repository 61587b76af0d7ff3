import AsyncStorage from '@react-native-async-storage/async-storage';

/** The phone's own store of texts by key. Any call can fail; what is kept here is never the only copy. */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
