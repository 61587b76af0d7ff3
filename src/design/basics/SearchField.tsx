import { useState, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { a11yLabel, type LabelKey } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { Icon } from './Icon';
import { Input, type InputProps } from './Input';
import { Tap } from './Tap';

type Props = Pick<
  InputProps,
  'value' | 'onChangeText' | 'onFocus' | 'onBlur' | 'placeholder' | 'accessibilityLabel' | 'autoCapitalize'
> & {
  clearLabel?: LabelKey;
  onVoice?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Words that are kept beside the screen's state. */
export type TypedWords = { get(): string; set(words: string): void; subscribe(listener: () => void): () => void };

/** With `typed` in place of a value, a letter redraws the field alone, and not the long list below it. */
export function SearchField({ typed, ...field }: Props & { typed?: TypedWords }) {
  return typed ? <KeptSearch typed={typed} {...field} /> : <Search {...field} />;
}

const KeptSearch = ({ typed, ...field }: Props & { typed: TypedWords }) => (
  <Search {...field} value={useSyncExternalStore(typed.subscribe, typed.get)} onChangeText={typed.set} />
);

function Search({ clearLabel = 'a11y_close', onVoice, style, ...input }: Props) {
  const { tap, isEasy } = useAccessibility();
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.field, isFocused && styles.focused, { minHeight: tap }, style]}>
      <Icon name="search" size={isEasy ? 20 : 18} tone="muted" />
      <Input
        {...input}
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        returnKeyType="search"
        autoCorrect={false}
        style={[styles.input, { minHeight: tap }]}
      />
      {input.value ? (
        <Tap
          center
          least={36}
          hitSlop={8}
          label={a11yLabel(clearLabel)}
          onPress={() => input.onChangeText?.('')}
          style={{ height: tap }}
        >
          <Icon name="close-circle" size={18} tone="muted" />
        </Tap>
      ) : null}
      {onVoice && (
        <Tap
          center
          least={36}
          hitSlop={(tap - 36) / 2}
          radius={18}
          background={COLOR.brand}
          label={a11yLabel('a11y_voice_input')}
          onPress={onVoice}
        >
          <Icon name="mic" size={18} tone="onDark" />
        </Tap>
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
  input: { flex: 1, paddingVertical: 0 },
});
