import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { a11yLabel, type LabelKey } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS, SPACE } from '../theme/theme';

type Props = Pick<
  ComponentProps<typeof TextInput>,
  'value' | 'onChangeText' | 'onFocus' | 'onBlur' | 'placeholder' | 'accessibilityLabel'
> & {
  clearLabel?: LabelKey;
  onVoice?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function SearchField({ clearLabel = 'a11y_close', onVoice, style, ...input }: Props) {
  const { font, tap, isEasy } = useAccessibility();
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.field, isFocused && styles.focused, { minHeight: tap }, style]}>
      <Ionicons name="search" size={isEasy ? 20 : 18} color={COLOR.muted} />
      <TextInput
        accessibilityLabel={input.placeholder}
        {...input}
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        placeholderTextColor={COLOR.muted}
        returnKeyType="search"
        autoCorrect={false}
        style={[styles.input, { minHeight: tap, fontSize: font.body }]}
      />
      {input.value ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel(clearLabel)}
          hitSlop={8}
          onPress={() => input.onChangeText?.('')}
          style={[styles.clear, { height: tap }]}
        >
          <Ionicons name="close-circle" size={18} color={COLOR.muted} />
        </Pressable>
      ) : null}
      {onVoice && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel('a11y_voice_input')}
          hitSlop={(tap - 36) / 2}
          onPress={onVoice}
          style={styles.mic}
        >
          <Ionicons name="mic" size={18} color={COLOR.onDark} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.xs,
    backgroundColor: COLOR.fill,
    borderWidth: 1.5,
    borderColor: COLOR.fill,
    borderRadius: RADIUS.chip,
  },
  focused: { borderColor: COLOR.brandDark, backgroundColor: COLOR.surface },
  // The frame shows the focus. A browser would draw another one inside it.
  input: { flex: 1, minWidth: 0, paddingVertical: 0, color: COLOR.ink, outlineStyle: 'solid', outlineWidth: 0 },
  clear: { width: 36, alignItems: 'center', justifyContent: 'center' },
  mic: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.brand,
    borderRadius: 18,
  },
});
