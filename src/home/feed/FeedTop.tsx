import type { SocialPost } from '@/lib/api/home/socialApi';
import { EasyModeOffer } from '@/search/public/EasyModeOffer';
import { useCity } from '@/state/CityProvider';
import type { RestOfHome } from '../restOfHome';
import { ComposePrompt } from './ComposePrompt';
import { useFeedCity } from './useFeedCity';

type Props = { thoughts: SocialPost[] | null; rest: RestOfHome | null; onCompose(kind: SocialPost['post_kind']): void };

/** What stands above the feed's rows. */
export function FeedTop({ thoughts, rest, onCompose }: Props) {
  const { cityId, cityName } = useFeedCity();
  const { hydrating } = useCity();
  return (
    <>
      {/* It is offered only once, and the feed starts afresh when the reader's city becomes known. */}
      {!hydrating && <EasyModeOffer />}
      {cityId && <ComposePrompt cityName={cityName} thoughts={thoughts} onPress={onCompose} />}
      {rest && cityId && <rest.FeedStrips cityId={cityId} cityName={cityName} />}
    </>
  );
}
