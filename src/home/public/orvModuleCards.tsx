import { memo } from 'react';
import { Stack } from '@/design/basics/Stack';
import { FEED_GUTTER, FeedKicker } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { findText, useText } from '@/design/texts/home';
import { SPACE } from '@/design/theme/theme';
import type { ModuleFeedItem } from '@/lib/feed/feedItems';
import { distanceOf, toTile } from '@/lib/feed/toTile';
import { timeAgo } from '@/lib/values/ages';
import ModuleCard, { type ModuleCardInput } from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';
import { useCity } from '@/state/CityProvider';

const KICKERS = {
  rentals: { moduleKey: 'rentals', label: 'home_rentals', sub: 'feed_k_rentals_sub' },
  marketplace: { moduleKey: 'market', label: 'home_marketplace', sub: 'feed_k_market_sub' },
  jobs: { moduleKey: 'jobs', label: 'home_jobs', sub: 'feed_k_jobs_sub' },
} as const;

type Props = { item: ModuleFeedItem; onPress(item: ModuleFeedItem): void; kicker?: boolean };

/** A rental, a marketplace listing or a job as a row of its own. It says what its tile on a shelf says, and a little more. */
export const OrvModuleCard = memo(function OrvModuleCard({ item, onPress, kicker = true }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const place = useAreaName(useCity().selectedCity?.id)(item.place);
  const { moduleKey, label, sub } = KICKERS[item.module];
  const { tag, title, headline, category } = toTile(item, lang, () => onPress(item));
  const trust = (isVerified: boolean) => (isVerified ? { label: t('verified'), tone: 'verified' } : null);

  function ownFields(): Partial<ModuleCardInput<ModuleFeedItem>> {
    if (item.module === 'jobs')
      return { textLed: true, distance: distanceOf(item, lang), trust: trust(item.employerVerified) };
    if (item.module === 'rentals') return { rating: item.rating, trust: trust(item.ownerVerified) };
    const condition = item.purpose === 'sale' && findText(`r_cond_${item.condition}`, lang);
    return { rating: item.rating, facts: [condition, category].filter(Boolean) };
  }

  return (
    <Stack style={{ marginBottom: SPACE.sm }}>
      {kicker && <FeedKicker moduleKey={moduleKey} label={t(label)} sub={t(sub)} />}
      <ModuleCard
        layout="row"
        module={moduleKey}
        {...{ item, onPress, title, headline }}
        image={item.image}
        photoCount={item.photoCount}
        badge={tag}
        where={place}
        when={item.createdAt && timeAgo(item.createdAt, lang)}
        facts={[category]}
        speakText={[tag?.text, title, headline, place].filter(Boolean).join(', ')}
        style={{ marginHorizontal: FEED_GUTTER }}
        {...ownFields()}
      />
    </Stack>
  );
});
