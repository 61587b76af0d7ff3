/*
 * Holds the filters twice: `values` follows the typing, and `asked` is what the list is loaded by.
 * `apply` brings the second up to the first, which starts a new search. After writes the list is
 * reloaded with the filters last asked for.
 */
import { useState } from 'react';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useAfterWrites } from '../../../kit/useWrite';
import { dateRangeFor, POSTED } from './dateChips';
import { LIVE_PAGE_SIZE, type Listings } from './listings';

export type Filters = Record<'q' | 'poster' | 'listingId' | 'categoryId' | 'status' | 'sort' | 'date', string>;
export type ListingFilters = ReturnType<typeof useListingSearch>['filters'];

/** Typing changes the filters; only `apply` searches, with all that stands in them by then. */
export function useListingSearch<Row extends { id: string }>(listings: Listings<Row>, cityId: string | null) {
  const defaults: Filters = {
    q: '',
    poster: '',
    listingId: '',
    categoryId: '',
    status: listings.statuses[0]?.value ?? 'all',
    sort: listings.sorts[0]?.value ?? 'recent',
    date: 'any',
  };
  const [values, setValues] = useState(defaults);
  // `round` grows with each `apply`, so `asked` differs even where no filter has changed, as on a
  // refresh.
  const [asked, setAsked] = useState({ ...defaults, round: 0 });

  async function loadRows(offset: number, limit: number) {
    const { rows, total } = await listings.search({
      cityId,
      q: asked.q.trim() || null,
      poster: asked.poster.trim() || null,
      listingId: asked.listingId.trim() || null,
      categoryId: asked.categoryId || null,
      status: asked.status,
      sort: asked.sort,
      ...dateRangeFor(listings.dates ?? POSTED, asked.date),
      limit,
      offset,
    });
    // The total travels with the rows, so that an empty further page leaves it as it was.
    return rows.map((row) => ({ id: row.id, row, total }));
  }
  // Without a loader nothing is searched, which is the case while a module that needs a city has
  // none.
  const list = usePagedList(
    [cityId, asked],
    cityId || !listings.needsCity ? { pageSize: LIVE_PAGE_SIZE, loadRows } : null,
  );
  useAfterWrites(list.reload);

  function apply(change: Partial<Filters> = {}) {
    setValues({ ...values, ...change });
    // Merged again from `values`, as the state set above is visible only in the next render.
    setAsked({ ...values, ...change, round: asked.round + 1 });
  }

  return {
    list,
    total: list.items.at(-1)?.total ?? 0,
    filters: {
      values,
      areSet: JSON.stringify(values) !== JSON.stringify(defaults),
      type: (change: Partial<Filters>) => setValues({ ...values, ...change }),
      apply,
      // `defaults` names every filter, so nothing typed survives the merge.
      clear: () => apply(defaults),
    },
  };
}
