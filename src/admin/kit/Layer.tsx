import type { ReactNode } from 'react';
import { type FocusEvent, StyleSheet } from 'react-native';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { useBackdropPress } from '@/design/overlays/useBackdropPress';
import { Modal } from '@/platform/Modal';

type Props = {
  visible: boolean;
  /** Its name for screen readers. */
  label: string;
  /** The phone's back button. */
  onClose(): void;
  fades?: boolean;
  /** Mounted at every opening, so that nothing typed is left from the last. */
  children: ReactNode;
};

/** Focus events bubble out of a modal, and the page behind it would scroll to a field that isn't its own. */
const keepInside = (event: FocusEvent) => event.stopPropagation();

/** What lies over the whole console and ends above the keyboard. */
export function Layer({ visible, label, onClose, fades, children }: Props) {
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={fades ? 'fade' : 'none'}
      onRequestClose={onClose}
      accessibilityLabel={label}
    >
      <Stack grow onFocus={keepInside}>
        <KeyboardSafe>{children}</KeyboardSafe>
      </Stack>
    </Modal>
  );
}

/** The dimmed console behind a sheet or a card. A press on it closes that. */
export function Scrim({ color, onPress }: { color: string; onPress?: () => void }) {
  const press = useBackdropPress(true, onPress);
  return <Tap label="Dismiss" background={color} pressedStyle={null} onPress={press} style={StyleSheet.absoluteFill} />;
}
