import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Text } from '@/design/basics/Text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type EarningsHistory, getMyEarningsHistory } from '@/lib/api/earnings';
import { requestAccountDeletion } from '@/lib/api/profile/accountDeletion';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatRupees } from '@/lib/values/numbers';
import { useDeletionText } from './deletionTexts';

const CONFIRMATION = 'DELETE';
const CONSEQUENCES = ['consequence_1', 'consequence_2', 'consequence_3', 'consequence_4', 'consequence_5'] as const;
const OBSTACLES = ['has_pending_reports', 'has_pending_payments'];
const DANGER = { iconColor: COLOR.danger, tint: COLOR.dangerTint };

const STILL_COMES = ['locked', 'processing', 'checking'];

/** Where the person's rupees are, and so what becomes of them. */
function rupeesOf({ gate, withdrawable_inr, locked_inr, pending_inr, months }: EarningsHistory) {
  const isChecked = gate.level2 && gate.pan_status === 'APPROVED';
  const isShareToCome = months.some(({ status, cp }) => STILL_COMES.includes(status) && cp > 0);
  const rupees = [
    {
      key: isChecked ? 'earnings' : 'earnings_unchecked',
      amount: formatRupees(withdrawable_inr),
      // Of less not a whole rupee could be paid.
      isThere: withdrawable_inr >= 100 / gate.redemption_percent,
      isOnItsWay: false,
    },
    {
      key: 'on_its_way',
      // While few have points, nobody is told a share.
      amount: locked_inr > 0 ? ` (≈ ${formatRupees(locked_inr)})` : '',
      isThere: isShareToCome,
      isOnItsWay: true,
    },
    { key: 'withdrawing', amount: formatRupees(pending_inr), isThere: pending_inr > 0, isOnItsWay: true },
  ] as const;
  return rupees.filter(({ isThere }) => isThere);
}

type Props = { visible: boolean; onClose(): void; onDeleted?(): void };

/** Asks for the account to be deleted in thirty days. */
export function AccountDeletionSheet({ visible, onClose, onDeleted }: Props) {
  const t = useDeletionText();
  const [stage, setStage] = useState<'confirm' | 'success' | 'blocked' | 'error'>('confirm');
  const [typed, setTyped] = useState('');
  const [reason, setReason] = useState('');
  const earnings = useItem('earnings', visible ? () => getMyEarningsHistory() : null).item;
  const isConfirmed = typed.trim().toUpperCase() === CONFIRMATION;

  const request = useAction(
    async () => {
      try {
        const answer = await requestAccountDeletion(reason || 'User requested from deletion sheet');
        if (!answer.ok && OBSTACLES.includes(answer.error)) return setStage('blocked');
        orThrow(answer);
      } catch (error) {
        setStage('error');
        throw error;
      }
      setStage('success');
      onDeleted?.();
    },
    { inline: true },
  );

  function close() {
    if (request.busy) return;
    setStage('confirm');
    setTyped('');
    setReason('');
    onClose();
  }
  const ok = { label: 'OK', onPress: close };
  const rupees = earnings ? rupeesOf(earnings) : [];
  const consequences = CONSEQUENCES.map((key) => t(key));
  consequences.splice(2, 0, ...rupees.map(({ key, amount }) => t(key).replace('{amount}', amount)));

  return (
    <SafeBottomSheet visible={visible} onClose={close} label={t('title')} showCloseButton={false}>
      {stage === 'success' && (
        <StatePanel
          icon="checkmark-circle"
          title={t('title')}
          body={t(rupees.some(({ isOnItsWay }) => isOnItsWay) ? 'success_later' : 'success')}
          action={ok}
        />
      )}
      {stage === 'blocked' && (
        <StatePanel {...DANGER} icon="shield" title={t('title')} body={t('blocked')} action={ok} />
      )}
      {stage === 'error' && (
        <StatePanel
          {...DANGER}
          icon="close-circle"
          title={t('error')}
          body={request.failure}
          action={{ label: t('try_again'), onPress: () => setStage('confirm') }}
        />
      )}
      {stage === 'confirm' && (
        <Stack gap="md">
          <Stack align="center" gap="xs">
            <Icon name="warning" size={36} tone="danger" />
            <Text heading size="h2" weight={900}>
              {t('title')}
            </Text>
            <Text tone="muted" align="center">
              {t('subtitle')}
            </Text>
          </Stack>
          <Stack gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.dangerTint}>
            {consequences.map((text) => (
              <Row key={text} gap="sm">
                <Icon name="alert-circle" size={16} tone="danger" />
                <Text grow size="meta" tone="dangerDark">
                  {text}
                </Text>
              </Row>
            ))}
          </Stack>
          <Field
            multiline
            label={t('reason_label').toUpperCase()}
            placeholder={t('reason_placeholder')}
            maxLength={500}
            value={reason}
            onChangeText={setReason}
          />
          <Field
            {...NO_AUTOFILL}
            label={t('type_confirm').toUpperCase()}
            placeholder={CONFIRMATION}
            autoCapitalize="characters"
            maxLength={CONFIRMATION.length}
            value={typed}
            onChangeText={setTyped}
            boxStyle={isConfirmed && { borderColor: COLOR.danger, backgroundColor: COLOR.dangerTint }}
          />
          <Button
            size="large"
            icon="trash"
            color={COLOR.danger}
            label={t('btn_delete')}
            disabled={!isConfirmed}
            busy={request.busy}
            onPress={() => request.run()}
          />
          <Button
            look="outlined"
            icon="heart"
            color={COLOR.ink}
            iconColor={COLOR.success}
            label={t('btn_cancel')}
            onPress={close}
          />
        </Stack>
      )}
    </SafeBottomSheet>
  );
}
