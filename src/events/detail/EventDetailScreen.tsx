import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { AppFooter } from '@/design/basics/AppFooter';
import { Scroll } from '@/design/basics/Scroll';
import { BarStep } from '@/design/detail/BarStep';
import { Later, Section } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/events';
import { MODULE } from '@/design/theme/theme';
import { BridgeStrip } from '@/jobs/public/BridgeStrip';
import { useScreenTrack } from '@/lib/analytics';
import { getEventById } from '@/lib/api/events/eventLists';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { castEventReview } from '@/lib/api/events/eventReviews';
import { recordEventView } from '@/lib/api/events/takingPart';
import { getScheduleState } from '@/lib/events/occurrences';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { ReportFraudButton } from '@/moderation/public/ReportFraudButton';
import { UnlockOffer } from '@/shared/credits/UnlockOffer';
import type { Unlock } from '@/shared/credits/useUnlock';
import { DetailScreen } from '@/shared/detail/DetailScreen';
import { useDetail } from '@/shared/detail/useDetail';
import { ReviewVoteBar } from '@/shared/items/ReviewVoteBar';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { About } from './About';
import { Comments } from './Comments';
import { Corrections } from './Corrections';
import { EventContacts } from './EventContacts';
import { EventHead } from './EventHead';
import { opening, stickyAction } from './eventLinks';
import { rightsOf } from './eventRights';
import { Rsvp } from './Rsvp';
import { unlockPromises } from './unlockPromises';
import { useEventUnlock } from './useEventUnlock';
import { When } from './When';
import { Where } from './Where';

export function EventDetailScreen() {
  useScreenTrack('events_detail', 'events');
  const t = useText();
  const eventId = useRoute<RouteProp<RootRoutes, 'EventDetail'>>().params?.eventId;
  const detail = useDetail(
    eventId,
    () => getEventById(eventId),
    () => recordEventView(eventId),
  );
  return (
    <DetailScreen moduleKey="events" detail={detail} missing={t('ed_not_found')} heroRatio={0.6}>
      {(event) => <EventPage event={event} reloadEvent={detail.reload} />}
    </DetailScreen>
  );
}

function EventPage({ event, reloadEvent }: { event: CityEvent; reloadEvent(): Promise<boolean> }) {
  const t = useText();
  const page = useRef<ScrollView>(null);
  const profile = useMyProfile();
  const rights = rightsOf(event, useAuth().user?.id, profile);
  const unlock = useEventUnlock(event, reloadEvent);
  const { id: eventId, categoryId, hasAccess } = event;
  const { trackBrowse } = useInterestTracker('events');
  useEffect(() => void trackBrowse(categoryId), [trackBrowse, categoryId]);
  const isLive = event.status === 'live';
  const promises = unlockPromises(event);
  return (
    <>
      <Scroll ref={page} keyboardDismissMode="on-drag" contentContainerStyle={{ paddingBottom: 24 }}>
        <EventHead event={event} />
        <Later>
          <When event={event} rights={rights} reloadEvent={reloadEvent} />
          <Where event={event} unlock={unlock} />
          <About event={event} unlock={unlock} />
          {isLive && !getScheduleState(event).isOver && <Rsvp eventId={eventId} reloadEvent={reloadEvent} />}
          {isLive && !hasAccess && (
            <UnlockOffer
              unlock={unlock}
              title={t('ed_unlock_event')}
              subtitle={t('ed_locked_n', { n: promises.length })}
              bullets={promises.map((key) => t(key))}
              keepNote={t('ed_unlock_once')}
              withContact={event.has.contact}
            />
          )}
          {hasAccess && <EventContacts event={event} paid={unlock.paid} />}
          {rights.mayVote && (
            <Section>
              <ReviewVoteBar
                module="event"
                castVote={(vote, reason) => castEventReview({ eventId, vote, reason })}
                onVoted={reloadEvent}
              />
            </Section>
          )}
          <ReportFraudButton
            module="event"
            contentId={eventId}
            isAdmin={profile?.is_admin}
            isModerator={profile?.is_moderator}
          />
          <Corrections event={event} reloadEvent={reloadEvent} {...rights} />
          <BridgeStrip
            sourceModule="events"
            sourceKind="event"
            sourceId={eventId}
            cityId={event.cityId}
            neighborhoodId={event.neighborhoodId}
          />
          <Comments
            event={event}
            unlock={unlock}
            reloadEvent={reloadEvent}
            showBox={() => page.current?.scrollToEnd()}
          />
        </Later>
      </Scroll>
      <ActionBar event={event} unlock={unlock} />
    </>
  );
}

function ActionBar({ event, unlock }: { event: CityEvent; unlock: Unlock }) {
  const t = useText();
  const link = event.hasAccess ? stickyAction(event) : undefined;
  const isForSale = !event.hasAccess && event.status === 'live' && !unlock.isOwed;
  const color = MODULE.events.dark;
  if (!link && !isForSale) return null;
  return (
    <AppFooter>
      {link ? (
        <BarStep color={color} icon={link.icon} label={t(link.label)} onPress={opening(link.link)} />
      ) : (
        <BarStep
          color={color}
          icon="lock-open"
          label={unlock.costNc === 0 ? t('ed_unlock_free') : t('ed_unlock_cta', { n: unlock.costNc ?? '—' })}
          busy={unlock.busy}
          onPress={unlock.start}
        />
      )}
    </AppFooter>
  );
}
