import { Card } from '@/design/basics/Card';
import { ListRow } from '@/design/basics/ListRow';
import { Pill } from '@/design/basics/Pill';
import { Section } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { PersonRow } from '@/design/detail/PersonRow';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/rentals';
import { COIN, COLOR, MODULE } from '@/design/theme/theme';
import { cityName, fetchCityById } from '@/lib/api/city';
import { getOwnerProfile } from '@/lib/api/rentals/detailPage';
import { getUserRatingSummary } from '@/lib/api/rentals/ratings';
import { useItem } from '@/lib/loading/useItem';
import type { RentalPage } from './useRentalPage';

type Props = { page: RentalPage; onVerify(): void };

export function OwnerCard({ page, onVerify }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const ownerId = page.item.owner_id;
  const owner = useItem(ownerId, ownerId ? () => getOwnerProfile(ownerId) : null).item;
  const rating = useItem(ownerId, ownerId ? () => getUserRatingSummary({ userId: ownerId }) : null).item;
  const city = useItem(owner?.home_city_id, () => fetchCityById(owner?.home_city_id)).item;
  const level = owner?.verification_level ?? 0;
  const thing = page.thing || t('rd_rental_item').toLowerCase();
  return (
    <Section title={t('rd_owner')}>
      <Card>
        <PersonRow name={owner?.full_name || t('rd_owner')} photo={owner?.avatar_url}>
          {level >= 2 && <Pill tone="success" icon="shield-checkmark" label={t('verified')} />}
          {city && <Pill label={cityName(city, lang)} />}
          {owner?.reputation != null && <Pill label={t('rd_rep', { n: Math.round(owner.reputation) })} />}
          {owner?.trust_rank ? <Pill label={t('rd_trust', { n: owner.trust_rank })} /> : null}
          {owner && <Pill label={t('rd_level_short', { n: level })} />}
          {rating?.count ? (
            <Pill
              icon="star"
              color={COIN.ink}
              background={COIN.tint}
              label={t('rd_owner_rating', { avg: rating.avgScore.toFixed(1), count: rating.count })}
            />
          ) : null}
        </PersonRow>
        <Pickup page={page} onVerify={onVerify} />
        <Note icon="chatbubbles-outline" text={t('rd_chat_only_note')} />
        <Note icon="lock-closed-outline" text={t('rd_safety_note', { thing })} />
      </Card>
    </Section>
  );
}

function Pickup({ page: { item, hasAccess, contactMasked, levels }, onVerify }: Props) {
  const t = useText();
  if (!hasAccess || !item.has_pickup_location) return null;
  if (contactMasked)
    return (
      <ListRow icon="eye-off" color={COLOR.muted} title={t('rd_pickup_onhold')} subtitle={t('rd_pickup_onhold_body')} />
    );
  if (item.pickup_location)
    return <ListRow icon="navigate" color={MODULE.news.dark} title={item.pickup_location} subtitle={t('rd_pickup')} />;
  return (
    <LockedRow
      title={t('rd_pickup_l2', { level: levels.needed.contact })}
      subtitle={t('rd_pickup_l2_body')}
      onPress={onVerify}
    />
  );
}
