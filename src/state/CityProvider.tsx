/*
 * Makes one city store per provider, runs it while mounted and gives its state to the tree. The
 * hook throws where no provider stands above it.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { type CityContextValue, createCityStore } from './cityStore';

const City = createContext<CityContextValue | null>(null);

export function CityProvider({ children }: PropsWithChildren) {
  const [store] = useState(createCityStore);
  useEffect(() => store.start(), [store]);
  return <City value={useSyncExternalStore(store.subscribe, store.get)}>{children}</City>;
}

export function useCity() {
  const city = useContext(City);
  if (!city) throw new Error('useCity must be used inside <CityProvider>');
  return city;
}
