import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S, type Tone } from '@/design/theme/admin';
import {
  distributeEarningsInr,
  type EarningPoolStatus,
  getEarningPoolStatus,
  listUnpaidPools,
  setCityPoolInr,
} from '@/lib/api/admin/earningPoolApi';
import { formatINR } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { indiaMonth } from '@/lib/values/dates';
import { plural } from '@/lib/values/numbers';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { Facts } from '../../kit/Facts';
import { FormField } from '../../kit/FormField';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { Heading } from '../Heading';

export function EarningsPoolTab() {
  const [cityId, setCityId] = useState<string | null>(null);
  // The month stays while the page is open: a press after midnight must not pay out the new one.
  const [month] = useState(() => indiaMonth());
  const status = useReport([cityId, month], cityId ? () => getEarningPoolStatus(cityId, month) : null);

  return (
    <Page>
      <Heading>City Earnings Pool (₹)</Heading>
      <AdminText look="meta">
        Set a monthly ₹ pool per city. It auto-repeats each month. Contributors earn a share by their contribution
        points (home city only, verified L2+). Once a month is over, its pool is shared out automatically, as soon as
        ADMIN_MONEY covers it.
      </AdminText>
      <UnpaidMonths />
      <AdminCityPicker label="City" selectedCityId={cityId} onPick={(city) => setCityId(city?.id ?? null)} />
      {cityId ? (
        <>
          <Loaded of={status} failed="Couldn't load pool status.">
            {(pool) => <CityPool key={cityId} cityId={cityId} month={month} pool={pool} reload={status.reload} />}
          </Loaded>
          <LastMonth cityId={cityId} month={monthBefore(month)} />
        </>
      ) : (
        <EmptyLine>Pick a city to manage its pool.</EmptyLine>
      )}
    </Page>
  );
}

function UnpaidMonths() {
  const unpaid = useReport('unpaid pools', listUnpaidPools);
  return (
    <Loaded of={unpaid} failed="Couldn't load the unpaid months.">
      {(pools) =>
        pools.length > 0 && (
          <Card title="Ended, and not paid yet">
            {pools.map((pool) => (
              <UnpaidMonth key={pool.id} pool={pool} reload={unpaid.reload} />
            ))}
            <AdminText look="meta">
              They are paid a few days after their end, once ADMIN_MONEY covers them: fill it in Ledger › Adjustments. A
              city's new monthly amount doesn't change them, so correct a slip here.
            </AdminText>
          </Card>
        )
      }
    </Loaded>
  );
}

async function confirmPool(cityId: string, month: string, before: number | null, after: number) {
  const { eligible_contributors } = orThrow(await getEarningPoolStatus(cityId, month));
  return confirm({
    title: `Pool of ${month}: ${formatINR(before ?? 0)} → ${formatINR(after)}`,
    message: `Shared by ${plural(eligible_contributors, 'contributor')}.`,
    yes: 'Save',
  });
}

type Unpaid = { pool: Awaited<ReturnType<typeof listUnpaidPools>>[number]; reload(): Promise<unknown> };

function UnpaidMonth({ pool, reload }: Unpaid) {
  const { city_id, month_key, pool_paise } = pool;
  const correct = useWrite(
    async (rupees: number) => {
      if (rupees === 0) return tell('Enter an amount', 'People have earned a share of this month.');
      if (!(await confirmPool(city_id, month_key, pool_paise / 100, rupees))) return;
      orThrow(await setCityPoolInr(city_id, rupees, month_key));
      await reload();
    },
    { title: "Couldn't save", failed: 'Failed' },
  );
  return (
    <AmountRow
      label={`${pool.cities.name}, ${month_key}: ${formatINR(pool_paise / 100)}`}
      rupees={pool_paise / 100}
      button="Correct"
      busy={correct.busy}
      onSave={correct.run}
    />
  );
}

type Amount = { label: string; rupees: number | null; button: string; busy: boolean; onSave(rupees: number): unknown };

function AmountRow({ label, rupees, button, busy, onSave }: Amount) {
  const { form, isChanged, field } = useForm({ amount: String(rupees || '') });
  const amount = form.amount ? Number(form.amount) : Number.NaN;
  const save = () => (Number.isNaN(amount) ? tell('Enter a valid amount') : onSave(amount));
  return (
    <Row align="flex-end" gap={S.sm}>
      <FormField
        label={label}
        placeholder="e.g. 5000"
        keyboardType="numeric"
        {...field('amount', (text) => text.replace(/[^\d.]/g, ''))}
        editable={!busy}
        style={{ flex: 1 }}
      />
      <Button kind="dark" label={button} disabled={busy || !isChanged} onPress={save} />
    </Row>
  );
}

const monthBefore = (month: string) => indiaMonth(Date.parse(`${month}-01T00:00:00+05:30`) - 1);

function LastMonth({ cityId, month }: { cityId: string; month: string }) {
  const status = useReport([cityId, month], () => getEarningPoolStatus(cityId, month));
  return (
    <Card title={`Last month (${month})`} padded={false}>
      <Loaded of={status} failed="Couldn't load last month.">
        {(pool) => (
          <Facts
            rows={[
              ['Pool', formatINR(pool.pool_inr)],
              ['Contributors', pool.eligible_contributors],
              ['Distributed', ...outcomeOf(pool)],
            ]}
          />
        )}
      </Loaded>
    </Card>
  );
}

/** What became of a month that is over. */
function outcomeOf(pool: EarningPoolStatus): [string, Tone] {
  if (pool.distributed && pool.users_paid === 0) return ['No: nobody was eligible, and this month got it', 'neutral'];
  if (pool.distributed) return [paidOut(pool), 'ok'];
  if (pool.pool_inr === 0) return ['There was no pool', 'neutral'];
  return pool.funded ? ['A few days after its end', 'neutral'] : ['Waits until ADMIN_MONEY covers it', 'warn'];
}

const paidOut = (pool: EarningPoolStatus) => `Yes · ${formatINR(pool.total_paid_inr)} to ${pool.users_paid}`;

type Props = { cityId: string; month: string; pool: EarningPoolStatus; reload(): Promise<unknown> };

function CityPool({ cityId, month, pool, reload }: Props) {
  const save = useWrite(
    async (rupees: number) => {
      if (!(await confirmPool(cityId, month, pool.recurring_inr, rupees))) return;
      orThrow(await setCityPoolInr(cityId, rupees));
      tell('Saved', `Monthly pool for this city set to ${formatINR(rupees)}. It repeats every month until changed.`);
      await reload();
    },
    { title: "Couldn't save", failed: 'Failed' },
  );
  const distribute = useWrite(
    async () => {
      const paid = orThrow(await distributeEarningsInr(cityId, month));
      tell('Done', `Paid ${formatINR(paid.total_paid_paise / 100)} to ${paid.users_paid} users.`);
      await reload();
    },
    { title: 'Distribution failed', failed: 'Failed' },
  );

  async function askToDistribute() {
    const message = `Pay out ${month}'s ₹${pool.pool_inr} pool to ${pool.eligible_contributors} eligible contributors (by CP). This is irreversible.`;
    if (await confirm({ title: 'Distribute pool?', message, yes: 'Distribute', isDestructive: true }))
      await distribute.run();
  }

  const isSaving = save.busy || distribute.busy;
  return (
    <>
      <Card padded={false}>
        <Facts
          rows={[
            ["This month's pool", formatINR(pool.pool_inr), 'accent'],
            ['Recurring (auto each month)', formatINR(pool.recurring_inr)],
            ['Eligible contributors', pool.eligible_contributors],
            ['Total eligible CP', count(pool.eligible_cp)],
            pool.distributed ? ['Distributed', paidOut(pool), 'ok'] : ['Distributed', 'Not yet', 'neutral'],
          ]}
        />
      </Card>
      <AmountRow
        label="Monthly pool amount (₹)"
        rupees={pool.recurring_inr}
        button="Save"
        busy={isSaving}
        onSave={save.run}
      />
      <Button
        kind="outline"
        icon="cash-outline"
        label={pool.distributed ? 'Already distributed' : `Distribute ${month} pool`}
        disabled={isSaving || pool.distributed || !pool.funded}
        onPress={askToDistribute}
      />
      <AdminText look="meta">
        Distribution pays each eligible contributor ₹ pro-rata to their CP. Runs once per month per city.
      </AdminText>
      {!pool.distributed && (
        <AdminText look="meta">
          You needn't do it by hand. Done before the month ends, it leaves out what people still earn this month, which
          then counts for the next, and everybody who isn't verified L2+ yet.
        </AdminText>
      )}
      {!pool.funded && pool.pool_inr > 0 && (
        <AdminText look="meta">ADMIN_MONEY holds less than this pool. Fill it in Ledger › Adjustments.</AdminText>
      )}
    </>
  );
}
