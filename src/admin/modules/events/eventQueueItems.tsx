import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { adminListEventReports, adminListPendingEnrichments } from '@/lib/api/events/eventModeration';
import type { CityEvent, EventRow } from '@/lib/api/events/eventRecords';
import { contactsInWords } from '@/lib/api/events/eventReviews';
import { statusLabel } from '@/lib/events/labels';
import { openLink } from '@/platform/openLink';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { asNumber, dotted, orDash } from '../../kit/formats';
import { stageOf } from '../frame/listings/votedListings';
import type { ReportGroup } from '../frame/moderation/groupReports';
import { ItemHeader } from '../frame/moderation/ItemHeader';
import { QueueItem } from '../frame/moderation/Queue';
import { ReportLine } from '../frame/moderation/ReportLine';
import { type Person, PersonCard } from '../frame/PersonCard';
import { PhotoStrip } from '../frame/Photos';
import { Caption, type Tile, Tiles } from '../frame/Tiles';
import { correctionVotes, flaggedEventDecisions, isAccusation, reportDecisions } from './eventDecisions';
import { catLabel, postLabel, scheduleLabel, voterChips } from './eventLabels';
import { VoteSums } from './VoteSums';

type Report = Awaited<ReturnType<typeof adminListEventReports>>[number];
type Correction = Awaited<ReturnType<typeof adminListPendingEnrichments>>[number];
type JoinedEvent = Partial<EventRow>;

const HINT = '👁 Tap to view full event details';
const whenOf = (event: JoinedEvent) =>
  scheduleLabel({ occurrences: event.event_occurrences, calledOffAt: event.called_off_at });

function detailsOf(event: JoinedEvent) {
  const tiles: Tile[] = [
    { label: 'CATEGORY', value: catLabel(event.category_id) },
    { label: 'POSTER TYPE', value: postLabel(event.poster_type) },
    { label: 'WHEN', value: whenOf(event) },
    { label: 'STATUS', value: statusLabel(event.status, 'en'), tone: event.status === 'live' ? 'ok' : undefined },
    { label: 'VENUE', value: event.venue_name, wide: true },
    { label: 'ADDRESS', value: event.address, wide: true },
    { label: 'NEIGHBORHOOD', value: event.neighborhood_name, wide: true },
    { label: 'DESCRIPTION', value: event.description, wide: true },
    { label: 'REPORTS', value: asNumber(event.report_count), tone: 'bad' },
    { label: 'VOTES', value: asNumber(event.total_votes) },
    { label: 'RSVP', value: asNumber(event.rsvp_count), tone: 'ok' },
  ];
  return { title: event.title || 'Event', photos: event.photos ?? [], tiles };
}

const ProfileCard = ({ label, profile }: { label: string; profile: Person | null }) => (
  <PersonCard label={label} person={profile} chips={voterChips(profile)} />
);

export function FlaggedEvent({ event }: { event: CityEvent }) {
  const counts = `Reports: ${event.reportCount} · Votes: ${event.totalVotes}`;
  return (
    <QueueItem decisions={flaggedEventDecisions(event.id, stageOf(event))} concerns={[event.pioneerId]}>
      <AdminText look="rowTitle" numberOfLines={1}>
        {event.title}
      </AdminText>
      <AdminText look="meta">{dotted(postLabel(event.posterType), catLabel(event.categoryId), counts)}</AdminText>
    </QueueItem>
  );
}

export function ReportedEvent({ reports }: { reports: ReportGroup<Report> }) {
  const [{ id, events: event, posterProfile, modVotes }] = reports;
  const details = detailsOf(event);
  return (
    <QueueItem
      decisions={reportDecisions(id, details.title, reports.some(isAccusation))}
      concerns={reports.flatMap((report) => [report.reporter_id, event.pioneer_id ?? null])}
    >
      <ItemHeader
        title={details.title}
        lines={[
          dotted(catLabel(event.category_id), postLabel(event.poster_type), whenOf(event)),
          event.venue_name && `📍 ${event.venue_name}`,
        ]}
        hint={HINT}
        details={details}
      />
      <ProfileCard label="Poster" profile={posterProfile} />
      <AdminText look="bodyStrong" color={C.badText}>{`Reports (${reports.length})`}</AdminText>
      {reports.map((report) => (
        <Stack key={report.id} gap={S.sm}>
          <ReportLine
            reason={report.reason ?? ''}
            aside={`VP: ${asNumber(report.reporter_vp)}`}
            details={report.details}
          />
          <ProfileCard label="Reporter" profile={report.reporterProfile} />
        </Stack>
      ))}
      <VoteSums caption="Mod Votes" sides={['Keep', 'Remove']} threshold={10} votes={modVotes} />
    </QueueItem>
  );
}

export function EventCorrection({ correction }: { correction: Correction }) {
  const { events: event, updated_info: suggested, note, photos, video_url } = correction;
  const details = detailsOf(event);
  return (
    <QueueItem decisions={correctionVotes(correction.id)} concerns={[correction.enricher_id, event.pioneer_id ?? null]}>
      <ItemHeader
        title={`Correction for: "${details.title}"`}
        lines={[dotted(catLabel(event.category_id), whenOf(event), orDash(event.neighborhood_name))]}
        hint={HINT}
        details={details}
      />
      <ProfileCard label="Enricher" profile={correction.enricherProfile} />
      {note ? <AdminText>{`💬 Enricher's Note: ${note}`}</AdminText> : null}
      <Change caption="📝 Description Change" current={event.description} suggested={suggested.description} />
      <Change caption="📍 Venue Change" current={event.venue_name} suggested={suggested.venue_name} />
      {suggested.has_moved && <AdminText>It has moved: the old address and pin go.</AdminText>}
      {suggested.contacts && <AdminText>{`Details: ${contactsInWords(suggested.contacts)}`}</AdminText>}
      {photos.length > 0 && <Caption>{`📷 New Photos (${photos.length})`}</Caption>}
      <PhotoStrip photos={photos} side={72} />
      {video_url && <Button icon="play" label="New video" onPress={() => openLink(video_url)} />}
      <VoteSums caption="Votes" sides={['Approve', 'Reject']} threshold={8} votes={correction.modVotes} />
    </QueueItem>
  );
}

function Change({
  caption,
  current,
  suggested,
}: {
  caption: string;
  current?: string | null;
  suggested?: string | null;
}) {
  if (!suggested || suggested === current) return null;
  return (
    <>
      <Caption>{caption}</Caption>
      <Tiles
        look="body"
        tiles={[
          { label: 'CURRENT', value: current },
          { label: 'SUGGESTED', value: suggested, tone: 'ok' },
        ]}
      />
    </>
  );
}
