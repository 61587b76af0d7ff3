import { useEffect } from 'react';
import { generateUuid } from '@/lib/analytics';
import { listMyRentalDisputes } from '@/lib/api/rentals/disputes';
import type { RentalRequest } from '@/lib/api/rentals/records';
import {
  listActiveEnriched,
  listMyIncomingEnriched,
  listMyRequestsEnriched,
  onRentalRequestChange,
} from '@/lib/api/rentals/requestLists';
import { useItem } from '@/lib/loading/useItem';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';
import { disputeAwaitsMyReply, isLiveDispute } from '@/shared/deals/disputes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { isOut } from './requestFacts';

export type ManagementTab = 'requests' | 'incoming' | 'active' | 'disputes';

/** A person's requests on both sides, and their disputes. Each list that fails to reload keeps its rows. */
export function useMyRentals(uid: string) {
  const lists = {
    requests: useItem([uid, 'requests'], () => listMyRequestsEnriched()),
    incoming: useItem([uid, 'incoming'], () => listMyIncomingEnriched()),
    active: useItem([uid, 'active'], () => listActiveEnriched()),
    disputes: useItem([uid, 'disputes'], () => listMyRentalDisputes()),
  };
  const { reload } = useSteadyActions({ reload: () => Promise.all(Object.values(lists).map((list) => list.reload())) });
  useReloadOnReturn({ reload });
  useEffect(() => onRentalRequestChange(`mgmt-${uid}-${generateUuid()}`, () => void reload()), [uid, reload]);

  const disputes = lists.disputes.item ?? [];
  const rows = [lists.requests, lists.incoming, lists.active].flatMap((list) => list.item ?? []);

  /** Both sides may have filed one: the one that waits for the reader comes first. */
  function disputeOf(request: RentalRequest) {
    const own = isOut(request) ? disputes.filter((dispute) => dispute.request_id === request.id) : [];
    return own.find((dispute) => disputeAwaitsMyReply(dispute, uid)) ?? own.find(isLiveDispute);
  }

  return {
    ...{ lists, rows, reload, disputeOf },
    awaitingMyReply: disputes.filter((dispute) => disputeAwaitsMyReply(dispute, uid)).length,
    counts: {
      requests: lists.requests.item?.length ?? 0,
      incoming: lists.incoming.item?.filter(({ status }) => status === 'pending').length ?? 0,
      active: lists.active.item?.length ?? 0,
      disputes: disputes.filter(isLiveDispute).length,
    },
  };
}
