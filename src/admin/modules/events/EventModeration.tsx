import { adminListFlaggedEvents } from '@/lib/api/admin/events';
import { adminListEventReports, adminListPendingEnrichments } from '@/lib/api/events/eventModeration';
import { caseFirst } from '../../shell/caseFirst';
import { groupReports } from '../frame/moderation/groupReports';
import { ModerationCard, type QueueTab } from '../frame/moderation/ModerationCard';
import { countOf, QUEUE_PAGE, Queue } from '../frame/moderation/Queue';
import { EventCorrection, FlaggedEvent, ReportedEvent } from './eventQueueItems';

async function read(cityId: string, caseId?: string | null) {
  const page = { cityId, limit: QUEUE_PAGE };
  const [flagged, reports, corrections] = await Promise.all([
    adminListFlaggedEvents(page),
    adminListEventReports({ ...page, status: 'pending', includeWallet: true }),
    caseFirst(caseId, (id) => adminListPendingEnrichments({ ...page, id })),
  ]);
  return { flagged, groups: groupReports(reports, (report) => report.event_id), corrections };
}

const tabs = ({ flagged, groups, corrections }: Awaited<ReturnType<typeof read>>): QueueTab[] => [
  {
    label: '🚩 Reports',
    count: countOf(groups, groups.flat()),
    content: (
      <>
        <Queue heading={`Flagged Events (${countOf(flagged)})`} empty="No flagged events.">
          {flagged.slice(0, 10).map((event) => (
            <FlaggedEvent key={event.id} event={event} />
          ))}
        </Queue>
        <Queue heading={`Pending Reports (${countOf(groups, groups.flat())} events)`} empty="No pending reports.">
          {groups.map((group) => (
            <ReportedEvent key={group[0].id} reports={group} />
          ))}
        </Queue>
      </>
    ),
  },
  {
    label: '✏️ Corrections',
    count: countOf(corrections),
    content: (
      <Queue heading={`Pending Corrections (${countOf(corrections)})`} empty="No pending corrections.">
        {corrections.slice(0, 15).map((correction) => (
          <EventCorrection key={correction.id} correction={correction} />
        ))}
      </Queue>
    ),
  },
];

export const EventModeration = () => <ModerationCard title="Event Moderation" read={read} tabs={tabs} />;
