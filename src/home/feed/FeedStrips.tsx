import { OrvHyperlocalOffersStrip } from '../offers/OrvHyperlocalOffersStrip';
import { OrvDiscoverHighlightsStrip } from '../places/OrvDiscoverHighlightsStrip';
import { OrvDiscoverReviewStrip } from '../places/OrvDiscoverReviewStrip';
import { NeighborhoodPromptCard } from '../quiz/NeighborhoodPromptCard';
import { OrvProgressivePollCard } from '../quiz/OrvProgressivePollCard';

/** Each strip reads for itself, and draws nothing when it has nothing. */
export function FeedStrips({ cityId, cityName }: { cityId: string; cityName: string }) {
  return (
    <>
      <OrvHyperlocalOffersStrip cityId={cityId} />
      <OrvDiscoverReviewStrip cityId={cityId} cityName={cityName} />
      <OrvDiscoverHighlightsStrip cityId={cityId} cityName={cityName} />
      <NeighborhoodPromptCard />
      <OrvProgressivePollCard />
    </>
  );
}
