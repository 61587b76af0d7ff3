/*
 * Holds the four cards below the tiles of the day: health per module, the wallet, recent activity
 * and shortcuts. Each turns its part of the data into rows or text and keeps no state. The first
 * three open details by pushing a drill, partly the same drills as the tiles use, whereas the
 * shortcuts leave for another section through `go`.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, healthTier } from '@/design/theme/admin';
import type { AdminPulse, SystemWalletSummary } from '@/lib/api/admin/today';
import { formatAge } from '@/lib/values/ages';
import type { AdminDrill } from '../drills/drillRecords';
import { AdminText } from '../kit/AdminText';
import { Card } from '../kit/Card';
import { count, dotted, shortCount, shortCredits } from '../kit/formats';
import { type ListRow, RuledList } from '../kit/RuledList';
import type { Go } from '../shell/routeTarget';
import { TODAY_DRILLS } from './TodayTiles';
import { KIND_LABELS } from './todayFigures';

/**
 * What a card needs to open details; it is joined to the props of each card that has drills.
 */
type Drills = { push(drill: AdminDrill): void };

export function ModuleHealthCard({ modules, push }: Pick<AdminPulse, 'modules'> & Drills) {
  // A module without a known label shows its raw key. The score sets the tone through healthTier
  // and is also printed at the right.
  const rows = modules.map(({ module, score, volume, backlog }) => ({
    key: module,
    title: KIND_LABELS[module] ?? module,
    meta: `${shortCount(volume)} today · ${shortCount(backlog)} pending`,
    tone: healthTier(score).tone,
    right: count(score),
    rightSub: 'health',
    // The drill gets the module's key, not the label shown in the row.
    onPress: () => push({ kind: 'modulecat', module }),
  }));
  return (
    <Card padded={false} title="Module health" sub="Volume and backlog per module" helpKey="module_health_score">
      <RuledList rows={rows} emptyLabel="Module health has not reported yet." />
    </Card>
  );
}

export function SystemWalletCard({ wallet, push }: { wallet: SystemWalletSummary } & Drills) {
  // The whole card is the button, so the chevron row at its foot is only a hint and has no handler
  // of its own.
  return (
    <Card title="System wallet" sub="ADMIN_NC balance and today's flow" onPress={() => push(TODAY_DRILLS.wallet)}>
      <AdminText look="display1">{shortCredits(wallet.nc_balance)}</AdminText>
      <AdminText>
        {dotted(
          `Minted ${shortCount(wallet.nc_minted_today)}`,
          `spent ${shortCount(wallet.nc_spent_today)}`,
          `${count(wallet.tx_count_today)} tx today`,
        )}
      </AdminText>
      <Row>
        <AdminText grow look="meta">
          Opens the categorised NC log
        </AdminText>
        <Icon name="chevron-forward" size={16} color={C.chevron} />
      </Row>
    </Card>
  );
}

export function RecentActivityCard({ activity, push }: Pick<AdminPulse, 'activity'> & Drills) {
  // Icon, tint and target by kind of activity. Wallet entries open the list of minted credits.
  const looks: Record<string, ListRow> = {
    signup: { icon: 'person-add-outline', iconTint: C.identity, onPress: () => push(TODAY_DRILLS.signups) },
    wallet: { icon: 'cash-outline', iconTint: C.accentText, onPress: () => push(TODAY_DRILLS.minted) },
  };
  // Takes the first eight in the order received, without sorting. The look is spread last so that
  // its icon replaces the plain circle; a kind without a look spreads undefined, which adds
  // nothing, and so keeps the circle and can't be pressed.
  const rows = activity.slice(0, 8).map(
    ({ kind, title, when_at }): ListRow => ({
      title,
      meta: formatAge(when_at, 'en'),
      icon: 'ellipse-outline',
      ...looks[kind],
    }),
  );
  return (
    <Card padded={false} title="Recent activity" sub="Last 24 hours">
      <RuledList rows={rows} emptyLabel="Nothing notable in the last 24 hours." />
    </Card>
  );
}

/**
 * Title, description, icon, section and tab, in the order the map below unpacks them. `as const`
 * keeps the last two as literal types, where a plain array would widen them to string.
 */
const JUMPS = [
  ['Withdrawals', 'Holds, caps and bank mismatches', 'card-outline', 'MONEY', 'PAYOUTS'],
  ['Fraud signals', 'Device, velocity and cap rules', 'shield-half-outline', 'MONEY', 'FRAUD'],
  ['Compose a broadcast', 'Reach › Compose', 'megaphone-outline', 'REACH', 'COMPOSE'],
  ['System health', 'Cron, jobs and push pipeline', 'pulse-outline', 'SYSTEM', 'HEALTH'],
] as const;

export const JumpToCard = ({ go }: { go: Go }) => (
  <Card padded={false} title="Jump to">
    <RuledList
      rows={JUMPS.map(([title, meta, icon, section, sub]) => ({
        title,
        meta,
        icon,
        onPress: () => go({ section, sub }),
      }))}
    />
  </Card>
);
