/*
 * Lists disputes by status and leads from a card to its detail, and from there to the resolve
 * sheet. Three pieces of state drive this: the filter, the opened dispute and the one being
 * resolved. The sheet is drawn beside the detail and not in its place, so cancelling it returns to
 * the detail, while a finished resolution closes both and reads the list again.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type AdminDispute, adminFetchDispute, adminFetchDisputes } from '@/lib/api/admin/disputes';
import { formatAge } from '@/lib/values/ages';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { KindTag, StatusPill } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { EmptyState } from '../../kit/EmptyState';
import { OwnMatters, useWithoutOwn } from '../../kit/ownMatters';
import { ONE_LINE, useIsWide } from '../../kit/useIsWide';
import { countOf, useQueue } from '../../kit/useQueue';
import type { PageProps } from '../../shell/pageProps';
import { useOpenRow } from '../../shell/sentCase';
import { ReviewList } from '../ReviewList';
import { DisputeDetail } from './DisputeDetail';
import {
  DISPUTE_FILTERS,
  DISPUTE_STATUS_META,
  isClosed,
  itemOf,
  MODULE_NAMES,
  reasonOf,
  statusOf,
} from './disputeWords';
import { ResolveSheet } from './ResolveSheet';

export function TabDisputes({ profile }: PageProps) {
  // Both the key of the queue and the status sent with its reads, so the rows belong to the chosen
  // chip.
  const [filter, setFilter] = useState('all');
  // Holds the dispute itself, not its id. The fetcher lets a case be opened that isn't among the
  // loaded rows.
  const [opened, setOpened] = useOpenRow<AdminDispute>(adminFetchDispute);
  const [resolving, setResolving] = useState<AdminDispute | null>(null);
  // Names the people whose own matter a row is. An open dispute gives its two parties, a closed
  // one gives false, so just the undecided ones can be held back from an operator who is involved.
  // Their number goes to the notice in the header.
  const list = useWithoutOwn(
    useQueue([filter], (part) => adminFetchDisputes({ statusFilter: filter, ...part })),
    (dispute) => !isClosed(dispute) && [dispute.filed_by, dispute.filed_against],
  );
  const disputes = list.item ?? [];
  // Taken from the rows read so far. That is why countOf gets the list as well as the rows, here
  // and in the status pills.
  const pending = disputes.filter((dispute) => !isClosed(dispute));
  // The status pills compare by reference, so statusOf has to return the very objects of
  // DISPUTE_STATUS_META. An equal copy would make every count 0.
  const header = (
    <>
      <Row gap={S.md}>
        <AdminText heading look="cardTitle">
          Dispute Resolution
        </AdminText>
        {pending.length > 0 && <StatusPill tone="bad" label={`${countOf(list, pending)} pending`} />}
      </Row>
      <OwnMatters count={list.own} hasMore={list.hasMore} />
      {disputes.length > 0 && (
        <Row wrap gap={S.sm}>
          {DISPUTE_STATUS_META.map((status) => (
            <StatusPill
              key={status.value}
              tone={status.tone}
              label={`${status.label}: ${countOf(
                list,
                disputes.filter((one) => statusOf(one) === status),
              )}`}
            />
          ))}
        </Row>
      )}
      <ChoiceChips bleed value={filter} options={DISPUTE_FILTERS} onChange={setFilter} />
    </>
  );
  // The wording depends on the filter: under "all" an empty list means there are no disputes to
  // show, under another filter it may just mean that none match.
  const empty =
    filter === 'all' ? (
      <EmptyState title="No disputes yet" body="When users file disputes, they will appear here." />
    ) : (
      <EmptyState title={`No ${filter} disputes`} body="Try a different filter." />
    );
  return (
    <>
      <ReviewList
        of={list}
        items={disputes}
        header={header}
        failed="Failed to load disputes"
        empty={empty}
        draw={(dispute) => <DisputeCard dispute={dispute} onPress={() => setOpened(dispute)} />}
      />
      {opened && (
        <DisputeDetail
          dispute={opened}
          isAdmin={!!profile.is_admin}
          onClose={() => setOpened(null)}
          onResolve={() => setResolving(opened)}
        />
      )}
      {resolving && (
        <ResolveSheet
          dispute={resolving}
          onClose={() => setResolving(null)}
          onResolved={() => {
            // The opened dispute is the copy from before the resolution and would still show as
            // open, so the detail is closed before the list is read again. The sheet has already
            // closed itself through onClose.
            setOpened(null);
            list.refresh();
          }}
        />
      )}
    </>
  );
}

/**
 * Falls back from the full name to the first eight characters of the id, and to "Unknown" without
 * either. An id starting with 1a2b3c4d gives "User (1a2b3c4d…)".
 */
const nameOf = (party: AdminDispute['filer_profile'], id: string | null) =>
  party?.full_name || (id ? `User (${id.slice(0, 8)}…)` : 'Unknown');

/**
 * A tap hands the whole dispute to the parent, which opens the detail from it without another
 * read.
 */
function DisputeCard({ dispute, onPress }: { dispute: AdminDispute; onPress(): void }) {
  const { label, tone } = statusOf(dispute);
  // On a wide screen the card becomes one line. The tags then take a fixed 38% of it, so that the
  // titles of successive cards start at the same place however many tags a card has.
  const isWide = useIsWide();
  return (
    <Card onPress={onPress} bodyStyle={isWide && ONE_LINE}>
      <Row wrap gap={S.sm} style={isWide && { width: '38%' }}>
        <StatusPill label={label} tone={tone} />
        <KindTag label={MODULE_NAMES[dispute.module]} />
        <KindTag label={reasonOf(dispute)} />
        {dispute.votes.length > 0 && <KindTag tone="identity" label={plural(dispute.votes.length, 'vote')} />}
      </Row>
      <AdminText grow={isWide} look="rowTitle" lines={1}>
        {itemOf(dispute)}
      </AdminText>
      <AdminText look="meta">
        {`${nameOf(dispute.filer_profile, dispute.filed_by)} vs ${nameOf(dispute.accused_profile, dispute.filed_against)} · ${formatAge(dispute.created_at, 'en')}`}
      </AdminText>
    </Card>
  );
}
