/*
 * Fits the shared unlock flow to one place: it supplies the price, the texts, the paying call and
 * what follows a payment or a refusal. After a payment the page is read again first, and then a
 * message offers the way to the contacts. A place that isn't live gets a reason for being closed
 * instead of null.
 */
import { useText } from '@/design/texts/discover';
import { unlockPlace } from '@/lib/api/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { showAlert } from '@/platform/alert';
import { useUnlock } from '@/shared/credits/useUnlock';

type Page = { reload(): Promise<boolean>; showContacts(): void };

export function usePlaceUnlock(place: DiscoverPlace, { reload, showContacts }: Page) {
  const t = useText();
  const fee = place.unlockFeeNc;

  /** Brings the contacts that have been paid for. */
  async function collect() {
    // The message waits for the reload, as its button leads to contacts that the page must hold by
    // then. If the reload reports false, no success is announced, and the flow gets that false as
    // the result.
    const arrived = await reload();
    const seeThem = { text: t('ok'), onPress: showContacts };
    if (arrived) showAlert(t('success'), t('dd_unlock_success'), [seeThem]);
    return arrived;
  }

  return useUnlock({
    costNc: fee,
    closedBecause: place.status === 'live' ? null : t('dd_unlock_in_review'),
    title: t('dd_unlock_title'),
    question: t('dd_unlock_confirm', { fee }),
    payLabel: t('upx_pay', { cost: fee }),
    // The limit on the fee comes from the unlock flow as an argument and isn't read from the place
    // again here.
    pay: (maxFeeNc) => unlockPlace({ placeId: place.id, maxFeeNc }),
    onRefused: reload,
    onPaid: collect,
  });
}
