/*
 * Shows one member of a fraud case with the figures staff judge by, and offers the actions that
 * can be proposed against them. The ban state picks what is offered: an unbanned member gets the
 * CP deduction, warn, unfreeze and ban; one banned outside this case gets an explanation and the
 * ban alone; one banned here gets no buttons. Presses go out through `onPropose`, and the ban
 * passes through a confirming alert first.
 */
import { useState } from 'react';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { modAlert } from '@/design/language/phrases';
import { S, T } from '@/design/theme/moderation';
import type { FraudActionType, FraudCaseMember } from '@/lib/api/moderation/fraudApi';
import { ActionButton } from '../kit/buttons';
import { Chip } from '../kit/chips';
import { FramedInput } from '../kit/FramedInput';
import { ModText } from '../kit/ModText';
import { PlainCard } from '../kit/PlainCard';
import { dotted } from '../queues/cardFacts';

/**
 * Caps the CP field at seven characters, so the largest deduction that can be typed is 9,999,999.
 */
const MOST_DIGITS = 7;
const BANNED_ELSEWHERE =
  'Banned outside this case: its end brings back what they have added for the city, unless it bans them too.';

/**
 * `money_inr` is already in rupees, while the pending withdrawal comes in paise and is divided by
 * 100 before rounding: 12345 paise shows as ₹123.
 */
const figuresOf = (member: FraudCaseMember) =>
  dotted(
    `link ${member.link_score}`,
    `L${member.verification_level}`,
    `fraud ${member.fraud_score}`,
    `CP ${member.cp_recent}`,
    `₹${Math.round(member.money_inr)}`,
    `pending ₹${Math.round(member.pending_withdraw_paise / 100)}`,
    member.outstanding_penalty_cp && `owes ${member.outstanding_penalty_cp} CP`,
  );

/**
 * `onPropose` carries no member id, so the parent must tie it to this member. `cpAmount` comes
 * only with `deduct_cp`; `busy` disables the buttons and locks the CP field.
 */
type Props = { member: FraudCaseMember; busy: boolean; onPropose(type: FraudActionType, cpAmount?: number): void };

export function MemberCard({ member, busy, onPropose }: Props) {
  // Kept as text so that the field can be empty. Both an empty field and "000" become 0 through
  // `Number`, which keeps Deduct CP disabled; "050" is proposed as 50.
  const [amount, setAmount] = useState('');
  // Shared by both Ban buttons. Nothing is proposed until the alert's own Ban is pressed.
  const askToBan = () =>
    modAlert('Ban account?', 'This bans the account, forfeits its assets and blocks re-signup.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Ban', style: 'destructive', onPress: () => onPropose('ban') },
    ]);
  return (
    <PlainCard>
      <Row gap={S.s}>
        <Text grow numberOfLines={1} style={T.rowLabel}>
          {member.full_name || member.user_id.slice(0, 8)}
        </Text>
        {member.is_banned ? (
          <Chip label="Banned" tone="danger" />
        ) : (
          member.frozen && <Chip label="Frozen" tone="accent" />
        )}
        {member.role !== 'reviewer' && <Chip label="Poster" />}
      </Row>
      <ModText style={T.rowMeta}>{figuresOf(member)}</ModText>
      {member.is_banned && !member.is_banned_here && (
        <>
          <ModText style={T.rowMeta}>{BANNED_ELSEWHERE}</ModText>
          <ActionButton label="Ban" kind="destructive" flex={0} disabled={busy} onPress={askToBan} />
        </>
      )}
      {!member.is_banned && (
        <>
          <Row gap={S.sm}>
            <Stack style={{ width: 96 }}>
              <FramedInput
                {...NUMERIC_INPUT}
                placeholder="CP"
                maxLength={MOST_DIGITS}
                editable={!busy}
                value={amount}
                onChangeText={(typed) => setAmount(digitsOnly(typed))}
              />
            </Stack>
            <ActionButton
              label="Deduct CP"
              kind="secondary"
              disabled={busy || !Number(amount)}
              onPress={() => onPropose('deduct_cp', Number(amount))}
            />
          </Row>
          <Row wrap gap={S.s}>
            <ActionButton
              label="Warn"
              kind="secondary"
              flex={0}
              style={FILLS}
              disabled={busy}
              onPress={() => onPropose('warn')}
            />
            <ActionButton
              label="Unfreeze"
              kind="secondary"
              flex={0}
              style={FILLS}
              disabled={busy}
              onPress={() => onPropose('unfreeze')}
            />
            <ActionButton label="Ban" kind="destructive" flex={0} style={FILLS} disabled={busy} onPress={askToBan} />
          </Row>
        </>
      )}
    </PlainCard>
  );
}

/** Three equal shares would cut the Hindi labels short. */
const FILLS = { flexGrow: 1 };
