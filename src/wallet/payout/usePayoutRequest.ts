/*
 * Keeps the state of one payout request: the rate it goes out with, the reply when it succeeds,
 * and the words of a refusal.
 */
import { useState } from 'react';
import { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { findText, useText } from '@/design/texts/wallet';
import { generateUuid } from '@/lib/analytics';
import { createWithdrawRequest, type PayoutDestination, type WithdrawRequestResult } from '@/lib/api/inrWithdraw';
import { useAction } from '@/lib/loading/useAction';
import { formatNumber } from '@/lib/values/numbers';
import { splitAmount } from '../withdraw/amounts';

/** Sends the request at the rate that is shown. If the rate has changed, that one is shown and nothing is sent again. */
export function usePayoutRequest(amountInr: number, firstPercent?: number) {
  const t = useText();
  const { lang } = useLanguage();
  // Made once per mount and sent with each try, so a second try carries the same key as the first.
  const [formKey] = useState(generateUuid);
  // firstPercent counts on the first render only; later just a refusal that names a rate changes
  // it.
  const [percent, setPercent] = useState(firstPercent);
  const [result, setResult] = useState<WithdrawRequestResult | null>(null);
  const [refusal, setRefusal] = useState<string>();

  const { run, busy, failure } = useAction(
    async (destination: PayoutDestination) => {
      // An old refusal would otherwise stay on screen during the new try.
      setRefusal(undefined);
      const reply = await createWithdrawRequest({ ...destination, amountInr, shownPercent: percent, formKey });
      if (reply.ok) return setResult(reply);
      if (isOffline(reply)) return reply;
      const { redemption_percent: rate } = reply;
      if (rate) {
        setPercent(rate);
        return setRefusal(t('bdx_err_rate_changed', { rate, v: formatNumber(splitAmount(amountInr, rate).payoutInr) }));
      }
      // English readers get the backend's own message if there is one, others the text for the
      // code, or the general one where the code has no text.
      const ofCode = findText(`bdx_err_${reply.error}`, lang) ?? t('bdx_err_request_failed');
      setRefusal((lang === 'en' && reply.message) || ofCode);
    },
    { inline: true, failed: t('errx_submit') },
  );
  return { submit: run, busy, percent, result, clearResult: () => setResult(null), error: failure ?? refusal };
}
