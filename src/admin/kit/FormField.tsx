import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Input, type InputHandle, type InputProps } from '@/design/basics/Input';
import { Row, Stack } from '@/design/basics/Stack';
import { C, LAYOUT, R, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Chip, type ChoiceProps } from './Chip';

type Frame = { label?: string; help?: string; error?: string | null; editable?: boolean; style?: StyleProp<ViewStyle> };
type Typed = Omit<InputProps, 'value' | 'onChange' | 'style' | 'ref' | 'size'> & {
  kind?: 'text' | 'area';
  value?: string | number | null;
  onChange?(text: string): void;
  inputRef?: Ref<InputHandle>;
  inputStyle?: InputProps['style'];
};
type Picked<Value> = ChoiceProps<Value> & { kind: 'pick' };

/** A labelled field: one line, several, or a choice among chips. The page decides what is an error. */
export function FormField<Value>({
  label,
  help,
  error,
  editable = true,
  style,
  ...field
}: Frame & (Typed | Picked<Value>)) {
  return (
    <Stack gap={S.sm} style={style}>
      {label ? (
        <AdminText look="meta" size={12} weight={600} color={C.inkSoft}>
          {label}
        </AdminText>
      ) : null}
      {field.kind === 'pick' ? (
        <Row wrap gap={S.sm}>
          {field.options.map((option) => (
            <Chip
              key={String(option.value)}
              label={option.label}
              active={option.value === field.value}
              onPress={() => editable && field.onChange(option.value)}
              style={{ minHeight: 38 }}
            />
          ))}
        </Row>
      ) : (
        <TextBox accessibilityLabel={label ?? field.placeholder} editable={editable} isWrong={!!error} {...field} />
      )}
      {error || help ? (
        <AdminText look="meta" size={11} lineHeight={15} {...(error && { color: C.badText, role: 'alert' })}>
          {error || help}
        </AdminText>
      ) : null}
    </Stack>
  );
}

function TextBox({ kind, value, onChange, inputRef, inputStyle, isWrong, ...input }: Typed & { isWrong: boolean }) {
  const [hasFocus, setFocus] = useState(false);
  return (
    <Input
      ref={inputRef}
      size={13.5}
      multiline={kind === 'area'}
      placeholderTextColor={C.fainter}
      value={String(value ?? '')}
      onChangeText={onChange}
      {...input}
      onFocus={(event) => {
        setFocus(true);
        input.onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocus(false);
        input.onBlur?.(event);
      }}
      style={[
        styles.input,
        kind === 'area' && styles.area,
        hasFocus && { borderColor: C.accent },
        isWrong && { borderColor: C.bad },
        !input.editable && styles.locked,
        inputStyle,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    minHeight: LAYOUT.input,
    paddingHorizontal: S.lg,
    paddingVertical: S.md,
    borderWidth: 1,
    borderColor: C.border,
    borderRadius: R.lg,
    backgroundColor: C.surface,
    color: C.ink,
  },
  area: { minHeight: 108 },
  locked: { backgroundColor: C.surfaceSunken, color: C.muted },
});
