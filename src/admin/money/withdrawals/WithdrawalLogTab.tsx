import { useState } from 'react';
import { useSettled } from '@/design/basics/useSettled';
import { type AdminWithdrawRow, adminWithdrawLedger, formatINR, type WithdrawalLedger } from '@/lib/api/inrWithdraw';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Chip, ChipRow, ChoiceChips } from '../../kit/Chip';
import { StatGrid } from '../../kit/charts/StatGrid';
import { dateLabel, dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SearchBox } from '../../kit/SearchBox';
import { useReport } from '../../kit/useReport';
import { CityFilter } from '../CityFilter';
import { nameOf, STATUS_TONES, titleCase } from '../moneyWords';
import { Destination } from './Destination';
import { LOG_RANGES, type LogRange, rangeToDates } from './logRanges';
import { RequestDetail } from './RequestDetail';

const LOG_STATUSES = ['all', 'pending', 'approved', 'paid', 'rejected', 'cancelled'] as const;
const LOG_METHODS = ['bank', 'upi'] as const;

/** Every request there ever was, with totals. Nothing is decided here. */
export function WithdrawalLogTab() {
  const [status, setStatus] = useState<(typeof LOG_STATUSES)[number]>('all');
  const [method, setMethod] = useState<(typeof LOG_METHODS)[number] | null>(null);
  const [range, setRange] = useState<LogRange>('90d');
  const [cityId, setCityId] = useState<string | null>(null);
  const [typed, setTyped] = useState('');
  const [openId, setOpenId] = useState<string | null>(null);
  const search = useSettled(typed.trim(), 350);
  const filter = { status: status === 'all' ? null : status, method, cityId, search };
  const log = useReport([filter, range], () => adminWithdrawLedger({ ...filter, ...rangeToDates(range), limit: 200 }));

  return (
    <>
      <Page onRefresh={log.reload}>
        <SearchBox
          placeholder="Name, UPI ID, bank, IFSC, last 4"
          autoCapitalize="none"
          autoCorrect={false}
          value={typed}
          onChange={setTyped}
        />
        <CityFilter cityId={cityId} onChange={setCityId} />
        <ChoiceChips<LogRange> bleed value={range} options={LOG_RANGES} onChange={setRange} />
        <ChipRow bleed>
          {LOG_STATUSES.map((one) => (
            <Chip key={one} label={titleCase(one)} active={one === status} onPress={() => setStatus(one)} />
          ))}
          {LOG_METHODS.map((one) => (
            <Chip
              key={one}
              label={titleCase(one)}
              active={one === method}
              onPress={() => setMethod(one === method ? null : one)}
            />
          ))}
        </ChipRow>
        <Loaded of={log} title="The log could not load">
          {(ledger) => (
            <>
              <Totals ledger={ledger} cityId={cityId} onCity={setCityId} />
              {ledger.items.length === 0 && <EmptyLine>No requests match these filters.</EmptyLine>}
              {ledger.items.map((request) => (
                <LogCard key={request.id} request={request} onPress={() => setOpenId(request.id)} />
              ))}
            </>
          )}
        </Loaded>
      </Page>
      <RequestDetail requestId={openId} onClose={() => setOpenId(null)} />
    </>
  );
}

type TotalsProps = { ledger: WithdrawalLedger; cityId: string | null; onCity(cityId: string | null): void };

function Totals({ ledger: { totals, by_city, by_month }, cityId, onCity }: TotalsProps) {
  return (
    <>
      <StatGrid
        stats={[
          { label: 'Requests', value: totals.requests },
          { label: 'Users', value: totals.users },
          { label: 'Paid out', value: formatINR(totals.paid_inr) },
          { label: 'In flight', value: formatINR(totals.in_flight_inr) },
          { label: 'Back to pool', value: formatINR(totals.pool_returned_inr) },
          { label: 'Returned to users', value: formatINR(totals.returned_inr) },
        ]}
      />
      {by_city.length > 0 && (
        <Card title="By city" sub="Tap a city to filter the log below." padded={false}>
          <RuledList
            rows={by_city.map((city) => ({
              id: city.city_id,
              title: titleCase(city.city_id),
              meta: `${city.requests} req · ${formatINR(city.requested_inr)} asked · ${formatINR(city.paid_inr)} paid`,
              tone: city.city_id === cityId ? 'accent' : undefined,
              onPress: () => onCity(city.city_id === cityId ? null : city.city_id),
            }))}
          />
        </Card>
      )}
      {by_month.length > 1 && (
        <Card title="By month" padded={false}>
          <RuledList
            rows={by_month.map(({ month, requests, paid_inr }) => ({
              id: month,
              title: month,
              meta: `${requests} req · ${formatINR(paid_inr)} paid`,
            }))}
          />
        </Card>
      )}
    </>
  );
}

const LogCard = ({ request, onPress }: { request: AdminWithdrawRow; onPress(): void }) => (
  <Card
    title={`${nameOf(request)} · ${formatINR(request.net_inr)}`}
    note={titleCase(request.status)}
    noteTone={STATUS_TONES[request.status]}
    onPress={onPress}
  >
    <AdminText>
      {dotted(
        `requested ${formatINR(request.gross_inr)} at ${request.redemption_percent}%`,
        `${formatINR(request.pool_return_inr)} to pool`,
        orDash(request.city_id),
      )}
    </AdminText>
    <Destination request={request} />
    <AdminText look="meta">
      {dotted(
        `requested ${dateLabel(request.requested_at)}`,
        request.paid_at && `paid ${dateLabel(request.paid_at)}`,
        request.reject_reason,
      )}
    </AdminText>
  </Card>
);
