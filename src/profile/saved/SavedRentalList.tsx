/*
 * Draws the rentals held by `useSavedRentals`. A row with a card becomes the usual rental card
 * with the date of saving below it, and a row without one becomes a dimmed card made from the
 * title and photo in the row itself. Both kinds get the same two actions. Removing goes through
 * the `saved` object passed in, so the owner of that state sees the change as well.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/profile';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { RentalCardRow } from '@/lib/api/rentals/records';
import type { SavedRentalRow } from '@/lib/api/rentals/saved';
import { formatDate } from '@/lib/values/dates';
import { RentalCard } from '@/rentals/public/RentalCard';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { SavedList } from './SavedList';
import type { SavedRentals } from './useSavedRentals';

export function SavedRentalList({ saved }: { saved: SavedRentals }) {
  const { navigate } = useNavigation();
  const t = useText();

  function renderRow(row: SavedRentalRow) {
    // The card decides which form is drawn, not the state, so LiveRow can count on having one.
    const { card } = row;
    const open = () => navigate('RentalDetail', { id: row.rental_id });
    const remove = () => saved.remove(row);
    if (!card) return <GoneRow row={row} onOpen={open} onRemove={remove} />;
    return <LiveRow row={row} card={card} onOpen={open} onRemove={remove} />;
  }
  const empty = (
    <StatePanel
      icon="bookmark-outline"
      title={t('sr_no_saved')}
      body={t('sr_tap_bookmark')}
      action={{ icon: 'search', label: t('sr_browse'), onPress: () => navigate('Rentals') }}
    />
  );
  // The spread passes the rows, failure and refresh. There is no `list`, so no further pages are
  // asked for and no footer is drawn.
  return <SavedList {...saved} keyOf={(row) => row.save_id} renderRow={renderRow} empty={empty} />;
}

/**
 * Both callbacks are already bound to the row, so they take no arguments.
 */
type RowProps = { row: SavedRentalRow; onOpen(): void; onRemove(): void };

/**
 * A component of its own because it calls hooks, which must not run in only one branch of
 * `renderRow`.
 */
function LiveRow({ row, card, onOpen, onRemove }: RowProps & { card: RentalCardRow }) {
  const { lang } = useLanguage();
  const t = useText();
  // The neighborhood's id is looked up among those of the card's own city, as saved rentals may
  // lie in different cities.
  const area = useNeighborhoods(card.city_id).labelOf(card.neighborhood_id);
  return (
    <Stack gap="xs">
      <RentalCard isSaved item={card} area={area} onPress={onOpen} onSave={onRemove} />
      <Text size="label" tone="muted" style={styles.savedOn}>
        {t('sr_saved_on', { date: formatDate(row.saved_at, lang, 'dayMonth') })}
      </Text>
    </Stack>
  );
}

/** A saved rental that its owner has paused, or that was removed. */
function GoneRow({ row, onOpen, onRemove }: RowProps) {
  const t = useText();
  // Any other state that reaches this card is shown as removed.
  const isPaused = row.state === 'paused';
  // A paused rental can still be opened, so its body takes taps. For a removed one the body is a
  // plain Row without a press handler.
  const Body = isPaused ? Tap : Row;
  // Used when the row has no photo and also as the image's fallback. It has the photo's size of
  // 64, so the text beside it doesn't shift.
  const placeholder = <IconTile name="image-outline" size={64} color={COLOR.faint} background={COLOR.fill} />;
  // The bookmark stands beside the body and not inside it, so a removed rental can still be taken
  // off the list, and tapping the bookmark doesn't open a paused one.
  return (
    <Card row gap="xs" pad="md" style={styles.gone}>
      <Body row grow gap="md" onPress={isPaused ? onOpen : undefined}>
        {row.photo ? (
          <CachedImage small source={{ uri: row.photo }} style={styles.photo} fallback={placeholder} />
        ) : (
          placeholder
        )}
        <Stack grow gap={2}>
          <Text weight={800} lines={2}>
            {row.title || t('r_untitled_item')}
          </Text>
          <Pill
            icon={isPaused ? 'pause-circle-outline' : 'close-circle-outline'}
            label={t(isPaused ? 'sr_paused' : 'sr_removed')}
          />
          <Text size="label" tone="muted" lines={2}>
            {t(isPaused ? 'sr_paused_sub' : 'sr_removed_sub')}
          </Text>
        </Stack>
      </Body>
      <Tap center hitSlop={8} label={`${t('remove')}: ${row.title || t('r_untitled_item')}`} onPress={onRemove}>
        <Icon name="bookmark" tone="brand" />
      </Tap>
    </Card>
  );
}

/**
 * The lowered opacity sets the photo of a gone rental apart from those on live cards.
 */
const styles = StyleSheet.create({
  savedOn: { marginHorizontal: SPACE.xl },
  gone: { marginHorizontal: SPACE.lg },
  photo: { width: 64, height: 64, borderRadius: RADIUS.sm, opacity: 0.55 },
});
