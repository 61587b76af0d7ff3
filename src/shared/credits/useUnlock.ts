import { useReducer, useRef, useState } from 'react';
import { shortfall } from '@/design/detail/UnlockPanel';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/common';
import { showAlert } from '@/platform/alert';
import { useNcBalance } from './useNcBalance';
import { useTopUpAndReturn } from './useTopUpAndReturn';

type Offer = {
  costNc: number;
  /** What is asked before anything is charged. */
  title: string;
  question: string;
  payLabel: string;
  /** Charges the person. The backend answers a repeat with what it has opened already. */
  pay(): Promise<{ ok: boolean }>;
  /** Brings what has been paid for onto the screen. */
  onPaid(): Promise<unknown>;
};

/** The way from a locked contact to an open one: price, credits, top-up and return, and one payment for many presses. */
export function useUnlock({ costNc, title, question, payLabel, pay, onPaid }: Offer) {
  const { lang } = useLanguage();
  const [returns, countReturn] = useReducer((count: number) => count + 1, 0);
  const { balance, reload } = useNcBalance({ refreshKey: returns });
  const getCredits = useTopUpAndReturn(countReturn);
  const [busy, setBusy] = useState(false);
  const running = useRef(false);

  async function start() {
    if (running.current) return;
    running.current = true;
    try {
      if (shortfall(costNc, balance) > 0) await offerCredits();
      else if (await ask({ title, message: question, yes: payLabel })) await buy();
    } finally {
      running.current = false;
      setBusy(false);
    }
  }

  async function offerCredits() {
    const message = atf('upx_short_body', lang, { cost: costNc, balance: balance ?? 0 });
    const yes = atf('upx_get_more_nc', lang, { short: shortfall(costNc, balance) });
    if (await ask({ title: at('upx_short_title', lang), message, yes })) getCredits();
  }

  async function buy() {
    setBusy(true);
    const { ok } = await pay().catch((error) => {
      console.warn('Error unlocking:', error);
      return { ok: false };
    });
    if (ok) return onPaid();
    showAlert(at('error', lang), at('error_unlock', lang));
    // Perhaps the credits were spent elsewhere.
    void reload();
  }

  return { start, busy, balance, getCredits };
}
