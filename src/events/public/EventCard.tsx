import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useLanguage } from '@/design/language/language';
import EventVideoPlayer, { type VideoHandle } from '@/design/media/EventVideoPlayer';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { categoryLabel, priceLabel, statusLabel } from '@/lib/events/labels';
import { type Days, getScheduleState } from '@/lib/events/occurrences';
import { formatScheduleLine, getWhenBadge } from '@/lib/events/scheduleTexts';
import ModuleCard from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';

type Props = {
  item: CityEvent;
  onPress?: (event: CityEvent) => void;
  /** Without it the card names only the time, as under a heading that names the day. */
  showDay?: boolean;
  /** The days that somebody asks for, of which the card then names the next. */
  days?: Days;
  hideCategory?: boolean;
  onSave?: (event: CityEvent) => void;
  isSaved?: boolean;
};

/** An event in a list. */
export const EventCard = memo(function EventCard({ item, showDay, days, ...look }: Props) {
  const { hideCategory, ...actions } = look;
  const t = useText();
  const { lang } = useLanguage();
  const { width } = useWindowDimensions();
  const areaName = useAreaName(item.cityId);
  const player = useRef<VideoHandle>(null);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) player.current?.pause();
  }, [isFocused]);

  const { title, thumbnailUrl, videoUrl, venueName } = item;
  const area = areaName(item.neighborhoodName);
  const { isMultiDay, isSeries, isRunning, isOver, dayCount } = getScheduleState(item, undefined, days);
  const when = formatScheduleLine(item, { omitDay: !showDay, days, lang });
  // Among what somebody has saved or paid for stands also what staff have removed, and what is over.
  const ended = item.status === 'removed' ? item.status : isOver && !item.calledOffAt && 'past';
  const badge = ended ? { label: statusLabel(ended, lang), tone: 'neutral' } : getWhenBadge(item, { days, lang });
  const going = item.rsvpCount + item.interestedCount;
  const isOfficial = item.isAdminPost || item.posterType === 'admin';
  return (
    <ModuleCard
      {...actions}
      module="events"
      item={item}
      image={thumbnailUrl}
      media={
        videoUrl ? (
          <EventVideoPlayer
            ref={player}
            videoUrl={videoUrl}
            thumbnailUrl={thumbnailUrl}
            style={StyleSheet.absoluteFill}
            autoplay
            muted
            showMuteBtn
            feedMode
          />
        ) : undefined
      }
      mediaHeight={Math.round((width - 24) * 0.5)}
      photoCount={item.photos.length}
      title={title}
      headline={priceLabel(item, lang)}
      where={[venueName, area].filter(Boolean).join('  ·  ')}
      when={when}
      facts={[
        !hideCategory && categoryLabel(item.categoryId, lang),
        // Of a weekly class the line above says how many more there are.
        isMultiDay && !isSeries && !isRunning && t('evc_n_days', { n: dayCount }),
        going > 0 && t('evc_n_going', { n: going }),
      ]}
      badge={badge && { text: badge.label, tone: ['live', 'urgent'].includes(badge.tone) ? 'attention' : 'neutral' }}
      trust={
        isOfficial
          ? { label: t('evc_official'), tone: 'official' }
          : item.posterType === 'owner'
            ? { label: t('evc_organizer'), tone: 'verified' }
            : null
      }
      speakText={[title, when, venueName || area].filter(Boolean).join(', ')}
      style={{ marginHorizontal: 12 }}
    />
  );
});
