import { Button } from '@/design/basics/Button';
import { Rows, Section } from '@/design/detail/detailKit';
import { Note } from '@/design/listings/listingKit';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { cancelSubscription, renewSubscription } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { payAgreed } from '@/shared/credits/payAgreed';
import type { Price } from '@/shared/credits/usePrice';
import { formatDay } from './formatDay';
import { useOwnerAction } from './useOwnerAction';

type Props = { place: DiscoverPlace; price: Price; onChange: () => Promise<unknown> };

/** What an owner pays for a listing month by month. */
export function Subscription({ place, price, onChange }: Props) {
  const t = useText();
  const { fee } = price;
  const cancelling = useOwnerAction(onChange, 'od_error_cancel');
  const renewing = useOwnerAction(onChange, 'od_error_renew');
  const { id: placeId, subscriptionActive: isPaid, autoRenew, subscriptionExpiresAt } = place;
  const date = formatDay(subscriptionExpiresAt);
  const unpaid = t(subscriptionExpiresAt ? 'od_sub_lapsed' : 'od_sub_none');

  async function cancel() {
    const isSure = await ask({
      title: t('od_cancel_sub'),
      message: t('od_cancel_sub_confirm'),
      yes: t('od_cancel_btn'),
      no: t('od_keep_btn'),
      isDestructive: true,
    });
    if (isSure) await cancelling.run(() => cancelSubscription({ placeId }), 'od_cancel_success');
  }

  async function renew() {
    const amount = fee ? `\n\nNC ${fee}` : '';
    const isSure = await ask({
      title: t('od_renew'),
      message: isPaid ? t('od_resume_confirm') : t('od_renew_confirm') + amount,
      yes: t('od_renew_btn'),
    });
    const done = isPaid ? 'od_resume_success' : 'od_renew_success';
    const send = (maxFeeNc: number) => renewSubscription({ placeId, maxFeeNc });
    // The month may have ended since it was shown: then the next one has its price.
    if (isSure) await renewing.run(() => (isPaid ? payAgreed(0, send) : price.pay(send)), done);
  }

  const renewLabel = fee && !isPaid ? `${t('od_renew_btn')} — NC ${fee}` : t('od_renew_btn');
  return (
    <Section title={t('od_subscription')}>
      <Rows
        rows={[
          {
            key: 'status',
            label: t('od_sub_status'),
            text: isPaid ? t(autoRenew ? 'od_sub_active' : 'od_sub_ending', { date }) : unpaid,
            tone: isPaid ? undefined : 'danger',
          },
        ]}
      />
      {place.status !== 'live' ? (
        !subscriptionExpiresAt && <Note text={t('od_sub_later')} />
      ) : autoRenew ? (
        <>
          <Note text={t('od_sub_renews')} />
          <Button
            look="outlined"
            color={COLOR.dangerDark}
            border={COLOR.danger}
            label={t('od_cancel_btn')}
            busy={cancelling.busy}
            onPress={cancel}
          />
        </>
      ) : (
        <Button
          color={MODULE.discover.dark}
          icon="refresh"
          label={renewLabel}
          busy={renewing.busy}
          disabled={!isPaid && !price.isKnown}
          onPress={renew}
        />
      )}
      {place.status === 'live' && <Note text={t('od_sub_note')} />}
    </Section>
  );
}
