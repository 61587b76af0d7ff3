import { Text } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Badge, Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { at, atf, type TextKey } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover';
import { formatStatus } from '@/lib/discover/placeDetailFormat';
import { formatDay } from './formatDay';

const STATUS: Partial<Record<string, { label: TextKey; color: string; icon: Glyph }>> = {
  live: { label: 'od_status_live', color: COLOR.success, icon: 'checkmark-circle' },
  in_review: { label: 'od_status_review', color: MODULE.offers.accent, icon: 'time' },
  rejected: { label: 'od_status_rejected', color: COLOR.danger, icon: 'close-circle' },
  draft: { label: 'od_status_draft', color: COLOR.muted, icon: 'create-outline' },
};

export function StatusBadge({ status }: { status: string }) {
  const { lang } = useLanguage();
  const known = STATUS[status];
  return (
    <Badge
      icon={known?.icon ?? 'ellipse'}
      label={known ? at(known.label, lang) : formatStatus(status, lang)}
      color={known?.color ?? COLOR.muted}
    />
  );
}

/** How the place stands with the city's reviewers. */
export function PlaceStatus({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { status, approvedAt, createdAt, totalVotes, categoryData } = place;
  return (
    <Section title={place.placeName} right={<StatusBadge status={status} />}>
      <Text style={{ fontSize: font.body, color: COLOR.muted }}>
        {getDiscoverCategoryLabel(place.categoryId, lang)}
      </Text>
      {status === 'live' && (
        <Note icon="checkmark-circle" text={atf('od_live_since', lang, { date: formatDay(approvedAt ?? createdAt) })} />
      )}
      {status === 'in_review' && <Note icon="time" text={atf('od_under_review', lang, { count: totalVotes })} />}
      {status === 'rejected' && (
        <Note
          icon="close-circle"
          tone="danger"
          text={String(categoryData._reject_reason || at('od_status_rejected', lang))}
        />
      )}
    </Section>
  );
}
