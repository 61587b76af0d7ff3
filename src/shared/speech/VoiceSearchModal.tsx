/*
 * Shows a dialog that listens while it is visible and ends in one of two ways. `useVoiceSearch`
 * owns the recognition and supplies the phase, the error text and the words heard so far; the
 * dialog draws them and lets the person change language or retry. `finish` passes the words on and
 * closes, whether the recogniser gave its final text or the person pressed Search early. `cancel`
 * drops the recognition and closes without reporting anything. The parent has to set `visible` to
 * false in `onClose`, since nothing here hides the dialog by itself.
 */
import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import type { Lang } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { at, useText } from '@/design/texts/voice';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { cancelVoice, stopVoice } from '@/lib/voice/speechRecognition';
import { useOnLeave } from './useOnLeave';
import { usePulse } from './usePulse';
import { type Phase, useVoiceSearch } from './useVoiceSearch';

type Props = {
  visible: boolean;
  onClose(): void;
  /** Comes just before `onClose`. */
  onTranscript(text: string): void;
  /**
   * Only the language at first: it is read when the component mounts, and later changes of this
   * prop have no effect.
   */
  defaultLang?: Lang;
};

/**
 * Each name is written in its own language, so that people find theirs whatever the app's language
 * is.
 */
const LANGUAGES = [
  { code: 'en', name: 'English' },
  { code: 'hi', name: 'हिन्दी' },
] as const;
/**
 * `unsupported` is left out on purpose, because the title handles that phase before it looks here.
 * A new phase needs an entry or a branch of its own, or the lookup no longer type-checks.
 */
const STATUS_TEXTS = {
  init: 'vsmx_getting_ready',
  listening: 'vsmx_listening_say_what_you_want',
  error: 'vsmx_tap_mic_to_retry',
} as const;

/** Listens for a search, in English or Hindi, and shows the words as they come. */
export function VoiceSearchModal({ visible, onClose, onTranscript, defaultLang = 'en' }: Props) {
  const t = useText();
  // The choice outlives closing: while the component stays mounted, the dialog opens again in the
  // language picked last.
  const [lang, setLang] = useState(defaultLang);
  // A new `lang` makes the hook end the running recognition, clear the words and start over.
  // `finish` can be passed before its place in the code because function declarations are hoisted.
  const { phase, errorText, heard, retry } = useVoiceSearch(visible, lang, finish);
  // The check matters because the component can be mounted while the dialog is closed. Without it,
  // leaving the screen would call `onClose` for a dialog that isn't open and cancel the shared
  // recognition.
  useOnLeave(() => visible && cancel());

  // Receives either the recogniser's final text or, from the Search button, the partial words on
  // display. The button is disabled while nothing has been heard.
  function finish(text: string) {
    stopVoice();
    onTranscript(text.trim());
    onClose();
  }

  function cancel() {
    cancelVoice();
    onClose();
  }

  return (
    <SafeModal
      visible={visible}
      onClose={cancel}
      label={t('vsmx_title')}
      showCloseButton={false}
      contentStyle={styles.card}
    >
      <Stack gap="lg" padY="sm">
        <Row gap="sm" justify="center" accessibilityRole="radiogroup">
          {LANGUAGES.map(({ code, name }) => (
            <Chip key={code} role="radio" label={name} active={code === lang} onPress={() => setLang(code)} />
          ))}
        </Row>
        <Microphone phase={phase} onRetry={retry} />
        <Stack gap="xs" accessibilityLiveRegion="polite">
          <Text size="title" weight={800} align="center">
            {phase === 'unsupported' ? at('x_voice_search_modal_voice_not_available', lang) : t(STATUS_TEXTS[phase])}
          </Text>
          {errorText ? (
            <Text tone={phase === 'error' ? 'dangerDark' : 'body'} align="center">
              {errorText}
            </Text>
          ) : null}
        </Stack>
        <Stack gap="xs" pad="lg" radius={RADIUS.sm} background={COLOR.bg} border={COLOR.line}>
          <Text size="label" weight={700} tone="body">
            {t('vsmx_what_you_said')}
          </Text>
          <Text size="title" tone={heard ? 'ink' : 'muted'} style={!heard && styles.nothingYet}>
            {heard || t('vsmx_nothing_yet')}
          </Text>
        </Stack>
        <Row gap="md" align="stretch">
          <Button grow look="outlined" color={COLOR.body} label={t('vsmx_cancel')} onPress={cancel} />
          <Button grow icon="search" label={t('vsmx_search')} disabled={!heard} onPress={() => finish(heard)} />
        </Row>
      </Stack>
    </SafeModal>
  );
}

/**
 * Draws one of three things in the same space: a spinner while starting, a pulsing microphone
 * while listening, and a button once listening has failed or isn't possible. Only the last can be
 * tapped.
 */
function Microphone({ phase, onRetry }: { phase: Phase; onRetry(): void }) {
  const pulse = usePulse(phase === 'listening', 700);
  // Maps the one pulse to different ranges, so that fading and growing stay in step. Halfway, at
  // 0.5, the ring has an opacity of 0.175 and a scale of 1.09.
  const between = (from: number, to: number) => pulse.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Stack center style={styles.stage}>
      {phase === 'init' && <ActivityIndicator aria-hidden size="large" color={COLOR.brand} />}
      {phase === 'listening' && (
        <>
          <Animated.View
            style={[styles.ring, { opacity: between(0.35, 0), transform: [{ scale: between(1, 1.18) }] }]}
          />
          <Stack center background={COLOR.brand} style={styles.circle}>
            <Icon name="mic" size={40} tone="onDark" />
          </Stack>
        </>
      )}
      {(phase === 'error' || phase === 'unsupported') && (
        <Tap
          center
          label={a11yLabel('a11y_stop_voice')}
          background={COLOR.fill}
          onPress={onRetry}
          style={styles.circle}
        >
          <Icon name="mic-off" size={40} />
        </Tap>
      )}
    </Stack>
  );
}

/**
 * The fixed stage height keeps the texts below from jumping when the phase changes. Each radius is
 * half its width, which makes circles, and the ring is 20 wider than the disc, so it shows around
 * it even at rest.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 380 },
  stage: { height: 120 },
  circle: { width: 84, height: 84, borderRadius: 42 },
  ring: { position: 'absolute', width: 104, height: 104, borderRadius: 52, backgroundColor: COLOR.brand },
  nothingYet: { fontStyle: 'italic' },
});
