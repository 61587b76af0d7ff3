import { Stack } from '@/design/basics/Stack';
import type { SocialPost } from '@/lib/api/home/socialApi';
import { EasyModeOffer } from '@/search/public/EasyModeOffer';
import { useCity } from '@/state/CityProvider';
import type { RestOfHome } from '../restOfHome';
import { OrvThoughtCard } from '../thoughts/OrvThoughtCard';
import { ComposePrompt } from './ComposePrompt';
import { useFeedCity } from './useFeedCity';
import type { Thoughts } from './useThoughts';

type Props = {
  isShown: boolean;
  thoughts: Thoughts;
  rest: RestOfHome | null;
  onCompose(kind: SocialPost['post_kind']): void;
  /** Where the first thought stands in it. */
  onFirstAt(y: number): void;
};

/**
 * What stands above the feed's rows. Above those of a single module it would fill the first screens, and a press on
 * "Only work" would seem to do nothing. It is hidden there, not unmounted, or its cards would have to load again.
 *
 * The thought on top is what people can read first. All that loads after it comes below it, so that nothing moves under
 * their finger.
 */
export function FeedTop({ isShown, thoughts, rest, onCompose, onFirstAt }: Props) {
  const { cityId, cityName } = useFeedCity();
  const { hydrating } = useCity();
  return (
    <Stack style={!isShown && { display: 'none' }}>
      {/* It is offered only once, and the feed starts afresh when the reader's city becomes known. */}
      {!hydrating && <EasyModeOffer />}
      {cityId && <ComposePrompt cityName={cityName} thoughts={thoughts.list.item} onPress={onCompose} />}
      <Stack onLayout={({ nativeEvent }) => onFirstAt(nativeEvent.layout.y)}>
        <OrvThoughtCard post={thoughts.list.item?.[0]} {...thoughts.cardActions} />
      </Stack>
      {rest && cityId && <rest.FeedStrips cityId={cityId} cityName={cityName} />}
    </Stack>
  );
}
