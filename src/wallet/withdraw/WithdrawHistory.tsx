import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/wallet';
import { COLOR, MODULE } from '@/design/theme/theme';
import { APPROVED_BLUE } from '@/design/theme/wallet';
import { cancelWithdrawRequest, getWithdrawHistory, type WithdrawRequestRow } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { Heading } from '../walletParts';

const FAILED = 'payment failed';
/** What the console sends where no reason was written. */
const CONSOLE_REASONS = new Map<string, TextKey>([
  ['rejected by admin', 'wh_rejected_by_admin'],
  [FAILED, 'wh_payment_failed'],
]);

const STATUSES: Record<string, { label: TextKey; color: string }> = {
  pending: { label: 'mlist_ev_review', color: MODULE.offers.dark },
  approved: { label: 'approved', color: APPROVED_BLUE },
  paid: { label: 'x2_withdraw_history_paid', color: COLOR.successDark },
  rejected: { label: 'ed_rejected', color: COLOR.dangerDark },
  cancelled: { label: 'cancelled', color: COLOR.body },
};

const FAILED_STATUS = { label: 'wh_failed', color: COLOR.dangerDark } as const;

type Props = { refreshKey?: unknown; onChanged?: () => unknown };

/** The person's requests. A pending one can be cancelled, after which `onChanged` is called. */
export function WithdrawHistory({ refreshKey = 0, onChanged }: Props) {
  const t = useText();
  const { user } = useAuth();
  const history = useItem([user?.id, refreshKey], async () => orThrow(await getWithdrawHistory()).items);
  useReloadOnReturn(history);
  if (history.status === 'loading') return <Spinner />;
  if (!history.item?.length) return null;
  return (
    <Stack gap="sm">
      <Heading>{t('x_withdraw_history_your_withdrawals')}</Heading>
      {history.item.map((request) => (
        <RequestCard
          key={request.id}
          request={request}
          onCancelled={() => Promise.all([history.reload(), onChanged?.()])}
        />
      ))}
    </Stack>
  );
}

function RequestCard({ request, onCancelled }: { request: WithdrawRequestRow; onCancelled(): Promise<unknown> }) {
  const t = useText();
  const gross = formatRupees(request.gross_inr);
  const status = request.reject_reason === FAILED ? FAILED_STATUS : STATUSES[request.status];
  const color = status?.color ?? COLOR.body;
  const cancel = useAction(
    async () => {
      const { refunded_inr } = orThrow(await cancelWithdrawRequest(request.id));
      showAlert(t('cancelled'), t('wh_returned', { v: formatRupees(refunded_inr) }));
      await onCancelled();
    },
    { title: t('error'), failed: t('errx_cancel') },
  );
  async function askToCancel() {
    const question = {
      title: t('x_withdraw_history_cancel_withdrawal'),
      message: t(request.keeps_days ? 'wh_will_return_waited' : 'wh_will_return', { v: gross }),
    };
    if (await ask({ ...question, yes: t('rm_cancel_request'), no: t('mm_keep'), isDestructive: true }))
      await cancel.run();
  }

  const terms = `${gross} ${t('x_withdraw_history_redeemed_at')} ${request.redemption_percent}%`;
  return (
    <Card gap="xs" pad="md">
      <Row gap="sm">
        <Text grow size="title" weight={900}>
          {formatRupees(request.net_inr)}
        </Text>
        <Pill label={status ? t(status.label) : request.status} color={color} background={`${color}10`} />
      </Row>
      <Text size="meta" tone="muted">
        {[terms, request.method.toUpperCase(), request.destination].filter(Boolean).join(' · ')}
      </Text>
      {request.status === 'rejected' && (
        <Text size="meta" tone="muted">
          {[request.payee_name, request.ifsc].filter(Boolean).join(' · ')}
        </Text>
      )}
      <StatusLine request={request} />
      {request.status === 'pending' && (
        <Button
          look="outlined"
          color={COLOR.danger}
          border={COLOR.danger}
          label={t('cancel')}
          busy={cancel.busy}
          onPress={askToCancel}
          style={{ alignSelf: 'flex-start', marginTop: 4 }}
        />
      )}
    </Card>
  );
}

function StatusLine({
  request: { status, days_remaining: days, paid_at, reject_reason, gross_inr },
}: {
  request: WithdrawRequestRow;
}) {
  const t = useText();
  if (status === 'pending' && days > 0) {
    const left = t(byCount('x_rental_management_day', days), { n: days });
    return (
      <Row gap="xs">
        <Icon name="time-outline" size={15} tone="brandDeep" />
        <Text grow size="meta" weight={700} tone="brandDeep">
          {`${t('x_withdraw_history_processes_in')} ${left} ${t('x_withdraw_history_after_the_30_day_review')}`}
        </Text>
      </Row>
    );
  }
  if (status === 'pending')
    return (
      <Text size="meta" weight={700} tone="brandDeep">
        {t('wh_hold_over')}
      </Text>
    );
  if (status === 'paid' && paid_at)
    return (
      <Text size="meta" weight={700} tone="successDark">
        {t('x_withdraw_history_paid_on', { v: formatDate(paid_at, 'en', 'digits') })}
      </Text>
    );
  if (status === 'rejected' && reject_reason) {
    const known = CONSOLE_REASONS.get(reject_reason);
    const v = formatRupees(gross_inr);
    return (
      <>
        <Text size="meta" weight={700} tone="dangerDark">
          {known ? t(known, { v }) : reject_reason}
        </Text>
        {reject_reason !== FAILED && <Text size="meta">{t('wh_returned', { v })}</Text>}
      </>
    );
  }
  return null;
}
