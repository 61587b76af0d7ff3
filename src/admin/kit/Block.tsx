/*
 * Draws one card of a record's page from a plain description, whose `kind` chooses the body.
 * Custom and media blocks return early; facts, notes and lists share one card with a title and a
 * note in its header. Pictures go through `Files`, which sets them side by side in a strip that
 * scrolls sideways.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S, type Tone, VEIL } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Card } from './Card';
import { type Fact, Facts } from './Facts';
import { type ListRow, RuledList } from './RuledList';

/**
 * `note` is the pill in the card's header, not the `text` that a block of kind 'note' shows in its
 * body.
 */
type Head = { title?: string; note?: string; noteTone?: Tone };
/**
 * Without a `uri` the tile stays an empty square with a border.
 */
type MediaItem = { key?: string; uri?: string | null; label?: string };

/**
 * Only facts may leave out `kind`, so a block without one is taken as facts.
 */
export type BlockRecord = { key?: string } & (
  | (Head & { kind?: 'facts'; rows: readonly Fact[] })
  | (Head & { kind: 'note'; text: string })
  | (Head & { kind: 'list'; rows?: readonly ListRow[]; emptyLabel?: string })
  | { kind: 'media'; title?: string; sub?: string; items?: readonly MediaItem[] }
  | { kind: 'custom'; render?: () => ReactNode }
);

/** One card of a record. */
export function Block({ block }: { block: BlockRecord }) {
  // Gets no card around it: `render` has to bring its own if it wants one.
  if (block.kind === 'custom') return block.render ? <View>{block.render()}</View> : null;
  if (block.kind === 'media')
    return (
      <Card title={block.title} sub={block.sub}>
        <Files items={block.items ?? []} />
      </Card>
    );
  // Only a note is padded; facts and lists reach the card's edges. The last test rules out the two
  // other kinds instead of asking for 'facts', because `kind` may be undefined there.
  return (
    <Card title={block.title} note={block.note} noteTone={block.noteTone} padded={block.kind === 'note'}>
      {block.kind === 'note' && (
        <Stack pad={S.lg} radius={R.md} background={C.surfaceSunken}>
          <AdminText lineHeight={19}>{block.text}</AdminText>
        </Stack>
      )}
      {block.kind === 'list' && <RuledList rows={block.rows ?? []} emptyLabel={block.emptyLabel} />}
      {block.kind !== 'note' && block.kind !== 'list' && <Facts rows={block.rows} />}
    </Card>
  );
}

/**
 * A tile's React key is its `key`, else its `uri`, else its place, so items that show the same
 * picture need keys of their own.
 */
function Files({ items }: { items: readonly MediaItem[] }) {
  if (items.length === 0) return <AdminText look="meta">No files attached.</AdminText>;
  return (
    <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: S.md }}>
      {items.map(({ key, uri, label }, index) => (
        <Stack key={key ?? uri ?? index} gap={S.sm} style={{ width: SIDE }}>
          <Stack background={C.fill} border={uri ? undefined : C.border} style={styles.tile}>
            {uri ? <CachedImage source={{ uri }} cachePolicy="memory" style={styles.tile} /> : null}
            <Stack background={VEIL.overPicture} style={StyleSheet.absoluteFill} />
          </Stack>
          {label ? (
            <AdminText look="meta" size={11} numberOfLines={1}>
              {label}
            </AdminText>
          ) : null}
        </Stack>
      ))}
    </ScrollView>
  );
}

/**
 * Width and height of a tile, and the width at which its label is cut off.
 */
const SIDE = 96;
const styles = StyleSheet.create({ tile: { width: SIDE, height: SIDE, borderRadius: R.md, overflow: 'hidden' } });
