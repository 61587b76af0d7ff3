import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ct, withVisible } from '@/design/language/labels';
import { type Lang, useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { isSpeaking, onSpeechChange, speak, speechAvailable, stopSpeaking } from '@/lib/speech';
import { onVoicesChange } from '@/platform/speech';

type Props = {
  text?: string | null;
  cacheKey?: string;
  voiceName?: string;
  rate?: number;
  variant?: 'icon' | 'bar';
  /** Stands in the bar. */
  label?: string;
  /** Of the icon. */
  size?: number;
  color?: string;
  tint?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  onPlay?: () => void;
};

/** Whether this phone or browser has a voice for the language. */
export const useVoice = (lang: Lang) => useSyncExternalStore(onVoicesChange, () => speechAvailable(lang));

/** Reads a text aloud. It is hidden from people who switched it off, and where no voice speaks their language. */
export function Speak({ text, ...rest }: Props) {
  const { ttsEnabled } = useAccessibility();
  const { lang } = useLanguage();
  const hasVoice = useVoice(lang);
  if (!hasVoice || !ttsEnabled || !text?.trim()) return null;
  return <SpeakButton text={text} {...rest} />;
}
export default Speak;

function SpeakButton({
  text,
  cacheKey,
  voiceName,
  rate,
  variant,
  label,
  size,
  color = COLOR.brand,
  tint = COLOR.brandTint,
  style,
  accessibilityLabel,
  onPlay,
}: Props & { text: string }) {
  const { isEasy } = useAccessibility();
  const { lang } = useLanguage();
  const [speaking, toggle] = useOwnSpeech(text);
  const readAloud = ct('a11y_read_aloud', lang);

  async function onPress() {
    if (!(await toggle({ text, lang, cacheKey, voiceName, rate }))) return;
    try {
      onPlay?.();
    } catch {
      // It is heard all the same.
    }
  }

  const icon = (
    <Icon
      name={glyph(speaking ? 'stop' : 'speaker', true)}
      size={size ?? (isEasy ? 26 : 20)}
      color={speaking ? COLOR.danger : color}
    />
  );
  const spoken = accessibilityLabel ?? (speaking ? ct('a11y_stop_reading', lang) : readAloud);
  const control = { background: tint, hitSlop: 6, 'aria-busy': speaking, onPress, style };
  if (variant !== 'bar')
    return (
      <Tap {...control} center radius={isEasy ? RADIUS.md : RADIUS.sm} label={spoken}>
        {icon}
      </Tap>
    );
  return (
    <Tap
      {...control}
      row
      gap="md"
      padX="lg"
      padY="md"
      radius={RADIUS.card}
      label={withVisible(label ?? readAloud, spoken)}
    >
      <Stack center radius={22} background={COLOR.surface} style={styles.circle}>
        {icon}
      </Stack>
      <Text grow fixed size={isEasy ? 17 : 14} weight={800} tone="brandDeep" numberOfLines={2} style={styles.label}>
        {label ?? readAloud}
      </Text>
    </Tap>
  );
}

/** Whether what this control started is being read, and how to start or stop it. */
function useOwnSpeech(text: string) {
  const [id, setId] = useState<string>();
  const started = useRef<Promise<string | undefined>>(undefined);
  const speaking = useSyncExternalStore(onSpeechChange, () => id !== undefined && isSpeaking(id));
  const navigation = useContext(NavigationContext);

  // It ends with the control's screen, and with its text: a list uses the same control for one item after the other.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text ends the old one's speech
  useEffect(() => {
    // Speech that something else started goes on: a card that scrolls away must not silence the one that is read.
    async function stopOwn() {
      const own = await started.current;
      if (own && isSpeaking(own)) await stopSpeaking();
    }
    const stopListening = navigation?.addListener('blur', stopOwn);
    return () => {
      stopListening?.();
      void stopOwn();
    };
  }, [navigation, text]);

  async function toggle(options: Parameters<typeof speak>[0]) {
    if (speaking) {
      await stopSpeaking();
      return false;
    }
    started.current = speak(options);
    const own = await started.current;
    setId(own);
    return own !== undefined;
  }
  return [speaking, toggle] as const;
}

const styles = StyleSheet.create({
  circle: { width: 44, height: 44 },
  label: { letterSpacing: -0.2 },
});
