import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/chat';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { isVoiceRecorderAvailable, startRecording, stopRecording } from '@/lib/voice/voiceMessages';
import { useHeldButton } from '../../speech/useHeldButton';
import { useMicrophone } from '../../speech/useMicrophone';

/** Anything shorter was a slip of the finger. */
const SHORTEST_MS = 700;

export type NotRecorded = 'short' | 'denied' | 'failed';

type Props = {
  disabled: boolean;
  onClip(clip: { uri: string; durationMs: number }): unknown;
  onNotRecorded?(why: NotRecorded): void;
};

export function HoldToRecord({ disabled, onClip, onNotRecorded }: Props) {
  const t = useText();
  const [isRecording, setRecording] = useState(false);
  const mic = useMicrophone(startRecording, () => setRecording(false));
  const held = useHeldButton({ start, stop, isOpen: mic.isOpen });
  const isOff = disabled || !isVoiceRecorderAvailable;

  function start() {
    mic.start().then(setRecording, ({ message, code }: Error & { code?: string }) => {
      console.warn('[ChatInputBar] mic start:', message);
      onNotRecorded?.(code === 'MIC_DENIED' ? 'denied' : 'failed');
    });
  }
  async function stop() {
    if (!mic.isOpen()) return;
    setRecording(false);
    const clip = await stopRecording(mic.take());
    if (clip?.uri && clip.duration_ms >= SHORTEST_MS) onClip({ uri: clip.uri, durationMs: clip.duration_ms });
    // A quick tap ends before the recorder has begun.
    else onNotRecorded?.(clip && !clip.uri ? 'failed' : 'short');
  }

  return (
    <Tap
      center
      radius={RADIUS.chip}
      background={isRecording ? COLOR.dangerTint : undefined}
      label={t('cibx_hold_to_record')}
      selected={isRecording}
      disabled={isOff}
      pressedStyle={null}
      hint={t('srch_or_press_twice')}
      {...held}
    >
      <Icon
        name={isRecording ? 'radio-button-on' : 'mic-outline'}
        size={24}
        tone={isRecording ? 'danger' : isOff ? 'faint' : 'muted'}
      />
    </Tap>
  );
}
