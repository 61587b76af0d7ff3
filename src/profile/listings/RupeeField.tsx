import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL } from '@/design/basics/inputPresets';

type Props = { label: string; value: string; placeholder?: string; onChange(digits: string): void };

/** Whole rupees. */
export function RupeeField({ onChange, ...field }: Props) {
  return (
    <Field
      {...NO_AUTOFILL}
      placeholder="0"
      {...field}
      suffix="₹"
      keyboardType="number-pad"
      maxLength={8}
      onChangeText={(text) => onChange(digitsOnly(text))}
    />
  );
}
