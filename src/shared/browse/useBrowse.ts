import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { cityName } from '@/lib/api/city';
import { useSettled } from '@/lib/loading/useSettled';
import { useCity } from '@/state/CityProvider';

const SHORTEST_SEARCH = 2;
const SEARCH_AFTER_MS = 400;

export type Browse<Filters extends object = object, Sort extends string = string> = ReturnType<
  typeof useBrowse<Filters, Sort>
>;

/** What somebody asks of a module's list: the city, search words, filters and an order. Another city clears the filters. */
export function useBrowse<Filters extends object, Sort extends string>(noFilters: Filters, usualSort: Sort) {
  const t = useText();
  const { lang } = useLanguage();
  const { selectedCity, hydrating } = useCity();
  const [filters, setFilters] = useState(noFilters);
  const [sort, setSort] = useState(usualSort);
  const [query, setQuery] = useState('');
  const [isTyping, setTyping] = useState(false);
  const typed = query.trim().length >= SHORTEST_SEARCH ? query.trim() : '';
  const words = useSettled(typed, SEARCH_AFTER_MS);

  const cityId = selectedCity?.id;
  const [filteredCity, setFilteredCity] = useState(cityId);
  if (cityId !== filteredCity) {
    setFilteredCity(cityId);
    setFilters(noFilters);
  }

  return {
    cityId,
    city: selectedCity ? cityName(selectedCity, lang) : t('your_city'),
    hasNoCity: !selectedCity && !hydrating,

    query,
    setQuery,
    /** For the field in which somebody searches. */
    field: {
      value: query,
      onChangeText: setQuery,
      onFocus: () => setTyping(true),
      onBlur: () => setTyping(false),
    },
    /** What to search for, once the person has stopped typing; empty while that is too short. */
    words,
    isSearching: typed !== '',
    isTyping,

    filters,
    filter(change: Partial<Filters>) {
      setFilters((last) => ({ ...last, ...change }));
    },
    isFiltered: JSON.stringify(filters) !== JSON.stringify(noFilters),
    sort,
    sortBy(order: Sort) {
      setSort(order);
    },
    isSorted: sort !== usualSort,
    clear() {
      setFilters(noFilters);
      setSort(usualSort);
    },
  };
}
