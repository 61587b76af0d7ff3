import { storage } from '@/platform/storage';

/** Notes the present time on the phone, for `happenedWithin`. */
export const noteNow = (key: string) => storage.set(key, new Date().toISOString()).catch(() => {});

export async function happenedWithin(key: string, ms: number): Promise<boolean> {
  const kept = await storage.get(key).catch(() => null);
  return Date.now() - Date.parse(kept ?? '') < ms;
}
