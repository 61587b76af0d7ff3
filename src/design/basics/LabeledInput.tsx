import type { ComponentProps } from 'react';
import type { TextInputProps } from 'react-native';
import type { Glyph } from '../theme/icons';
import { Field } from './Field';
import { type EMAIL_AUTOFILL, NO_AUTOFILL, type PHONE_AUTOFILL } from './inputPresets';

type Props = {
  label: string;
  icon?: Glyph;
  placeholder?: string;
  value: string;
  maxLength: number;
  error?: string;
  onChangeText: (text: string) => void;
  kbType?: TextInputProps['keyboardType'];
  autoCapitalize?: TextInputProps['autoCapitalize'];
  onFocus?: TextInputProps['onFocus'];
  /** One of the input presets. */
  autofill?: Partial<typeof NO_AUTOFILL | typeof PHONE_AUTOFILL | typeof EMAIL_AUTOFILL>;
  style?: ComponentProps<typeof Field>['style'];
};

/** One of several short answers below one another: the keyboard stays up from one to the next. */
export function LabeledInput({ kbType = 'default', autoCapitalize = 'none', autofill = NO_AUTOFILL, ...field }: Props) {
  return (
    <Field
      {...field}
      {...autofill}
      keyboardType={kbType}
      autoCapitalize={autoCapitalize}
      returnKeyType="next"
      submitBehavior="submit"
    />
  );
}
