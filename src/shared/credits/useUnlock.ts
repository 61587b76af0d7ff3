import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { shortfall } from '@/design/detail/UnlockPanel';
import { showFailure } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/common';
import { refusal, safeErr } from '@/lib/api/result';
import { showAlert } from '@/platform/alert';
import { isOnline } from '@/platform/network';
import { changedPrice } from './changedPrice';
import { newPriceQuestion } from './payAgreed';
import { useNcBalance } from './useNcBalance';

/** What a module hands on may have a `start` that first looks at something else, such as the person's level. */
export type Unlock = Omit<ReturnType<typeof useUnlock>, 'start'> & { start(): unknown };

type Offer = {
  /** Null while nobody can tell. */
  costNc: number | null;
  /** Why it can't be opened now, which a press then says. */
  closedBecause?: string | null;
  /** What is asked before anything is charged. Without a question the first press pays. */
  title?: string;
  question?: string;
  payLabel?: string;
  /** Charges the person at most the price they have agreed to. The backend answers a repeat with what it has opened. */
  pay(maxFeeNc: number): Promise<{ ok?: boolean; error?: string }>;
  /** Loads what has been paid for, and returns false if that fails. */
  onPaid(): Promise<unknown>;
  /** Reads the item again: its price or its state may no longer be what the screen shows. */
  onRefused?(): unknown;
};

/** The way from a locked contact to an open one: price, credits, top-up and return, and one payment for many presses. */
export function useUnlock(offered: Offer) {
  const { costNc, closedBecause = null, title = '', question, payLabel = '', pay, onPaid, onRefused } = offered;
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { balance, reload } = useNcBalance();
  const getCredits = () => navigation.navigate('BuyCredits');
  const [busy, setBusy] = useState(false);
  /** Paid for, but not on the screen: `start` then only loads again. */
  const [isOwed, setIsOwed] = useState(false);
  const running = useRef(false);

  async function start() {
    if (running.current) return;
    running.current = true;
    try {
      if (isOwed) await collect();
      else if (closedBecause || costNc === null)
        showAlert(title || at('upx_unlock_the_full_details', lang), closedBecause ?? at('upx_price_unavailable', lang));
      else await offer(costNc, question ? { title, message: question, yes: payLabel } : undefined);
    } finally {
      running.current = false;
      setBusy(false);
    }
  }

  async function collect() {
    setIsOwed((await onPaid()) === false);
  }

  async function offer(cost: number, words?: Parameters<typeof ask>[0]) {
    if (shortfall(cost, balance) > 0) await offerCredits(cost);
    else if (!words || (await ask(words))) await buy(cost);
  }

  async function offerCredits(cost: number) {
    const message = atf('upx_short_body', lang, { cost, balance: balance ?? 0 });
    const yes = atf('upx_get_more_nc', lang, { short: shortfall(cost, balance) });
    if (await ask({ title: at('upx_short_title', lang), message, yes })) getCredits();
  }

  async function buy(agreed: number): Promise<unknown> {
    setBusy(true);
    const send = () => pay(agreed).catch((error) => refusal(safeErr(error)));
    let reply = await send();
    // Perhaps only the answer got lost, and a repeat costs nothing.
    if (!reply.ok && isOffline(reply.error) && (await isOnline())) reply = await send();
    if (reply.ok) return collect();
    setBusy(false);
    onRefused?.();
    // Perhaps the credits were spent elsewhere.
    void reload();

    const cost = changedPrice(reply);
    if (cost === null) return showFailure(at('error', lang), reply.error, lang, at('error_unlock', lang));
    return offer(cost, newPriceQuestion(cost, agreed));
  }

  return { start, busy, isOwed, costNc, closedBecause, balance, getCredits };
}
