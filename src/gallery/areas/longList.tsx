/*
 * Fills a box of fixed height with a FlashList over a thousand generated items. An item holds just
 * an id and a kind; the title's length, the place, the facts and the picture's address are worked
 * out from them as the card renders, so a card gets the same content each time it scrolls back.
 */
import { FlashList } from '@shopify/flash-list';
import { useWindowDimensions, View } from 'react-native';
import ModuleCard from '@/shared/cards/ModuleCard';

const KINDS = ['rentals', 'market', 'events', 'jobs'] as const;
/**
 * Kinds repeat every four ids: id 5 is 'market' and id 7 is 'jobs', the kind with text-led cards
 * and a recycling type of its own.
 */
const items = Array.from({ length: 1000 }, (_, id) => ({ id, kind: KINDS[id % 4] as (typeof KINDS)[number] }));

/** A list as long as a city's, with cards of uneven height. */
export default function LongList() {
  // FlashList needs a parent of bounded height to work out which cards to draw.
  const { height } = useWindowDimensions();
  return (
    <View style={{ height: height - 60 }}>
      <FlashList
        data={items}
        // A quick finger on a slow phone outruns the usual distance.
        drawDistance={1000}
        keyExtractor={({ id }) => String(id)}
        getItemType={({ kind }) => (kind === 'jobs' ? 'words' : 'picture')}
        renderItem={({ item }) => (
          <ModuleCard
            module={item.kind}
            item={item}
            image={`https://nuvato.example/picture-${item.id}`}
            textLed={item.kind === 'jobs'}
            title={`${item.id + 1}. ${'सिविल लाइंस में हवादार अपार्टमेंट '.repeat(1 + (item.id % 3))}`}
            headline="₹12,000 / महीना"
            where={item.id % 2 ? 'प्रयागराज' : undefined}
            facts={item.id % 3 ? ['अपार्टमेंट'] : null}
            speakText={`${item.id + 1}`}
            onPress={() => {}}
            onSave={() => {}}
            style={{ margin: 6 }}
          />
        )}
      />
    </View>
  );
}
