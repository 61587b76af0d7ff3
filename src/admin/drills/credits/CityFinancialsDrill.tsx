/*
 * Shows what one city paid to the system and got from it over a window of time that can be
 * switched. The outer component holds the window and loads the report, which fills both the header
 * and the body. The body cuts the report into cards by neighborhood, module, transaction type and
 * person. Groups share one row builder, people another, and the cards one layout. Nets are signed
 * from the system's side, so a reward to a person counts as a minus.
 */
import { type ReactNode, useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminTxCityBreakdown, type CityBreakdown, type FlowGroup, type TopUser } from '@/lib/api/admin/creditDrills';
import { Dot } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { PieByCity, SegmentedBar } from '../../kit/charts/ShareBars';
import { dotted, shortCount, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { type ListRow, RuledList } from '../../kit/RuledList';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { WindowChips } from '../../kit/WindowChips';
import { DrillScreen } from '../DrillScreen';
import type { DrillProps } from '../drillProps';
import { CityTotals } from './CityTotals';
import { mapRelatedTableToModule, seriesColour, signedCredits, spaced } from './flowWords';
import { NetAmount } from './NetAmount';

type Props = DrillProps['cityfin'];

/** What one city's people paid to the system and got from it, and where. */
export function CityFinancialsDrill(drill: Props) {
  const [window, setWindow] = useState(drill.initialWindow);
  // The key repeats both values that the request uses. A new argument to the request belongs in
  // the key too, or a change of it would not count as a different report.
  const report = useSteadyReport([drill.cityId, window], () => adminTxCityBreakdown(drill.cityId, window));
  // Can be empty while the report loads, so the header has a fallback for each value: the name
  // handed over or else the id, no subtitle, and the info colour. The names are joined with ||,
  // which passes over an empty name as well as a missing one.
  const city = report.item;
  return (
    <DrillScreen
      title={city?.city_name || drill.cityName || drill.cityId}
      subtitle={city ? `${shortCount(city.tx_count)} tx · net ${signedCredits(city.net_paise)}` : undefined}
      accent={city ? (city.net_paise >= 0 ? C.success : C.danger) : C.info}
      helpKey="nc_minted"
      onBack={drill.onBack}
      onRefresh={report.reload}
    >
      <WindowChips bleed value={window} onChange={setWindow} />
      <Loaded of={report}>{(loaded) => <Breakdown city={loaded} {...drill} />}</Loaded>
    </DrillScreen>
  );
}

/**
 * Charts show shares, and a net can't be one: it may be negative, and 500 in with 500 out would
 * vanish as 0 where the volume is 1000.
 */
const volume = (group: FlowGroup) => group.in_paise + group.out_paise;

/**
 * The place picks the dot's colour, so it has to be the group's index in the same order as the
 * chart's. Underscores go before the capitals are set, because a regex counts them as letters of a
 * word: "admin_grant" becomes "Admin Grant", not "Admin_grant".
 */
const groupRow = (name: string, group: FlowGroup, place: number): ListRow => ({
  left: <Dot color={seriesColour(place)} />,
  title: spaced(name).replace(/\b\w/g, (letter) => letter.toUpperCase()),
  meta: `x${group.count}`,
  right: <NetAmount net={group.net_paise} />,
});

function Breakdown({ city, onOpenNeighborhood, onOpenModule, onOpenUser }: Props & { city: CityBreakdown }) {
  // The label is for show, with the first eight characters of the id for a nameless neighborhood.
  // The name itself stays null and is handed on like that when the row is tapped.
  const neighborhoods = city.by_neighborhood.map((group) => ({
    ...group,
    label: group.name ?? group.neighborhood_id.slice(0, 8),
  }));
  const modules = city.by_module.map((group) => ({ ...group, label: group.module ?? 'other' }));
  // The amounts of both lists of people come without a direction, so the caller gives the sign: 1
  // for fees that the system received, -1 for rewards that it paid.
  const userRow = (user: TopUser, sign: number): ListRow => ({
    icon: 'person',
    title: `@${user.handle}`,
    meta: dotted(user.full_name, `x${user.count} tx`),
    right: <NetAmount net={sign * user.amount_paise} />,
    onPress: () => onOpenUser(user),
  });

  // Lists and charts are cut but not sorted here, so the order is that of the report. The note
  // counts all neighborhoods: with 30 of them it says 30, above 12 rows and a chart of 8.
  return (
    <>
      <CityTotals {...city} />
      <Split
        title="By neighborhood"
        note={String(neighborhoods.length)}
        empty="No neighborhood-tagged tx in this window."
        rows={neighborhoods.slice(0, 12).map((group, place) => ({
          ...groupRow(group.label, group, place),
          onPress: () => onOpenNeighborhood(group.neighborhood_id, group.name),
        }))}
      >
        <PieByCity slices={neighborhoods.slice(0, 8).map((group) => ({ name: group.label, count: volume(group) }))} />
      </Split>
      <Split
        title="By module"
        rows={modules.slice(0, 10).map((group, place) => {
          // Matched by how the name begins, so "rental_items" would open "rentals". A null or
          // unknown name gives null, and the row then has no press handler.
          const kind = mapRelatedTableToModule(group.module);
          return { ...groupRow(group.label, group, place), onPress: kind ? () => onOpenModule(kind) : undefined };
        })}
      >
        <SegmentedBar
          formatter={shortCredits}
          segments={modules
            .slice(0, 8)
            .map((group, place) => ({ label: group.label, value: volume(group), color: seriesColour(place) }))}
        />
      </Split>
      <Split
        title="By tx type"
        rows={city.by_kind.slice(0, 12).map((group, place) => groupRow(group.kind, group, place))}
      />
      <Split
        title="Top fee payers (admin earned)"
        empty="No fee payments in this window."
        rows={city.top_in_users.map((user) => userRow(user, 1))}
      />
      <Split
        title="Top reward earners (admin paid)"
        empty="No rewards in this window."
        rows={city.top_out_users.map((user) => userRow(user, -1))}
      />
    </>
  );
}

type SplitProps = { title: string; note?: string; empty?: string; rows: ListRow[]; children?: ReactNode };

/** A list, and above it a chart of its first rows. */
const Split = ({ title, note, empty = 'No data.', rows, children }: SplitProps) => (
  <Card padded={false} title={title} note={note}>
    {children && rows.length > 0 && (
      <Stack padX={S.xl} padY={S.sm}>
        {children}
      </Stack>
    )}
    <RuledList rows={rows} emptyLabel={empty} />
  </Card>
);
