/*
 * Draws what a screen shows while it loads, when nothing is left and when something failed. The
 * pieces hold no state and don't choose among themselves: the host decides which one to render,
 * though `ErrorState` also hides itself when it has no message.
 */
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, R, T, TAP } from '@/design/theme/moderation';
import { BLOCK_TONES } from './blocks';
import { ModText, useModT } from './ModText';
import { Press } from './Press';

export function Wheel({ size = 'small' }: { size?: 'small' | 'large' }) {
  // The wheel shows no words, so its spoken label is translated here by hand.
  return <ActivityIndicator size={size} color={C.accent} accessibilityLabel={useModT()('Loading…')} />;
}

/**
 * The green check mark stays whatever is passed, so the block reads as good news; a list that is
 * empty for another reason needs at least its own `title`.
 */
export function EmptyState({ title = 'Queue clear', body }: { title?: string; body?: string }) {
  return (
    <Stack
      align="center"
      gap={5}
      padX={20}
      padY={28}
      radius={R.cardLarge}
      background={C.surface}
      border={C.hairline}
      style={E.card}
    >
      <Stack center radius={R.pill} background={C.successTint} style={{ width: 52, height: 52, marginBottom: 7 }}>
        <Icon name="checkmark" size={26} color={C.success} />
      </Stack>
      <ModText align="center" style={T.cardTitle}>
        {title}
      </ModText>
      {body ? (
        <ModText align="center" style={T.cardSub}>
          {body}
        </ModText>
      ) : null}
    </Stack>
  );
}

/**
 * `label` changes the visible words only; the wheel's spoken label remains `Loading…`.
 */
export function LoadingState({ label = 'Loading…' }: { label?: string }) {
  return (
    <Stack center gap={10} padY={34}>
      <Wheel />
      <ModText style={T.cardSub}>{label}</ModText>
    </Stack>
  );
}

/**
 * A null or empty message draws nothing, so a host can keep this mounted and pass its error
 * straight in. The retry button appears only with `onRetry`, which is called without the press
 * event.
 */
export function ErrorState({ message, onRetry }: { message?: string | null; onRetry?(): void }) {
  if (!message) return null;
  return (
    <Row {...BLOCK_TONES.danger} role="alert" align="flex-start" gap={9} pad={12} radius={R.block}>
      <Icon name="alert-circle" size={18} color={C.dangerInk} />
      <Stack grow align="flex-start" gap={8}>
        <ModText style={[T.cardSub, { color: C.dangerInk, fontWeight: '600' }]}>{message}</ModText>
        {onRetry && (
          <Press
            center
            least={TAP}
            padX={14}
            radius={R.pill}
            background={C.surface}
            border={C.dangerTintBorder}
            onPress={() => onRetry()}
          >
            <ModText style={[T.button, { color: C.dangerInk }]}>Try again</ModText>
          </Press>
        )}
      </Stack>
    </Row>
  );
}
