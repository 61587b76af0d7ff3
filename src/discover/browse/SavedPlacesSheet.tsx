import { FlatList, StyleSheet } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { ListEnd } from '@/design/basics/ListEnd';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { SheetHead } from '@/design/overlays/SheetHead';
import { useText } from '@/design/texts/discover';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { fetchSavedPlaces } from '@/lib/api/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { orThrow } from '@/lib/api/result';
import { setItemSaved } from '@/lib/items/savedItems';
import { useAction } from '@/lib/loading/useAction';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useAreaName } from '@/shared/city/useAreaName';
import { useOpenItem } from '@/shared/detail/useOpenItem';

type Props = { visible: boolean; onClose: () => void; onNavigate?: (placeId: string) => void };

export function SavedPlacesSheet({ visible, ...sheet }: Props) {
  const t = useText();
  return (
    <SafeBottomSheet
      visible={visible}
      onClose={sheet.onClose}
      label={t('sp_saved_places')}
      showCloseButton={false}
      noScroll
    >
      <SavedPlaces {...sheet} />
    </SafeBottomSheet>
  );
}

/** Drawn only while the sheet is open, so each opening reads the list again. */
function SavedPlaces({ onClose, onNavigate }: Omit<Props, 'visible'>) {
  const t = useText();
  const list = usePagedList([], {
    pageSize: 50,
    loadRows: (offset, pageSize) => fetchSavedPlaces({ offset, pageSize }),
  });
  const { items, status, error, reload, remove, hasMore } = list;
  const open = useOpenItem((id) => {
    onNavigate?.(id);
    onClose();
  });
  return (
    <>
      <SheetHead
        title={t('sp_saved_places')}
        onClose={onClose}
        action={
          items.length > 0 && <Pill tone="brand" label={`${items.length}${hasMore ? '+' : ''}`} style={styles.count} />
        }
      />
      <LoadState
        status={status}
        error={error}
        onRetry={reload}
        failed={{ title: t('errx_saved_places') }}
        empty={{ icon: 'bookmark-outline', title: t('sp_no_saved'), body: t('sp_no_saved_desc') }}
      >
        <FlatList
          data={items}
          keyExtractor={({ id }) => id}
          style={styles.list}
          onEndReached={list.onEnd}
          ListFooterComponent={<ListEnd list={list} />}
          renderItem={({ item }) => (
            <SavedPlace place={item} onPress={() => open(item)} onUnsaved={() => remove(item.id)} />
          )}
        />
      </LoadState>
    </>
  );
}

type RowProps = { place: DiscoverPlace; onPress: () => void; onUnsaved: () => void };

function SavedPlace({ place, onPress, onUnsaved }: RowProps) {
  const t = useText();
  const { lang } = useLanguage();
  const unsave = useAction(async () => {
    orThrow(await setItemSaved('discover', place.id, false));
    onUnsaved();
  });
  // Before it is paid for, only the area is known.
  const areaName = useAreaName(place.cityId);
  const address =
    place.address || areaName(place.area) || (place.seesContacts && t('x2_saved_places_sheet_no_address'));
  return (
    <Row style={styles.row}>
      <Tap row grow gap="md" padY="md" onPress={onPress}>
        <CachedImage
          small
          source={{ uri: place.photos[0] }}
          style={styles.photo}
          fallback={<IconTile name="image-outline" size={60} iconSize={24} radius={RADIUS.sm} color={COLOR.muted} />}
        />
        <Stack grow>
          <Text size="title" weight={800} leading={1.4} lines={1}>
            {place.placeName || t('x2_saved_places_sheet_unnamed_place')}
          </Text>
          <Text size="label" weight={700} leading={1.4} tone="body" lines={1}>
            {getDiscoverCategoryLabel(place.categoryId, lang, place.categoryName)}
          </Text>
          {address ? (
            <Text size="label" leading={1.4} tone="muted" lines={1}>
              {address}
            </Text>
          ) : null}
        </Stack>
      </Tap>
      <Tap center label={t('sp_unsave')} busy={unsave.busy} onPress={() => unsave.run()}>
        <Icon name="heart" size={22} tone="danger" />
      </Tap>
    </Row>
  );
}

const styles = StyleSheet.create({
  count: { alignSelf: 'center' },
  list: { flexGrow: 0, flexShrink: 1 },
  row: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR.lineStrong },
  photo: { width: 60, height: 60, borderRadius: RADIUS.sm },
});
