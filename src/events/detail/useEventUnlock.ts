import { useState } from 'react';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { checkEventUnlock, getEventUnlockFee, unlockEventContact } from '@/lib/api/events/takingPart';
import { useItem } from '@/lib/loading/useItem';
import { useUnlock } from '@/shared/credits/useUnlock';
import { useAuth } from '@/state/AuthProvider';

/** Offered until the real fee is known. The backend never charges more than was shown. */
const USUAL_FEE_NC = 1;

export function useEventUnlock({ id, status }: CityEvent, reloadEvent: () => Promise<boolean>) {
  const t = useText();
  const price = useItem(id, () => getEventUnlockFee(id));
  const earlier = useItem([id, useAuth().user?.id], () => checkEventUnlock(id));
  const [hasPaidNow, setHasPaidNow] = useState(false);
  const fee = price.item ?? USUAL_FEE_NC;

  function collect() {
    setHasPaidNow(true);
    return reloadEvent();
  }

  const unlock = useUnlock({
    costNc: fee,
    closedBecause: status === 'live' ? null : t('ed_unlock_only_live'),
    title: t('ed_unlock_title'),
    question: t(fee === 0 ? 'ed_unlock_free_body' : 'ed_unlock_body', { fee }),
    payLabel: fee === 0 ? t('ed_unlock_free') : `${t('ed_pay_nc')} ${fee}`,
    pay: (maxFeeNc) => unlockEventContact(id, maxFeeNc),
    onPaid: collect,
    onRefused: () => Promise.all([price.reload(), reloadEvent()]),
  });
  return { ...unlock, paid: hasPaidNow || earlier.item?.unlocked === true };
}
