import { useText } from '@/design/texts/rentals';
import { unlockRentalContact } from '@/lib/api/rentals/unlocks';
import { showAlert } from '@/platform/alert';
import { useUnlock } from '@/shared/credits/useUnlock';
import { useOfferVerification } from '@/shared/gates/useLevels';
import type { RentalPage } from './useRentalPage';

export function useRentalUnlock({ item, levels, availability, reload, requireSignIn }: RentalPage) {
  const t = useText();
  const offerVerification = useOfferVerification();
  // Nobody should pay first and learn then what the chat with the owner still waits for.
  const hurdles: string[] = [];
  if (!availability.available) hurdles.push(t('rd_taken_now'));
  else if (!levels.meets('request')) hurdles.push(t('rd_unlock_then_verify', { level: levels.needed.request }));
  if (!item.owner_may_read) hurdles.push(t('rd_owner_unverified'));
  const price = t('x2_rental_detail_pay_nc_for_the_full', { unlockCostCredits: item.unlock_price_nc });
  const unlock = useUnlock({
    costNc: item.unlock_price_nc,
    title: t('rd_unlock_details'),
    question: [...hurdles, price].join('\n\n'),
    payLabel: t('x_rental_detail_pay_unlock'),
    pay: (maxFeeNc) => unlockRentalContact({ rentalItemId: item.id, maxFeeNc }),
    onRefused: reload,
    async onPaid() {
      const arrived = await reload();
      if (arrived) showAlert(t('rd_unlocked'), t('rd_unlocked_30d'));
      return arrived;
    },
  });

  function start() {
    if (!requireSignIn()) return;
    if (levels.meets('unlock')) void unlock.start();
    else void offerVerification(t('rd_l1_needed', { level: levels.needed.unlock }));
  }

  return { ...unlock, start, hurdles };
}
