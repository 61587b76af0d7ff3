/*
 * Runs the home screen's social and reward widgets on data loaded for one fixed city. Posts and
 * the promo load separately, so one can show before the other. A new post or comment calls
 * `thoughts.reload`, which fetches the thoughts again.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Stack } from '@/design/basics/Stack';
import {
  NeighborhoodPromptCard,
  OrvCommentsSheet,
  OrvComposer,
  OrvHyperlocalOffersStrip,
  OrvRewardsRecapCard,
  OrvThoughtCard,
  ProgressiveProfilePrompt,
} from '@/home/public/widgets';
import { getCityEarningPromo } from '@/lib/api/home/cityRewards';
import { getSocialFeed, type SocialPost } from '@/lib/api/home/socialApi';
import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { Sample } from '../Sample';

const cityId = 'prayagraj';

export default function HomeWidgets() {
  const [isComposing, setComposing] = useState(false);
  // Holds the post whose comments are open, and `null` closes the sheet. A reload renews the list
  // but not this object, which stays as it was when tapped.
  const [opened, setOpened] = useState<SocialPost | null>(null);
  // `orThrow` unwraps the result before `.posts` is read, so a failed request surfaces as an error
  // of the load instead of as an empty list.
  const thoughts = useItem(cityId, async () => orThrow(await getSocialFeed({ cityId, limit: 3 })).posts);
  const promo = useItem(cityId, () => getCityEarningPromo(cityId));
  // The thoughts appear once `item` is there, while the recap card is drawn from the start and
  // gets `promo.item` even before it has loaded.
  return (
    <Stack>
      <Sample name="OrvComposer, OrvThoughtCard, OrvCommentsSheet">
        <Button label="अपनी बात कहें" onPress={() => setComposing(true)} />
        {thoughts.item?.map((post) => (
          <OrvThoughtCard key={post.id} post={post} onComment={setOpened} />
        ))}
        <OrvComposer
          visible={isComposing}
          cityId={cityId}
          cityName="Prayagraj"
          onPosted={thoughts.reload}
          onClose={() => setComposing(false)}
        />
        <OrvCommentsSheet
          visible={opened !== null}
          post={opened}
          onCommentAdded={thoughts.reload}
          onClose={() => setOpened(null)}
        />
      </Sample>
      <Sample name="OrvHyperlocalOffersStrip, NeighborhoodPromptCard (signed in)">
        <OrvHyperlocalOffersStrip cityId={cityId} />
        <NeighborhoodPromptCard />
      </Sample>
      <Sample name="ProgressiveProfilePrompt, by key (signed in)">
        <ProgressiveProfilePrompt question="COMMUTE" reward={2} />
      </Sample>
      <Sample name="OrvRewardsRecapCard">
        <OrvRewardsRecapCard data={promo.item} />
      </Sample>
    </Stack>
  );
}
