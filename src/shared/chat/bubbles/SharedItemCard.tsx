/*
 * Draws the card of an item that was shared into a chat: picture, module tag, name and a hint to
 * tap. The module picks the tag, colours and glyph, and together with the id it decides through
 * `useItemOpener` what a tap opens. An item without an opener gets no card.
 */
import type { ItemModule } from '@/constants/modules';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap, type TapProps } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { type TextKey, useText } from '@/design/texts/chat';
import { glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { ItemLink } from '@/lib/items/itemLinks';
import { useItemOpener } from '../../items/useItemOpener';

/**
 * As a `Record` over `ItemModule`, this fails the type check when a module is added without a tag.
 */
const TAGS: Record<ItemModule, TextKey> = {
  rentals: 'itx_tab_rentals',
  market: 'itx_tab_market',
  events: 'itx_tab_events',
  discover: 'itx_tab_places',
  news: 'itx_tab_news',
  jobs: 'itx_tab_jobs',
};
/**
 * The same size and corners as the fallback tile below, so the words beside it don't shift when
 * one stands in for the other.
 */
const THUMB = { width: 64, height: 64, borderRadius: 8 };

type Props = ItemLink & Pick<TapProps, 'onLongPress' | 'delayLongPress'> & { name?: string; thumb?: string | null };

/** A place, event, listing or job that was shared into a chat. */
export function SharedItemCard({ module, id, name = '', thumb, onLongPress, delayLongPress }: Props) {
  const t = useText();
  const open = useItemOpener()({ module, id });
  // Returns only after both hooks have run, since React needs the same hooks in the same order on
  // each render.
  if (!open) return null;
  const { accent, dark, tint } = MODULE[module];
  // Serves twice: in place of a missing thumb, and as the fallback handed to `CachedImage`.
  const tile = (
    <IconTile name={glyph(module, true)} size={64} iconSize={28} radius={8} color={accent} background={tint} />
  );
  return (
    <Tap
      row
      role="link"
      gap="md"
      pad={8}
      radius={RADIUS.sm}
      background={COLOR.surface}
      border={COLOR.line}
      label={`${t(TAGS[module])}, ${name}, ${t('itx_tap_to_open')}`}
      onPress={open}
      {...{ onLongPress, delayLongPress }}
      style={{ minWidth: 220 }}
    >
      {thumb ? <CachedImage small source={{ uri: thumb }} style={THUMB} fallback={tile} /> : tile}
      <Stack grow gap={1}>
        <Text size="micro" weight={900} color={dark} numberOfLines={1}>
          {t(TAGS[module]).toUpperCase()}
        </Text>
        <Text weight={800} lines={2}>
          {name}
        </Text>
        <Row gap={2}>
          <Text shrink size="label" weight={700} color={dark}>
            {t('itx_tap_to_open')}
          </Text>
          <Icon name="chevron-forward" size={12} color={dark} />
        </Row>
      </Stack>
    </Tap>
  );
}
