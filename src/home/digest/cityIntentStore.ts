import { storage } from '@/platform/storage';

/** Why somebody looks at another city. */
export const INTENTS = { VISITING: 'visiting', MOVING: 'moving', CURIOUS: 'curious' } as const;

const intentKey = (cityId: string) => `pelmora:intent:${cityId}`;
const dismissalKey = (cityId: string) => `pelmora:safetyDismissed:${cityId}`;
const read = (key: string) => storage.get(key).catch(() => null);
const write = (key: string, value: string) => storage.set(key, value).catch(() => {});

export const getCityIntent = (cityId: string) => read(intentKey(cityId));
export const setCityIntent = (cityId: string, intent: string) => write(intentKey(cityId), intent);
export const isSafetyDismissed = async (cityId: string) => (await read(dismissalKey(cityId))) === '1';
export const dismissSafety = (cityId: string) => write(dismissalKey(cityId), '1');

export type SectionKey = 'events' | 'discover' | 'rentals' | 'marketplace' | 'jobs' | 'locals';

export function orderFor(intent: string | null): SectionKey[] {
  if (intent === INTENTS.MOVING) return ['rentals', 'jobs', 'marketplace', 'discover', 'events', 'locals'];
  if (intent === INTENTS.VISITING) return ['events', 'discover', 'locals', 'marketplace', 'rentals', 'jobs'];
  return ['events', 'discover', 'rentals', 'marketplace', 'jobs', 'locals'];
}
