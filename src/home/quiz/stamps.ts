import { storage } from '@/platform/storage';

/** Notes on the phone that something has happened now. */
export const stamp = (key: string) => storage.set(key, new Date().toISOString()).catch(() => {});

export async function isStampedWithin(key: string, ms: number): Promise<boolean> {
  const kept = await storage.get(key).catch(() => null);
  return Date.now() - Date.parse(kept ?? '') < ms;
}
