/*
 * Keeps the latest job searches as one JSON list under a single storage key, newest first and at
 * most eight. A push reads the list back, drops the entry's equal and writes the whole list again.
 */
import { storage } from '@/platform/storage';
import { safeArr } from '../rowValues';
import type { Maybe } from './values';

export type RecentJobSearch = { q?: Maybe<string>; categoryGroup?: Maybe<string>; role?: Maybe<string>; label: string };

const STORE_KEY = 'nuvato_job_recent_v1';
/**
 * The label doesn't count, and missing equals empty: { q: 'cook' } and { q: 'cook', role: '' }
 * both give ["cook","",""].
 */
const identity = ({ q, categoryGroup, role }: RecentJobSearch) =>
  JSON.stringify([q || '', categoryGroup || '', role || '']);

export async function v3GetRecentSearches(): Promise<RecentJobSearch[]> {
  try {
    return safeArr(JSON.parse((await storage.get(STORE_KEY)) ?? '[]'));
  } catch {
    return [];
  }
}

export async function v3PushRecentSearch(entry: Maybe<RecentJobSearch>) {
  if (!entry) return;
  const others = (await v3GetRecentSearches()).filter((earlier) => earlier && identity(earlier) !== identity(entry));
  await storage.set(STORE_KEY, JSON.stringify([entry, ...others].slice(0, 8))).catch(() => {});
}

export const v3ClearRecentSearches = () => storage.remove(STORE_KEY).catch(() => {});
