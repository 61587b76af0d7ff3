import { useNavigation } from '@react-navigation/native';
import { useLanguage } from '@/design/language/language';
import { InlineStats, ListingCard, Note } from '@/design/listings/listingKit';
import { type TextKey, useText } from '@/design/texts/profile';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { getScheduleState } from '@/lib/events/occurrences';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { useAreaName } from '@/shared/city/useAreaName';
import { RefusedNote } from '@/shared/items/RefusedNote';
import { eventBucket } from './buckets';
import { metaLine } from './metaLine';

const EV_CLOSED_LABEL: Record<string, TextKey> = {
  rejected: 'mlist_ev_not_approved',
  removed: 'mlist_ev_removed',
  expired_review: 'mlist_ev_timeout',
};

/** The state of one's own event, and the reason. */
export function EventRow({ event, now }: { event: CityEvent; now: Date }) {
  const { navigate } = useNavigation();
  const { lang } = useLanguage();
  const areaName = useAreaName(event.cityId);
  const t = useText();
  const bucket = eventBucket(event, now);
  const { isOver } = getScheduleState(event, now);
  // Nobody decides any more on what was over first.
  const problem = event.status === 'expired_review' && isOver ? undefined : EV_CLOSED_LABEL[event.status];
  const ended = event.calledOffAt ? 'mlist_ev_closed' : 'mlist_ev_over';
  const status = (
    {
      LIVE: { tone: 'live', label: t('mlist_ev_live') },
      REVIEW: { tone: 'review', label: t('mlist_ev_review') },
      CLOSED: { tone: problem ? 'problem' : 'ended', label: t(problem ?? ended) },
    } as const
  )[bucket];
  const votes = event.totalVotes > 0 ? `  (${event.totalVotes} ${t('mlist_ev_votes')})` : '';
  return (
    <ListingCard
      moduleKey="events"
      image={event.thumbnailUrl}
      status={status}
      title={event.title}
      meta={metaLine(
        formatScheduleLine(event, { now, lang }),
        [event.venueName, areaName(event.neighborhoodName)].filter(Boolean).join(', '),
      )}
      onPress={() => navigate('EventDetail', { eventId: event.id })}
    >
      {bucket === 'REVIEW' ? (
        <Note tone="coin" icon="hourglass" text={t('mlist_ev_checking') + votes} />
      ) : bucket === 'LIVE' ? (
        <InlineStats
          items={[
            { icon: 'eye', value: event.viewCount, label: t('mlist_ev_seen') },
            { icon: 'people', value: event.rsvpCount, label: t('mlist_ev_going') },
            { icon: 'bookmark', value: event.saveCount, label: t('mlist_ev_saved') },
          ]}
        />
      ) : event.status === 'rejected' || (event.status === 'removed' && event.rejectionReason) ? (
        <>
          <Note
            tone="danger"
            icon="close-circle"
            text={`${t('mlist_ev_reason')}: ${event.rejectionReason || t('mlist_ev_no_reason')}`}
          />
          {event.status === 'rejected' && !isOver && <RefusedNote />}
        </>
      ) : event.status === 'expired_review' && !event.calledOffAt ? (
        <Note icon="time" text={t(isOver ? 'mlist_ev_unchecked' : 'mlist_ev_timeout_note')} />
      ) : null}
    </ListingCard>
  );
}
