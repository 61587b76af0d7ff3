import { Children, createContext, isValidElement, type ReactNode, useContext, useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { useCity } from '@/state/CityProvider';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { useWrite } from '../../kit/useWrite';
import { useSentCase } from '../../shell/sentCase';

const PageBusy = createContext({ isBusy: false, setBusy(_isBusy: boolean) {} });

/**
 * A module's page works on the city that the app has selected, not on the console's scope, or on that of the case to which
 * the review queue has sent the admin. `why` says which.
 */
export function useModuleCity() {
  const sent = useSentCase();
  const { selectedCity } = useCity();
  if (sent?.cityId) return { id: sent.cityId, name: sent.cityName ?? sent.cityId, why: 'as in the case' };
  return selectedCity && { id: selectedCity.id, name: selectedCity.name, why: 'as chosen on Home' };
}
export const useSelectedCityId = (): string | null => useModuleCity()?.id ?? null;

type Props = {
  /** Stands on top while the app has no city. */
  noCity?: string;
  /**
   * A part to which the admin can be sent has the target's `tool` as its key, "items" for a case that has none, several
   * with blanks between. It then stands first.
   */
  children: ReactNode;
};

const isAskedFor = (part: ReactNode, tool: string) =>
  isValidElement(part) && (part.key ?? '').replace('.$', '').split(' ').includes(tool);

/** The cards of one module. They share one busy flag, so that only one write runs at a time. */
export function ModulePage({ noCity, children }: Props) {
  const [isBusy, setBusy] = useState(false);
  const cityId = useSelectedCityId();
  const sent = useSentCase();
  const parts = Children.toArray(children);
  const first = parts.filter((part) => sent && isAskedFor(part, sent.tool ?? 'items'));
  return (
    <PageBusy.Provider value={{ isBusy, setBusy }}>
      <Stack gap={S.md}>
        {noCity && !cityId ? (
          <Card>
            <AdminText>{noCity}</AdminText>
            <AdminText look="meta">That is the header of Home. The city scope above changes nothing here.</AdminText>
          </Card>
        ) : null}
        {first}
        {parts.filter((part) => !first.includes(part))}
      </Stack>
    </PageBusy.Provider>
  );
}

/** `useWrite` that sets and heeds the page's flag. `busy` speaks of any write of the page, `isRunning` of this one. */
export function usePageWrite<Args extends unknown[]>(...[write, options]: Parameters<typeof useWrite<Args>>) {
  const page = useContext(PageBusy);
  const own = useWrite(async (...args: Args) => {
    page.setBusy(true);
    try {
      return await write(...args);
    } finally {
      page.setBusy(false);
    }
  }, options);
  return {
    run: async (...args: Args) => !page.isBusy && own.run(...args),
    busy: page.isBusy || own.busy,
    isRunning: own.busy,
  };
}
