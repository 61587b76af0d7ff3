import { type ReactElement, useEffect, useState } from 'react';
import { ActivityIndicator, RefreshControl } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { ListEnd } from '@/design/basics/ListEnd';
import { LoadState } from '@/design/basics/LoadState';
import { PageTitle } from '@/design/basics/PageTitle';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { CollapsingBand } from '@/design/browse/CollapsingBand';
import { useQuickReturnBar } from '@/design/browse/useQuickReturnBar';
import { a11yLabel } from '@/design/language/labels';
import { EmptyBlock, ModuleChips, SkeletonCards, StatusTabs } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, SPACE } from '@/design/theme/theme';
import { PostSheet } from '@/home/public/PostSheet';
import { LongList } from '@/platform/LongList';
import { ListHeader, OtherPosts } from './listEnds';
import { MODULE_IDS, MODULE_VIEWS, type ModuleId } from './modules';
import type { MyListings } from './useMyListings';

/** The cards of one tab, below a band with the modules and tabs that makes room while the list is read. */
export function ListingsFrame({ mine, cards }: { mine: MyListings; cards: ReactElement[] }) {
  const t = useText();
  const { lists, module, view, tab, refresh } = mine;
  const list = lists[module];
  const { status, error, refreshing } = list;
  const [isPosting, setPosting] = useState(false);
  const qr = useQuickReturnBar();
  const bottom = useFooterPadding(16);
  const shown = `${module}:${tab.id}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list begins at its top, with the band in view
  useEffect(qr.reset, [shown]);

  const refreshButton = (
    <Tap center label={a11yLabel('a11y_refresh')} disabled={refreshing} onPress={refresh}>
      {refreshing ? <ActivityIndicator aria-hidden color={COLOR.brand} /> : <Icon name="refresh" />}
    </Tap>
  );
  const empty = (
    <LoadState
      status={status === 'empty' ? 'ready' : status}
      error={error}
      onRetry={mine.load}
      skeleton={<SkeletonCards />}
      failed={{ title: t('error'), body: t(module === 'EVENTS' ? 'mlist_ev_load_failed' : 'mlist_load_failed') }}
    >
      <EmptyBlock
        moduleKey={view.key}
        title={t('mlist_empty_title')}
        body={t(tab.empty)}
        ctaLabel={tab === view.tabs[0] ? t(view.cta) : undefined}
        onCta={() => setPosting(true)}
      />
    </LoadState>
  );

  return (
    <Stack grow style={{ overflow: 'hidden' }}>
      <CollapsingBand qr={qr} pillIcon="options-outline" pillText={t('qr_show_filters')}>
        <PageTitle title={t('mlist_title')} subtitle={t('mlist_sub')} right={refreshButton} />
        <ModuleChips
          modules={MODULE_IDS.map((id) => ({
            id,
            key: MODULE_VIEWS[id].key,
            label: t(MODULE_VIEWS[id].label),
            count: mine.countOf(id),
          }))}
          value={module}
          onChange={(id) => mine.choose(id as ModuleId)}
        />
        <StatusTabs
          tabs={view.tabs.map(({ id, label }) => ({ id, label: t(label), count: mine.countOf(module, id) }))}
          value={tab.id}
          onChange={mine.setTab}
        />
      </CollapsingBand>
      <LongList
        key={shown}
        style={qr.listStyle}
        data={cards}
        keyExtractor={(card) => String(card.key)}
        renderItem={({ item }) => item}
        ListHeaderComponent={<ListHeader module={module} sales={mine.sales} />}
        ListEmptyComponent={empty}
        ListFooterComponent={
          <>
            <ListEnd list={list} />
            <OtherPosts counts={mine.otherPosts} />
          </>
        }
        onEndReached={list.onEnd}
        onScroll={qr.onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={refresh}
            colors={[COLOR.brand]}
            progressViewOffset={qr.barH}
          />
        }
        contentContainerStyle={{ paddingTop: qr.barH + SPACE.md, paddingBottom: bottom }}
      />
      {isPosting && (
        <PostSheet
          visible
          context={{ key: view.key, route: 'Listings', params: {} }}
          onClose={() => setPosting(false)}
        />
      )}
    </Stack>
  );
}
