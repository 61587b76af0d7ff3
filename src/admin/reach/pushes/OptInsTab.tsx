/*
 * Lists the push categories with the share of people who have them on, lowest share first. It uses
 * the same health read as the health tab, but passes no window and takes just the opt_in rows from
 * the result. The rows are copied before sorting, because sort works in place and would otherwise
 * reorder the array held by the report.
 */
import { C } from '@/design/theme/admin';
import { getNotifHealth, type OptIn } from '@/lib/api/admin/pushHealth';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { BarList } from '../../kit/charts/BarList';
import { dotted, percent } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Loaded } from '../../kit/Loaded';
import { MODULE_NAMES } from '../../kit/moduleNames';
import { Page } from '../../kit/Page';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import { fmtNum } from '../formats';

/**
 * The entries below the spread win over a module name with the same key. A category found in
 * neither is shown under its raw key.
 */
const LABELS: Record<string, string> = {
  ...MODULE_NAMES,
  chat: 'Chat',
  civic: 'Civic',
  wallet: 'Wallet',
  social: 'Social',
  admin_broadcast: 'Announcements',
  marketing: 'Marketing (DPDP off-by-default)',
};

/** How many people have each category of pushes switched on. */
export function OptInsTab() {
  const report = useReport('opt-ins', () => getNotifHealth());
  return (
    <>
      <SectionHeader
        title="Per-category opt-ins"
        subtitle="Lowest opt-in rates surfaced first. Marketing stays off until users opt in (DPDP)."
        accent={C.danger}
        rightSlot={<HelpButton metricKey="notif_optins" size={16} />}
      />
      <Page>
        <Loaded of={report} title="Opt-ins unavailable">
          {({ opt_in }) =>
            [...opt_in].sort((a, b) => a.pct_in - b.pct_in).map((row) => <Rate key={row.category} {...row} />)
          }
        </Loaded>
      </Page>
    </>
  );
}

/**
 * The percentage arrives as 0 to 100, while the bar takes a fraction, so 62 is passed as 0.62. The
 * bounds are inclusive: 80 is ok, 50 is warn, 49.9 is bad.
 */
function Rate({ category, pct_in, opted_in, opted_out, total }: OptIn) {
  const tone = pct_in >= 80 ? 'ok' : pct_in >= 50 ? 'warn' : 'bad';
  const people = (amount: number) => fmtNum(amount, { millions: false });
  return (
    <Card>
      <BarList bars={[{ label: LABELS[category] ?? category, value: percent(pct_in), pct: pct_in / 100, tone }]} />
      <AdminText look="small">
        {dotted(`${people(opted_in)} opted in`, `${people(opted_out)} opted out`, `${people(total)} total`)}
      </AdminText>
    </Card>
  );
}
