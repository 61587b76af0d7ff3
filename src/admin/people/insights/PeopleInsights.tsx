/*
 * Builds the page on users across all cities. A time window and a bucket, both kept in state here,
 * select the summary report, which feeds the header, the main figures and the lists of top earners
 * and spenders. The panels between them receive neither window nor bucket, so changing the chips
 * leaves them alone. Presses on figures and people travel up through requestDrill, which the page
 * gets from its parent and passes on.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C } from '@/design/theme/admin';
import { type Bucket, peopleSummary, type TopUser } from '@/lib/api/admin/peopleInsights';
import { recordOf } from '../../drills/drillRecords';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { orDash, shortCount, shortCredits } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SectionHeader } from '../../kit/SectionHeader';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { WindowChips } from '../../kit/WindowChips';
import { spanOf, type WindowKey } from '../../kit/windows';
import type { PageProps } from '../../shell/pageProps';
import { AcquisitionPanel } from './AcquisitionPanel';
import { EngagementPanel } from './EngagementPanel';
import { PeopleFigures } from './PeopleFigures';
import { PredictivePanel } from './PredictivePanel';
import { Rank } from './Rank';
import { RetentionPanel } from './RetentionPanel';
import { TelemetryPanel } from './TelemetryPanel';

/**
 * The const assertion keeps the values as the literals day, week and month instead of plain
 * strings, so a chosen option fits the Bucket type of the state.
 */
const BUCKETS = [
  { value: 'day', label: 'Day' },
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
] as const;

/** Who joins, who stays and what they do, in all cities. The five panels have windows of their own. */
export function PeopleInsights({ requestDrill }: PageProps) {
  // Shadows the browser's global window within this component. The value appears as it stands in
  // the header, as in "new in month".
  const [window, setWindow] = useState<WindowKey>('month');
  const [bucket, setBucket] = useState<Bucket>('day');
  // Both choices are in the key as well as in the request, since either one changes the answer.
  // Something added to the request would have to join the key too. The same report's reload is
  // what the page's refresh calls.
  const report = useSteadyReport([window, bucket], () => peopleSummary(window, spanOf(window), bucket));
  // Read outside Loaded because the header and the two top lists stand apart from the figures.
  // Until there is an item, the header has no subtitle and the lists are absent; the loading and
  // error states appear once, where the figures go.
  const summary = report.item;
  return (
    <>
      <SectionHeader
        title="Users"
        accent={C.info}
        subtitle={
          summary
            ? `${shortCount(summary.completeness.total_profiles)} profiles · ${shortCount(summary.growth.totals.new_users)} new in ${window}`
            : undefined
        }
        rightSlot={<HelpButton metricKey="new_users" />}
      />
      <Page onRefresh={report.reload}>
        <Stack>
          <HelpedLabel label="Time window:" helpKey="users_window" />
          <WindowChips bleed value={window} onChange={setWindow} />
          <HelpedLabel label="Bucket (chart granularity):" helpKey="users_bucket" />
          <ChoiceChips bleed value={bucket} options={BUCKETS} onChange={setBucket} />
        </Stack>
        <Loaded of={report} title="Insights unavailable">
          {(loaded) => <PeopleFigures {...loaded} window={window} requestDrill={requestDrill} />}
        </Loaded>
        <RetentionPanel />
        <EngagementPanel requestDrill={requestDrill} />
        <TelemetryPanel />
        <AcquisitionPanel />
        <PredictivePanel requestDrill={requestDrill} />
        {summary && (
          <>
            <TopUserList
              title="Top earners"
              helpKey="top_earners"
              sign="+"
              rows={summary.earners.rows}
              requestDrill={requestDrill}
            />
            <TopUserList
              title="Top spenders"
              helpKey="top_spenders"
              sign="−"
              rows={summary.spenders.rows}
              requestDrill={requestDrill}
            />
          </>
        )}
      </Page>
    </>
  );
}

/**
 * The sign is given by the list a row belongs to and isn't worked out from the amount.
 */
type TopProps = Pick<PageProps, 'requestDrill'> & { title: string; helpKey: string; sign: string; rows: TopUser[] };

const TopUserList = ({ rows, sign, requestDrill, ...card }: TopProps) => (
  <Card {...card} sub="Tap a user to see their NC log." padded={false}>
    <RuledList
      emptyLabel="No data."
      rows={rows.slice(0, 10).map((person, index) => ({
        id: person.user_id,
        left: <Rank value={index + 1} />,
        title: `@${person.handle || person.full_name || 'unknown'}`,
        meta: orDash(person.city),
        right: sign + shortCredits(person.amount),
        // Gives recordOf the whole person, while the row itself carries only the id and display
        // texts.
        onPress: () => requestDrill(recordOf(person)),
      }))}
    />
  </Card>
);
