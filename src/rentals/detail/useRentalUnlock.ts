import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { unlockRentalContact } from '@/lib/api/rentals/unlocks';
import { showAlert } from '@/platform/alert';
import { useUnlock } from '@/shared/credits/useUnlock';
import { useOfferVerification } from '@/shared/gates/useLevels';
import { hasDetails, unlockPromises } from './unlockPromises';
import type { RentalPage } from './useRentalPage';

/** The way to what a listing keeps back, and what it opens to this reader today. */
export function useRentalUnlock({ item, levels, availability, reload, requireSignIn }: RentalPage) {
  const t = useText();
  const { lang } = useLanguage();
  const offerVerification = useOfferVerification();
  // Nobody should pay first and learn then what the chat with the owner still waits for.
  const hurdles: string[] = [];
  if (!availability.available) hurdles.push(t('rd_taken_now'));
  else if (!levels.meets('request')) hurdles.push(t('rd_unlock_then_verify', { level: levels.needed.request }));
  if (!item.owner_may_read) hurdles.push(t('rd_owner_unverified'));
  const promisesWith = (hasChat: boolean) => unlockPromises(item, lang, { level: levels.needed.contact, hasChat });
  const isChatOnly = !hasDetails(item);
  const title = t(isChatOnly ? 'rd_unlock_chat' : 'rd_unlock_full');
  const price = t(isChatOnly ? 'rd_pay_for_chat' : 'x2_rental_detail_pay_nc_for_the_full', {
    unlockCostCredits: item.unlock_price_nc,
  });
  const unlock = useUnlock({
    costNc: item.unlock_price_nc,
    title: isChatOnly ? title : t('rd_unlock_details'),
    question: [...hurdles, price].join('\n\n'),
    payLabel: t('x_rental_detail_pay_unlock'),
    pay: (maxFeeNc) => unlockRentalContact({ rentalItemId: item.id, maxFeeNc }),
    onRefused: reload,
    async onPaid() {
      const arrived = await reload();
      if (arrived)
        showAlert(
          t(isChatOnly ? 'rd_chat_open' : 'rd_unlocked'),
          t(isChatOnly ? 'rd_chat_open_30d' : 'rd_unlocked_30d'),
        );
      return arrived;
    },
  });

  function start() {
    if (!requireSignIn()) return;
    if (levels.meets('unlock')) void unlock.start();
    else void offerVerification(t('rd_l1_needed', { level: levels.needed.unlock }));
  }

  return {
    ...unlock,
    start,
    title,
    hurdles,
    promises: promisesWith(hurdles.length === 0),
    opensNothing: promisesWith(availability.available && item.owner_may_read).length === 0,
  };
}
