import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { CloseButton } from '@/design/basics/CloseButton';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, SPACE } from '@/design/theme/theme';
import { cityName as nameOf } from '@/lib/api/city';
import { getNeighborhoodWanted, saveNeighborhood } from '@/lib/api/home/neighborhoodPrompt';

import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { happenedWithin, noteNow } from './happenedWithin';
import { NeighborhoodSheet } from './NeighborhoodSheet';

const DISMISSED_FOR_MS = 14 * 86_400_000;

/** Asks for the home neighbourhood or, in another city, for the one that is being visited. */
export function NeighborhoodPromptCard() {
  const userId = useAuth().user?.id;
  const { lang } = useLanguage();
  const city = useCity().selectedCity;
  return userId && city ? <Prompt key={`${userId} ${city.id}`} cityId={city.id} cityName={nameOf(city, lang)} /> : null;
}

function Prompt({ cityId, cityName }: { cityId: string; cityName: string }) {
  const t = useText();
  const { setHomeNeighborhood } = useCity();
  const [stage, setStage] = useState<'card' | 'sheet' | 'done'>('card');
  const dismissal = `@nuvato/nbhd_prompt_dismiss/${cityId}`;
  const wanted = useItem(cityId, async () =>
    (await happenedWithin(dismissal, DISMISSED_FOR_MS)) ? null : getNeighborhoodWanted(cityId),
  ).item;
  const isHome = wanted === 'home';

  const save = useAction(
    async (neighborhood: { id: string; name: string }) => {
      await saveNeighborhood(isHome ? 'home' : 'visiting', cityId, neighborhood.id);
      if (isHome) setHomeNeighborhood(neighborhood).catch(() => {});
      setStage('done');
      showAlert(t('npcx_thanks'), t('npcx_saved_you_ll_see_better'));
    },
    { title: t('ns_save_failed'), failed: t('errx_try_again') },
  );

  function dismiss() {
    void noteNow(dismissal);
    setStage('done');
  }

  if (!wanted || stage === 'done') return null;
  return (
    <Card
      background={COLOR.brandTint}
      border={COLOR.brandBorder}
      style={{ marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md }}
    >
      <Row gap="md">
        <IconTile name="location" />
        <Stack grow>
          <Text weight={900}>
            {isHome ? t('npcx_pick_your_home_neighborhood') : t('npcx_where_are_you_visiting', { city: cityName })}
          </Text>
          <Text size="label" tone="body">
            {t(isHome ? 'npcx_helps_us_show_you_content' : 'npcx_we_ll_show_you_offers')}
          </Text>
        </Stack>
        <CloseButton size={18} style={{ margin: -SPACE.md }} onPress={dismiss} />
      </Row>
      <Button
        iconRight="arrow-forward"
        label={t(isHome ? 'npcx_pick_neighborhood' : 'npcx_pick_a_neighborhood')}
        onPress={() => setStage('sheet')}
      />
      {stage === 'sheet' && (
        <NeighborhoodSheet
          cityId={cityId}
          title={isHome ? t('npcx_your_home_neighborhood') : cityName + t('npcx_neighborhood')}
          busy={save.busy}
          onPick={save.run}
          onClose={() => setStage('card')}
        />
      )}
    </Card>
  );
}
