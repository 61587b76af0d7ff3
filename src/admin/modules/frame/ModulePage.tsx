import { createContext, type ReactNode, useContext, useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { useCity } from '@/state/CityProvider';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { useWrite } from '../../kit/useWrite';
import { RecountReview } from '../../shell/useReviewBadge';

const PageBusy = createContext({ isBusy: false, setBusy(_isBusy: boolean) {} });

/** A module's page works on the city that the app has selected, not on the console's scope. */
export const useSelectedCityId = (): string | null => useCity().selectedCity?.id ?? null;

type Props = {
  /** Stands on top while the app has no city. */
  noCity?: string;
  children: ReactNode;
};

/** The cards of one module. They share one busy flag, so that only one write runs at a time. */
export function ModulePage({ noCity, children }: Props) {
  const [isBusy, setBusy] = useState(false);
  const cityId = useSelectedCityId();
  return (
    <PageBusy.Provider value={{ isBusy, setBusy }}>
      <Stack gap={S.md}>
        {noCity && !cityId ? (
          <Card>
            <AdminText>{noCity}</AdminText>
            <AdminText look="meta">That is the header of Home. The city scope above changes nothing here.</AdminText>
          </Card>
        ) : null}
        {children}
      </Stack>
    </PageBusy.Provider>
  );
}

/** `useWrite` that sets and heeds the page's flag. `busy` speaks of any write of the page, `isRunning` of this one. */
export function usePageWrite<Args extends unknown[]>(...[write, options]: Parameters<typeof useWrite<Args>>) {
  const page = useContext(PageBusy);
  const recountReview = useContext(RecountReview);
  const own = useWrite(async (...args: Args) => {
    page.setBusy(true);
    try {
      return await write(...args);
    } finally {
      page.setBusy(false);
      // Also after a refusal: another admin may have decided it first.
      recountReview();
    }
  }, options);
  return {
    run: async (...args: Args) => !page.isBusy && own.run(...args),
    busy: page.isBusy || own.busy,
    isRunning: own.busy,
  };
}
