/*
 * Gives the inbox views one frame: header, tabs, loading and empty states, and a list that
 * reloads. The caller passes in its loaded data, the entries to show and how to draw one. The two
 * hooks get the same loaded object as the list, so reloading by itself and pulling down go through
 * the caller's functions.
 */
import type { ReactElement, ReactNode } from 'react';
import { FlatList } from 'react-native';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { C } from '@/design/theme/jobs';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { JobsModeMark, SkeletonList, useListBottomPadding } from '../../kit/jobsKit';

type Props<Entry> = {
  title: string;
  subtitle: string;
  tabs: ReactNode;
  loaded: {
    status: LoadStateProps['status'];
    error: unknown;
    refreshing: boolean;
    reload(): unknown;
    refresh(): unknown;
    /**
     * Left out by a caller whose entries come in a single read.
     */
    onEnd?(): unknown;
  };
  /**
   * Separate from loaded, since a caller may filter what it has loaded.
   */
  shown: Entry[];
  keyOf(entry: Entry): string;
  draw(entry: Entry): ReactElement;
  empty: LoadStateProps['empty'];
  /** Stands below the last entry. */
  below?: ReactElement;
  footer?: ReactNode;
};

/**
 * A ready load with no entries to show becomes empty, while loading and failure pass through
 * unchanged. The rest goes to Screen, whose own scrolling is off because FlatList scrolls.
 */
export function InboxFrame<Entry>({ tabs, loaded, shown, keyOf, draw, empty, below, ...page }: Props<Entry>) {
  useReloadOnReturn(loaded);
  useReloadOnArrival(loaded);
  const paddingBottom = useListBottomPadding();
  return (
    <Screen {...page} header={<AppHeader />} right={<JobsModeMark label mode="hire" size={32} />} scroll={false}>
      {tabs}
      <LoadState
        status={loaded.status === 'ready' && shown.length === 0 ? 'empty' : loaded.status}
        error={loaded.error}
        onRetry={loaded.reload}
        color={C.hire}
        empty={empty}
        skeleton={
          <Stack pad="md">
            <SkeletonList />
          </Stack>
        }
      >
        <FlatList
          data={shown}
          keyExtractor={keyOf}
          renderItem={({ item }) => draw(item)}
          refreshing={loaded.refreshing}
          onRefresh={loaded.refresh}
          onEndReached={loaded.onEnd}
          ListFooterComponent={below}
          contentContainerStyle={{ padding: 12, paddingBottom }}
        />
      </LoadState>
    </Screen>
  );
}
