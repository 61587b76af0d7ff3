/*
 * Shows where the records of admin actions are kept, and leads to them. A fixed table pairs the
 * text of each row with a place in the portal, and pressing a row hands that place to the page's
 * go callback. Nothing is loaded here, so the list changes only when the table does.
 */
import { Row } from '@/design/basics/Stack';
import { AdminText } from '../kit/AdminText';
import { Card, NotePill } from '../kit/Card';
import { RuledList } from '../kit/RuledList';
import type { PageProps } from '../shell/pageProps';

/**
 * Each target must be a place that go accepts. The const assertion keeps section and sub as
 * literal types instead of plain strings, so a misspelt section can fail the type check at the go
 * call.
 */
const TRAILS = [
  {
    key: 'rentals',
    title: 'Rentals audit log',
    meta: 'Every rentals admin action, in Modules › Rentals › Manage',
    icon: 'document-text-outline',
    target: { section: 'MODULES', moduleKind: 'rentals' },
  },
  {
    key: 'person',
    title: "A person's history",
    meta: 'Bans and freezes on their record; strikes in System › Health › Trust',
    icon: 'person-outline',
    target: { section: 'PEOPLE', sub: 'DIRECTORY' },
  },
  {
    key: 'money',
    title: 'Wallet ledger',
    meta: 'Every NC credit and debit, in Money › Ledger',
    icon: 'cash-outline',
    target: { section: 'MONEY', sub: 'LEDGER' },
  },
  {
    key: 'fraud',
    title: 'Fraud case history',
    meta: 'Proposals, votes and resolutions, in Money › Fraud',
    icon: 'shield-half-outline',
    target: { section: 'MONEY', sub: 'FRAUD' },
  },
  {
    key: 'reach',
    title: 'Broadcast history',
    meta: 'What was sent, to whom, in Reach › Compose',
    icon: 'send-outline',
    target: { section: 'REACH', sub: 'COMPOSE' },
  },
] as const;

/**
 * The target is split from the rest of the row before the list is built, so RuledList gets the
 * display fields plus an onPress that still holds its own target.
 */
export function AuditTrails({ go }: PageProps) {
  return (
    <>
      <Card title="Where actions are recorded" sub="Every decision writes a reason; this is where each trail lives">
        <Row>
          <NotePill label="No portal-wide log yet" tone="warn" />
        </Row>
        <AdminText>
          Reasons typed into a confirm sheet are written to the audit log, with the person they concern, at the moment
          the action runs. There is no single cross-module audit view in the database today, so the trails below are
          listed by where they are actually kept.
        </AdminText>
      </Card>
      <Card title="Audit trails" padded={false}>
        <RuledList rows={TRAILS.map(({ target, ...row }) => ({ ...row, onPress: () => go(target) }))} />
      </Card>
    </>
  );
}
