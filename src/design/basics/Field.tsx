/*
 * Wraps `Input` in a frame with a label above and one message below. The text itself stays with
 * the parent, whose props go through to `Input`; the only state here is whether the field has
 * focus, which changes the frame and the icon. The same label and message also reach screen
 * readers, through the native props and the `aria` ones.
 */
import { type ReactNode, useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { isStarred, withoutStar } from '../language/aloud';
import { a11yLabel } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import { besideLine, type Glyph } from '../theme/icons';
import { COLOR, type ColorName, RADIUS } from '../theme/theme';
import { Icon } from './Icon';
import { Input, type InputProps } from './Input';
import { Row } from './Stack';
import { Text } from './Text';

export type FieldProps = Omit<InputProps, 'style'> & {
  label?: string;
  /**
   * Left out, it follows from whether the label is starred. A star is drawn only if the label
   * doesn't bring its own.
   */
  required?: boolean;
  hint?: string;
  /**
   * Comes before `success`, which comes before `hint`: one of them is shown and read out at a
   * time. An empty text counts as none.
   */
  error?: string;
  success?: string;
  icon?: Glyph;
  /** Stands at the end of the box, such as a button that shows a password. */
  trailing?: ReactNode;
  /** A unit after the value. */
  suffix?: string;
  /**
   * For the whole field with label and message, while `boxStyle` is for the frame and `inputStyle`
   * for the typed text.
   */
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** A labelled box to type into, with its hint or error below. */
export function Field({
  label,
  required = isStarred(label ?? ''),
  hint,
  error,
  success,
  icon,
  trailing,
  suffix,
  ...more
}: FieldProps) {
  // The focus handlers are taken out because the field sets its own, which call these. What
  // remains in `input` is spread after the defaults, so a caller's `accessibilityLabel` replaces
  // the one made from the label.
  const { style, boxStyle, inputStyle, onFocus, onBlur, ...input } = more;
  // The frame's height. The input gets 2 less, for a border of 1 above and below: 56 leaves 54.
  const minHeight = Math.max(56, useAccessibility().tap);
  const [isFocused, setFocused] = useState(false);
  // Ties the input to the message below. The view with this id is rendered even when empty, so the
  // reference has a target.
  const messageId = useId();
  // Browsers don't know the hint that phones read out.
  const inBrowsers = { 'aria-describedby': messageId, 'aria-invalid': Boolean(error), 'aria-required': required };
  return (
    <View style={style}>
      {label ? (
        // The field itself has it as its name.
        <Text aria-hidden weight={700} style={styles.label}>
          {label}
          {required && !isStarred(label) && <Text tone="muted"> *</Text>}
        </Text>
      ) : null}
      <Row
        gap={10}
        padX={14}
        radius={RADIUS.sm}
        background={COLOR.bg}
        border={COLOR.lineStrong}
        style={[{ minHeight }, boxStyle, error ? styles.inError : isFocused && styles.focused]}
      >
        {icon && <Icon name={icon} size={19} tone={isFocused ? 'brand' : 'muted'} />}
        <Input
          size="action"
          accessibilityLabel={label ? withoutStar(label) : input.placeholder}
          accessibilityHint={[required && a11yLabel('a11y_required'), error || success || hint]
            .filter(Boolean)
            .join('. ')}
          {...inBrowsers}
          {...input}
          onFocus={(event) => {
            // The frame is updated first, then the caller's handler runs, if there is one.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, { minHeight: minHeight - 2, paddingVertical: input.multiline ? 14 : 0 }, inputStyle]}
        />
        {suffix ? (
          <Text size="title" weight={700} tone="body" style={styles.suffix}>
            {suffix}
          </Text>
        ) : null}
        {trailing}
      </Row>
      <View nativeID={messageId}>
        {error ? (
          <Verdict icon="alert-circle" tone="danger" text={error} />
        ) : success ? (
          <Verdict icon="checkmark-circle" tone="success" text={success} />
        ) : hint ? (
          <Text size="meta" leading={1.4} tone="body" style={styles.message}>
            {hint}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The message for an error or a success, a live region so that it is read out when it appears. The
 * icon's offset is worked out from a line height of 1.4 times the font size, the same as the
 * text's `leading`; change both together.
 */
function Verdict({ icon, tone, text }: { icon: Glyph; tone: ColorName; text: string }) {
  const { font } = useAccessibility();
  return (
    <Row accessibilityRole="alert" accessibilityLiveRegion="polite" gap={5} align="flex-start" style={styles.message}>
      <Icon name={icon} size={13} tone={tone} style={{ marginTop: besideLine(font.meta * 1.4, 13) }} />
      <Text grow size="meta" leading={1.4} tone={tone}>
        {text}
      </Text>
    </Row>
  );
}

/**
 * `focused` and `inError` come after `boxStyle` in the frame's list, so their borders win over a
 * caller's. With an error, `focused` isn't applied at all.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 6 },
  focused: { backgroundColor: COLOR.surface, borderWidth: 1.5, borderColor: COLOR.brand },
  inError: { borderWidth: 1.5, borderColor: COLOR.danger },
  input: { flex: 1, fontWeight: '500' },
  suffix: { paddingLeft: 10, borderLeftWidth: 1, borderLeftColor: COLOR.line },
  message: { marginTop: 6 },
});
