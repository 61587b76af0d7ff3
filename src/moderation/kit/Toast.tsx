/*
 * Keeps at most one toast in state and draws it: `show` stores a note with its lifetime, an effect
 * clears it when that time is up, and `Toast` renders what is there. A new note replaces the old
 * one instead of queueing behind it.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, MOTION, R, S, SCREEN_PAD, T } from '@/design/theme/moderation';
import { ModText } from './ModText';
import { useEntry } from './motion';

export const TOAST_MS = 4200;
export const TOAST_MS_SHORT = 3000;

export type ToastNote = { message?: string; tone?: 'success' | 'warn' };

/** Holds a screen's toast and takes it away in time: `<Toast {...toast} />`. */
export function useToast() {
  const [toast, setToast] = useState<ToastNote & { ms: number }>();
  // Each `show` stores a new object, so the effect reruns even for the same words: the cleanup
  // stops the old timer and the full time starts over. Without a toast `timer` is undefined, which
  // `clearTimeout` ignores.
  useEffect(() => {
    const timer = toast && setTimeout(() => setToast(undefined), toast.ms);
    return () => clearTimeout(timer);
  }, [toast]);
  const show = (message: string, tone: ToastNote['tone'] = 'success', ms = TOAST_MS) => setToast({ message, tone, ms });
  return { toast, show };
}

/** The region is there before its words, or screen readers pass over them. */
export const Toast = ({ message, tone }: ToastNote) => (
  <Stack accessibilityLiveRegion="polite">
    {message ? <Pill key={message} message={message} tone={tone} /> : null}
  </Stack>
);

/**
 * `Toast` keys it by the message, so new words mount a new pill and replay the entrance, while
 * repeated words leave the present one standing.
 */
function Pill({ message, tone }: ToastNote) {
  const entry = useEntry(12, MOTION.batchBar);
  const isWarning = tone === 'warn';
  return (
    <Animated.View style={[{ pointerEvents: 'none', paddingHorizontal: SCREEN_PAD, paddingVertical: S.sm }, entry]}>
      <Row gap={S.sm} pad={S.md} radius={R.card} background={C.ink} style={E.batchBar}>
        <IconTile
          name={isWarning ? 'alert' : 'checkmark'}
          size={26}
          radius={13}
          color={C.onAccent}
          background={isWarning ? C.accent : C.success}
        />
        <ModText grow numberOfLines={3} style={[T.statValue, { color: C.onAccent }]}>
          {message}
        </ModText>
      </Row>
    </Animated.View>
  );
}
