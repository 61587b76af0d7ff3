/*
 * Shows the task totals, progress by city and the leading contributors for one city or for no
 * chosen city. Two requests run side by side and arrive as one pair, which the three cards are
 * drawn from. Changing the city changes the report's key, and the Refresh button calls the same
 * report's reload.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { adminModScoreboard, adminTaskDashboard } from '@/lib/api/admin/taskCampaigns';
import type { TaskDashboard } from '@/lib/api/moderation/campaignRecords';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Figures } from '../../kit/Figures';
import { count, credits, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { colourOf } from './taskFormats';

/**
 * Turns one dashboard answer into labelled figures, in the order in which they are handed to the
 * two-column grid. Counts go through count and credit sums through credits, so a new figure needs
 * the formatter that fits its unit. Colours come from colourOf where a status exists, which keeps
 * them in step with the status colours of the other views.
 */
const figuresOf = ({ totals, units, reports, paid_out }: TaskDashboard) => [
  { label: 'Active tasks', value: count(totals.active_campaigns), color: colourOf('ACTIVE') },
  { label: 'Pending verify', value: count(units.pending), color: colourOf('PENDING') },
  { label: 'Verified (mo.)', value: count(units.verified), color: C.good },
  { label: 'Open reports', value: count(reports.open), color: C.badText },
  { label: 'Escrow held', value: credits(totals.escrow_held) },
  { label: 'Paid this month', value: credits(paid_out) },
  { label: 'Reports upheld', value: count(reports.upheld) },
  { label: 'Rejected units', value: count(units.rejected) },
];

export function DashboardView() {
  // Undefined stands for no city. Clearing the picker gives undefined again through city?.id, and
  // both requests receive that value as it is.
  const [cityId, setCityId] = useState<string>();
  // Promise.all keeps the order of the calls, which the [summary, contributors] destructuring
  // below relies on. If either request fails the pair fails, so figures never appear beside a
  // missing scoreboard.
  const board = useReport([cityId], () =>
    Promise.all([adminTaskDashboard({ cityId }), adminModScoreboard({ cityId, limit: 15 })]),
  );
  // Ranks are positions in the answer: place 0 becomes "#1". Nothing is sorted here, so the
  // ranking is the order in which the scoreboard returns its rows, 15 requested at most. A city
  // row is titled by its name, then its id, then "(no city)".
  return (
    <>
      <AdminCityPicker label="City filter" selectedCityId={cityId} onPick={(city) => setCityId(city?.id)} />
      <Loaded of={board}>
        {([summary, contributors]) => (
          <>
            <Card>
              <Figures columns={2} figures={figuresOf(summary)} />
            </Card>
            <Card title="City-wise progress" padded={false}>
              <RuledList
                emptyLabel="No activity yet."
                rows={summary.by_city.map((city) => ({
                  title: city.city_name || city.city_id || '(no city)',
                  meta: `${city.participants} participants · ${city.pending} pending`,
                  right: `${city.verified} verified`,
                  rightSub: `${credits(city.paid)} paid`,
                }))}
              />
            </Card>
            <Card title="Top contributors" padded={false}>
              <RuledList
                emptyLabel="No data yet."
                rows={contributors.map((person, place) => ({
                  id: person.user_id,
                  title: `#${place + 1} @${person.handle || '?'}${person.is_moderator ? ' 🛡️' : ''}`,
                  meta: `${orDash(person.city_id)} · score ${person.contribution_score}`,
                  right: `${person.verified_units} units`,
                  rightSub: credits(person.total_paid),
                }))}
              />
            </Card>
            <Button label="Refresh" icon="refresh" onPress={board.reload} />
          </>
        )}
      </Loaded>
    </>
  );
}
