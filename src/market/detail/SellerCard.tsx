import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Section } from '@/design/detail/detailKit';
import { PersonRow } from '@/design/detail/PersonRow';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { getPremierStatus, getResponseTime } from '@/lib/api/market/insights';
import type { ListingDetail } from '@/lib/api/market/types';
import { useItem } from '@/lib/loading/useItem';
import { UserRatingBadge } from '@/shared/trust/UserRatingBadge';
import { VerificationChips } from '@/shared/trust/VerificationChips';

export function SellerCard({ seller }: { seller: NonNullable<ListingDetail['seller']> }) {
  const t = useText();
  const { lang } = useLanguage();
  const premier = useItem(seller.id, () => getPremierStatus({ userId: seller.id })).item;
  const profile = { ...seller, is_premier: premier?.is_premier };
  return (
    <Section title={t('md_seller')}>
      <Card>
        <PersonRow name={seller.full_name || t('md_seller')} photo={seller.avatar_url}>
          <UserRatingBadge compact userId={seller.id} placement="mp_seller" />
          <Pill label={t('x_marketplace_detail_rep', { v: seller.reputation ?? 0 })} />
          <ResponseTimeChip userId={seller.id} />
        </PersonRow>
        <VerificationChips compact profile={profile} lang={lang} />
      </Card>
    </Section>
  );
}

const SPEEDS = [
  { bucket: 'within_5_min', icon: 'flash', tone: 'success' },
  { bucket: 'within_1_hour', icon: 'time', tone: 'success' },
  { bucket: 'within_6_hours', icon: 'time-outline', tone: 'neutral' },
  { bucket: 'within_24_hours', icon: 'calendar-outline', tone: 'neutral' },
  { bucket: 'slow_replier', icon: 'hourglass-outline', tone: 'warn' },
] as const;

function ResponseTimeChip({ userId }: { userId: string }) {
  const t = useText();
  const { item } = useItem(userId, () => getResponseTime({ userId }));
  const speed = SPEEDS.find(({ bucket }) => bucket === item?.bucket);
  return speed ? <Pill icon={speed.icon} tone={speed.tone} label={t(`md_replies_${speed.bucket}`)} /> : null;
}
