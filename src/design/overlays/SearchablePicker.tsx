import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text } from 'react-native';
import { useLines } from '../basics/useLines';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { PickerPanel, type PickerPanelProps } from './PickerPanel';
import type { PickerItem } from './pickerItems';
import { SafeBottomSheet } from './SafeBottomSheet';

type TriggerProps = {
  label: string;
  icon?: Glyph;
  leadingIcon?: Glyph;
  /** The label asks for a choice instead of naming it. */
  isPlaceholder?: boolean;
  required?: boolean;
  hasError?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** What is asked. A screen reader says it before the choice. */
  accessibilityLabel?: string;
};

export function PickerTrigger({
  label,
  icon = 'chevron-down',
  leadingIcon,
  isPlaceholder = false,
  required = false,
  hasError = false,
  disabled = false,
  onPress,
  accessibilityLabel: question,
}: TriggerProps) {
  const styles = useFontStyles(makeStyles);
  const lines = useLines();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isPlaceholder ? (question ?? label) : [question, label].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={onPress}
      style={[styles.trigger, !isPlaceholder && styles.filled, hasError && styles.wrong, disabled && styles.disabled]}
    >
      {leadingIcon && <Ionicons name={leadingIcon} size={18} color={isPlaceholder ? COLOR.muted : COLOR.brand} />}
      <Text numberOfLines={lines(1)} style={[styles.label, isPlaceholder && styles.placeholder]}>
        {label}
        {isPlaceholder && required ? ' *' : ''}
      </Text>
      <Ionicons name={icon} size={18} color={COLOR.muted} />
    </Pressable>
  );
}

type Props = Omit<PickerPanelProps, 'onPick' | 'onClose' | 'fill'> &
  Pick<TriggerProps, 'isPlaceholder' | 'required' | 'hasError' | 'disabled'> & {
    triggerLabel: string;
    triggerLeadingIcon?: Glyph;
    onChange?: (item: PickerItem | null) => void;
  };

/** A field whose choices open in a sheet. */
export function SearchablePicker({
  triggerLabel,
  triggerLeadingIcon,
  isPlaceholder,
  required,
  hasError,
  disabled,
  onChange,
  ...panel
}: Props) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <PickerTrigger
        label={triggerLabel}
        leadingIcon={triggerLeadingIcon}
        accessibilityLabel={panel.title}
        {...{ isPlaceholder, required, hasError, disabled }}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <SafeBottomSheet visible={open} onClose={close} label={panel.title} showCloseButton={false} noScroll>
        <PickerPanel
          {...panel}
          onClose={close}
          onPick={(item) => {
            onChange?.(item);
            close();
          }}
        />
      </SafeBottomSheet>
    </>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    trigger: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      minHeight: font.minTap,
      paddingHorizontal: SPACE.lg,
      paddingVertical: SPACE.sm,
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.md,
    },
    filled: { backgroundColor: COLOR.brandTintAlt, borderColor: COLOR.brandBorder },
    wrong: { borderWidth: 2, borderColor: COLOR.danger },
    disabled: { opacity: 0.5 },
    label: {
      flex: 1,
      fontSize: font.body,
      lineHeight: Math.round(font.body * 1.5),
      fontWeight: '800',
      color: COLOR.ink,
    },
    placeholder: { fontWeight: '600', color: COLOR.muted },
  });
