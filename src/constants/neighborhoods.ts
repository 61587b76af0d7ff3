/**
 * Lists the neighbourhoods built into the app by city id, and looks up their labels and checks
 * membership. Both go through `find`, which needs an exact match of city and neighbourhood, so a
 * neighbourhood under the wrong city counts as unknown. A missing or unlisted city gives an empty
 * list, not an error.
 */
export type NeighborhoodOption = { id: string; label: string };

/** What the app knows without its backend. */
export const NEIGHBORHOODS_BY_CITY: Record<string, NeighborhoodOption[]> = {
  prayagraj: [
    { id: 'civil_lines', label: 'Civil Lines' },
    { id: 'mumfordganj', label: 'Mumfordganj' },
    { id: 'kareli', label: 'Kareli' },
    { id: 'george_town', label: 'George Town' },
  ],
};

type Id = string | null | undefined;

export const getNeighborhoodsForCity = (cityId: Id): NeighborhoodOption[] => NEIGHBORHOODS_BY_CITY[cityId ?? ''] ?? [];

const find = (cityId: Id, neighborhoodId: Id) =>
  getNeighborhoodsForCity(cityId).find(({ id }) => id === neighborhoodId);

/** The id itself where the name isn't known. */
export const getNeighborhoodLabel = (cityId: Id, neighborhoodId: Id): string =>
  cityId ? (find(cityId, neighborhoodId)?.label ?? neighborhoodId ?? '') : '';

/**
 * Knows only the built-in lists: for a city without one the answer is false whatever the
 * neighbourhood.
 */
export const isValidNeighborhoodForCity = (cityId: Id, neighborhoodId: Id): boolean =>
  find(cityId, neighborhoodId) !== undefined;
