/*
 * Plays a voice note and shows how far it has got. `usePlayback` owns the player and its state:
 * the first press creates the player, later presses pause or resume it, and its position reports
 * move the clock and the bar. `stop` is the one way back to idle, shared by the clip's end and
 * `useOnLeave`, and it releases the player, so the next press begins with a new one.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { textIn } from '@/lib/chat/messageContent';
import { playVoice, type VoicePlayer } from '@/platform/voicePlayer';
import { useOnLeave } from '../../speech/useOnLeave';
import { bubbleShape, ITALIC, onSendersSide } from './bubbleShape';

/**
 * Rounds down and lifts negatives to 0, so 75.9 gives 1:15. There are no hours: 3600 gives 60:00.
 */
function clock(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** A voice note's length in whole seconds; 0 where it isn't known. */
export const lengthOf = ({ payload }: MessageRow) =>
  Number(payload?.duration_s) || Math.round(Number(payload?.duration_ms) / 1000) || 0;

/**
 * The ref and the state change together: without a player the state is 'idle'.
 */
function usePlayback(url: string) {
  const [state, setState] = useState<'idle' | 'loading' | 'playing' | 'paused'>('idle');
  const [seconds, setSeconds] = useState(0);
  const player = useRef<VoicePlayer>(null);

  // May be called with no player there, hence the `?.`. Emptying the ref matters as much as the
  // release, because `toggle` would otherwise resume or pause a released player.
  function stop() {
    player.current?.release();
    player.current = null;
    setState('idle');
    setSeconds(0);
  }
  useOnLeave(stop);

  // The first report ends 'loading'. Any other state is kept, so a report that arrives just after
  // a pause moves the clock but doesn't show the note as playing.
  function onPosition(ms: number) {
    setSeconds(ms / 1000);
    setState((now) => (now === 'loading' ? 'playing' : now));
  }

  // Does nothing without a url. A press during 'loading' already finds a player and lands in the
  // last branch, so it pauses.
  function toggle() {
    if (!url) return;
    if (!player.current) {
      setState('loading');
      player.current = playVoice(url, { onPosition, onEnd: stop });
    } else if (state === 'paused') {
      player.current.resume();
      setState('playing');
    } else {
      player.current.pause();
      setState('paused');
    }
  }
  return { state, seconds, toggle };
}

export function VoiceMessageBubble({ message, isMine = false }: { message: MessageRow; isMine?: boolean }) {
  const payload = message.payload ?? {};
  const { state, seconds, toggle } = usePlayback(textIn(payload.audio_url));
  const total = lengthOf(message);
  // An unknown length is 0 and leaves the bar empty instead of dividing by zero. The cap is for
  // lengths that were rounded down: 3.4 seconds played of a total of 3 gives 1, not 1.13.
  const progress = total > 0 ? Math.min(1, seconds / total) : 0;
  const transcript = textIn(payload.transcript);
  const isPlaying = state === 'playing';
  return (
    <Stack
      gap="xs"
      background={isMine ? COLOR.headerBorder : COLOR.fill}
      style={[bubbleShape(isMine), onSendersSide(isMine, '80%'), { marginTop: 8, minWidth: 200 }]}
    >
      <Row gap="md">
        <Tap
          center
          radius={RADIUS.chip}
          background={COLOR.brand}
          label={a11yLabel(isPlaying ? 'a11y_pause' : 'a11y_play')}
          onPress={toggle}
        >
          {state === 'loading' ? (
            <ActivityIndicator aria-hidden color={COLOR.onDark} />
          ) : (
            <Icon name={isPlaying ? 'pause' : 'play'} tone="onDark" />
          )}
        </Tap>
        <Stack grow gap={6}>
          <Stack radius={2} background={COLOR.lineStrong}>
            <Stack radius={2} background={COLOR.brand} style={{ height: 4, width: `${progress * 100}%` }} />
          </Stack>
          <Text size={11} tone="body">{`${clock(seconds)} / ${clock(total)}`}</Text>
        </Stack>
      </Row>
      {transcript ? <Text size={12} lineHeight={16} tone="body" style={ITALIC}>{`“${transcript}”`}</Text> : null}
    </Stack>
  );
}
