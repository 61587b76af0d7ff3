import { adminListFlaggedPlaces, getCityVpThreshold } from '@/lib/api/admin/places';
import {
  adminListDiscoverReports,
  adminListPendingCorrections,
  adminListPendingPlaces,
} from '@/lib/api/discover/placeModeration';
import { caseFirst } from '../../shell/caseFirst';
import { groupReports } from '../frame/moderation/groupReports';
import { ModerationCard, type QueueTab } from '../frame/moderation/ModerationCard';
import { countOf, QUEUE_PAGE, Queue } from '../frame/moderation/Queue';
import { PendingPlace } from './PendingPlace';
import { FlaggedPlace, PlaceCorrection, ReportedPlace } from './placeQueueItems';

async function read(cityId: string, caseId?: string | null) {
  const page = { cityId, pageSize: QUEUE_PAGE };
  const [pending, reports, corrections, flagged, threshold] = await Promise.all([
    adminListPendingPlaces({ ...page, forAdmin: true }),
    adminListDiscoverReports(page),
    caseFirst(caseId, (id) => adminListPendingCorrections({ ...page, id })),
    adminListFlaggedPlaces(page),
    getCityVpThreshold(cityId),
  ]);
  return { pending, groups: groupReports(reports, (report) => report.place_id), corrections, flagged, threshold };
}

const tabs = ({ pending, groups, corrections, flagged, threshold }: Awaited<ReturnType<typeof read>>): QueueTab[] => [
  {
    label: 'Pending',
    count: countOf(pending),
    content: (
      <Queue heading={`Pending/In Review (${countOf(pending)})`} empty="No pending places.">
        {pending.slice(0, 20).map((place) => (
          // A place keeps the threshold that held when it was posted.
          <PendingPlace key={place.id} place={place} threshold={place.threshold || threshold} />
        ))}
      </Queue>
    ),
  },
  {
    label: 'Reports',
    count: countOf(groups, groups.flat()),
    content: (
      <Queue heading={`Pending Reports (${countOf(groups, groups.flat())} places)`} empty="No pending reports.">
        {groups.map((group) => (
          <ReportedPlace key={group[0].id} reports={group} />
        ))}
      </Queue>
    ),
  },
  {
    label: 'Corrections',
    count: countOf(corrections),
    content: (
      <Queue heading={`Pending Corrections (${countOf(corrections)})`} empty="No pending corrections.">
        {corrections.slice(0, 15).map((correction) => (
          <PlaceCorrection key={correction.id} correction={correction} />
        ))}
      </Queue>
    ),
  },
  {
    label: 'Flagged',
    count: countOf(flagged),
    content: (
      <Queue heading={`Flagged Places (${countOf(flagged)})`} empty="No flagged places.">
        {flagged.slice(0, 15).map((place) => (
          <FlaggedPlace key={place.id} place={place} />
        ))}
      </Queue>
    ),
  },
];

export const PlaceModeration = () => <ModerationCard title="Place Moderation" read={read} tabs={tabs} />;
