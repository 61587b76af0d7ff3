/*
 * Holds the chosen country, state and city, the three lists to choose from, and what was typed to
 * search them. Each list loads from the choice above it, and picking a level clears the levels
 * below, so a state or city can't be left over from another parent. The picked city is also
 * reported to the caller.
 */
import { useState } from 'react';
import { fetchCitiesByState, fetchCountries, fetchStatesByCountry } from '@/lib/api/onboarding';
import type { CityRow } from '@/lib/api/pincodeLookup';
import { useItem } from '@/lib/loading/useItem';

export type Named = { id: string; name: string; name_hi?: string | null };
export type CityChoice = ReturnType<typeof useCityChoice>;

const DEFAULT_COUNTRY = 'IN';
const NO_QUERIES = { country: '', state: '', city: '' };

/** Country, state and city, each list depending on the choice before it. All of it outlasts the closing of the panel. */
export function useCityChoice(isOpen: boolean, onCitySelected?: (city: CityRow) => void) {
  const [country, setCountry] = useState<Named>();
  const [state, setState] = useState<Named>();
  const [city, setCity] = useState<CityRow>();
  const [isChangingCountry, setChangingCountry] = useState(false);
  const [queries, setQueries] = useState(NO_QUERIES);
  // Part of each list's key, so raising it asks again for whichever lists can be loaded.
  const [retries, setRetries] = useState(0);

  // With null there is nothing to fetch: the countries wait for the panel to open, the states for
  // a country, and the cities for both.
  const countries = useItem(retries, isOpen ? fetchCountries : null);
  const states = useItem([country?.id, retries], country ? () => fetchStatesByCountry(country.id) : null);
  const cities = useItem(
    [country?.id, state?.id, retries],
    country && state ? () => fetchCitiesByState(country.id, state.id) : null,
  );

  const usual = countries.item?.find(({ id, iso2 }) => id === DEFAULT_COUNTRY || iso2 === DEFAULT_COUNTRY);
  // Set during render, which React allows for a component's own state and answers with an
  // immediate new render. The `!country` guard ends the loop and keeps a later pick from being
  // overwritten. If the list has no such country, none is set and the person has to pick.
  if (usual && !country) setCountry(usual);

  return {
    country,
    state,
    city,
    countries,
    states,
    cities,
    queries,
    isChangingCountry,
    search: (list: keyof typeof queries, query: string) => setQueries({ ...queries, [list]: query }),
    retry: () => setRetries(retries + 1),
    changeCountry: () => setChangingCountry(true),
    pickCountry(picked: Named) {
      setCountry(picked);
      setState(undefined);
      setCity(undefined);
      // The state and city queries belonged to the old country's lists; left in place, they would
      // filter the new ones.
      setQueries({ ...NO_QUERIES, country: queries.country });
      setChangingCountry(false);
    },
    pickState(picked: Named) {
      setState(picked);
      setCity(undefined);
      setQueries({ ...queries, city: '' });
    },
    // The one place that calls `onCitySelected`; clearing the city in the other two picks isn't
    // reported.
    pickCity(picked: CityRow) {
      setCity(picked);
      onCitySelected?.(picked);
    },
  };
}
