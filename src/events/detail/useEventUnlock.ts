import { useState } from 'react';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { checkEventUnlock, getEventUnlockFee, unlockEventContact } from '@/lib/api/events/takingPart';
import { useItem } from '@/lib/loading/useItem';
import { usePrice } from '@/shared/credits/usePrice';
import { useUnlock } from '@/shared/credits/useUnlock';
import { useAuth } from '@/state/AuthProvider';

export function useEventUnlock({ id, status }: CityEvent, reloadEvent: () => Promise<boolean>) {
  const t = useText();
  const price = usePrice(id, () => getEventUnlockFee(id));
  const earlier = useItem([id, useAuth().user?.id], () => checkEventUnlock(id));
  const [hasPaidNow, setHasPaidNow] = useState(false);
  const { fee } = price;

  function collect() {
    setHasPaidNow(true);
    return reloadEvent();
  }

  const unlock = useUnlock({
    costNc: fee,
    closedBecause: status === 'live' ? null : t('ed_unlock_only_live'),
    title: t('ed_unlock_title'),
    question: t(fee === 0 ? 'ed_unlock_free_body' : 'ed_unlock_body', { fee: fee ?? '…' }),
    payLabel: fee === 0 ? t('ed_unlock_free') : t('upx_pay', { cost: fee ?? '…' }),
    pay: (maxFeeNc) => unlockEventContact(id, maxFeeNc),
    onPaid: collect,
    onRefused: () => Promise.all([price.reload(), reloadEvent()]),
  });
  return { ...unlock, paid: hasPaidNow || earlier.item?.unlocked === true };
}
