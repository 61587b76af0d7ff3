/*
 * Shows a page of credit transactions for one direction, with cards that sum them up by type and
 * by city. The filter and the page live here and, with the direction, make up the report's key;
 * the filter buttons, the type card and the search all change the filter through one function. The
 * whole log adds a search by reference and uses its own kind of row, since its moves need not be
 * between a person and the system.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { adminTxListWindow, type TxFilter } from '@/lib/api/admin/creditDrills';
import { rightNow } from '@/lib/clock';
import { indiaDay } from '@/lib/values/dates';
import { shortCount, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { SearchField } from '../../review/filters';
import { DrillScreen } from '../DrillScreen';
import type { DrillProps } from '../drillProps';
import { TxFilters } from './TxFilters';
import { ByCityCard, ByTypeCard, TransactionsCard } from './txCards';
import { flowRow, loggedRow } from './txRows';

/**
 * The signs and colours take the system's side: rewards are its loss and fees its gain. The help
 * key is a default that the caller can replace.
 */
const HEADERS = {
  mints: { title: 'Rewards paid out', sign: '−', what: '(admin paid out)', accent: C.danger, help: 'nc_minted_window' },
  spends: {
    title: 'Fees received',
    sign: '+',
    what: '(admin received)',
    accent: C.success,
    help: 'nc_circulated_window',
  },
  all: { title: 'Admin NC ledger', sign: '', what: 'volume', accent: C.brand, help: 'system_balance' },
  every: { title: 'Full transaction log', sign: '', what: 'volume', accent: C.brand, help: 'transaction_log' },
};

/**
 * Both ends count, so six days back makes seven: on the 10th the range is the 4th to the 10th.
 */
const lastSevenDays = () => ({ first: indiaDay(rightNow() - 6 * 86_400_000), last: indiaDay() });

/** The credits that the system paid to people, took from them, or both; or every move there is. */
export function TxListDrill({
  direction,
  initialCityId,
  helpKey,
  onOpenUser,
  onOpenCity,
  onBack,
}: DrillProps['txlist']) {
  const isWholeLog = direction === 'every';
  // React takes this value at mount and ignores it later, so a new initial city doesn't reset a
  // filter in use.
  const [filter, setFilter] = useState<TxFilter>({
    range: lastSevenDays(),
    // Moves between the system's wallets are in no city.
    cityId: isWholeLog ? null : initialCityId,
    type: null,
  });
  // Counted from zero; the card adds one for display.
  const [page, setPage] = useState(0);
  const list = useSteadyReport([direction, filter, page], () => adminTxListWindow(direction, filter, page));
  const { title, sign, what, accent, help } = HEADERS[direction];
  const subtitle =
    list.item &&
    `${shortCount(list.item.total_count)} tx · ${sign}${shortCredits(list.item.total_amount_paise)} ${what}`;

  // A page number means nothing in another selection: page 5 may not exist once a filter narrows
  // the list, so each change goes back to the first page. The change is merged into the filter of
  // the current render, so fields that change together have to come in one call; a second call in
  // the same handler would undo the first.
  function change(changed: Partial<TxFilter>) {
    setFilter({ ...filter, ...changed });
    setPage(0);
  }

  // A search by reference hides the filter buttons, but range, city and type stay in the filter
  // and show again once the reference is empty.
  return (
    <DrillScreen
      title={title}
      subtitle={subtitle ?? undefined}
      accent={accent}
      helpKey={helpKey ?? help}
      onBack={onBack}
      onRefresh={list.reload}
    >
      {isWholeLog && (
        <SearchField
          placeholder="A payment's reference, such as NV-B91A0A2C"
          onSearch={(reference) => change({ reference })}
        />
      )}
      {!filter.reference && <TxFilters filter={filter} onChange={change} />}
      <Loaded of={list}>
        {({ rows, total_count, by_kind, by_city }) => (
          <>
            <ByTypeCard byKind={by_kind} chosen={filter.type} onChoose={(type) => change({ type })} />
            <ByCityCard byCity={by_city} onPickCity={(city) => onOpenCity(city.city_id, city.name)} />
            <TransactionsCard
              rows={rows}
              rowOf={isWholeLog ? loggedRow : flowRow}
              total={total_count}
              page={page}
              onPage={setPage}
              onOpenUser={onOpenUser}
            />
          </>
        )}
      </Loaded>
    </DrillScreen>
  );
}
