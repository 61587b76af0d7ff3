/*
 * Joins a button that looks like a form field to a bottom sheet with a PickerPanel. Whether the
 * sheet is open is the only state here. A pick goes out through onChange and closes the sheet, and
 * the parent must answer with a new triggerLabel and value, or the field goes on showing the old
 * choice.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Icon } from '../basics/Icon';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { PickerPanel, type PickerPanelProps } from './PickerPanel';
import type { PickerItem } from './pickerItems';
import { SafeBottomSheet } from './SafeBottomSheet';

type TriggerProps = {
  label: string;
  icon?: Glyph;
  leadingIcon?: Glyph;
  /** The label asks for a choice instead of naming it. */
  isPlaceholder?: boolean;
  /**
   * Adds a star only while the label is a placeholder; once something is chosen it is gone.
   */
  required?: boolean;
  hasError?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** What is asked. A screen reader says it before the choice. */
  accessibilityLabel?: string;
};

/**
 * The spoken label puts the question before the choice, as in 'City, Kyoto', and says it once
 * where both are the same text. The star isn't part of it.
 */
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
  const look = isPlaceholder
    ? { background: COLOR.surface, border: COLOR.lineStrong }
    : { background: COLOR.brandTintAlt, border: COLOR.brandBorder };
  return (
    <Tap
      {...look}
      row
      gap="md"
      padX="lg"
      padY="sm"
      radius={RADIUS.md}
      label={question && question !== label ? `${question}, ${label}` : label}
      disabled={disabled}
      onPress={onPress}
      style={[hasError && styles.wrong, disabled && styles.disabled]}
    >
      {leadingIcon && <Icon name={leadingIcon} size={18} tone={isPlaceholder ? 'muted' : 'brand'} />}
      <Text grow leading={1.5} lines={1} weight={isPlaceholder ? 600 : 800} tone={isPlaceholder ? 'muted' : 'ink'}>
        {label}
        {isPlaceholder && required ? ' *' : ''}
      </Text>
      <Icon name={icon} size={18} tone="muted" />
    </Tap>
  );
}

/**
 * The component supplies onPick and onClose itself, so callers use onChange instead. Without fill,
 * the list's height follows the number of items.
 */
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
  // Leaving through the backdrop or the close button comes here as well, and then onChange isn't
  // called.
  const close = () => setOpen(false);
  return (
    <>
      <PickerTrigger
        label={triggerLabel}
        leadingIcon={triggerLeadingIcon}
        accessibilityLabel={panel.title}
        {...{ isPlaceholder, required, hasError, disabled }}
        onPress={() => {
          // A text field that still has the focus could otherwise keep its keyboard up while the
          // sheet opens.
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <SafeBottomSheet visible={open} onClose={close} label={panel.title} showCloseButton={false} noScroll>
        <PickerPanel
          {...panel}
          onClose={close}
          onPick={(item) => {
            // Passes on null when the clearing row is pressed, so the parent must take that as no
            // choice.
            onChange?.(item);
            close();
          }}
        />
      </SafeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  wrong: { borderWidth: 2, borderColor: COLOR.danger },
  disabled: { opacity: 0.5 },
});
