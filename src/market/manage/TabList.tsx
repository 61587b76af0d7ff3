import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { LoadState } from '@/design/basics/LoadState';
import { StatePanel } from '@/design/basics/StatePanel';
import { SkeletonCards } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/market';
import { useFooterPadding } from '@/design/theme/insets';
import type { LoadedItem } from '@/lib/loading/useItem';
import { MARKET } from '../deals/dealFacts';
import { TABS, type Tab } from './tabs';

type Props<Row> = {
  tab: Tab;
  source: Pick<LoadedItem<unknown>, 'status' | 'error' | 'reload' | 'refresh' | 'refreshing'>;
  rows: Row[] | null | undefined;
  keyOf(row: Row): string;
  draw(row: Row): ReactElement;
};

export function TabList<Row>({ tab, source, rows, keyOf, draw }: Props<Row>) {
  const t = useText();
  const paddingBottom = useFooterPadding();
  const { icon, empty, why } = TABS[tab];
  return (
    <LoadState
      status={source.status}
      error={source.error}
      onRetry={source.reload}
      color={MARKET.dark}
      skeleton={<SkeletonCards />}
    >
      <FlatList
        key={tab}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => draw(item)}
        ListEmptyComponent={<StatePanel icon={icon} title={t(empty)} body={t(why)} />}
        refreshing={source.refreshing}
        onRefresh={source.refresh}
        initialNumToRender={6}
        windowSize={5}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 12, paddingTop: 4, paddingBottom }}
      />
    </LoadState>
  );
}
