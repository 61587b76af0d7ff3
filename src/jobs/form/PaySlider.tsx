import { Field } from '@/design/basics/Field';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { useText } from '@/design/texts/jobs';
import { BubblePicker } from './choices';

/** In whole rupees. */
export type PayAnswer = { min: number | null; max: number | null; unit: string };

const PAY_SLIDER_UNITS = [
  ['per_hour', 'r_per_hour'],
  ['per_day', 'r_per_day'],
  ['per_month', 'r_per_month'],
  ['per_task', 'mfx_per_task'],
] as const;

const NO_PAY: PayAnswer = { min: null, max: null, unit: 'per_day' };
const toInt = (typed: string) => (typed === '' ? null : Number(digitsOnly(typed, { maxLength: 9 })));

type Props = { value?: PayAnswer | null; onChange(pay: PayAnswer): void; disabled?: boolean };

/** The least and the most pay, and what it is paid for. */
export function PaySlider({ value, onChange, disabled }: Props) {
  const t = useText();
  const pay = value ?? NO_PAY;
  return (
    <Stack gap="md">
      <Row gap="md" align="flex-start">
        {(['min', 'max'] as const).map((bound) => (
          <Field
            key={bound}
            {...NUMERIC_INPUT}
            label={t(`x_pay_slider_${bound}`)}
            placeholder="0"
            editable={!disabled}
            value={String(pay[bound] ?? '')}
            onChangeText={(typed) => onChange({ ...pay, [bound]: toInt(typed) })}
            style={{ flex: 1 }}
          />
        ))}
      </Row>
      <BubblePicker
        compact
        disabled={disabled}
        options={PAY_SLIDER_UNITS.map(([unit, key]) => ({ value: unit, label: t(key) }))}
        value={pay.unit}
        onChange={(unit) => onChange({ ...pay, unit })}
      />
    </Stack>
  );
}
