/*
 * Keeps the latest searches in the device's storage as a JSON list. Each change returns the new
 * list, so the caller can show it without reading again.
 */
import { storage } from '@/platform/storage';

const KEY = 'nuvato_search_recent_v1';
const MOST = 8;

/** Newest first. Like the others here, it never fails. */
export async function getRecentSearches(): Promise<string[]> {
  try {
    // A missing entry reads as an empty list; text that isn't valid JSON throws and ends in the
    // catch below.
    const stored: unknown = JSON.parse((await storage.get(KEY)) ?? '[]');
    return Array.isArray(stored) ? stored.filter((text) => typeof text === 'string' && text.trim()).slice(0, MOST) : [];
  } catch {
    return [];
  }
}

/**
 * Returns the list even if it couldn't be stored.
 */
async function keep(list: string[]) {
  await storage.set(KEY, JSON.stringify(list)).catch(() => {});
  return list;
}

export async function addRecentSearch(text: string): Promise<string[]> {
  // '  road   bike ' becomes 'road bike'.
  const added = text.trim().replace(/\s+/g, ' ').slice(0, 80);
  const stored = await getRecentSearches();
  if (added.length < 2) return stored;
  // Searching 'Bike' after 'bike' moves it to the front in its new spelling instead of adding a
  // second entry.
  return keep([added, ...stored.filter((other) => other.toLowerCase() !== added.toLowerCase())].slice(0, MOST));
}

export const removeRecentSearch = async (text: string) =>
  keep((await getRecentSearches()).filter((other) => other !== text));

export async function clearRecentSearches(): Promise<string[]> {
  await storage.remove(KEY).catch(() => {});
  return [];
}
