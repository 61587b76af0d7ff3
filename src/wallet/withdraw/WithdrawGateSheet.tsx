import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeModal } from '@/design/overlays/SafeModal';
import { type TextKey, useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import { Note } from '../walletParts';
import type { OpenGate } from './useOpenGate';
import { GATE, type Gate, gateVisuals, type WithdrawGateResult } from './withdrawGate';

const STEPS: Partial<Record<Gate, TextKey[]>> = {
  pan: ['wg_step_pan', 'wg_step_pan_photo', 'wg_step_selfie'],
  level2: ['wg_step_document', 'wg_step_selfie', 'wg_step_review'],
};

type Props = { visible: boolean; gate: WithdrawGateResult | null; onClose(): void; onAction: OpenGate };

/** Says what is in the way of a withdrawal, and offers the one screen that removes it. */
export function WithdrawGateSheet({ visible, gate, onClose, onAction }: Props) {
  const t = useText();
  if (!gate) return null;
  const { title, body, cta, screen, params } = gate;
  const { icon, tint, bg } = gateVisuals(gate.gate);
  return (
    <SafeModal layout="sheet" visible={visible} label={title} onClose={onClose}>
      <Stack gap="md">
        <Stack center gap="sm">
          <IconTile name={icon} size={64} color={tint} background={bg} />
          <Text heading size="h3" weight={900} align="center">
            {title}
          </Text>
          <Text tone="body" leading={1.45} align="center">
            {body}
          </Text>
        </Stack>
        {STEPS[gate.gate]?.map((step, index) => (
          <Row key={step} gap="md">
            <Stack center radius={14} background={bg} style={{ width: 28, height: 28 }}>
              <Text fixed size={14} weight={900} color={tint}>
                {index + 1}
              </Text>
            </Stack>
            <Text grow weight={600}>
              {t(step)}
            </Text>
          </Row>
        ))}
        {gate.gate === GATE.PAN && (
          <Note icon="lock-closed" tint="success">
            {t('x_withdraw_gate_shee_your_pan_is_stored_privately')}
          </Note>
        )}
        {gate.gate === GATE.PAN_PENDING && (
          <Note icon="notifications" tint="success">
            {t('x_withdraw_gate_shee_your_earnings_stay_safely_in')}
          </Note>
        )}
        {cta && screen && (
          <Button
            size="large"
            color={tint}
            iconRight="arrow-forward"
            label={cta}
            onPress={() => onAction(screen, params)}
          />
        )}
        <Button look="text" color={COLOR.body} label={t(cta ? 'ls_not_now' : 'close')} onPress={onClose} />
      </Stack>
    </SafeModal>
  );
}
