/*
 * Draws the tiles of the rail: one for a module, and a dashed one that opens the add sheet. Both
 * take their size from one hook, which the rail also uses for its snapping, so that all three
 * agree. The tiles keep no state of their own; presses, holds and removals go to the callbacks.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { ItemModule } from '@/constants/modules';
import { heldAction } from '@/design/basics/heldAction';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/home';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { MODULE_COUNT_CAP } from '@/lib/feed/feedConstants';
import { ModuleIcon } from './ModuleIcon';

/**
 * Used for the space between tiles, for the rail's snapping and in the width below, which must all
 * agree.
 */
export const TILE_GAP = 10;

export function useTileSize() {
  const { isEasy, tap } = useAccessibility();
  // The floor of 240 keeps tiles usable in a very narrow window: (240 - 30) / 3.4 still gives 61.
  const room = Math.max(240, useWindowDimensions().width - 2 * SPACE.lg);
  // The fraction leaves part of a further tile in view, as a sign that the rail scrolls.
  const perScreen = isEasy ? 2.4 : 3.4;
  // Only the gaps between whole tiles are taken off. A room of 358 gives (358 - 3 * 10) / 3.4, so
  // 96; in easy mode (358 - 2 * 10) / 2.4, so 140.
  return {
    width: Math.floor((room - TILE_GAP * Math.floor(perScreen)) / perScreen),
    minHeight: Math.max(tap, isEasy ? 128 : 100),
  };
}

type Props = {
  module: ItemModule;
  /** Of live items, where it is known. */
  count?: number | null;
  isFiltered: boolean;
  isEditing: boolean;
  isSaving: boolean;
  onPress(): void;
  onHold(): void;
  onHide(): void;
};

export function RailTile({ module, count, isFiltered, isEditing, isSaving, onPress, onHold, onHide }: Props) {
  const t = useText();
  const { isEasy } = useAccessibility();
  const size = useTileSize();
  const { dark, tint } = MODULE[module];
  const name = t(`rail_${module}`);
  // Zero, null and undefined pass through as they are and make no text here. From the cap upwards
  // the cap is shown with a plus.
  const live = count && t('rail_live', { n: count >= MODULE_COUNT_CAP ? `${MODULE_COUNT_CAP}+` : count });
  // Zero gets its own words, while an unknown count stays falsy: the spoken label then leaves it
  // out.
  const countLine = count === 0 ? t('rail_first') : live;
  // The remove badge lies beside the tile's `Tap`, not inside it, so its press is not the tile's.
  // Its 28 points grow to 48 with a `hitSlop` of 10 on each side. The funnel uses the same corner
  // and therefore gives way while editing.
  return (
    <Stack>
      <Tap
        center
        gap={2}
        pad="xs"
        radius={RADIUS.tile}
        background={tint}
        label={[name, countLine, isFiltered && t('rail_custom_on')].filter(Boolean).join(', ')}
        hint={isEditing ? undefined : t('rail_custom')}
        delayLongPress={350}
        onPress={onPress}
        {...heldAction(t('rail_edit'), onHold)}
        style={[styles.tile, size, isEditing && { opacity: 0.75 }]}
      >
        <ModuleIcon module={module} background={COLOR.surface} {...(isEasy && { size: 54, iconSize: 30 })} />
        <Text size={isEasy ? 'body' : 'meta'} weight={800} align="center" lines={1}>
          {name}
        </Text>
        {/* Never empty, or the tile would move when its count comes. */}
        <Text size="label" weight={600} align="center" color={count === 0 ? dark : COLOR.body} lines={1}>
          {countLine || '\u00A0'}
        </Text>
        {isFiltered && !isEditing && (
          <IconTile name="funnel" size={20} color={COLOR.onDark} background={dark} style={styles.corner} />
        )}
      </Tap>
      {isEditing && (
        <Tap
          least={0}
          hitSlop={10}
          label={t('rail_remove', { module: name })}
          disabled={isSaving}
          onPress={onHide}
          style={[styles.corner, isSaving && { opacity: 0.5 }]}
        >
          <IconTile name="remove" size={28} iconSize={18} color={COLOR.onDark} background={COLOR.danger} />
        </Tap>
      )}
    </Stack>
  );
}

export function AddTile({ onPress }: { onPress(): void }) {
  const t = useText();
  const size = useTileSize();
  return (
    <Tap
      center
      gap="xs"
      radius={RADIUS.tile}
      border={COLOR.faint}
      label={t('rail_add_title')}
      onPress={onPress}
      style={[size, { borderStyle: 'dashed' }]}
    >
      <Icon name="add" size={26} />
      <Text size="meta" weight={800} tone="body">
        {t('rail_add')}
      </Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  /** As high as the one whose name needs two lines. */
  tile: { flexGrow: 1 },
  corner: { position: 'absolute', top: 4, right: 4 },
});
