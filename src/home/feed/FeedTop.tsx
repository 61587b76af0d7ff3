import { Stack } from '@/design/basics/Stack';
import type { SocialPost } from '@/lib/api/home/socialApi';
import { EasyModeOffer } from '@/search/public/EasyModeOffer';
import { useCity } from '@/state/CityProvider';
import type { RestOfHome } from '../restOfHome';
import { ComposePrompt } from './ComposePrompt';
import { useFeedCity } from './useFeedCity';

type Props = {
  isShown: boolean;
  thoughts: SocialPost[] | null;
  rest: RestOfHome | null;
  onCompose(kind: SocialPost['post_kind']): void;
};

/**
 * What stands above the feed's rows. Above those of a single module it would fill the first screens, and a press on
 * "Only work" would seem to do nothing. It is hidden there, not unmounted, or its cards would have to load again.
 */
export function FeedTop({ isShown, thoughts, rest, onCompose }: Props) {
  const { cityId, cityName } = useFeedCity();
  const { hydrating } = useCity();
  return (
    <Stack style={!isShown && { display: 'none' }}>
      {/* It is offered only once, and the feed starts afresh when the reader's city becomes known. */}
      {!hydrating && <EasyModeOffer />}
      {cityId && <ComposePrompt cityName={cityName} thoughts={thoughts} onPress={onCompose} />}
      {rest && cityId && <rest.FeedStrips cityId={cityId} cityName={cityName} />}
    </Stack>
  );
}
