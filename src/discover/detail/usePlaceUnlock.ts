import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/texts/discover';
import { type DiscoverPlace, unlockPlace } from '@/lib/api/discover';
import { showAlert } from '@/platform/alert';
import { useUnlock } from '@/shared/credits/useUnlock';

export type PlaceUnlock = ReturnType<typeof usePlaceUnlock>;

type Page = { reload(): Promise<boolean>; showContacts(): void };

export function usePlaceUnlock(place: DiscoverPlace, { reload, showContacts }: Page) {
  const { lang } = useLanguage();
  const fee = place.unlockFeeNc;
  const [isOwed, setIsOwed] = useState(false);

  /** Brings the contacts that have been paid for. */
  async function collect() {
    const arrived = await reload();
    setIsOwed(!arrived);
    const seeThem = { text: at('ok', lang), onPress: showContacts };
    if (arrived) showAlert(at('success', lang), at('dd_unlock_success', lang), [seeThem]);
  }

  const unlock = useUnlock({
    costNc: fee,
    title: at('dd_unlock_title', lang),
    question: atf('dd_unlock_confirm', lang, { fee }),
    payLabel: atf('dd_unlock_btn', lang, { fee }),
    pay: () => unlockPlace({ placeId: place.id }),
    onPaid: collect,
  });
  const closedBecause = place.status === 'live' ? null : at('dd_unlock_in_review', lang);
  const explain = () => showAlert(at('dd_unlock_title', lang), closedBecause ?? '');
  return {
    ...unlock,
    start: closedBecause ? explain : isOwed ? collect : unlock.start,
    closedBecause,
    isOwed,
    collect,
  };
}
