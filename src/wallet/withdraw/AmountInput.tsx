/*
 * Lets the reader type an amount or tap a fixed one, and shows beside it what would be paid out at
 * the current rate. The amount is a string held by the parent, and both ways of entering it go
 * through onChange. The error comes from the parent too; the limits here only choose the hint, the
 * rate and which chips can be tapped.
 */
import { useEffect, useRef } from 'react';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Input, type InputHandle } from '@/design/basics/Input';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { formatNumber, formatRupees } from '@/lib/values/numbers';
import { ErrorText, Heading } from '../walletParts';
import { type Limits, splitAmount } from './amounts';

const QUICK_AMOUNTS = [500, 1000, 2500, 5000, 10_000];

type Props = {
  /**
   * Digits only, or empty. Number('') is 0, so an empty field shows the payout for 0 and no chip
   * is active.
   */
  value: string;
  onChange(value: string): void;
  limits: Limits;
  editable: boolean;
  error?: string;
};

export function AmountInput({ value, onChange, limits, editable, error }: Props) {
  const t = useText();
  const input = useRef<InputHandle>(null);
  const isLarge = useHasLargeLetters();
  // Runs on mount and again when `editable` or the letter size changes, so a field that was locked
  // takes the focus once it opens up.
  useEffect(() => {
    // With large letters it stands so far down that the focus would scroll the balance away.
    if (editable && !isLarge) input.current?.focus();
  }, [editable, isLarge]);
  const question = t('x_withdraw_request_how_much_do_you_want');
  // The tightest of the three decides. With a balance of 3,000, 2,000 left for the day and 8,000
  // for the month it is 2,000, so the chips for 500 and 1,000 work and those from 2,500 on are
  // dimmed and disabled. It doesn't hold back typing, where the field stops only at 6 digits.
  const most = Math.min(limits.balance_inr, limits.dayLeft, limits.monthLeft);
  return (
    <Stack gap="sm">
      <Heading>{question}</Heading>
      <Text size="meta" tone="muted">
        {t('x_withdraw_request_min_max_per_request', {
          v: formatNumber(limits.min_inr),
          v2: formatNumber(limits.max_inr),
        })}
      </Text>
      <Card row gap="sm" padY="sm" border={error ? COLOR.danger : COLOR.lineStrong}>
        <Text size={28} weight={900}>
          ₹
        </Text>
        <Input
          {...NUMERIC_INPUT}
          size={28}
          accessibilityLabel={question}
          placeholder="0"
          ref={input}
          editable={editable}
          value={value}
          onChangeText={(text) => onChange(digitsOnly(text, { maxLength: 6 }))}
          style={{ flex: 1, minHeight: 48, fontWeight: '900' }}
        />
        <Text weight={800} tone="successDark">
          ≈ {formatRupees(splitAmount(Number(value), limits.redemption_percent).payoutInr)}
        </Text>
      </Card>
      <ErrorText>{error}</ErrorText>
      <Row wrap gap="sm">
        {QUICK_AMOUNTS.map((amount) => (
          <Chip
            key={amount}
            label={formatRupees(amount)}
            active={Number(value) === amount}
            activeColor={COLOR.brandDeep}
            disabled={amount > most}
            style={amount > most && { opacity: 0.4 }}
            onPress={() => onChange(String(amount))}
          />
        ))}
      </Row>
    </Stack>
  );
}
