import { useIsFocused, useNavigation } from '@react-navigation/native';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import type { JobUnlockQuote } from '@/lib/api/jobs/cardTypes';
import { v3UnlockJobCard, v3UnlockQuote } from '@/lib/api/jobs/unlocks';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { unlockPromises } from '../detail/unlockPromises';
import { C, GhostButton, InlineLoader, PrimaryButton, R, S, SafetyNote, T } from '../kit/jobsKit';
import { useMyWorkerCard } from '../kit/useMine';

const UNLOCK_SHEET_TEXTS = {
  job_card: { title: 'x2_unlock_job_sheet_open_this_job', view: 'ujsx_view_job' },
  worker_profile: { title: 'x2_unlock_job_sheet_open_this_profile', view: 'ujsx_view_profile' },
} as const;

type Props = {
  visible: boolean;
  /** A job card, or a worker's profile. */
  card?: { id?: string | null; title?: string | null } | null;
  kind?: keyof typeof UNLOCK_SHEET_TEXTS;
  onClose: () => void;
  /** It is open now. The caller hides the sheet. */
  onDone: (result: { ok?: boolean; already?: boolean }) => unknown;
};

/** The price of opening a job or a worker, and the one step that leads on: pay, buy credits, or view. */
export function UnlockJobSheet({ visible, card, kind = 'job_card', ...sheet }: Props) {
  // A sheet lies over every screen: it steps aside while credits are bought, and reads the balance again afterwards.
  const isShown = useIsFocused() && visible;
  return isShown && card?.id ? (
    <Offer key={`${kind} ${card.id}`} id={card.id} title={card.title} kind={kind} {...sheet} />
  ) : null;
}

type OfferProps = { id: string; title?: string | null; kind: keyof typeof UNLOCK_SHEET_TEXTS } & Pick<
  Props,
  'onClose' | 'onDone'
>;

function Offer({ id, title, kind, onClose, onDone }: OfferProps) {
  const t = useText();
  const words = UNLOCK_SHEET_TEXTS[kind];
  const price = useItem<JobUnlockQuote>([kind, id], async () => orThrow(await v3UnlockQuote(kind, id)));
  const quote = price.error ? null : price.item;
  const navigation = useNavigation();
  const isJob = kind === 'job_card';
  const myCard = useMyWorkerCard();
  const lacksCard = isJob && myCard.status === 'missing';
  const isCardOff = isJob && myCard.item?.is_active === false;
  const unlock = useAction(
    async () => {
      try {
        await onDone(await v3UnlockJobCard(id, kind, quote?.fee));
      } catch (error) {
        await price.reload();
        throw error;
      }
    },
    { inline: true, failed: t('ujsx_could_not_unlock') },
  );

  function mainButton() {
    if (!quote) return <PrimaryButton icon="refresh" label={t('try_again_short')} onPress={price.reload} />;
    if (quote.already_unlocked)
      return (
        <PrimaryButton
          label={t(words.view)}
          loading={unlock.busy}
          onPress={() => onDone({ ok: true, already: true })}
        />
      );
    if (!quote.affordable)
      return (
        <PrimaryButton
          variant="hire"
          icon="wallet"
          label={t('ujsx_get_nc')}
          onPress={() => navigation.navigate('BuyCredits')}
        />
      );
    return (
      <PrimaryButton
        icon="lock-open"
        label={t('ujsx_pay', { fee: quote.fee })}
        loading={unlock.busy}
        onPress={unlock.run}
      />
    );
  }

  const isLoading = price.status === 'loading' || (isJob && myCard.status === 'loading');
  const failure = unlock.failure ?? (quote ? undefined : t('ujsx_could_not_read_the_price'));
  const footer = (
    <Row gap={S.sm} align="stretch">
      <GhostButton label={t('ujsx_not_now')} disabled={unlock.busy} onPress={onClose} />
      <Stack grow>{mainButton()}</Stack>
    </Row>
  );
  return (
    <Sheet visible title={t(words.title)} busy={unlock.busy} onClose={onClose} footer={!isLoading && footer}>
      <Stack gap={S.md}>
        <Stack gap={S.xs}>
          {title ? (
            <Text {...T.cardTitle} lines={2}>
              {title}
            </Text>
          ) : null}
          {quote && (
            <Text {...T.body} leading={1.5}>
              <Opens quote={quote} />
            </Text>
          )}
          {(lacksCard || isCardOff) && (
            <SafetyNote icon="id-card-outline" text={t(lacksCard ? 'ujsx_card_first' : 'ujsx_card_off')} />
          )}
          <Text {...T.body} weight={800} color={C.primaryDark}>
            {t('ujsx_keep')}
          </Text>
        </Stack>
        {isLoading ? (
          <InlineLoader />
        ) : (
          <>
            {quote && <Amounts quote={quote} />}
            {failure && (
              <Stack role="alert">
                <SafetyNote tone="danger" icon="alert-circle" text={failure} />
              </Stack>
            )}
            {isJob && <SafetyNote text={t('ujsx_never_pay_people')} />}
            {quote && (
              <Text {...T.meta} align="center">
                {t('ujsx_of_opened_today', { v: quote.unlocks_used_today, daily_limit: quote.daily_limit })}
              </Text>
            )}
          </>
        )}
      </Stack>
    </Sheet>
  );
}

/** Only what is there and isn't free already. */
function Opens({ quote }: { quote: JobUnlockQuote }) {
  const t = useText();
  const promises = unlockPromises(quote).map((promise) => t(promise));
  if (promises.length === 1) return promises[0];
  const [last = '', ...others] = promises.slice(0, -1).reverse();
  const list = others.length > 0 ? `${others.reverse().join(', ')} ${t('ujsx_and')} ${last}` : last;
  return t('ujsx_opens', { parts: list.replace(/^./, (first) => first.toUpperCase()) });
}

function Amounts({ quote: { fee, balance, affordable, already_unlocked } }: { quote: JobUnlockQuote }) {
  const t = useText();
  if (already_unlocked)
    return <SafetyNote tone="success" icon="checkmark-circle" text={t('ujsx_you_have_already_opened_this')} />;
  const amount = (label: string, value: number, color: string) => (
    <Stack grow center pad={S.md} radius={R.lg} background={C.cardAlt} border={C.border}>
      <Text {...T.meta}>{label}</Text>
      <Text {...T.h2} color={color}>{`${value} NC`}</Text>
    </Stack>
  );
  return (
    <>
      <Row gap={S.sm} align="stretch">
        {amount(t('ujsx_costs'), fee, C.text)}
        {amount(t('ujsx_you_have'), balance, affordable ? C.success : C.danger)}
      </Row>
      {!affordable && <SafetyNote icon="wallet-outline" text={t('ujsx_you_need_more_nc', { short: fee - balance })} />}
    </>
  );
}
