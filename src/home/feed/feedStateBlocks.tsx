import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import type { StatePanelProps } from '@/design/basics/StatePanel';
import { StatePanel } from '@/design/basics/StatePanel';
import { Bar } from '@/design/basics/skeletons';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/home';
import { COLOR, SPACE } from '@/design/theme/theme';
import { FILTER_TABS, type FilterKey } from '@/lib/feed/feedConstants';

const AT_GUTTER = { marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md };

export const SkeletonCard = () => (
  <Card aria-hidden style={AT_GUTTER}>
    <Bar width="90%" height={14} />
    <Bar width="60%" height={14} />
    <Bar width="100%" height={140} />
    <Bar width="80%" height={14} />
    <Bar width="40%" height={14} />
  </Card>
);

const StateCard = (panel: StatePanelProps) => (
  <Card pad={0} style={AT_GUTTER}>
    <StatePanel {...panel} />
  </Card>
);

export function PrefsCTA({ onSetPrefs, onBrowseAll }: { onSetPrefs(): void; onBrowseAll(): void }) {
  const t = useText();
  return (
    <StateCard
      icon="newspaper-outline"
      title={t('feed_prefs_title')}
      body={t('feed_prefs_sub')}
      action={{ label: t('feed_prefs_pick'), onPress: onSetPrefs }}
    >
      <Button look="text" label={t('feed_prefs_browse')} onPress={onBrowseAll} />
    </StateCard>
  );
}

export function DiscoverCTA({ onViewPlaces }: { onViewPlaces(): void }) {
  const t = useText();
  return (
    <StateCard
      icon="compass-outline"
      title={t('feed_discover_title')}
      body={t('feed_discover_sub')}
      action={{ label: t('feed_discover_button'), onPress: onViewPlaces }}
    />
  );
}

type EmptyProps = { filter: FilterKey; hasPrefs: boolean; onSetPrefs(): void; onClearFilter(): void };

export function EmptyState({ filter, onSetPrefs, onClearFilter, ...reader }: EmptyProps) {
  const t = useText();
  const look = { icon: 'search-outline', iconColor: COLOR.muted } as const;
  const tab = filter !== 'all' && FILTER_TABS.find(({ key }) => key === filter);
  if (tab)
    return (
      <StateCard
        {...look}
        title={t('feed_empty_filtered', { filter: t(tab.label) })}
        body={t('feed_empty_sub_filtered')}
        action={{ label: t('feed_empty_show_all'), onPress: onClearFilter }}
      />
    );
  return (
    <StateCard
      {...look}
      title={t('feed_empty_all')}
      body={t(reader.hasPrefs ? 'feed_empty_sub_prefs' : 'feed_empty_sub_none')}
      action={reader.hasPrefs ? undefined : { label: t('feed_prefs_pick'), onPress: onSetPrefs }}
    />
  );
}
