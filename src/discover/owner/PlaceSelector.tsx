import { FlatList, StyleSheet } from 'react-native';
import { ListEnd } from '@/design/basics/ListEnd';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import type { PagedList } from '@/lib/loading/usePagedList';
import { StatusBadge } from './PlaceStatus';

type Props = {
  list: PagedList<DiscoverPlace>;
  chosenId?: string;
  onChoose: (id: string) => void;
};

/** Which of somebody's places the dashboard shows. */
export function PlaceSelector({ list, chosenId, onChoose }: Props) {
  return (
    <FlatList
      horizontal
      data={list.items}
      keyExtractor={({ id }) => id}
      onEndReached={list.onEnd}
      ListFooterComponent={<ListEnd list={list} color={MODULE.discover.dark} />}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
      renderItem={({ item: place }) => (
        <Tap
          row
          gap="md"
          pad="sm"
          radius={RADIUS.md}
          border={place.id === chosenId ? MODULE.discover.dark : COLOR.line}
          selected={place.id === chosenId}
          onPress={() => onChoose(place.id)}
          style={styles.tile}
        >
          {place.photos[0] && <CachedImage small source={{ uri: place.photos[0] }} style={styles.photo} />}
          <Stack gap="xs" align="flex-start" style={styles.words}>
            <Text weight={800} numberOfLines={1} style={styles.name}>
              {place.placeName}
            </Text>
            <StatusBadge place={place} />
          </Stack>
        </Tap>
      )}
    />
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  tiles: { gap: SPACE.md, paddingHorizontal: 16, paddingTop: SPACE.lg },
  tile: { maxWidth: 240, borderWidth: 2 },
  photo: { width: 48, height: 48, borderRadius: RADIUS.sm },
  words: { flexShrink: 1 },
  name: { maxWidth: '100%' },
});
