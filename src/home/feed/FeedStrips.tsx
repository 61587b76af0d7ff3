import { OrvHyperlocalOffersStrip } from '../offers/OrvHyperlocalOffersStrip';
import { OrvDiscoverHighlightsStrip } from '../places/OrvDiscoverHighlightsStrip';
import { OrvDiscoverReviewStrip } from '../places/OrvDiscoverReviewStrip';
import { NeighborhoodPromptCard } from '../quiz/NeighborhoodPromptCard';
import { OrvProgressivePollCard } from '../quiz/OrvProgressivePollCard';

/** Each strip loads its own data, and draws nothing when it has none. */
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
