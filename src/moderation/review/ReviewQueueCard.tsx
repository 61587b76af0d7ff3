import { getDiscoverCategoryIcon, getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text, type TextProps } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/moderation';
import type { Glyph } from '@/design/theme/icons';
import { useWordWidth } from '@/design/theme/textScale';
import { COIN, COLOR, RADIUS } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { UnifiedReviewItem } from '@/lib/api/moderation/reviewQueue';
import { summarizeOperatingHours } from '@/lib/discover/openingHours';
import { categoryLabel } from '@/lib/events/labels';
import { getScheduleState } from '@/lib/events/occurrences';
import { formatScheduleLine, getScheduleRows } from '@/lib/events/scheduleTexts';
import { useAreaName } from '@/shared/city/useAreaName';
import { ReviewMedia } from './ReviewMedia';
import { MODULE_THEME } from './reviewTheme';

const LONGEST_DESCRIPTION = 320;

type Props = {
  item: UnifiedReviewItem;
  isLocal: boolean;
  isVisitor: boolean;
  titleRef: TextProps['ref'];
  onOpenDetail(): void;
};

/** An event or a place with all that a reviewer should weigh, but not how the others have voted. */
export function ReviewQueueCard({ item, isLocal, isVisitor, titleRef, onOpenDetail }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(item.raw.cityId);
  const theme = MODULE_THEME[item.module];
  const questionWidth = useWordWidth(12, 2);
  const isEvent = item.module === 'event';
  const category =
    item.module === 'event'
      ? categoryLabel(item.categoryId, lang)
      : getDiscoverCategoryLabel(item.categoryId, lang, item.raw.categoryName);
  return (
    <Stack
      radius={RADIUS.card}
      background={COLOR.surface}
      border={theme.border}
      style={{ borderWidth: 1.5, overflow: 'hidden' }}
    >
      <Row wrap gap="sm" padX="md" padY="sm" background={theme.accentDark}>
        <IconTile name={theme.icon} size={24} radius={7} color={theme.accentDark} background={COLOR.surface} />
        <Text grow lines={2} size={12} tone="onDark" style={{ flexBasis: questionWidth }}>
          <Text weight={900}>{t(theme.label)}</Text> · {t(theme.sub)}
        </Text>
        {item.urgency === 'emergency' && <Pill tone="danger" label={t('rqc_emergency')} />}
        {item.urgency === 'priority' && <Pill tone="warn" label={t('rqc_priority')} />}
      </Row>
      {/* What is voted on stands first: on a small screen the buttons are in reach before anything below is seen. */}
      <Stack gap="xs" pad="md">
        <Text heading ref={titleRef} testID="review-title" size="h3" weight={900}>
          {item.title || t('rqc_untitled')}
        </Text>
        {item.module === 'event' ? <EventFacts event={item.raw} /> : <PlaceFacts place={item.raw} />}
        <Fact icon="map-outline" text={areaName(item.neighborhoodName)} />
      </Stack>
      {(item.postedRemotely || !item.geoVerified || isLocal || isVisitor) && (
        <Row wrap gap="xs" padX="md" padY="sm" background={theme.tint}>
          {item.postedRemotely && <Pill tone="warn" icon="navigate" label={t('rqc_posted_remote')} />}
          {!item.postedRemotely && !item.geoVerified && (
            <Pill icon="location-outline" label={t('rqc_loc_unverified')} />
          )}
          {isLocal && <Pill tone="success" icon="location" label={t('rqc_you_near')} />}
          {isVisitor ? (
            <Pill icon="person" label={t('rqc_visitor')} />
          ) : (
            <Pill tone="success" icon="home" label={t('rqc_home_city')} />
          )}
        </Row>
      )}
      {item.media.length > 0 && <ReviewMedia media={item.media} color={theme.accent} />}
      <Stack gap="sm" pad="md">
        <Row wrap gap="xs">
          {category ? (
            <Pill
              label={category}
              icon={isEvent ? 'calendar-outline' : (getDiscoverCategoryIcon(item.categoryId) as Glyph)}
              color={theme.accentDark}
              background={theme.tint}
            />
          ) : null}
          {item.posterType === 'owner' && (
            <Pill
              icon="star"
              label={t(isEvent ? 'rqc_organizer' : 'rqc_owner')}
              color={COIN.ink}
              background={COIN.tint}
            />
          )}
          {item.posterType === 'general' && <Pill icon="people" label={t('rqc_community')} />}
          {item.module === 'discover' && item.raw.isHighlight && (
            <Pill icon="sparkles" label={t('rqc_highlight')} color={COIN.ink} background={COIN.tint} />
          )}
        </Row>
        {item.module === 'event' && <EventDays event={item.raw} />}
        {item.description ? (
          <Text tone="body" leading={1.5}>
            {item.description.slice(0, LONGEST_DESCRIPTION)}
          </Text>
        ) : null}
        <Stack background={COLOR.line} style={{ height: 1 }} />
        <Fact icon="eye-off-outline" text={t('rqc_votes_hidden', { n: item.totalVotes })} />
        <Tap row gap="sm" padX="md" radius={RADIUS.sm} border={theme.border} onPress={onOpenDetail}>
          <Icon name="open-outline" size={17} color={theme.accentDark} />
          <Text grow weight={800} color={theme.accentDark}>
            {t('rqc_view_details')}
          </Text>
          <Icon name="chevron-forward" size={17} color={theme.accentDark} />
        </Tap>
      </Stack>
    </Stack>
  );
}

/** With a `color` it is the card's main fact. */
function Fact({ icon, text, color }: { icon: Glyph; text?: string | null; color?: string }) {
  if (!text) return null;
  return (
    <Row gap="sm">
      <Icon name={icon} size={16} color={color ?? COLOR.muted} />
      <Text grow size="meta" weight={color ? 800 : 500} tone={color ? 'ink' : 'muted'}>
        {text}
      </Text>
    </Row>
  );
}

function EventFacts({ event }: { event: CityEvent }) {
  const { lang } = useLanguage();
  return (
    <>
      <Fact icon="calendar" color={MODULE_THEME.event.accent} text={formatScheduleLine(event, { lang })} />
      <Fact icon="location-outline" text={event.venueName} />
    </>
  );
}

function EventDays({ event }: { event: CityEvent }) {
  const { lang } = useLanguage();
  if (!getScheduleState(event).isMultiDay) return null;
  return (
    <Stack gap="xs" pad="sm" radius={RADIUS.sm} background={COLOR.bg}>
      {getScheduleRows(event, { lang }).map(({ dayShort, time }) => (
        <Row key={dayShort + time} justify="space-between" gap="sm">
          <Text size="meta" weight={700}>
            {dayShort}
          </Text>
          <Text size="meta" tone="body">
            {time}
          </Text>
        </Row>
      ))}
    </Stack>
  );
}

function PlaceFacts({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  return (
    <>
      <Fact icon="location" color={MODULE_THEME.discover.accent} text={place.address} />
      <Fact icon="time-outline" text={summarizeOperatingHours(place.operatingHours, lang)} />
    </>
  );
}
