import type { SocialPost } from '@/lib/api/home/socialApi';
import { EasyModeOffer } from '@/search/public/EasyModeOffer';
import { OrvHyperlocalOffersStrip } from '../offers/OrvHyperlocalOffersStrip';
import { OrvDiscoverHighlightsStrip } from '../places/OrvDiscoverHighlightsStrip';
import { OrvDiscoverReviewStrip } from '../places/OrvDiscoverReviewStrip';
import { NeighborhoodPromptCard } from '../quiz/NeighborhoodPromptCard';
import { OrvProgressivePollCard } from '../quiz/OrvProgressivePollCard';
import { ComposePrompt } from './ComposePrompt';
import { useFeedCity } from './useFeedCity';

type Props = { thoughts: SocialPost[] | null; showsStrips: boolean; onCompose(kind: SocialPost['post_kind']): void };

/** What stands above the feed's rows. Each strip reads for itself, and draws nothing when it has nothing. */
export function FeedTop({ thoughts, showsStrips, onCompose }: Props) {
  const { cityId, cityName } = useFeedCity();
  return (
    <>
      <EasyModeOffer />
      <ComposePrompt cityName={cityName} thoughts={thoughts ?? []} onPress={onCompose} />
      {showsStrips && cityId && (
        <>
          <OrvHyperlocalOffersStrip cityId={cityId} />
          <OrvDiscoverReviewStrip cityId={cityId} cityName={cityName} />
          <OrvDiscoverHighlightsStrip cityId={cityId} cityName={cityName} />
          <NeighborhoodPromptCard />
          <OrvProgressivePollCard />
        </>
      )}
    </>
  );
}
