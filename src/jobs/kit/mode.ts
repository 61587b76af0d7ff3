import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useCity } from '@/state/CityProvider';

export type JobMode = 'WORK' | 'HIRE';

/** A route's mode in each of its spellings. Anything but "HIRE" means work. */
export const modeOf = (mode?: string | null) =>
  mode === 'HIRE'
    ? ({ mode: 'HIRE', isHire: true, side: 'hire', sought: 'workers', boardSide: 'need_help' } as const)
    : ({ mode: 'WORK', isHire: false, side: 'work', sought: 'jobs', boardSide: 'want_work' } as const);

/** A route's parameters, with the selected city where they name none. */
export function useJobsRoute<Name extends keyof RootRoutes>() {
  const params = (useRoute<RouteProp<RootRoutes, Name>>().params ?? {}) as Partial<NonNullable<RootRoutes[Name]>> & {
    cityId?: string;
  };
  const { selectedCity } = useCity();
  return { ...params, cityId: params.cityId ?? selectedCity?.id };
}
