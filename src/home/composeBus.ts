import type { SocialPostKind } from '@/lib/api/home/socialApi';

// The feed owns the one composer. Through here other screens ask it to open.
const listeners = new Set<(kind: SocialPostKind) => void>();

export function requestCompose(kind: SocialPostKind = 'thought') {
  for (const listener of [...listeners]) {
    try {
      listener(kind);
    } catch (error) {
      console.warn('[composeBus]', error);
    }
  }
}

export const composeAvailable = () => listeners.size > 0;

/** Returns the function that stops listening. */
export function onComposeRequest(listener: (kind: SocialPostKind) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
