import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Badge, Standing } from '@/design/detail/detailKit';
import { BackOnPicture } from '@/design/detail/PictureButton';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { ItemMedia } from '@/design/media/ItemMedia';
import type { MediaItem } from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/events';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COIN, COLOR, MODULE, SPACE } from '@/design/theme/theme';
import { listEventCategories } from '@/lib/api/events/eventLists';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { categoryLabel, statusLabel } from '@/lib/events/labels';
import { getScheduleState } from '@/lib/events/occurrences';
import { formatScheduleLine, getLiveStatusLine } from '@/lib/events/scheduleTexts';
import { useItem } from '@/lib/loading/useItem';
import { useAreaName } from '@/shared/city/useAreaName';
import { ReasonNote } from '@/shared/items/ReasonNote';
import { useItemShare } from '@/shared/items/useItemShare';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';

type Props = { event: CityEvent };

/** What the header, the labels, a title of two lines, the time, the place and the page's own bar take of a window. */
const ROOM_FOR_FACTS = 365;
const TAB_BAR = 72;
const LIVE_STRIP = 40;
const NOTE = 84;

/** As high as a poster, but on a low phone it leaves room for what the event is, when and where. */
function useHeroRatio(event: CityEvent) {
  const { width, height } = useWindowDimensions();
  const { fontScale } = useAccessibility();
  const hasTabBar = useHasTabBar();
  // Taken once: the keyboard makes the window lower.
  const [ratio] = useState(() => {
    const above = (getLiveStatusLine(event) ? LIVE_STRIP : 0) + (event.communityNote ? NOTE * fontScale : 0);
    const room = ROOM_FOR_FACTS * fontScale + (hasTabBar ? TAB_BAR : 0) + above;
    return Math.min(1.25, Math.min(0.62 * height, Math.max((0.3 * height) / fontScale, height - room)) / width);
  });
  return ratio;
}

/** What an event is, at a glance. */
export function EventHead({ event }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const area = useAreaName(event.cityId)(event.neighborhoodName);
  return (
    <Stack background={COLOR.surface} style={{ paddingBottom: SPACE.lg }}>
      <Hero event={event} />
      <LiveStrip event={event} />
      {event.communityNote && (
        <Stack padX={16} style={{ paddingTop: SPACE.md }}>
          <Standing icon="information-circle" tone="info" title={t('nd_context_title')} body={event.communityNote} />
        </Stack>
      )}
      {(event.isTakenDown || event.rejectionReason) && (
        <Stack padX={16} style={{ paddingTop: SPACE.md }}>
          <ReasonNote reason={event.rejectionReason} />
        </Stack>
      )}
      <Row gap="sm" padX={16} style={{ paddingTop: SPACE.md }}>
        <Labels event={event} />
        <SaveAndShare event={event} />
      </Row>
      <PageTitle whole title={event.title} onBack={null} style={{ paddingTop: 0, borderBottomWidth: 0 }} />
      <Stack gap="xs" padX={16}>
        <Fact icon="time-outline" text={formatScheduleLine(event, { lang })} />
        <Fact icon="location-outline" text={event.venueName || area} />
        <Row gap="sm">
          <Icon name="person-circle-outline" size={18} tone="muted" />
          <Text grow size="meta" tone="muted">{`${t('ed_posted_by')} ${event.pioneerName}`}</Text>
        </Row>
      </Stack>
    </Stack>
  );
}

function Fact({ icon, text }: { icon: Glyph; text: string }) {
  if (!text) return null;
  return (
    <Row gap="sm">
      <Icon name={icon} size={18} color={MODULE.events.dark} />
      <Text grow weight={700}>
        {text}
      </Text>
    </Row>
  );
}

function Hero({ event }: Props) {
  const { videoUrl, thumbnailUrl, photos } = event;
  const { width } = useWindowDimensions();
  const ratio = useHeroRatio(event);
  const media: MediaItem[] = [
    ...(videoUrl ? [{ type: 'video' as const, uri: videoUrl, thumb: thumbnailUrl ?? undefined }] : []),
    ...photos.filter((uri) => uri && uri !== videoUrl).map((uri) => ({ type: 'photo' as const, uri })),
  ];
  return (
    <Stack center background={COLOR.ink} style={{ height: Math.round(width * ratio) }}>
      {media.length === 0 ? (
        <Icon name="calendar" size={72} tone="faint" />
      ) : (
        <ItemMedia whole autoplay media={media} ratio={ratio} />
      )}
      <BackOnPicture />
    </Stack>
  );
}

function LiveStrip({ event }: Props) {
  const { lang } = useLanguage();
  const line = getLiveStatusLine(event, { lang });
  const { isRunning, isOver } = getScheduleState(event);
  if (!line) return null;
  return (
    <Row gap="sm" padX={16} padY="md" background={isOver ? COLOR.fill : COLOR.dangerTint}>
      {isRunning && <Icon name="ellipse" size={10} tone="danger" />}
      <Text grow lines={2} weight={800} tone={isOver ? 'body' : 'dangerDark'}>
        {line}
      </Text>
    </Row>
  );
}

function Labels({ event }: Props) {
  const { categoryId, posterType, isAdminPost, isModeratorPost, status } = event;
  const t = useText();
  const { lang } = useLanguage();
  // Somebody who comes by a link has not read the categories' names yet.
  useItem('categories', () => listEventCategories());
  const isOfficial = isAdminPost || posterType === 'admin';
  // Nobody decides any more on what was over first.
  const isSettled = status === 'expired_review' && getScheduleState(event).isOver;
  return (
    <Row grow wrap gap="sm">
      <Badge icon="calendar" label={categoryLabel(categoryId, lang)} color={MODULE.events.dark} />
      {isOfficial && <Badge icon="shield-checkmark" label={t('evc_official')} color={COLOR.successDark} />}
      {!isOfficial && posterType === 'owner' && <Badge icon="star" label={t('evc_organizer')} color={COIN.ink} />}
      {isModeratorPost && <Badge icon="shield" label={t('ed_mod_post')} color={COLOR.body} />}
      {status !== 'live' && status !== 'past' && !isSettled && (
        <Badge icon="alert-circle" label={statusLabel(status, lang)} color={COLOR.warn} />
      )}
    </Row>
  );
}

function SaveAndShare({ event }: Props) {
  const { lang } = useLanguage();
  const { isSaved, toggleSaved } = useSaveToggle('events');
  const { id, title, venueName } = event;
  const saved = isSaved(id);
  const { share, shareSheet } = useItemShare({
    module: 'events',
    id,
    title,
    lines: [formatScheduleLine(event, { lang, isDated: true }), venueName],
    thumb: event.thumbnailUrl || event.photos[0],
  });
  return (
    <Row>
      {shareSheet}
      <Tap center label={a11yLabel(saved ? 'a11y_saved' : 'a11y_save')} onPress={() => toggleSaved(event)}>
        <Icon
          name={saved ? 'bookmark' : 'bookmark-outline'}
          size={22}
          color={saved ? MODULE.events.dark : COLOR.muted}
        />
      </Tap>
      <Tap center label={a11yLabel('a11y_share')} onPress={share}>
        <Icon name="share-social" size={22} tone="muted" />
      </Tap>
    </Row>
  );
}
