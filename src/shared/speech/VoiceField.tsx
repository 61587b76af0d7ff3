/*
 * Shows a text or number field with a microphone button beside it, and reports typed and dictated
 * words through the same callback. A tap runs `useDictation`, whose state drives the whole row:
 * the field is read-only while it records or transcribes, and the status line replaces the help
 * text. When that state becomes `fallback`, `VoiceInput` takes the button's place and hands its
 * words to `apply`, which brings the state back to idle. The value itself is not kept here: the
 * parent must pass back what `onChange` reports, or the field goes on showing the old text.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useFormAccent } from '@/design/forms/formAccent';
import { withoutStar } from '@/design/language/aloud';
import { a11yLabel } from '@/design/language/labels';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { parseNumericText } from '@/lib/voice/parseNumericText';
import { useDictation } from './useDictation';
import { VoiceInput } from './VoiceInput';

type Props = {
  value?: string | number | null;
  /** What screen readers call the field, if not its placeholder. */
  label?: string;
  placeholder?: string;
  helpText?: string;
  /** The language that is listened for: "hi-en", "hi", "en" … */
  lang?: string;
  multiline?: boolean;
  maxLength?: number;
  /** Dictated words go after the text that stands, not in its place. */
  append?: boolean;
  disabled?: boolean;
  inputStyle?: StyleProp<TextStyle>;
} & (
  | { numeric?: false; onChange(text: string): void }
  // A numeric field reports the text itself where that holds no number.
  | { numeric: boolean; onChange(value: string | number): void }
);

/**
 * Compared as whole, lower-case tags, and only for the fallback button: these listen in Hindi, and
 * any other tag listens in English.
 */
const HINDI_TAGS = ['hi', 'hi-en', 'hinglish'];

/** A text field with a microphone beside it: tap, speak, and tap again. */
export function VoiceField(props: Props) {
  const { label, placeholder, helpText, lang = 'hi-en', multiline, maxLength, append, disabled, numeric } = props;
  const form = useFormAccent();
  const accent = form.accent ?? COLOR.brandDeep;
  // Null and undefined show as an empty field, but the number 0 stays visible as "0".
  const shown = String(props.value ?? '');

  // The check reads `props.numeric`, not the destructured copy, because that is what lets
  // TypeScript pick the matching `onChange`. With `??` a parsed 0 is still reported as a number;
  // only a null or undefined result passes the raw text on.
  const report = (text: string) =>
    props.numeric ? props.onChange(parseNumericText(text) ?? text) : props.onChange(text);
  const { state, texts, toggle, apply } = useDictation(lang, (said) => {
    // A spoken number replaces the value: neither `append` nor `maxLength` applies to it.
    if (numeric) return report(said);
    // Trimming both sides leaves exactly one space between old and new: "Ram " and "Kumar" give
    // "Ram Kumar", while an empty field gives "Kumar" without a leading space.
    const text = append ? `${shown.trimEnd()} ${said}`.trimStart() : said;
    // The field's own `maxLength` limits typing only, so dictated text is cut here: with a limit
    // of 5, "Ram Kumar" becomes "Ram K". A limit of 0 counts as none, since `slice(0, undefined)`
    // keeps the whole text.
    report(text.slice(0, maxLength || undefined));
  });
  const isRecording = state === 'recording';
  const isTranscribing = state === 'transcribing';
  // A form has several of these.
  const name = withoutStar(label ?? placeholder ?? '');
  const micLabel = name ? a11yLabel('a11y_voice_input_of', { name }) : a11yLabel('a11y_voice_input');
  // The two active states are also keys of `texts`, so the state itself picks the message. Idle
  // and fallback show the help text, if there is one.
  const status = isRecording || isTranscribing ? texts[state] : helpText;

  return (
    <Stack gap={6}>
      <Row gap="sm" align="flex-start">
        <Field
          value={shown}
          onChangeText={report}
          accessibilityLabel={label ?? placeholder}
          placeholder={placeholder}
          readOnly={disabled || isRecording || isTranscribing}
          keyboardType={numeric ? 'numeric' : 'default'}
          maxLength={maxLength || undefined}
          multiline={multiline}
          numberOfLines={multiline ? 4 : 1}
          style={styles.field}
          inputStyle={[multiline && styles.fourLines, props.inputStyle]}
        />
        {state === 'fallback' ? (
          <VoiceInput
            lang={HINDI_TAGS.includes(lang) ? 'hi' : 'en'}
            size={20}
            label={micLabel}
            color={accent}
            disabled={disabled}
            onResult={apply}
            style={styles.button}
          />
        ) : (
          <Tap
            center
            label={isRecording ? a11yLabel('a11y_stop_recording') : micLabel}
            background={isRecording ? COLOR.danger : (form.tint ?? COLOR.brandTint)}
            busy={isTranscribing}
            // A recording that runs can always be stopped.
            disabled={disabled && !isRecording}
            onPress={toggle}
            style={[styles.button, disabled && styles.disabled]}
          >
            {isTranscribing ? (
              <ActivityIndicator aria-hidden color={accent} />
            ) : (
              <Icon name={isRecording ? 'stop' : 'mic-outline'} size={24} color={isRecording ? COLOR.onDark : accent} />
            )}
          </Tap>
        )}
      </Row>
      {status ? (
        <Text
          size="meta"
          leading={1.4}
          color={isRecording ? COLOR.danger : isTranscribing ? accent : COLOR.body}
          accessibilityLiveRegion="polite"
        >
          {status}
        </Text>
      ) : null}
    </Stack>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  fourLines: { minHeight: 112, textAlignVertical: 'top' },
  button: { width: 56, height: 56, borderRadius: RADIUS.sm },
  disabled: { opacity: 0.5 },
});
