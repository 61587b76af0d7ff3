import { createContext, type Ref, type RefObject, useContext } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import { type TextSize, textSize } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { inLatinDigits } from './inputPresets';

/** What a `ref` of an `Input` or a `Field` holds. */
export type InputHandle = TextInput;
export type InputProps = TextInputProps & { size?: TextSize; ref?: Ref<InputHandle> };

type KeyPress = Parameters<NonNullable<TextInputProps['onKeyPress']>>[0];
type BrowserKey = { key: string; shiftKey?: boolean; isComposing?: boolean };

/** A browser's field of several lines takes Enter for a new line, whatever `submitBehavior` says. */
function submitOnEnter({ multiline, submitBehavior, onSubmitEditing }: TextInputProps) {
  if (Platform.OS !== 'web' || !multiline || submitBehavior !== 'submit' || !onSubmitEditing) return;
  return (event: KeyPress) => {
    const { key, shiftKey, isComposing }: BrowserKey = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    onSubmitEditing(event as unknown as Parameters<typeof onSubmitEditing>[0]);
  };
}

const KEYBOARD_OF_NUMBERS = /pad|num/;

const asNumber = ({ keyboardType = 'default', onChangeText }: TextInputProps) =>
  onChangeText && KEYBOARD_OF_NUMBERS.test(keyboardType)
    ? (typed: string) => onChangeText(inLatinDigits(typed))
    : onChangeText;

/** Gets the first field inside it, so that a form can lead there. */
export const AskedInput = createContext<RefObject<InputHandle | null> | null>(null);

const alsoFor = (asked: RefObject<InputHandle | null>, ref?: Ref<InputHandle>) => (field: InputHandle | null) => {
  if (!field || !asked.current) asked.current = field;
  if (typeof ref === 'function') ref(field);
  else if (ref) ref.current = field;
};

/** A place to type without a frame, for fields with a look of their own. Most forms want `Field`. */
export function Input({ size = 'body', style, ...input }: InputProps) {
  const fontSize = textSize(size, useAccessibility());
  const asked = useContext(AskedInput);
  // Browsers don't know `submitBehavior`.
  const blurOnSubmit = input.submitBehavior === 'submit' ? false : undefined;
  return (
    <TextInput
      accessibilityLabel={input.placeholder}
      placeholderTextColor={COLOR.muted}
      blurOnSubmit={blurOnSubmit}
      onKeyPress={submitOnEnter(input)}
      {...input}
      onChangeText={asNumber(input)}
      ref={asked ? alsoFor(asked, input.ref) : input.ref}
      style={[styles.input, { fontSize }, input.multiline && styles.lines, style]}
    />
  );
}

const styles = StyleSheet.create({
  // The frame around it shows the focus; a browser would draw a second one.
  input: { minWidth: 0, color: COLOR.ink, outlineStyle: 'solid', outlineWidth: 0 },
  lines: { textAlignVertical: 'top' },
});
