import { useEffect, useState, useSyncExternalStore } from 'react';
import type { TypedWords } from '@/design/basics/SearchField';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { cityName } from '@/lib/api/city';
import { createListeners } from '@/lib/listeners';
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
  const [typed] = useState(createTypedWords);
  const [isTyping, setTyping] = useState(false);
  const words = useWordsToFind(typed);

  const cityId = selectedCity?.id;
  const [filteredCity, setFilteredCity] = useState(cityId);
  if (cityId !== filteredCity) {
    setFilteredCity(cityId);
    setFilters(noFilters);
  }

  const chosenCity = selectedCity ? cityName(selectedCity, lang) : undefined;

  return {
    cityId,
    /** For a line of its own. */
    chosenCity,
    /** For the middle of a sentence. */
    city: chosenCity ?? t('your_city'),
    hasNoCity: !selectedCity && !hydrating,

    setQuery: typed.set,
    /** Something stands in the field, even if it is too short to search for. */
    hasQuery: useSyncExternalStore(typed.subscribe, () => typed.get().trim() !== ''),
    /** For the field in which somebody searches. */
    field: {
      typed,
      onFocus: () => setTyping(true),
      onBlur: () => setTyping(false),
    },
    /** What to search for, once the person has stopped typing; empty while that is too short. */
    words,
    isSearching: useSyncExternalStore(typed.subscribe, () => toFind(typed) !== ''),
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

function createTypedWords(): TypedWords {
  const { subscribe, tell } = createListeners();
  let words = '';
  return {
    subscribe,
    get: () => words,
    set(next) {
      words = next;
      tell();
    },
  };
}

function toFind(typed: TypedWords): string {
  const words = typed.get().trim();
  return words.length >= SHORTEST_SEARCH ? words : '';
}

function useWordsToFind(typed: TypedWords): string {
  const [words, setWords] = useState('');
  useEffect(() => {
    let settling: ReturnType<typeof setTimeout>;
    const stop = typed.subscribe(() => {
      clearTimeout(settling);
      settling = setTimeout(() => setWords(toFind(typed)), SEARCH_AFTER_MS);
    });
    return () => {
      stop();
      clearTimeout(settling);
    };
  }, [typed]);
  return words;
}
