/*
 * Shows a number between two buttons and, where `digits` is given, in a field that can be typed
 * in. The host holds the number: presses and typed digits go through `send`, which brings them
 * into the range and reports them by `onChange`, and the change shows once it comes back as
 * `value`. Emptied text goes to `onEmptied` instead, where there is one.
 */
import { Icon } from '@/design/basics/Icon';
import { Input } from '@/design/basics/Input';
import { digitsOnly, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { type TextKey, useText } from '@/design/texts/listingForms';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { useFormColors } from './useFormColors';

type Props = {
  /** What is counted, for screen readers. */
  name: string;
  value: unknown;
  min: number;
  max: number;
  step?: number;
  /** How many digits can be typed. Without it the number changes by the buttons alone. */
  digits?: number;
  tone?: 'accent' | 'good';
  disabled?: boolean;
  onChange: (value: number) => void;
  /** The digits were deleted. Without it the value falls to `min`. */
  onEmptied?: () => void;
};

/** A number between a minus and a plus. */
export function Counter({ name, value, min, max, step = 1, digits, tone, disabled, onChange, onEmptied }: Props) {
  const t = useText();
  const own = useFormColors();
  const { accent, tint } = tone === 'good' ? { accent: COLOR.successDark, tint: COLOR.successTint } : own;
  // A missing value gives NaN, as text without a number does, and shows as `min`.
  const shown = Number.isFinite(Number(value)) ? Number(value) : min;
  // With a range of 0 to 10 and a step of 4, a plus at 8 asks for 12 and sends 10.
  const send = (wanted: number) => onChange(Math.min(max, Math.max(min, wanted)));

  function onTyped(text: string) {
    const typed = digitsOnly(text);
    // Number('') is 0, so without `onEmptied` the emptied field sends 0, which `send` raises to a
    // higher `min`.
    if (typed === '' && onEmptied) onEmptied();
    else send(Number(typed));
  }

  // The limit is judged by the number shown, so a button turns grey and stops as soon as its own
  // end of the range is reached.
  const button = (icon: Glyph, label: TextKey, by: number, isAtLimit: boolean) => (
    <Tap
      center
      hitSlop={8}
      radius={RADIUS.sm}
      background={isAtLimit ? COLOR.fill : tint}
      label={t(label, { v: name })}
      disabled={isAtLimit || disabled}
      onPress={() => send(shown + by)}
    >
      <Icon name={icon} color={isAtLimit ? COLOR.muted : accent} />
    </Tap>
  );

  return (
    <Row style={{ maxWidth: 180 }}>
      {button('remove', 'x_magic_form_decrease', -step, shown <= min)}
      {digits ? (
        <Input
          {...NO_AUTOFILL}
          selectTextOnFocus
          size="title"
          keyboardType="number-pad"
          maxLength={digits}
          accessibilityLabel={name}
          value={String(shown)}
          onChangeText={onTyped}
          style={{ flex: 1, alignSelf: 'stretch', padding: 0, textAlign: 'center', fontWeight: '800' }}
        />
      ) : (
        <Text grow size="title" weight={800} align="center">
          {shown}
        </Text>
      )}
      {button('add', 'x_magic_form_increase', step, shown >= max)}
    </Row>
  );
}
