/*
 * Puts a rentals browse screen together from made-up rows and lets its band be worked by hand.
 * `Band` holds the search text, the focus flag and the filter choices, hands them to the band as
 * controlled values and takes changes back through its callbacks. The search text then decides
 * which rows, header and empty message the frame gets, while focus in the search field or an open
 * area filter locks it.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { StatePanel } from '@/design/basics/StatePanel';
import { BrowseFrame } from '@/design/browse/BrowseFrame';
import { FeedShelf } from '@/design/browse/FeedShelf';
import { ModuleHubBand } from '@/design/browse/ModuleHubBand';
import { tl } from '@/design/language/text';
import { MODULE } from '@/design/theme/theme';
import ModuleCard from '@/shared/cards/ModuleCard';

/**
 * Ids run from 0 to 39 and the numbers in the titles from 1 to 40, so a search for "4" leaves five
 * rows: 4, 14, 24, 34 and 40.
 */
const ITEMS = Array.from({ length: 40 }, (_, number) => ({ id: `${number}`, title: `बाइक ${number + 1}` }));
const nothing = () => {};
/**
 * The title doubles as the id, so two tiles must not share one. `as const` keeps the icon a
 * literal type; without it, it would widen to `string` here, away from the props that check it.
 */
const TILES = ['कैमरा', 'टेंट और कुर्सियाँ', 'साउंड सिस्टम'].map((title) => ({
  id: title,
  title,
  tag: { icon: 'key' as const, text: 'किराये पर' },
  meta: 'कटरा · ₹500 रोज़',
  onPress: nothing,
}));

/** A module's screen for looking around. */
export default function Band() {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const [typing, setTyping] = useState(false);
  const [near, setNear] = useState(true);
  const [open, setOpen] = useState(false);
  const [category, setCategory] = useState<string | null>(null);
  // Once `near` is off, the `near && …` entry becomes `false` and the clear chip drops out of the
  // row. `near` and `category` change the band alone; the rows below are filtered by the search
  // text.
  const band = (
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
  );
  // The frame's height follows the window, for example 740 in a window 800 high. An empty search
  // matches every title, so the empty panel needs a search text that misses. A single space counts
  // as a search: it hides the shelf but keeps the 40 rows, whose titles contain one.
  return (
    <View style={{ height: height - 60 }}>
      <BrowseFrame
        band={band}
        locked={typing || open}
        list={{
          items: ITEMS.filter(({ title }) => title.includes(search)),
          loading: null,
          refreshing: false,
          hasMore: false,
          refresh: nothing,
          nextFailed: false,
          loadMore: nothing,
          onEnd: nothing,
        }}
        renderItem={({ title }) => (
          <ModuleCard
            module="rentals"
            layout="row"
            title={title}
            headline="₹400 रोज़"
            onPress={nothing}
            style={{ marginHorizontal: 12 }}
          />
        )}
        header={
          search ? null : <FeedShelf moduleKey="rentals" title="त्योहार के लिए" subtitle="किराये पर" tiles={TILES} />
        }
        empty={<StatePanel icon="search" color={MODULE.rentals.dark} title={`“${search}” के लिए कुछ नहीं मिला`} />}
        end="प्रयागराज की सारी चीज़ें आपने देख लीं।"
        add={{ label: 'किराये पर दें', onPress: nothing }}
      />
    </View>
  );
}
