import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, Keyboard, Platform, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Input, type InputProps } from '@/design/basics/Input';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import type { Glyph } from '@/design/theme/icons';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { MAX_MESSAGE_LENGTH } from '@/lib/api/chat/chatService';

type Props = InputProps & {
  value: string;
  onSend(): void;
  sending: boolean;
  send?: { icon?: Glyph; label?: string; color?: string };
  /** The room below, while no keyboard is shown. */
  footPadding: number;
  attach?: ReactNode;
  /** While nothing is typed. */
  mic?: ReactNode;
};

function useKeyboardShown() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const shows = Keyboard.addListener('keyboardDidShow', () => setShown(true));
    const hides = Keyboard.addListener('keyboardDidHide', () => setShown(false));
    return () => {
      shows.remove();
      hides.remove();
    };
  }, []);
  return isShown;
}

/** The field and the send button of every chat. */
export function ComposerRow({ onSend, sending, send = {}, footPadding, attach, mic, ...input }: Props) {
  const { icon = 'send', label = a11yLabel('a11y_send'), color = COLOR.brand } = send;
  const paddingBottom = useKeyboardShown() ? 8 : footPadding;
  const hasText = input.value.trim() !== '' && input.editable !== false;
  // Beside all three buttons, large letters would leave the field no room for a word.
  const isMicAlone = useHasLargeLetters() && Boolean(mic) && !sending;
  return (
    <Row align="flex-end" gap={6} padX="md" background={COLOR.surface} style={{ paddingTop: 8, paddingBottom }}>
      {attach}
      <Input
        multiline
        size={15}
        maxLength={MAX_MESSAGE_LENGTH}
        submitBehavior="submit"
        returnKeyType="send"
        onSubmitEditing={onSend}
        {...input}
        style={styles.input}
      />
      {mic}
      {!isMicAlone && (
        <Tap
          center
          radius={RADIUS.chip}
          background={hasText || sending ? color : COLOR.lineStrong}
          label={label}
          disabled={!hasText}
          busy={sending}
          onPress={onSend}
        >
          {sending ? <ActivityIndicator aria-hidden color={COLOR.onDark} /> : <Icon name={icon} tone="onDark" />}
        </Tap>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minHeight: 42,
    maxHeight: 100,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 21,
    backgroundColor: COLOR.fill,
    // A phone's field grows with its lines by itself; a browser's must be told.
    ...(Platform.OS === 'web' && { fieldSizing: 'content' }),
  },
});
