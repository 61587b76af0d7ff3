import { ScrollView, StyleSheet } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { StatusBadge } from './PlaceStatus';

type Props = { places: DiscoverPlace[]; chosen?: DiscoverPlace; onChoose: (id: string) => void };

/** Which of somebody's places the dashboard shows. */
export function PlaceSelector({ places, chosen, onChoose }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {places.map((place) => (
        <Tap
          key={place.id}
          row
          gap="md"
          pad="sm"
          radius={RADIUS.md}
          border={place === chosen ? MODULE.discover.dark : COLOR.line}
          selected={place === chosen}
          onPress={() => onChoose(place.id)}
          style={styles.tile}
        >
          {place.photos[0] && <CachedImage source={{ uri: place.photos[0] }} style={styles.photo} />}
          <Stack gap="xs" align="flex-start" style={styles.words}>
            <Text weight={800} numberOfLines={1} style={styles.name}>
              {place.placeName}
            </Text>
            <StatusBadge place={place} />
          </Stack>
        </Tap>
      ))}
    </ScrollView>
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
