import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { formatNumber } from '@/lib/values/numbers';
import { Heading } from '../walletParts';
import type { Limits } from './amounts';

type Props = { limits: Limits; isAccepted: boolean; onAccept(isAccepted: boolean): void };

/** The box to tick, and the rules that it stands for. */
export function WithdrawRules({ limits, isAccepted, onAccept }: Props) {
  const t = useText();
  const [isShown, setShown] = useState(false);
  const { redemption_percent: redemptionPercent, hold_days: holdDays } = limits;
  const title = t('w_withdraw_rules_title');
  const rules = [
    t('x_withdraw_request_minimum_withdrawal_per_request', { v: formatNumber(limits.min_inr) }),
    t('x_withdraw_request_maximum_per_request', { v: formatNumber(limits.max_inr) }),
    t('x_withdraw_request_daily_cap_monthly_cap', {
      v: formatNumber(limits.day_cap_inr),
      v2: formatNumber(limits.month_cap_inr),
    }),
    t('x_withdraw_request_redemption_rate_locked_onto_this', { redemptionPercent }),
    t('x_withdraw_request_the_rest_returns_to_your'),
    t('x_withdraw_request_paid_via_bank_transfer_or'),
    t('x_withdraw_request_payout_is_processed_after_a', { holdDays }),
    t('x_withdraw_request_you_can_cancel_a_request'),
    t('x_withdraw_request_level_2_aadhaar_verification_is'),
    t('x_withdraw_request_reusing_the_same_bank_upi'),
    t('x_withdraw_request_anything_you_receive_is_your'),
    t('x_withdraw_request_suspected_fraud_results_in_account'),
  ];
  return (
    <Stack gap="xs">
      <Tap row gap="md" role="checkbox" selected={isAccepted} onPress={() => onAccept(!isAccepted)}>
        <Icon name={isAccepted ? 'checkbox' : 'square-outline'} size={28} tone={isAccepted ? 'brandDeep' : 'muted'} />
        <Text grow tone="body" leading={1.45}>
          {`${t('w_agree_terms')} ${title} ${t('x_withdraw_request_rewards_redeem_at')} ${redemptionPercent}`}
          {`${t('x_withdraw_request_paid_after_a')} ${holdDays}${t('x_withdraw_request_day_review')}`}
        </Text>
      </Tap>
      {isShown ? (
        <Card gap="sm">
          <Heading>{title}</Heading>
          {rules.map((rule) => (
            <Text key={rule} size="meta" leading={1.45} tone="body">
              {rule}
            </Text>
          ))}
        </Card>
      ) : (
        // A link inside the sentence would be too small to hit, and out of a screen reader's reach.
        <Button
          look="text"
          icon="document-text-outline"
          label={title}
          text={{ style: { textDecorationLine: 'underline' } }}
          onPress={() => setShown(true)}
        />
      )}
    </Stack>
  );
}
