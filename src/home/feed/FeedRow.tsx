import { useNavigation } from '@react-navigation/native';
import { LoadState } from '@/design/basics/LoadState';
import { OrvEventCard } from '@/events/public/OrvEventCard';
import { OrvEventReviewCard } from '@/events/public/OrvEventReviewCard';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { FilterKey } from '@/lib/feed/feedConstants';
import { hasPrefs } from '@/lib/feed/feedRanking';
import { OrvCityNewsPostCard } from '@/news/public/OrvCityNewsPostCard';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import { useCity } from '@/state/CityProvider';
import { OrvModuleCard } from '../public/orvModuleCards';
import { OrvRewardsRecapCard } from '../recap/OrvRewardsRecapCard';
import { OrvThoughtCard } from '../thoughts/OrvThoughtCard';
import type { FeedBlock } from './feedBlocks';
import { DiscoverCTA, EmptyState, PrefsCTA, SkeletonCard } from './feedStateBlocks';
import { ModuleShelf } from './ModuleShelf';
import type { FeedPrefs } from './useFeedPrefs';
import type { FeedSources } from './useFeedSources';
import { useOpenFeedItem } from './useOpenFeedItem';
import { useOpenReviewTab } from './useOpenReviewTab';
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
  const openReviewTab = useOpenReviewTab();
  const { selectedCity, hydrating } = useCity();
  const open = useOpenFeedItem();
  const openEvent = ({ id }: CityEvent) => open('events', id);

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
    case 'rewards_recap':
      return <OrvRewardsRecapCard data={block.promo} onPressEarn={openReviewTab} />;
    case 'news_post':
      return (
        <OrvCityNewsPostCard
          post={block.post}
          onPress={() => open('news', block.id)}
          onEngaged={(what) =>
            sources.news.change(block.id, (post) => ({
              ...post,
              liked_by_me: what === 'LIKE',
              like_count: Math.max(0, post.like_count + (what === 'LIKE' ? 1 : -1)),
            }))
          }
        />
      );
    case 'event_review': {
      const drop = sources.dropReviewCard;
      return <OrvEventReviewCard event={block.event} onVoted={drop} onSkipped={drop} onPress={openEvent} />;
    }
    case 'event_card':
      return <OrvEventCard event={block.event} onPress={openEvent} />;
    case 'thought':
      return <OrvThoughtCard post={block.post} {...thoughts.cardActions} />;
    case 'shelf':
      // Other items are another shelf, which pages from its start.
      return <ModuleShelf key={block.shelf.items.map(({ id }) => id).join()} shelf={block.shelf} prefs={prefs} />;
    case 'listing':
      return <OrvModuleCard item={block.item} onPress={({ module, id }) => open(module, id)} />;
  }
}
