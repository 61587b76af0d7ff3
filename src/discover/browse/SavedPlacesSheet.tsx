import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useMemo } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { useLines } from '@/design/basics/useLines';
import friendlyError from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { ListPanel } from '@/design/overlays/ListPanel';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { SheetHead } from '@/design/overlays/SheetHead';
import { at } from '@/design/texts/discover';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { type DiscoverPlace, fetchSavedPlaces } from '@/lib/api/discover';
import { setItemSaved } from '@/lib/items/savedItems';
import { handOver } from '@/lib/loading/handOver';
import { usePagedList } from '@/lib/loading/pagedList';

type Props = { visible: boolean; onClose: () => void; onNavigate?: (placeId: string) => void };

export function SavedPlacesSheet({ visible, onClose, onNavigate }: Props) {
  const styles = useFontStyles(makeStyles);
  const { lang } = useLanguage();
  const source = useMemo(() => ({ load: () => fetchSavedPlaces({ pageSize: 50 }) }), []);
  const { items, loading, error, reload, remove } = usePagedList(source);
  useEffect(() => {
    if (visible) void reload();
  }, [visible, reload]);

  async function unsave({ id }: DiscoverPlace) {
    const { ok } = await setItemSaved('discover', id, false);
    if (ok) remove(id);
  }

  return (
    <SafeBottomSheet
      visible={visible}
      onClose={onClose}
      label={at('sp_saved_places', lang)}
      showCloseButton={false}
      noScroll
    >
      <SheetHead
        title={at('sp_saved_places', lang)}
        onClose={onClose}
        action={items.length > 0 && <Text style={styles.badge}>{items.length}</Text>}
      />
      {loading ? (
        <ActivityIndicator size="large" color={COLOR.brand} style={styles.loading} />
      ) : error ? (
        <ListPanel
          icon="alert-circle"
          color={COLOR.danger}
          title={friendlyError(error, lang, at('errx_saved_places', lang))}
        />
      ) : (
        <FlatList
          data={items}
          keyExtractor={({ id }) => id}
          style={styles.list}
          ListEmptyComponent={
            <ListPanel
              icon="bookmark-outline"
              color={COLOR.brandDeep}
              title={at('sp_no_saved', lang)}
              body={at('sp_no_saved_desc', lang)}
            />
          }
          renderItem={({ item }) => (
            <SavedPlace
              place={item}
              lang={lang}
              onUnsave={() => void unsave(item)}
              onPress={() => {
                handOver(item);
                onNavigate?.(item.id);
                onClose();
              }}
            />
          )}
        />
      )}
    </SafeBottomSheet>
  );
}

type RowProps = { place: DiscoverPlace; lang: string; onPress: () => void; onUnsave: () => void };

function SavedPlace({ place, lang, onPress, onUnsave }: RowProps) {
  const styles = useFontStyles(makeStyles);
  const lines = useLines();
  // Before it is paid for, only the area is known.
  const address = place.address || place.area || (place.seesContacts && at('x2_saved_places_sheet_no_address', lang));
  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.place}>
        <CachedImage
          source={{ uri: place.photos[0] }}
          style={styles.photo}
          fallback={
            <View style={[styles.photo, styles.noPhoto]}>
              <Ionicons name="image-outline" size={24} color={COLOR.muted} />
            </View>
          }
        />
        <View style={styles.words}>
          <Text numberOfLines={lines(1)} style={styles.name}>
            {place.placeName || at('x2_saved_places_sheet_unnamed_place', lang)}
          </Text>
          <Text numberOfLines={lines(1)} style={styles.category}>
            {getDiscoverCategoryLabel(place.categoryId, lang)}
          </Text>
          {address ? (
            <Text numberOfLines={lines(1)} style={styles.address}>
              {address}
            </Text>
          ) : null}
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={at('sp_unsave', lang)}
        onPress={onUnsave}
        style={styles.heart}
      >
        <Ionicons name="heart" size={22} color={COLOR.danger} />
      </Pressable>
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    badge: {
      alignSelf: 'center',
      minWidth: 28,
      paddingHorizontal: 8,
      paddingVertical: 3,
      fontSize: font.label,
      fontWeight: '900',
      color: COLOR.onDark,
      textAlign: 'center',
      backgroundColor: COLOR.brandDeep,
      borderRadius: RADIUS.sm,
      overflow: 'hidden',
    },
    loading: { marginVertical: 60 },
    list: { flexGrow: 0, flexShrink: 1 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: COLOR.lineStrong,
    },
    place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.md },
    photo: { width: 60, height: 60, borderRadius: RADIUS.sm },
    noPhoto: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.fill },
    words: { flex: 1 },
    name: { fontSize: font.title, lineHeight: Math.round(font.title * 1.4), fontWeight: '800', color: COLOR.ink },
    category: { fontSize: font.label, lineHeight: Math.round(font.label * 1.4), fontWeight: '700', color: COLOR.body },
    address: { fontSize: font.label, lineHeight: Math.round(font.label * 1.4), color: COLOR.muted },
    heart: { width: font.minTap, height: font.minTap, alignItems: 'center', justifyContent: 'center' },
  });
