import { useNavigation } from '@react-navigation/native';
import { useLanguage } from '@/design/language/language';
import { InlineStats, ListingCard, Note } from '@/design/listings/listingKit';
import { type TextKey, useText } from '@/design/texts/profile';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { getScheduleState } from '@/lib/events/occurrences';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { useAreaName } from '@/shared/city/useAreaName';
import { ReasonNote } from '@/shared/items/ReasonNote';
import { RefusedNote } from '@/shared/items/RefusedNote';
import { metaLine } from './metaLine';

const EV_CLOSED_LABEL: Record<string, TextKey> = {
  rejected: 'mlist_ev_not_approved',
  removed: 'mlist_ev_removed',
  expired_review: 'mlist_ev_timeout',
};

/** The state of one's own event, and the reason. */
export function EventRow({ event, tab, now }: { event: CityEvent; tab: string; now: Date }) {
  const { navigate } = useNavigation();
  const { lang } = useLanguage();
  const areaName = useAreaName(event.cityId);
  const t = useText();
  const { isOver } = getScheduleState(event, now);
  // Nobody decides any more on what was over first.
  const problem = event.status === 'expired_review' && isOver ? undefined : EV_CLOSED_LABEL[event.status];
  const ended = event.calledOffAt ? 'mlist_ev_closed' : 'mlist_ev_over';
  const status =
    tab === 'LIVE'
      ? ({ tone: 'live', label: t('mlist_ev_live') } as const)
      : tab === 'REVIEW'
        ? ({ tone: 'review', label: t('mlist_ev_review') } as const)
        : ({ tone: problem ? 'problem' : 'ended', label: t(problem ?? ended) } as const);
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
      {tab === 'REVIEW' ? (
        <Note tone="coin" icon="hourglass" text={t('mlist_ev_checking') + votes} />
      ) : tab === 'LIVE' ? (
        <InlineStats
          items={[
            { icon: 'eye', value: event.viewCount, label: t('mlist_ev_seen') },
            { icon: 'people', value: event.rsvpCount, label: t('mlist_ev_going') },
            { icon: 'bookmark', value: event.saveCount, label: t('mlist_ev_saved') },
          ]}
        />
      ) : event.status === 'rejected' ? (
        <>
          <Note
            tone="danger"
            icon="close-circle"
            text={`${t('mlist_ev_reason')}: ${event.rejectionReason || t('mlist_ev_no_reason')}`}
          />
          {!isOver && <RefusedNote />}
        </>
      ) : event.isTakenDown ? (
        <ReasonNote reason={event.rejectionReason} />
      ) : event.status === 'expired_review' && !event.calledOffAt ? (
        <Note icon="time" text={t(isOver ? 'mlist_ev_unchecked' : 'mlist_ev_timeout_note')} />
      ) : null}
    </ListingCard>
  );
}
