/*
 * Draws the three cards below the filters of a transaction list: shares by type, shares by city
 * and the page of rows. The data and the choices belong to the parent, which gets taps on types,
 * cities, people and pages through callbacks. The one state kept here is whether the city ranking
 * is open.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type AdminTxRow, type CityFlow, TX_PAGE_SIZE, type TxWindowPage } from '@/lib/api/admin/creditDrills';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card, RULE } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { SegmentedBar } from '../../kit/charts/ShareBars';
import { dotted, shortCount, shortCredits } from '../../kit/formats';
import { RuledList } from '../../kit/RuledList';
import type { PersonRow } from '../drillRecords';
import { CityRankModal } from './CityRankModal';
import { seriesColour, spaced } from './flowWords';
import type { flowRow } from './txRows';

type TypeProps = { byKind: TxWindowPage['by_kind']; chosen: string | null; onChoose(type: string | null): void };

export function ByTypeCard({ byKind, chosen, onChoose }: TypeProps) {
  const types = byKind.slice(0, 8);
  // With a type chosen the others turn faint, while the chosen one keeps the colour of its place.
  const segments = types.map(({ kind, amount_paise }, place) => ({
    label: kind,
    value: amount_paise,
    color: chosen && chosen !== kind ? C.textFaint : seriesColour(place),
  }));
  // The chips come from the same eight types as the bar. A tap on the active chip sends null,
  // which lifts the filter.
  return (
    <Card title="By tx type · tap to filter" helpKey="nc_by_source">
      {types.length === 0 ? (
        <EmptyLine>No transactions in this range.</EmptyLine>
      ) : (
        <SegmentedBar segments={segments} formatter={shortCredits} />
      )}
      <Row wrap gap={S.sm}>
        {types.map(({ kind, count }) => (
          <Chip
            key={kind}
            label={spaced(kind)}
            count={shortCount(count)}
            active={kind === chosen}
            onPress={() => onChoose(kind === chosen ? null : kind)}
          />
        ))}
      </Row>
    </Card>
  );
}

export function ByCityCard({ byCity, onPickCity }: { byCity: CityFlow[]; onPickCity(city: CityFlow): void }) {
  // Stands before the early return because React needs the same hooks in the same order on each
  // render, also when the list of cities turns empty.
  const [isRanking, setRanking] = useState(false);
  if (byCity.length === 0) return null;
  // Sized by in plus out, as a net could be negative. The bar takes the first eight cities, while
  // the title counts them all and the ranking gets the full list.
  const segments = byCity
    .slice(0, 8)
    .map((city, place) => ({ label: city.name, value: city.in_paise + city.out_paise, color: seriesColour(place) }));
  return (
    <Card
      title={`By city · ${byCity.length} active`}
      right={<Button size="sm" label="Rank all" onPress={() => setRanking(true)} />}
    >
      <SegmentedBar segments={segments} formatter={shortCredits} />
      <CityRankModal visible={isRanking} byCity={byCity} onPickCity={onPickCity} onClose={() => setRanking(false)} />
    </Card>
  );
}

type ListProps = {
  rows: AdminTxRow[];
  /**
   * Both row builders fit this type, so the parent chooses one without the card knowing which. The
   * type import adds no dependency at run time.
   */
  rowOf: typeof flowRow;
  total: number;
  page: number;
  onPage(page: number): void;
  onOpenUser(person: PersonRow): void;
};

export function TransactionsCard({ rows, rowOf, total, page, onPage, onOpenUser }: ListProps) {
  // Rounded up, so that a remainder gets its own page: 73 rows at 50 a page would make 2.
  const pages = Math.ceil(total / TX_PAGE_SIZE);
  const offset = page * TX_PAGE_SIZE;
  // False for an empty list, so the title has no count. With 50 a page, the second page of 73
  // holds 23 rows and reads 51–73 of 73.
  const shown = total > 0 && `${offset + 1}–${Math.min(total, offset + rows.length)} of ${total}`;

  // The pager appears from two pages on. Its buttons stop at page 0 and at pages - 1, which keeps
  // the page within the list.
  return (
    <Card padded={false} title={dotted('Transactions', shown)}>
      <RuledList rows={rows.map((move) => rowOf(move, onOpenUser))} emptyLabel="No matching transactions." />
      {pages > 1 && (
        <Row pad={S.xl} style={RULE}>
          <Button size="sm" label="Prev" disabled={page === 0} onPress={() => onPage(page - 1)} />
          <AdminText grow align="center">
            Page {page + 1} of {pages}
          </AdminText>
          <Button size="sm" label="Next" disabled={page >= pages - 1} onPress={() => onPage(page + 1)} />
        </Row>
      )}
    </Card>
  );
}
