import { adminListFlaggedEvents } from '@/lib/api/admin/events';
import { adminListEventReports, adminListPendingEnrichments } from '@/lib/api/events/eventModeration';
import { useQueue } from '../../kit/useQueue';
import { useCaseList } from '../../shell/sentCase';
import { useSelectedCityId } from '../frame/ModulePage';
import { groupReports } from '../frame/moderation/groupReports';
import { ModerationCard } from '../frame/moderation/ModerationCard';
import { Queue } from '../frame/moderation/Queue';
import { EventCorrection, FlaggedEvent, ReportedEvent } from './eventQueueItems';

export function EventModeration() {
  const cityId = useSelectedCityId();
  const flagged = useQueue(
    ['flagged events', cityId],
    cityId ? (part) => adminListFlaggedEvents({ cityId, ...part }) : null,
  );
  const reports = useQueue(
    ['event reports', cityId],
    cityId ? (part) => adminListEventReports({ cityId, includeWallet: true, ...part }) : null,
  );
  const reported = { ...reports, item: reports.item && groupReports(reports.item, ({ event_id }) => event_id) };
  const corrections = useCaseList(
    ['event corrections', cityId],
    cityId ? (part) => adminListPendingEnrichments({ cityId, ...part }) : null,
  );
  return (
    <ModerationCard
      title="Event Moderation"
      tabs={[
        {
          label: '🚩 Reports',
          of: reported,
          content: (
            <>
              <Queue title="Flagged Events" of={flagged} empty="No flagged events.">
                {(event) => <FlaggedEvent key={event.id} event={event} />}
              </Queue>
              <Queue title="Pending Reports" unit=" events" of={reported} empty="No pending reports.">
                {(group) => <ReportedEvent key={group[0].id} reports={group} />}
              </Queue>
            </>
          ),
        },
        {
          label: '✏️ Corrections',
          of: corrections,
          content: (
            <Queue title="Pending Corrections" of={corrections} empty="No pending corrections.">
              {(correction) => <EventCorrection key={correction.id} correction={correction} />}
            </Queue>
          ),
        },
      ]}
    />
  );
}
