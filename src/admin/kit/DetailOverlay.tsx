import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Row, Stack } from '@/design/basics/Stack';
import { C, M, S, type Tone } from '@/design/theme/admin';
import { type Action, ActionRow } from './ActionRow';
import { AdminText } from './AdminText';
import { StatusPill } from './adminStatus';
import { Block, type BlockRecord } from './Block';
import { IconButton } from './Button';
import { Hairline } from './Card';
import { Layer } from './Layer';
import { useEntrance } from './motion';
import { Page } from './Page';
import { useKeyboard } from './useKeyboard';

/** Two lines, as on a phone. */
const NOTE_HEIGHT = 44;

type Props = {
  visible: boolean;
  kicker?: string;
  title: string;
  badge?: string;
  badgeTone?: Tone;
  blocks?: readonly BlockRecord[];
  actions?: readonly Action[];
  /** Above them. */
  note?: string;
  onClose(): void;
  /** Drawn after the blocks. */
  children?: ReactNode;
};

/** One record over the whole screen, with the decisions on it at the bottom. */
export const DetailOverlay = (props: Props) => (
  <Layer visible={props.visible} label={props.title} onClose={props.onClose}>
    <Record {...props} />
  </Layer>
);

function Record({ kicker, title, badge, badgeTone, blocks = [], actions = [], note, onClose, children }: Props) {
  const { opacity, offset } = useEntrance(M.push, 40);
  const { top, bottom } = useSafeAreaInsets();
  const { bottomPad } = useKeyboard();
  const paddingBottom = bottom + S.xxl + (actions.length > 0 ? bottomPad : 0) + (note ? NOTE_HEIGHT : 0);
  return (
    <Animated.View style={[styles.root, { paddingTop: top, opacity, transform: [{ translateX: offset }] }]}>
      <Row gap={S.md} padX={S.lg} background={C.surface} style={{ minHeight: 56 }}>
        <IconButton icon="arrow-back" accessibilityLabel="Back" onPress={onClose} />
        <Stack grow gap={1}>
          {kicker ? (
            <AdminText look="meta" size={11} numberOfLines={1}>
              {kicker}
            </AdminText>
          ) : null}
          <AdminText heading look="screenTitle" numberOfLines={1}>
            {title}
          </AdminText>
        </Stack>
        <StatusPill label={badge} tone={badgeTone} />
      </Row>
      <Hairline />
      <Page contentContainerStyle={{ paddingTop: S.xl, paddingBottom }}>
        {blocks.map((block, index) => (
          <Block key={block.key ?? index} block={block} />
        ))}
        {children}
      </Page>
      <ActionRow actions={actions} note={note} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: C.bg } });
