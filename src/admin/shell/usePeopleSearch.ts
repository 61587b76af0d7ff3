/*
 * Turns typed text into a delayed people lookup. The trimmed text becomes the query, an effect
 * waits, asks and stores the answer beside its query, and comparing the two tells whether a search
 * is still open.
 */
import { useEffect, useState } from 'react';
import type { DirectoryUserRow } from '@/lib/api/admin/people';
import { adminSearchUsers } from '@/lib/api/admin/people';

export type FoundPerson = Pick<DirectoryUserRow, 'id' | 'handle' | 'full_name' | 'city_name' | 'is_banned'>;

const PAUSE_MS = 320;

/** The people who match, asked for when the typing pauses. The last answer stays until the next one comes. */
export function usePeopleSearch(typed: string) {
  const query = typed.trim().length < 2 ? '' : typed.trim();
  const [last, setLast] = useState({ query: '', people: [] as FoundPerson[] });

  useEffect(() => {
    if (!query) return setLast({ query, people: [] });
    // Cleared when the query changes or the component unmounts, so a late answer to an older query
    // is dropped.
    let isNewest = true;
    const timer = setTimeout(async () => {
      const answer = await adminSearchUsers({ query, limit: 8 });
      if (isNewest) setLast({ query, people: answer.ok ? answer.users : [] });
    }, PAUSE_MS);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [query]);

  // Still true through the pause as well as the request, since the stored query changes only with
  // the answer.
  return { people: last.people, searching: last.query !== query };
}
