import { useState } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { CollapsingBand } from '../../design/CollapsingBand';
import { ListingCard } from '../../design/listingKit';
import { ModuleHubBand } from '../../design/ModuleHubBand';
import { tl } from '../../design/text';
import { useQuickReturnBar } from '../../design/useQuickReturnBar';

const ITEMS = Array.from({ length: 40 }, (_, number) => `बाइक ${number + 1}`);

/** How a list and its band go together. */
export default function Band() {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const [typing, setTyping] = useState(false);
  const [near, setNear] = useState(true);
  const [open, setOpen] = useState(false);
  const [category, setCategory] = useState<string | null>(null);
  const qr = useQuickReturnBar({ locked: typing || open });
  const nothing = () => {};
  return (
    <View style={{ height: height - 60, overflow: 'hidden' }}>
      <CollapsingBand qr={qr} pillText={tl('qr_search_more')} pillA11y={tl('qr_show_bar')}>
        <ModuleHubBand
          moduleKey="rentals"
          title="किराये पर"
          subtitle="प्रयागराज"
          actions={[
            { key: 'saved', icon: 'bookmark-outline', label: 'सेव किए हुए', onPress: nothing },
            { key: 'mine', icon: 'list-outline', label: 'मेरी लिस्टिंग', onPress: nothing },
          ]}
          search={{
            value: search,
            onChangeText: setSearch,
            onFocus: () => setTyping(true),
            onBlur: () => setTyping(false),
            placeholder: 'क्या किराये पर चाहिए?',
            onVoice: nothing,
          }}
          filters={[
            {
              key: 'near',
              label: 'मेरे पास',
              icon: 'locate',
              role: 'switch',
              active: near,
              onPress: () => setNear(!near),
            },
            { key: 'area', label: 'मोहल्ला', chevron: open, onPress: () => setOpen(!open) },
            near && { key: 'clear', label: 'साफ़ करें', tone: 'muted', onPress: () => setNear(false) },
          ]}
          categories={{
            allLabel: tl('all'),
            value: category,
            onChange: setCategory,
            items: [
              { id: 'bike', label: 'बाइक', icon: 'bicycle' },
              { id: 'tent', label: 'टेंट और कुर्सियाँ', icon: 'cube-outline' },
              { id: 'room', label: 'कमरे', icon: 'bed-outline' },
            ],
          }}
        />
      </CollapsingBand>
      <FlatList
        data={ITEMS.filter((item) => item.includes(search))}
        keyExtractor={(item) => item}
        renderItem={({ item }) => <ListingCard moduleKey="rentals" title={item} price="₹400 रोज़" onPress={nothing} />}
        onScroll={qr.onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingTop: qr.barH + 8 }}
      />
    </View>
  );
}
