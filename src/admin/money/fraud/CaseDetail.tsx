import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import {
  type FraudAction,
  type FraudActionType,
  type FraudCaseMember,
  fraudCaseDetail,
  proposeAction,
  resolveCase,
  voteAction,
} from '@/lib/api/moderation/fraudApi';
import { orThrow } from '@/lib/api/result';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { Heading } from '../Heading';
import { digitsOf, nameOf, plainRupees } from '../moneyWords';

type Props = { caseId: string; onClose(): void };

/** A ring's members, what was pulled and what was proposed. An admin's proposal is carried out at once. */
export function CaseDetail({ caseId, onClose }: Props) {
  const detail = useReport(caseId, () => fraudCaseDetail(caseId));
  const step = useWrite((work: () => Promise<void>) => work().finally(detail.reload), {
    title: 'Error',
    failed: 'Failed',
  });

  const propose = (targetUserId: string, actionType: FraudActionType, cpAmount?: number) =>
    step.run(async () => {
      const { executed, net, need } = orThrow(await proposeAction({ caseId, targetUserId, actionType, cpAmount }));
      if (executed) tell('Executed', 'Action applied.');
      else tell(`Recorded (net ${net}/${need})`, 'Awaiting moderator consensus.');
    });
  const approve = (actionId: string) =>
    step.run(async () => {
      if (orThrow(await voteAction({ actionId })).executed) tell('Executed');
    });
  const resolve = () =>
    step.run(async () => {
      tell('Case resolved', orThrow(await resolveCase({ caseId, resolution: 'admin resolved' })).status);
      onClose();
    });

  return (
    <Loaded of={detail}>
      {({ status, members, listings, actions, to_release }) => (
        <>
          <Heading>Members (link score → ring strength)</Heading>
          {members.map((member) => (
            <Member
              key={member.user_id}
              member={member}
              busy={step.busy}
              onPropose={(type, points) => propose(member.user_id, type, points)}
            />
          ))}
          <Heading>Listings pulled (by category)</Heading>
          {listings.map(({ module, category, n }) => (
            <AdminText key={`${module} ${category}`}>{`${module} · ${orDash(category)}: ${n}`}</AdminText>
          ))}
          <Heading>Actions</Heading>
          {actions.map((action) => (
            <Row key={action.id} gap={S.sm}>
              <AdminText grow>{describe(action)}</AdminText>
              {!action.executed && !action.is_admin && (
                <Button size="sm" label="Approve" disabled={step.busy} onPress={() => approve(action.id)} />
              )}
            </Row>
          ))}
          {status === 'open' && (
            <>
              <Button
                kind="dark"
                label={`Release ${people(to_release.people)}, republish ${plural(to_release.listings, 'listing')}`}
                disabled={step.busy}
                onPress={resolve}
              />
              <AdminText look="meta" align="center">
                Resolve case (unfreeze non-banned + restore their listings)
              </AdminText>
            </>
          )}
        </>
      )}
    </Loaded>
  );
}

const people = (count: number) => (count === 1 ? '1 person' : `${count} people`);

function describe({ action_type, cp_amount, target_name, executed, net_votes, is_admin }: FraudAction) {
  const what = cp_amount ? `${action_type} ${cp_amount}CP` : action_type;
  return `${what} → ${target_name ?? '?'} · ${executed ? '✓ executed' : `net ${net_votes}/3`}${is_admin ? ' (admin)' : ''}`;
}

type MemberProps = {
  member: FraudCaseMember;
  busy: boolean;
  onPropose(type: FraudActionType, points?: number): unknown;
};

function Member({ member, busy, onPropose }: MemberProps) {
  const [points, setPoints] = useState('');
  async function ban() {
    const message = 'This bans + forfeits assets + blocks re-signup.';
    if (await confirm({ title: 'Ban account?', message, yes: 'Ban', isDestructive: true })) onPropose('ban');
  }

  const button = { size: 'md', flex: 1, disabled: busy } as const;
  return (
    <Stack gap={S.sm} pad={S.md} radius={R.md} border={C.border}>
      <Row gap={S.sm}>
        <AdminText grow look="rowTitle">
          {dotted(nameOf(member), member.role !== 'reviewer' && 'poster')}
        </AdminText>
        {member.is_banned ? (
          <StatusPill tone="bad" label="BANNED" />
        ) : (
          member.frozen && <StatusPill tone="warn" label="FROZEN" />
        )}
      </Row>
      <AdminText look="meta">
        {dotted(
          `link ${member.link_score}`,
          `L${member.verification_level}`,
          `fraud ${member.fraud_score}`,
          `CP ${member.cp_recent}`,
          plainRupees(member.money_inr),
          `pending ${plainRupees(member.pending_withdraw_paise / 100)}`,
          member.outstanding_penalty_cp > 0 && `owes ${member.outstanding_penalty_cp} CP`,
        )}
      </AdminText>
      {member.is_banned && !member.is_banned_here && (
        <>
          <AdminText look="meta">
            Banned outside this case: its end brings back what they have added for the city, unless it bans them too.
          </AdminText>
          <Button {...button} flex={undefined} kind="danger" label="Ban" onPress={ban} />
        </>
      )}
      {!member.is_banned && (
        <>
          <Row gap={S.sm}>
            <FormField
              placeholder="CP"
              keyboardType="numeric"
              value={points}
              onChange={(text: string) => setPoints(digitsOf(text))}
              style={{ width: 84 }}
            />
            <Button {...button} label="Deduct CP" onPress={() => onPropose('deduct_cp', Number(points))} />
          </Row>
          <Row gap={S.sm}>
            <Button {...button} kind="danger" label="Ban" onPress={ban} />
            <Button {...button} label="Warn" onPress={() => onPropose('warn')} />
            <Button {...button} flex={1.5} label="Unfreeze" onPress={() => onPropose('unfreeze')} />
          </Row>
        </>
      )}
    </Stack>
  );
}
