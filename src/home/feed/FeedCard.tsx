import { OrvEventCard } from '@/events/public/OrvEventCard';
import { OrvEventReviewCard } from '@/events/public/OrvEventReviewCard';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { OrvCityNewsPostCard } from '@/news/public/OrvCityNewsPostCard';
import { OrvModuleCard } from '../public/orvModuleCards';
import { OrvRewardsRecapCard } from '../recap/OrvRewardsRecapCard';
import type { CardBlock } from './feedBlocks';
import { ModuleShelf } from './ModuleShelf';
import type { FeedPrefs } from './useFeedPrefs';
import type { FeedSources } from './useFeedSources';
import { useOpenFeedItem } from './useOpenFeedItem';
import { useOpenReviewTab } from './useOpenReviewTab';

type Props = { block: CardBlock; prefs: FeedPrefs; sources: FeedSources };

/** A row of the feed that shows something of another module. */
export function FeedCard({ block, prefs, sources }: Props) {
  const openReviewTab = useOpenReviewTab();
  const open = useOpenFeedItem();
  const openEvent = ({ id }: CityEvent) => open('events', id);

  switch (block.type) {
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
    case 'shelf':
      // Other items are another shelf, which pages from its start.
      return <ModuleShelf key={block.shelf.items.map(({ id }) => id).join()} shelf={block.shelf} prefs={prefs} />;
    case 'listing':
      return <OrvModuleCard item={block.item} onPress={({ module, id }) => open(module, id)} />;
  }
}
