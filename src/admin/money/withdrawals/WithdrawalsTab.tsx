import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type AdminWithdrawRow, adminWithdrawDecide, adminWithdrawList } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { ConfirmSheet } from '../../kit/ConfirmSheet';
import { confirm, tell } from '../../kit/dialogs';
import { dotted, orDash } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { OwnMatter, useIsOwn } from '../../kit/ownMatters';
import { Page } from '../../kit/Page';
import { useIsWide } from '../../kit/useIsWide';
import { useWrite } from '../../kit/useWrite';
import { useCaseList } from '../../shell/sentCase';
import { chipsOf, nameOf, plainRupees, STATUS_TONES, stop, titleCase } from '../moneyWords';
import { Destination, RevealAccountButton, shortDestination } from './Destination';

const STATUSES = ['pending', 'approved', 'paid', 'rejected', 'all'] as const;

const REFUNDS = 'Refunds the held amount to the user.';

/** The requests to approve, reject and mark paid. Review shows the same page. */
export function WithdrawalsTab() {
  const [status, setStatus] = useState<(typeof STATUSES)[number]>('all');
  // A new round remounts every card, which hides the account numbers that were revealed. The list stays where it is.
  const [round, setRound] = useState(0);
  const list = useCaseList(status, async (part) => {
    const reply = await adminWithdrawList({ status: status === 'all' ? null : status, ...part });
    return orThrow(reply).items;
  });
  async function reload() {
    await list.reload();
    setRound((last) => last + 1);
  }

  return (
    <Page onRefresh={reload}>
      <ChoiceChips bleed value={status} options={chipsOf(STATUSES)} onChange={setStatus} />
      <LoadedList of={list} title="Withdrawals could not load" empty="No requests.">
        {(request) => <RequestCard key={`${request.id}:${round}`} request={request} onDecided={reload} />}
      </LoadedList>
    </Page>
  );
}

function RequestCard({ request, onDecided }: { request: AdminWithdrawRow; onDecided(): unknown }) {
  const { status, payout_eligible: isEligible, risk_flags: flags } = request;
  const isOwn = useIsOwn(request.user_id);
  const isWide = useIsWide();
  const [isRejecting, setIsRejecting] = useState(false);
  const decide = useWrite(
    async (action: 'approve' | 'reject' | 'mark_paid', note?: string) => {
      const reply = await adminWithdrawDecide({ requestId: request.id, action, note, seenStage: status });
      if (!reply.ok && reply.error === 'hold_active') stop('Payout is blocked until the 30-day hold ends.');
      tell('Done', orThrow(reply).new_status);
      await onDecided();
    },
    { title: 'Blocked', failed: 'Failed' },
  );

  async function askIfFailed() {
    const question = { title: 'Has the bank sent it back?', message: REFUNDS, yes: 'Refund', isDestructive: true };
    if (await confirm(question)) await decide.run('reject', 'payment failed');
  }
  const rejectButton = { kind: 'danger', size: 'md', flex: 1, disabled: decide.busy } as const;

  // A hold says something only while there is something to pay.
  const isOpen = status === 'pending' || status === 'approved';
  const hold = isEligible ? 'Eligible' : `${request.days_remaining}d Hold`;
  const payButton = { kind: 'primary', size: 'md', flex: 1, disabled: !isEligible, busy: decide.busy } as const;
  return (
    <Card
      title={`${nameOf(request)} · ${plainRupees(request.net_inr)}`}
      note={isOpen ? hold : titleCase(status)}
      noteTone={isOpen ? (isEligible ? 'ok' : 'warn') : STATUS_TONES[status]}
    >
      <Stack row={isWide} align={isWide ? 'flex-start' : undefined} gap={isWide ? S.xl : S.md}>
        <Stack grow={isWide} gap={S.md}>
          <AdminText>
            {dotted(
              `requested ${plainRupees(request.gross_inr)}`,
              `pays ${plainRupees(request.net_inr)} at ${request.redemption_percent}%`,
              `to pool ${plainRupees(request.pool_return_inr)}`,
              orDash(request.city_id),
            )}
          </AdminText>
          <Stack row={isWide} gap={S.md}>
            <Destination request={request} />
            <RevealAccountButton request={request} />
          </Stack>
          <AdminText look="meta">
            {dotted(
              `fraud ${orDash(request.fraud_score)}`,
              `L${request.verification_level ?? 0}`,
              flags.length > 0 && `⚠ ${flags.join(', ')}`,
              request.is_banned && 'BANNED',
            )}
          </AdminText>
        </Stack>
        <Stack gap={S.md} style={isWide && { width: 380 }}>
          {isOpen && isOwn && <OwnMatter />}
          {status === 'pending' && !isOwn && (
            <Row gap={S.sm}>
              <Button {...payButton} label="Approve" onPress={() => decide.run('approve')} />
              <Button {...rejectButton} label="Reject" onPress={() => setIsRejecting(true)} />
            </Row>
          )}
          {/* Below the place of "Approve", where a double tap would book money that was never sent. */}
          {(status === 'approved' || status === 'paid') && !isOwn && (
            <Row gap={S.sm}>
              <Button {...rejectButton} label="Payment failed" onPress={askIfFailed} />
            </Row>
          )}
          {status === 'approved' && !isOwn && (
            <Button
              {...payButton}
              flex={undefined}
              label={`Mark ${plainRupees(request.net_inr)} sent to ${shortDestination(request)}`}
              onPress={() => decide.run('mark_paid')}
            />
          )}
        </Stack>
      </Stack>
      {/* Once another admin has approved it, the money may be on its way. */}
      <ConfirmSheet
        visible={isRejecting && status === 'pending'}
        title="Reject payout?"
        body={REFUNDS}
        requireReason={false}
        inputLabel="Reason (optional, the user reads it)"
        inputPlaceholder="e.g. The account is in another name"
        ctaKind="danger"
        ctaLabel="Reject"
        busy={decide.busy}
        onCancel={() => setIsRejecting(false)}
        onConfirm={async (reason) =>
          (await decide.run('reject', reason || 'rejected by admin')) && setIsRejecting(false)
        }
      />
    </Card>
  );
}
