/*
 * Opens the system's speech input on a tap and passes the recognised words to `onResult`. `listen`
 * allows one request at a time and keeps its abort controller in a ref, so that leaving the screen
 * can end it. `hear` does the platform call and turns each outcome into either words or undefined,
 * showing the alerts itself, so `listen` has only to check whether there is text.
 */
import { useRef, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { type TextKey, tl } from '@/design/texts/voice';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { safeErr } from '@/lib/api/result';
import { localeOf } from '@/lib/voice/speechRecognition';
import { textOfSpeechInput } from '@/lib/voice/textOfSpeechInput';
import { showAlert } from '@/platform/alert';
import { hasSpeechInput, openSpeechInput } from '@/platform/speechInput';
import { useOnLeave } from './useOnLeave';
import { usePulse } from './usePulse';

type Props = {
  lang?: string;
  onResult(text: string): void;
  /** What screen readers call it, where a screen has several. */
  label?: string;
  size?: number;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * A result without a code is treated like this one, so its text is still read.
 */
const SUCCESS = -1;
const BACKED_OUT = 0;

/** A microphone button that has the system's own speech input write the words out. */
export function VoiceInput({ lang = 'en', onResult, label, size = 24, color = COLOR.brand, disabled, style }: Props) {
  const [isListening, setListening] = useState(false);
  const inFlight = useRef<AbortController>(null);
  // The pulse runs from 0 to 1, which makes the icon swell to 1.2 times its size and shrink back,
  // 400 ms each way.
  const scale = usePulse(isListening, 400).interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] });
  useOnLeave(() => inFlight.current?.abort());

  async function listen() {
    // The ref is set at once, whereas `isListening` disables the button only after the next
    // render. Without this check a quick second tap would open a second request.
    if (inFlight.current) return;
    inFlight.current = new AbortController();
    setListening(true);
    // Failures of the speech input are caught inside `hear` and come back as undefined, so the two
    // resets below still run and the button can be used again.
    const text = await hear(lang, inFlight.current.signal);
    inFlight.current = null;
    setListening(false);
    if (text) onResult(text);
  }

  return (
    <Tap
      center
      label={isListening ? a11yLabel('a11y_stop_voice') : (label ?? a11yLabel('a11y_voice_input'))}
      background={COLOR.brandTint}
      radius={RADIUS.chip}
      disabled={disabled || isListening}
      onPress={listen}
      style={[style, disabled && { opacity: 0.5 }]}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Icon name={isListening ? 'mic' : 'mic-outline'} size={size} color={isListening ? COLOR.danger : color} />
      </Animated.View>
    </Tap>
  );
}

/** The words that were said. Where there are none an alert says why, unless the person backed out. */
async function hear(lang: string, signal: AbortSignal): Promise<string | undefined> {
  // `void` makes this return undefined without waiting for the alert to close. That is why `return
  // explain(…)` below also means "no words".
  const explain = (title: TextKey, message: TextKey) => void showAlert(tl(title), tl(message));
  if (!hasSpeechInput) return explain('vix_voice_input', 'vix_voice_input_not_set_up');
  try {
    const result = await openSpeechInput({ locale: localeOf(lang), prompt: tl('vix_speak_now'), signal });
    const code = result.resultCode ?? SUCCESS;
    // Backing out is a choice, not a failure, so it ends without an alert.
    if (code === BACKED_OUT) return undefined;
    if (code !== SUCCESS) return explain('vix_failed', 'vix_speech_recognition_failed_please_type');
    // An empty transcript is falsy and leads to the "not recognized" alert, so an empty string
    // never reaches `onResult`.
    return textOfSpeechInput(result) || explain('vix_not_recognized', 'vix_speech_was_not_clear_please');
  } catch (error) {
    // The kind of failure is told only by words in the error message, in upper or lower case. A
    // message that mentions an activity or intent gets the "not available" alert; anything else
    // gets the general one.
    return /activity|intent|resolve/i.test(safeErr(error))
      ? explain('vix_not_available', 'vix_google_voice_typing_is_not')
      : explain('vix_error', 'vix_voice_input_failed_please_type');
  }
}
