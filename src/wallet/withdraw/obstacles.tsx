import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import { NeighborhoodChoice } from './NeighborhoodChoice';
import { useOpenGate } from './useOpenGate';
import { gateVisuals, type WithdrawGateResult } from './withdrawGate';

const PROBLEMS = {
  account_blocked: 'x2_withdraw_request_your_account_is_restricted_from',
  missing_name: 'x2_withdraw_request_please_complete_your_full_name',
  missing_city: 'x2_withdraw_request_please_set_your_home_city',
  missing_neighborhood: 'x2_withdraw_request_please_set_your_home_neighborhood',
  missing_phone: 'x2_withdraw_request_please_verify_your_phone_number',
} as const;

type Props = { problem: keyof typeof PROBLEMS; cityId?: string | null; onMended(): unknown };

export function ProfileProblemBox({ problem, cityId, onMended }: Props) {
  const t = useText();
  const open = useOpenGate();
  return (
    <Card background={COLOR.dangerTint}>
      <Row gap="sm">
        <Icon name="alert-circle" tone="dangerDark" />
        <Text grow weight={700} tone="dangerDark">
          {t(PROBLEMS[problem])}
        </Text>
      </Row>
      {problem === 'missing_neighborhood' ? (
        <NeighborhoodChoice cityId={cityId} onSaved={onMended} />
      ) : (
        problem !== 'account_blocked' && (
          <Button
            color={COLOR.dangerDark}
            label={t('x_withdraw_request_open_profile')}
            onPress={() => open('Profile', null)}
          />
        )
      )}
    </Card>
  );
}

export function GateBox({ gate: { gate, title, body, cta, screen, params } }: { gate: WithdrawGateResult }) {
  const open = useOpenGate();
  const { icon, tint, bg } = gateVisuals(gate);
  return (
    <Card background={bg}>
      <Row gap="sm">
        <Icon name={icon} color={tint} />
        <Text heading grow size="title" weight={900} color={tint}>
          {title}
        </Text>
      </Row>
      <Text tone="body" leading={1.45}>
        {body}
      </Text>
      {cta && screen && <Button color={tint} label={cta} onPress={() => open(screen, params)} />}
    </Card>
  );
}
