/*
 * Draws one queue item as a card with a checkbox, a summary, details that unfold, and its answers.
 * The parent owns selection, expansion and the busy state; the card itself remembers only whether
 * its pictures have been seen. That knowledge comes up from `Evidence` and gates the yes answer
 * when the queue judges pictures. Other answers go straight to `onAction`, and an item with a
 * status shows that in place of the answers.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, CARD_PAD, E, HIT, MOTION, R, ROW_GAP, S, T } from '@/design/theme/moderation';
import { answersOf, type DefaultAnswers, type ModQueueCard, type QueueAction } from '../queues/cardModel';
import { BLOCK_TONES, StatTile, TextBlock } from './blocks';
import { ActionButton } from './buttons';
import { Checkbox } from './Checkbox';
import { Chip } from './chips';
import { Evidence } from './Evidence';
import { Hindi } from './labels';
import { ModText } from './ModText';
import { runTo } from './motion';
import { Press } from './Press';
import { Wheel } from './states';
import { ConsensusTrack, ProgressTrack } from './tracks';

type Props = {
  item: ModQueueCard;
  expanded?: boolean;
  selected?: boolean;
  selectable?: boolean;
  busy?: boolean;
  /** The answers of a card that has none of its own. */
  defaults?: DefaultAnswers;
  onToggleSelect?(): void;
  /**
   * Called by the caret, by the summary when there are details, and by a yes pressed before the
   * pictures were seen.
   */
  onToggleExpand?(): void;
  onAction?(action: QueueAction): void;
  onOpenImage?(uri: string): void;
};

/** Something that waits for a moderator, or a task: what it is, its details on demand, and the answers. */
export function ItemCard({
  item,
  expanded = false,
  selected = false,
  selectable = true,
  busy,
  defaults,
  ...on
}: Props) {
  const { stats = [], blocks = [], evidence = [] } = item;
  // Decides whether the card can unfold at all. Two pictures alone are enough, and so is a
  // consensus caption alone; `forPct` and `againstPct` without a caption are not.
  const hasDetails = stats.length + blocks.length + evidence.length > 0 || Boolean(item.consensus);
  // Lives in the card and not in `Evidence`, which is unmounted when the card collapses, so it
  // outlasts the collapse.
  const [hasPictures, setHasPictures] = useState(false);
  // True while the queue requires pictures to be judged and they haven't all been seen. It affects
  // only the answer whose id is `yes`.
  const isBlind = Boolean(defaults?.judgesPictures) && !hasPictures;
  // Disables yes only on an expanded card. On a collapsed one it stays pressable, because there
  // the press unfolds the card, which mounts `Evidence` and lets the pictures load. Disabling it
  // there too would take that way in.
  const answers = answersOf(item, defaults).map((answer) =>
    answer.id === 'yes' && isBlind && expanded ? { ...answer, disabled: true } : answer,
  );
  return (
    <Stack
      testID="item-card"
      pad={CARD_PAD}
      radius={R.card}
      background={C.surface}
      border={selected ? C.accent : C.hairline}
      style={selected ? E.cardOn : E.card}
    >
      <Row align="flex-start" gap={ROW_GAP}>
        {selectable && (
          <Press
            role="checkbox"
            selected={selected}
            label={`Select ${item.title}`}
            hitSlop={HIT}
            scaleTo={0.9}
            onPress={on.onToggleSelect}
          >
            <Checkbox checked={selected} />
          </Press>
        )}
        {/* A screen reader reads these lines as they are, and opens the details with the caret. */}
        <Press
          role="none"
          grow
          gap={S.xs}
          ripple={false}
          scaleTo={hasDetails ? 0.995 : 1}
          onPress={hasDetails ? on.onToggleExpand : undefined}
        >
          <Row wrap gap={S.s}>
            <Chip label={item.kicker} />
            <Chip label={item.riskLabel} tone="danger" />
          </Row>
          <ModText heading numberOfLines={2} style={T.cardTitle}>
            {item.title}
          </ModText>
          {item.sub ? (
            <ModText numberOfLines={3} style={T.cardSub}>
              {item.sub}
            </ModText>
          ) : null}
          <Hindi numberOfLines={1}>{item.titleHi}</Hindi>
        </Press>
        <Stack align="flex-end" gap={S.xs}>
          <ModText style={T.rowMeta}>{item.age}</ModText>
          {hasDetails && (
            <Press
              center
              least={28}
              hitSlop={HIT}
              expanded={expanded}
              label={expanded ? 'Collapse details' : 'Expand details'}
              hint={item.title}
              onPress={on.onToggleExpand}
            >
              <Caret open={expanded} />
            </Press>
          )}
        </Stack>
      </Row>
      {item.progress && <ProgressTrack {...item.progress} />}
      {expanded && hasDetails && (
        <>
          <Row wrap align="stretch" gap={S.s} style={{ marginTop: ROW_GAP }}>
            {stats.map(({ k, v }) => (
              <StatTile key={k} label={k} value={v} />
            ))}
          </Row>
          {blocks.map(({ k, v, tone }) => (
            <TextBlock key={k} label={k} value={v} tone={tone} />
          ))}
          <Evidence items={evidence} onOpen={on.onOpenImage} onSeen={setHasPictures} />
          <ConsensusTrack forPct={item.forPct} againstPct={item.againstPct} caption={item.consensus} />
        </>
      )}
      {item.status ? (
        <StatusStrip item={item} />
      ) : (
        <Answers
          actions={answers}
          busy={busy}
          onAction={(action) => (action.id === 'yes' && isBlind ? on.onToggleExpand?.() : on.onAction?.(action))}
        />
      )}
      {isBlind && expanded && !item.status && (
        <ModText style={[T.rowMeta, { marginTop: S.sm }]}>
          You can approve once every picture is there. If none comes, refresh: somebody may have decided this already.
        </ModText>
      )}
      {item.footnote ? <ModText style={[T.rowMeta, { marginTop: S.sm }]}>{item.footnote}</ModText> : null}
    </Stack>
  );
}

/**
 * Turns the arrow half a circle between closed (0, 0deg) and open (1, 180deg).
 */
function Caret({ open }: { open: boolean }) {
  // The initializer runs once, so one animated value lasts through all renders. It starts at the
  // current state, so a card that is mounted open shows its arrow already turned.
  const [turn] = useState(() => new Animated.Value(Number(open)));
  // Whatever `runTo` returns becomes the effect's cleanup, which React runs before the next turn
  // and on unmount.
  useEffect(() => runTo(turn, Number(open), MOTION.caret), [turn, open]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="chevron-down" size={18} color={C.inkMuted} />
    </Animated.View>
  );
}

function StatusStrip({ item }: { item: ModQueueCard }) {
  // Only `danger` gives the red look; a missing tone or any other counts as success.
  const isBad = item.statusTone === 'danger';
  const color = isBad ? C.dangerInk : C.success;
  return (
    <Row
      {...BLOCK_TONES[isBad ? 'danger' : 'success']}
      gap={S.sm}
      pad={10}
      radius={R.blockSmall}
      style={{ marginTop: S.md }}
    >
      <Icon name={isBad ? 'close-circle' : 'checkmark-circle'} size={17} color={color} />
      <ModText grow style={[T.statValue, { color }]}>
        {item.status}
      </ModText>
    </Row>
  );
}

/**
 * Used when an action brings no icon of its own. Secondary answers then have none.
 */
const USUAL_ICON = { primary: 'checkmark', destructive: 'close', secondary: undefined } as const;

/**
 * While busy, each button is disabled and a veil with a wheel covers the row. The veil's colour
 * appends `99` as alpha, about 60%, so `C.surface` has to be a six-digit hex colour.
 */
function Answers({ actions, busy, onAction }: Pick<Props, 'busy' | 'onAction'> & { actions: QueueAction[] }) {
  // Leaves out the row together with its top margin.
  if (actions.length === 0) return null;
  // More than two don't fit a small phone's row with their words whole.
  const share = { flexGrow: 1, flexBasis: '45%' } as const;
  // Two buttons at 45% share a row; a third would need 135%, so it wraps and grows to fill the
  // next one.
  return (
    <Row wrap gap={S.sm} style={{ marginTop: S.md }}>
      {actions.map((action) => (
        <ActionButton
          key={action.id}
          label={action.label}
          kind={action.kind}
          icon={action.icon ?? USUAL_ICON[action.kind]}
          disabled={busy || action.disabled}
          flex={0}
          style={share}
          onPress={() => onAction?.(action)}
        />
      ))}
      {busy && (
        <Stack center background={`${C.surface}99`} style={StyleSheet.absoluteFill}>
          <Wheel />
        </Stack>
      )}
    </Row>
  );
}
