import { useScrollToTop } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import type { ItemModule } from '@/constants/modules';
import { ListEnd } from '@/design/basics/ListEnd';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { CollapsingBand } from '@/design/browse/CollapsingBand';
import { useQuickReturnBar } from '@/design/browse/useQuickReturnBar';
import { useText } from '@/design/texts/home';
import { COLOR, SPACE } from '@/design/theme/theme';
import { isModuleHidden } from '@/lib/api/home/homePrefsService';
import type { SocialPost } from '@/lib/api/home/socialApi';
import type { LearnedInterest } from '@/lib/api/profile';
import { FILTER_TABS, type FilterKey } from '@/lib/feed/feedConstants';
import { LongList } from '@/platform/LongList';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAuth } from '@/state/AuthProvider';
import { ModuleRail } from '../rail/ModuleRail';
import { FeedRow } from './FeedRow';
import { FeedTop } from './FeedTop';
import type { FeedBlock } from './feedBlocks';
import { OrvFeedHeader, type SearchProps } from './OrvFeedHeader';
import type { FeedPrefs } from './useFeedPrefs';
import { useFeedSources } from './useFeedSources';
import type { Thoughts } from './useThoughts';

export type FeedProps = {
  /** None while nothing is to be read. */
  cityId: string | undefined;
  interests: LearnedInterest[] | null;
  thoughts: Thoughts;
  onCompose(kind: SocialPost['post_kind']): void;
};

/** The chosen tab outlives the feed, which the search replaces while it is open. */
type Props = FeedProps & {
  prefs: FeedPrefs;
  search: SearchProps;
  filter: FilterKey;
  setFilter(key: FilterKey): void;
  /** A thought that is to be brought into view. */
  soughtId?: string;
  onFound(): void;
};

/** Rows arrive above one another while it loads; a list at its top must stay there. */
const STAY_AT_OFFSET = { disabled: true };

/** For so long a thought that is sought is followed. */
const SETTLED_MS = 3000;

/** The list of everything in the city, below a bar that gives way while it is read. */
export function Feed({
  cityId,
  prefs,
  interests,
  thoughts,
  onCompose,
  search,
  filter: tab,
  setFilter,
  ...sought
}: Props) {
  const t = useText();
  const { requireAuth } = useAuth();
  const filter = isModuleHidden(prefs.homePrefs, tab) ? 'all' : tab;
  const sources = useFeedSources({ cityId, filter, prefs, interests, thoughts });
  const { rows, news, rest } = sources;
  const [customised, setCustomised] = useState<ItemModule>();
  const [railEditing, setRailEditing] = useState(false);
  const bar = useQuickReturnBar({ locked: railEditing || search.voice.state !== 'idle' });
  const list = useRef<FlashListRef<FeedBlock>>(null);
  useScrollToTop(useRef({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) }));

  const firstAt = useRef(0);
  const { soughtId } = sought;
  const isFirst = soughtId !== undefined && thoughts.list.item?.[0]?.id === soughtId;
  const place = soughtId ? rows.findIndex(({ id }) => id === `thought_${soughtId}`) : -1;
  const onFound = useEffectEvent(sought.onFound);
  useEffect(() => {
    if (place < 0 && !isFirst) return;
    let shownAt = Number.NaN;
    let isBusy = false;
    async function show() {
      const feed = list.current;
      if (!feed || isBusy) return;
      const top = isFirst ? firstAt.current : (feed.getLayout(place)?.y ?? 0) + feed.getFirstItemOffset();
      if (top === shownAt) return;
      isBusy = true;
      if (isFirst) feed.scrollToOffset({ offset: top, animated: true });
      else await feed.scrollToIndex({ index: place, viewPosition: 0.5, animated: true });
      isBusy = false;
      shownAt = top;
    }
    void show();
    // What stands above it may still load, and would push it out of view.
    const again = setInterval(show, 300);
    const end = setTimeout(onFound, SETTLED_MS);
    return () => {
      clearInterval(again);
      clearTimeout(end);
    };
  }, [place, isFirst]);

  function customise(module: ItemModule) {
    if (requireAuth()) setCustomised(module);
  }

  function changeFilter(key: FilterKey) {
    setFilter(key);
    list.current?.scrollToOffset({ offset: 0 });
  }

  return (
    <Stack grow style={{ overflow: 'hidden' }}>
      <CollapsingBand qr={bar} pillText={t('qr_search_more')} pillA11y={t('qr_show_bar')}>
        <OrvFeedHeader
          {...search}
          tabs={FILTER_TABS.filter(({ key }) => !isModuleHidden(prefs.homePrefs, key))}
          activeFilter={filter}
          onFilterChange={changeFilter}
        >
          <ModuleRail
            prefs={prefs}
            isCounted={Boolean(rest)}
            isEditing={railEditing}
            onEditingChange={setRailEditing}
            onCustomize={customise}
          />
        </OrvFeedHeader>
      </CollapsingBand>
      <LongList
        ref={list}
        style={bar.listStyle}
        data={rows}
        keyExtractor={({ id }) => id}
        getItemType={({ type }) => type}
        renderItem={({ item }) => (
          <FeedRow
            block={item}
            {...{ filter, prefs, sources, thoughts }}
            onSetPrefs={() => customise('news')}
            onClearFilter={() => changeFilter('all')}
          />
        )}
        ListHeaderComponent={
          <FeedTop
            isShown={filter === 'all'}
            {...{ thoughts, rest, onCompose }}
            onFirstAt={(y) => {
              firstAt.current = y;
            }}
          />
        }
        ListFooterComponent={
          <Stack center style={{ minHeight: 80 }}>
            {filter === 'news' && <ListEnd list={news} />}
            {filter === 'news' && !news.hasMore && news.items.length > 0 && (
              <Text tone="muted">{t('feed_caught_up')}</Text>
            )}
          </Stack>
        }
        onEndReached={filter === 'news' ? news.onEnd : undefined}
        onEndReachedThreshold={0.4}
        onScroll={bar.onScroll}
        onScrollBeginDrag={sought.onFound}
        scrollEventThrottle={16}
        maintainVisibleContentPosition={STAY_AT_OFFSET}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <RefreshControl
            refreshing={news.refreshing}
            onRefresh={sources.refresh}
            colors={[COLOR.brand]}
            tintColor={COLOR.brand}
            progressViewOffset={bar.barH}
          />
        }
        contentContainerStyle={{ paddingTop: bar.barH + SPACE.sm }}
      />
      {customised && rest && (
        <rest.ModuleCustomizeSheet
          module={customised}
          saved={prefs.filterOf(customised)}
          onSave={(chosen) => prefs.saveFilter(customised, chosen)}
          onClose={() => setCustomised(undefined)}
        />
      )}
    </Stack>
  );
}
