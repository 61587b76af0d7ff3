import { Rows, Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { ActionButton, Note } from '@/design/listings/listingKit';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/discover';
import { cancelSubscription, type DiscoverPlace, renewSubscription } from '@/lib/api/discover';
import { formatDay } from './formatDay';
import { useOwnerAction } from './useOwnerAction';

type Props = { place: DiscoverPlace; fee: number | null; onChange: () => Promise<unknown> };

/** What an owner pays for a listing month by month. */
export function Subscription({ place, fee, onChange }: Props) {
  const { lang } = useLanguage();
  const { busy, run } = useOwnerAction(onChange);
  const { id: placeId, subscriptionStatus, subscriptionExpiresAt } = place;
  const isPaid = subscriptionStatus === 'active' || subscriptionStatus === 'cancelled';
  const date = formatDay(subscriptionExpiresAt);
  const state = {
    active: atf('od_sub_active', lang, { date }),
    cancelled: atf('od_sub_ending', lang, { date }),
    expired: at('od_sub_lapsed', lang),
  }[subscriptionStatus];

  async function cancel() {
    const isSure = await ask({
      title: at('od_cancel_sub', lang),
      message: at('od_cancel_sub_confirm', lang),
      yes: at('od_cancel_btn', lang),
      no: at('od_keep_btn', lang),
      isDestructive: true,
    });
    const send = () => cancelSubscription({ placeId });
    if (isSure) await run({ name: 'Cancel', send, done: 'od_cancel_success', failed: 'od_error_cancel' });
  }

  async function renew() {
    const price = fee ? `\n\nNC ${fee}` : '';
    const isSure = await ask({
      title: at('od_renew', lang),
      message: isPaid ? at('od_resume_confirm', lang) : at('od_renew_confirm', lang) + price,
      yes: at('od_renew_btn', lang),
    });
    const send = () => renewSubscription({ placeId });
    const done = isPaid ? 'od_resume_success' : 'od_renew_success';
    if (isSure) await run({ name: 'Renew', send, done, failed: 'od_error_renew' });
  }

  const renewLabel = fee && !isPaid ? `${at('od_renew_btn', lang)} — NC ${fee}` : at('od_renew_btn', lang);
  return (
    <Section title={at('od_subscription', lang)}>
      <Rows
        rows={[
          {
            key: 'status',
            label: at('od_sub_status', lang),
            text: state ?? at('od_sub_none', lang),
            tone: isPaid ? undefined : 'danger',
          },
        ]}
      />
      {place.status !== 'live' ? (
        <Note text={at('od_sub_later', lang)} />
      ) : subscriptionStatus === 'active' ? (
        <>
          <Note text={at('od_sub_renews', lang)} />
          <ActionButton
            a={{ key: 'cancel', tone: 'danger', label: at('od_cancel_btn', lang), busy, onPress: cancel }}
          />
        </>
      ) : (
        <ActionButton a={{ key: 'renew', tone: 'primary', icon: 'refresh', label: renewLabel, busy, onPress: renew }} />
      )}
      {place.status === 'live' && <Note text={at('od_sub_note', lang)} />}
    </Section>
  );
}
