/*
 * Draws one step of the verification page as a card that folds open. It keeps no state: the parent
 * says which state the step is in and whether it is open, and hears about taps through callbacks.
 * A locked step cannot be tapped, but the parent may still open it, and then a hint takes the
 * place of the body.
 */
import type { ReactNode } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { StepState } from './steps';

type Props = {
  index: number;
  levelLabel: string;
  title: string;
  summary: string;
  state: StepState;
  /**
   * Independent of state: a step can be open and locked at once when the parent asks for it.
   */
  open: boolean;
  onToggle(): void;
  /** Stands in place of the body of a locked step that the route has opened. */
  lockedHint?: string;
  /** Opens the step that has to be done first. */
  onUnlock?(): void;
  /**
   * Mounted only while the card is open and unlocked. Closing it discards the body's local state,
   * so anything typed has to be kept higher up.
   */
  children: ReactNode;
};

/**
 * One entry per step state. Only active has no icon, and that is what makes the step's number
 * appear in the dot.
 */
const DOTS = {
  done: { icon: 'checkmark', background: COLOR.success },
  pending: { icon: 'time', background: COLOR.warn },
  locked: { icon: 'lock-closed', background: COLOR.lineStrong },
  active: { icon: undefined, background: COLOR.brand },
} as const;

export function StepCard({ index, levelLabel, title, summary, state, open, onToggle, ...more }: Props) {
  const { lockedHint, onUnlock, children } = more;
  const { font } = useAccessibility();
  // Also disables the header, so onToggle can neither open nor close a locked card.
  const isLocked = state === 'locked';
  const { icon, background } = DOTS[state];
  // The header is at least 68 high and grows with the tap size: a minTap of 44 gives 68, and one
  // of 56 gives 76.
  return (
    <Card
      pad={0}
      gap={0}
      border={open ? COLOR.brandBorder : COLOR.line}
      background={isLocked ? COLOR.bg : COLOR.surface}
    >
      <Tap
        row
        gap={12}
        padX="lg"
        padY="md"
        least={Math.max(68, font.minTap + 20)}
        expanded={open}
        disabled={isLocked}
        onPress={onToggle}
      >
        <Stack aria-hidden center radius={RADIUS.chip} background={background} style={{ width: 34, height: 34 }}>
          {icon ? (
            <Icon name={icon} size={18} tone={isLocked ? 'muted' : 'onDark'} />
          ) : (
            <Text fixed size={15} weight={900} tone="onDark">
              {index}
            </Text>
          )}
        </Stack>
        <Stack grow gap={2}>
          <Row wrap style={{ columnGap: 8 }}>
            <Text size="title" weight={800} tone={isLocked ? 'muted' : 'ink'}>
              {title}
            </Text>
            <Text size="micro" weight={800} tone="muted" style={{ textTransform: 'uppercase' }}>
              {levelLabel}
            </Text>
          </Row>
          <Text size="meta" lines={2} tone={isLocked ? 'faint' : 'muted'}>
            {summary}
          </Text>
        </Stack>
        {!isLocked && <Icon name={open ? 'chevron-up' : 'chevron-down'} tone="muted" />}
      </Tap>
      {open && (
        <Stack gap="xl" pad="lg" style={{ paddingTop: 0 }}>
          {isLocked ? lockedHint && <InfoNote text={lockedHint} onPress={onUnlock} /> : children}
        </Stack>
      )}
    </Card>
  );
}
