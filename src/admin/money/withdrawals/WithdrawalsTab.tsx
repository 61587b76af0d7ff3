import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type AdminWithdrawRow, adminWithdrawDecide, adminWithdrawList } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { confirm, tell } from '../../kit/dialogs';
import { dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { OwnMatter, useIsOwn } from '../../kit/ownMatters';
import { Page } from '../../kit/Page';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { chipsOf, nameOf, plainRupees, STATUS_TONES, stop, titleCase } from '../moneyWords';
import { Destination, RevealAccountButton } from './Destination';

const STATUSES = ['pending', 'approved', 'paid', 'rejected', 'all'] as const;

/** The requests to approve, reject and mark paid. Review shows the same page. */
export function WithdrawalsTab() {
  const [status, setStatus] = useState<(typeof STATUSES)[number]>('all');
  // A new round remounts every card, which hides the account numbers that were revealed.
  const [round, setRound] = useState(0);
  const list = useReport([status, round], () => adminWithdrawList({ status: status === 'all' ? null : status }));
  const reload = () => setRound((last) => last + 1);

  return (
    <Page onRefresh={reload}>
      <ChoiceChips bleed value={status} options={chipsOf(STATUSES)} onChange={setStatus} />
      <Loaded of={list} title="Withdrawals could not load">
        {({ items }) =>
          items.length === 0 ? (
            <EmptyLine>No requests.</EmptyLine>
          ) : (
            items.map((request) => <RequestCard key={request.id} request={request} onDecided={reload} />)
          )
        }
      </Loaded>
    </Page>
  );
}

function RequestCard({ request, onDecided }: { request: AdminWithdrawRow; onDecided(): void }) {
  const { status, payout_eligible: isEligible, risk_flags: flags } = request;
  const isOwn = useIsOwn(request.user_id);
  const decide = useWrite(
    async (action: 'approve' | 'reject' | 'mark_paid', note?: string) => {
      const reply = await adminWithdrawDecide({ requestId: request.id, action, note });
      if (!reply.ok && reply.error === 'hold_active') stop('Payout is blocked until the 30-day hold ends.');
      tell('Done', orThrow(reply).new_status);
      onDecided();
    },
    { title: 'Blocked', failed: 'Failed' },
  );

  async function reject(title: string, yes: string, note: string) {
    if (await confirm({ title, message: 'Refunds the held amount to the user.', yes, isDestructive: true }))
      await decide.run('reject', note);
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
      <AdminText>
        {dotted(
          `requested ${plainRupees(request.gross_inr)}`,
          `pays ${plainRupees(request.net_inr)} at ${request.redemption_percent}%`,
          `to pool ${plainRupees(request.pool_return_inr)}`,
          orDash(request.city_id),
        )}
      </AdminText>
      <Destination request={request} />
      <RevealAccountButton request={request} />
      <AdminText look="meta">
        {dotted(
          `fraud ${orDash(request.fraud_score)}`,
          `L${request.verification_level ?? 0}`,
          flags.length > 0 && `⚠ ${flags.join(', ')}`,
          request.is_banned && 'BANNED',
        )}
      </AdminText>
      {isOpen && isOwn && <OwnMatter />}
      {status === 'pending' && !isOwn && (
        <Row gap={S.sm}>
          <Button {...payButton} label="Approve" onPress={() => decide.run('approve')} />
          <Button
            {...rejectButton}
            label="Reject"
            onPress={() => reject('Reject payout?', 'Reject', 'rejected by admin')}
          />
        </Row>
      )}
      {status === 'approved' && !isOwn && (
        <Row gap={S.sm}>
          <Button {...payButton} label="Mark paid" onPress={() => decide.run('mark_paid')} />
          <Button
            {...rejectButton}
            label="Payment failed"
            onPress={() => reject('Has the bank sent it back?', 'Refund', 'payment failed')}
          />
        </Row>
      )}
    </Card>
  );
}
