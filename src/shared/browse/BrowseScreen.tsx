import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { useAnnounced } from '@/design/basics/useAnnounced';
import { BrowseFrame, type BrowseFrameProps } from '@/design/browse/BrowseFrame';
import { a11yLabel } from '@/design/language/labels';
import { SkeletonCards } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import type { PagedList } from '@/lib/loading/usePagedList';
import { ChooseCityPanel } from '../city/ChooseCityPanel';
import AppHeader from '../header/AppHeader';
import type { Browse } from './useBrowse';

type Props<Item extends { id: string }> = Omit<BrowseFrameProps<Item>, 'list' | 'empty' | 'locked'> &
  Pick<LoadStateProps, 'empty' | 'failed'> & { browse: Browse; list: PagedList<Item> };

/**
 * A module's list with all its states: no city, loading, offline, failed, and nothing found by a search or a filter.
 * `empty` is what it says where the city has nothing at all.
 */
export function BrowseScreen<Item extends { id: string }>({ browse, empty, failed, end, ...frame }: Props<Item>) {
  const t = useText();
  const { status, error, reload, items, hasMore } = frame.list;
  useAnnounced(status === 'ready' && a11yLabel('a11y_results', { n: `${items.length}${hasMore ? '+' : ''}` }));
  const noMatch: LoadStateProps['empty'] = {
    icon: 'search-outline',
    iconColor: COLOR.muted,
    title: t('disc_no_match_title', { query: browse.words }),
    body: t('disc_no_match_sub'),
    action: { icon: 'close-circle-outline', label: t('disc_clear_search'), onPress: () => browse.setQuery('') },
  };
  const noFit: LoadStateProps['empty'] = {
    icon: 'funnel-outline',
    title: t('disc_no_filter_match_title'),
    body: t('disc_no_filter_match_sub'),
    action: { icon: 'close-circle-outline', label: t('disc_clear_filters'), onPress: browse.clear },
  };
  const state = (
    <LoadState
      status={status}
      error={error}
      onRetry={reload}
      skeleton={<SkeletonCards count={3} />}
      offline={{ title: t('disc_offline_title'), body: t('disc_offline_sub') }}
      failed={failed}
      empty={browse.isSearching ? noMatch : browse.isFiltered || browse.isSorted ? noFit : empty}
    />
  );
  return (
    <Stack grow>
      <AppHeader />
      <BrowseFrame
        {...frame}
        locked={browse.isTyping}
        empty={browse.hasNoCity ? <ChooseCityPanel /> : state}
        end={browse.isSearching ? undefined : end}
      />
    </Stack>
  );
}
