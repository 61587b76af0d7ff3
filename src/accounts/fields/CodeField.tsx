import type { ComponentProps } from 'react';
import { Field } from '@/design/forms/onboardingUi';

/** For the code that came by mail. Its large digits would cut the placeholder off. */
export function CodeField({ inputStyle, ...field }: ComponentProps<typeof Field>) {
  return (
    <Field
      icon="keypad-outline"
      keyboardType="number-pad"
      autoComplete="one-time-code"
      textContentType="oneTimeCode"
      autoFocus
      submitBehavior="submit"
      inputStyle={field.value ? inputStyle : null}
      {...field}
    />
  );
}
