import { generateUuid } from './analytics';

/**
 * Names a write so that the backend does it once: a retry after a lost answer has the same key, other values a new one.
 * A chat's message is stored under it.
 */
export function createWriteKey() {
  let last: { values: string; key: string } | null = null;
  return {
    of(given: unknown): string {
      const values = JSON.stringify(given);
      if (last?.values !== values) last = { values, key: generateUuid() };
      return last.key;
    },
    /** The write went through. The same values again are meant as another one. */
    spend() {
      last = null;
    },
  };
}
