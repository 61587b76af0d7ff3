import { setStringAsync } from 'expo-clipboard';

/** Returns whether the text was copied: a browser can refuse. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
