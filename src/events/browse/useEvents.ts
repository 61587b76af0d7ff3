import { useEffect, useMemo, useState } from 'react';
import { listCityEvents, listEventCategories, listEventNeighborhoods } from '@/lib/api/events/eventLists';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { A_WHILE_MS, onReturn } from '@/platform/foreground';
import { arrangeEvents, EMPTY_EVENT_FILTER } from './eventFilter';

const EVENTS_PAGE_SIZE = 15;

/** A city's events under a filter, and what that filter offers. */
export function useEvents(cityId: string | undefined) {
  const [filter, setFilter] = useState(EMPTY_EVENT_FILTER);
  const [filteredCity, setFilteredCity] = useState(cityId);
  if (cityId !== filteredCity) {
    setFilteredCity(cityId);
    setFilter({ ...filter, neighborhoodId: null, neighborhoodName: '' });
  }

  const { neighborhoodId, when } = filter;
  const categoryId = filter.categoryId === 'all' ? null : filter.categoryId;
  const categories = useItem([], () => listEventCategories());
  const neighborhoods = useItem([cityId, categoryId], () => listEventNeighborhoods({ cityId, categoryId }));
  const list = usePagedList([cityId, categoryId, neighborhoodId], {
    // Events that are over leave the list.
    loadRows: (offset, limit) => listCityEvents({ cityId, categoryId, neighborhoodId, offset, limit }),
    pageSize: EVENTS_PAGE_SIZE,
  });
  const { reload } = list;
  // In the morning it would be yesterday's, also where an event's page lies above it.
  useEffect(() => onReturn(reload, A_WHILE_MS), [reload]);
  const { rows, grouped, days } = useMemo(() => arrangeEvents(list.items, when), [list.items, when]);

  // The date filter works on the phone, so its first match may lie on a later page.
  const isLookingFurther = rows.length === 0 && list.hasMore && !list.error;
  useEffect(() => {
    if (isLookingFurther && !list.loading) void list.loadMore();
  });

  // A card that is drawn before the categories have come would keep its category's id for a name.
  const lacksNames = categories.status === 'loading';
  const isLoading = lacksNames || isLookingFurther || list.loading !== null;
  return {
    filter,
    setFilter,
    grouped,
    /** Those that the person asks for. */
    days,
    list: { ...list, items: lacksNames ? [] : rows },
    /** What stands in the list's place while it has no rows. */
    emptyStatus: isLoading ? 'loading' : list.error ? 'failed' : 'empty',
    categories: categories.item ?? [],
    neighborhoods: neighborhoods.item ?? [],
    reloadChoices: () => Promise.all([categories.reload(), neighborhoods.reload()]),
  } as const;
}
