import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { getWithdrawQuota } from '@/lib/api/inrWithdraw';
import { useAction } from '@/lib/loading/useAction';
import { useWalletNavigation } from '../useWalletNavigation';
import { limitsOf } from '../withdraw/amounts';
import { type OpenGate, useOpenGate } from '../withdraw/useOpenGate';
import { useWithdrawQuota } from '../withdraw/useWithdrawQuota';
import { evaluateWithdrawGate, type WithdrawGateResult } from '../withdraw/withdrawGate';

/** Opens the withdrawal screen, or the sheet that says what is in the way. */
export function useWithdrawAction() {
  const navigation = useWalletNavigation();
  const { lang } = useLanguage();
  const openGate = useOpenGate();
  const last = useWithdrawQuota();
  const [gate, setGate] = useState<WithdrawGateResult | null>(null);

  const { run, busy } = useAction(async () => {
    const fresh = await getWithdrawQuota().catch(() => null);
    const quota = fresh?.ok ? fresh : last.item;
    const outcome = evaluateWithdrawGate(quota, null, lang);
    if (outcome.blocking) setGate(outcome);
    else navigation.navigate('WithdrawRequest', { quota, redemptionPercent: limitsOf(quota).redemption_percent });
  });

  const onAction: OpenGate = (screen, params) => {
    setGate(null);
    openGate(screen, params);
  };
  return {
    run: () => void run(),
    busy,
    sheet: { visible: gate !== null, gate, onClose: () => setGate(null), onAction },
  };
}
