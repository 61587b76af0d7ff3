import { useNavigation } from '@react-navigation/native';
import { LoadState } from '@/design/basics/LoadState';
import type { FilterKey } from '@/lib/feed/feedConstants';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import { useCity } from '@/state/CityProvider';
import { OrvThoughtCard } from '../thoughts/OrvThoughtCard';
import type { FeedBlock } from './feedBlocks';
import { hasPrefs } from './feedRanking';
import { DiscoverCTA, EmptyState, PrefsCTA, SkeletonCard } from './feedStateBlocks';
import type { FeedPrefs } from './useFeedPrefs';
import type { FeedSources } from './useFeedSources';
import type { Thoughts } from './useThoughts';

type Props = {
  block: FeedBlock;
  filter: FilterKey;
  prefs: FeedPrefs;
  sources: FeedSources;
  thoughts: Thoughts;
  onSetPrefs(): void;
  onClearFilter(): void;
};

export function FeedRow({ block, filter, prefs, sources, thoughts, onSetPrefs, onClearFilter }: Props) {
  const navigation = useNavigation();
  const { selectedCity, hydrating } = useCity();
  const { rest } = sources;

  switch (block.type) {
    case 'skeleton':
      return selectedCity || hydrating ? <SkeletonCard /> : <ChooseCityPanel />;
    case 'failed':
      return <LoadState status="failed" error={sources.error} onRetry={sources.reload} />;
    case 'prefs_cta':
      return <PrefsCTA onSetPrefs={onSetPrefs} onBrowseAll={() => navigation.navigate('CityNews')} />;
    case 'discover_cta':
      return <DiscoverCTA onViewPlaces={() => navigation.navigate('Discover')} />;
    case 'empty':
      return <EmptyState {...{ filter, onSetPrefs, onClearFilter }} hasPrefs={hasPrefs(prefs.newsPrefs)} />;
    case 'thought':
      return <OrvThoughtCard post={block.post} {...thoughts.cardActions} />;
    default:
      // The list uses its cells again, and shelves and review cards have a state of their own.
      return rest && <rest.FeedCard key={block.id} {...{ block, prefs, sources }} />;
  }
}
