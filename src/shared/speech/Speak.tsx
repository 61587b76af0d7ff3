import Ionicons from '@expo/vector-icons/Ionicons';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ct } from '@/design/language/labels';
import { type Lang, useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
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

/** Reads a text aloud. It isn't there for people who switched that off, nor where nothing can speak their language. */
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
  const { isEasy, tap } = useAccessibility();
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
    <Ionicons
      name={glyph(speaking ? 'stop' : 'speaker', true)}
      size={size ?? (isEasy ? 26 : 20)}
      color={speaking ? COLOR.danger : color}
    />
  );
  const box = { minHeight: tap, backgroundColor: tint };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? (speaking ? ct('a11y_stop_reading', lang) : readAloud)}
      aria-busy={speaking}
      hitSlop={6}
      onPress={onPress}
      style={
        variant === 'bar'
          ? [styles.bar, box, style]
          : [styles.icon, box, { minWidth: tap, borderRadius: isEasy ? RADIUS.md : RADIUS.sm }, style]
      }
    >
      {variant === 'bar' ? (
        <>
          <View style={styles.circle}>{icon}</View>
          <Text numberOfLines={2} style={[styles.label, { fontSize: isEasy ? 17 : 14 }]}>
            {label ?? readAloud}
          </Text>
        </>
      ) : (
        icon
      )}
    </Pressable>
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
  icon: { alignItems: 'center', justifyContent: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    borderRadius: RADIUS.card,
  },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.surface,
  },
  label: { flex: 1, fontWeight: '800', letterSpacing: -0.2, color: COLOR.brandDeep },
});
