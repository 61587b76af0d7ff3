import { useEffect } from 'react';
import { generateUuid } from '@/lib/analytics';
import { listMyRentalDisputes } from '@/lib/api/rentals/disputes';
import {
  countMyRentals,
  listActiveEnriched,
  listMyIncomingEnriched,
  listMyRequestsEnriched,
  onRentalRequestChange,
} from '@/lib/api/rentals/requestLists';
import { useItem } from '@/lib/loading/useItem';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';
import { useOpenedTabs, useTabList } from '@/shared/deals/useTabLists';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

export type ManagementTab = 'requests' | 'incoming' | 'active' | 'disputes';

/** A person's requests on both sides and their disputes, and how many there are. */
export function useMyRentals(uid: string, tab: ManagementTab) {
  const opened = useOpenedTabs(tab);
  const at = (of: ManagementTab) => [[uid, of], opened.includes(of)] as const;
  const lists = {
    requests: useTabList(...at('requests'), listMyRequestsEnriched),
    incoming: useTabList(...at('incoming'), listMyIncomingEnriched),
    active: useTabList(...at('active'), listActiveEnriched),
    disputes: useTabList(...at('disputes'), listMyRentalDisputes),
  };
  const counts = useItem([uid], countMyRentals);
  const { reload } = useSteadyActions({
    reload: () => Promise.all([counts.reload(), ...opened.map((of) => lists[of].reload())]),
  });
  useReloadOnReturn({ reload });
  useEffect(() => onRentalRequestChange(`mgmt-${uid}-${generateUuid()}`, () => void reload()), [uid, reload]);
  /** The person has pulled the shown list down. */
  const refresh = () => void Promise.all([counts.reload(), lists[tab].refresh()]);
  return { lists, counts: counts.item, reload, refresh };
}
