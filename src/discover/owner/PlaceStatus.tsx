import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Text } from '@/design/basics/Text';
import { Badge, Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { type TextKey, useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { ReasonNote } from '@/shared/items/ReasonNote';
import { RefusedNote } from '@/shared/items/RefusedNote';
import { formatStatus } from '../detail/placeDetailFormat';
import { formatDay } from './formatDay';

const STATUS: Partial<Record<string, { label: TextKey; color: string; icon: Glyph }>> = {
  live: { label: 'od_status_live', color: COLOR.successDark, icon: 'checkmark-circle' },
  in_review: { label: 'od_status_review', color: MODULE.offers.dark, icon: 'time' },
  rejected: { label: 'od_status_rejected', color: COLOR.dangerDark, icon: 'close-circle' },
  reported: { label: 'od_status_reported', color: MODULE.offers.dark, icon: 'flag' },
  draft: { label: 'od_status_draft', color: COLOR.muted, icon: 'create-outline' },
};

export function StatusBadge({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { status, isAutoRemoved } = place;
  const known = STATUS[isAutoRemoved ? 'reported' : status];
  return (
    <Badge
      icon={known?.icon ?? 'ellipse'}
      label={known ? t(known.label) : formatStatus(status, lang)}
      color={known?.color ?? COLOR.muted}
    />
  );
}

/** How the place stands with the city's reviewers. */
export function PlaceStatus({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { status, isAutoRemoved, approvedAt, createdAt, totalVotes, categoryData, isTakenDown } = place;
  return (
    <Section title={place.placeName} right={<StatusBadge place={place} />}>
      <Text tone="muted">{getDiscoverCategoryLabel(place.categoryId, lang, place.categoryName)}</Text>
      {status === 'live' && (
        <Note icon="checkmark-circle" text={t('od_live_since', { date: formatDay(approvedAt ?? createdAt) })} />
      )}
      {status === 'in_review' && <Note icon="time" text={t('od_under_review', { count: totalVotes })} />}
      {status === 'expired_review' && <Note icon="time" text={t('od_with_team')} />}
      {isAutoRemoved && <Note icon="flag" text={t('od_reported')} />}
      {(isTakenDown || status === 'rejected') && (
        <ReasonNote reason={String(categoryData._reject_reason || (isTakenDown ? '' : t('od_status_rejected')))} />
      )}
      {status === 'rejected' && <RefusedNote />}
    </Section>
  );
}
