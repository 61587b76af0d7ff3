/*
 * Gathers the four queues of place moderation for the selected city and hands them to
 * ModerationCard as tabs, each with the component that draws its items. The city is part of each
 * key, so another city means another list. While none is selected, the hooks get null in place of
 * a function, so no request can go out without a city.
 */
import { adminListFlaggedPlaces, getCityVpThreshold } from '@/lib/api/admin/places';
import {
  adminListDiscoverReports,
  adminListPendingCorrections,
  adminListPendingPlaces,
} from '@/lib/api/discover/placeModeration';
import { useQueue } from '../../kit/useQueue';
import { useReport } from '../../kit/useReport';
import { useCaseList } from '../../shell/sentCase';
import { useSelectedCityId } from '../frame/ModulePage';
import { groupReports } from '../frame/moderation/groupReports';
import { ModerationCard } from '../frame/moderation/ModerationCard';
import { Queue } from '../frame/moderation/Queue';
import { PendingPlace } from './PendingPlace';
import { FlaggedPlace, PlaceCorrection, ReportedPlace } from './placeQueueItems';

export function PlaceModeration() {
  const cityId = useSelectedCityId();
  // Stays 0 until the city's threshold is known. PendingPlace takes 0 as unknown and shows a dash
  // instead of a percentage.
  const threshold = useReport(['threshold', cityId], cityId ? () => getCityVpThreshold(cityId) : null).item ?? 0;
  // The queue calls its page size limit and the API calls it pageSize, hence the renaming here and
  // in two of the queues below. forAdmin comes after the spread, so that nothing in part can
  // override it.
  const pending = useQueue(
    ['pending places', cityId],
    cityId
      ? ({ limit, ...part }) => adminListPendingPlaces({ cityId, pageSize: limit, ...part, forAdmin: true })
      : null,
  );
  const reports = useQueue(
    ['place reports', cityId],
    cityId ? ({ limit, ...part }) => adminListDiscoverReports({ cityId, pageSize: limit, ...part }) : null,
  );
  // Puts the reports on one place into one group, since they are decided together. The rest of the
  // queue is kept as it is, and an item that hasn't loaded stays empty instead of being grouped.
  const reported = { ...reports, item: reports.item && groupReports(reports.item, ({ place_id }) => place_id) };
  const corrections = useCaseList(
    ['place corrections', cityId],
    cityId ? ({ limit, ...part }) => adminListPendingCorrections({ cityId, pageSize: limit, ...part }) : null,
  );
  // This call takes limit under its own name, so part is passed on whole.
  const flagged = useQueue(
    ['flagged places', cityId],
    cityId ? (part) => adminListFlaggedPlaces({ cityId, ...part }) : null,
  );
  // The fallback for a pending place uses || and not ??, so a place whose own threshold is 0 also
  // takes the city's: 0 with a city value of 20 gives 20. The Reports tab gets the grouped queue,
  // which is why its unit is places.
  return (
    <ModerationCard
      title="Place Moderation"
      tabs={[
        {
          label: 'Pending',
          of: pending,
          content: (
            <Queue title="Pending/In Review" of={pending} empty="No pending places.">
              {(place) => (
                // A place keeps the threshold that held when it was posted.
                <PendingPlace key={place.id} place={place} threshold={place.threshold || threshold} />
              )}
            </Queue>
          ),
        },
        {
          label: 'Reports',
          of: reported,
          content: (
            <Queue title="Pending Reports" unit=" places" of={reported} empty="No pending reports.">
              {(group) => <ReportedPlace key={group[0].id} reports={group} />}
            </Queue>
          ),
        },
        {
          label: 'Corrections',
          of: corrections,
          content: (
            <Queue title="Pending Corrections" of={corrections} empty="No pending corrections.">
              {(correction) => <PlaceCorrection key={correction.id} correction={correction} />}
            </Queue>
          ),
        },
        {
          label: 'Flagged',
          of: flagged,
          content: (
            <Queue title="Flagged Places" of={flagged} empty="No flagged places.">
              {(place) => <FlaggedPlace key={place.id} place={place} />}
            </Queue>
          ),
        },
      ]}
    />
  );
}
