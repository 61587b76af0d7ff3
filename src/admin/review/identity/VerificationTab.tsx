/*
 * Lists the requests for level 2 and lets an admin decide the pending ones. The tab holds the
 * status, the search text and a span of days, which together key the queue and are passed to the
 * server by its loader. A pressed row opens Level2Detail, where approval goes through a
 * confirmation and rejection through a sheet with an optional reason. Both end in the same write,
 * after which the overlay closes and the queue is read again.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  adminDecideLevel2Request,
  adminListLevel2RequestsV2,
  LEVEL2_WARNINGS,
  type Level2Row,
} from '@/lib/api/verification/level2';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { Chip, ChoiceChips } from '../../kit/Chip';
import { ConfirmSheet } from '../../kit/ConfirmSheet';
import { DetailOverlay } from '../../kit/DetailOverlay';
import { Documents } from '../../kit/Documents';
import { confirm, tell } from '../../kit/dialogs';
import { EmptyState } from '../../kit/EmptyState';
import { dotted } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { useQueue } from '../../kit/useQueue';
import { useWrite } from '../../kit/useWrite';
import { useOpenRow } from '../../shell/sentCase';
import { FactCard } from '../FactCard';
import { DayChip, SearchField } from '../filters';
import { ReviewList } from '../ReviewList';
import { fmtDateOnly, fmtDT } from '../wording';
import { handleLine, PICTURES_FIRST, RequestRow, STATUS_CHIPS, type StatusFilter, statusTone } from './requestParts';

/**
 * An empty full name falls through to the name from level 1, as || skips empty strings.
 */
const nameOf = (row: Level2Row) => row.user_full_name || row.name_from_l1 || 'Unknown';
/**
 * setHours changes the date it is called on and returns a number, so the picked day is copied
 * first and the number wrapped in a new Date. A day picked at 14:30 becomes 00:00:00.000 of that
 * day in the device's time zone.
 */
const startOf = (day: Date) => new Date(new Date(day).setHours(0, 0, 0, 0));
/**
 * The last millisecond of the day, so that requests sent during the final day fall within the
 * span. Picking the same day at both ends covers that whole day.
 */
const endOf = (day: Date) => new Date(new Date(day).setHours(23, 59, 59, 999));

/** Requests for level 2, of all cities. */
export function VerificationTab() {
  const [status, setStatus] = useState<StatusFilter>('PENDING');
  const [search, setSearch] = useState('');
  // Holds the start of the picked day, or null for no lower bound. The two ends are independent,
  // so a span may be open on either side.
  const [fromDate, setFrom] = useState<Date | null>(null);
  const [toDate, setTo] = useState<Date | null>(null);
  // Looks a request up by id through the search, leaving out the status and the days so that they
  // cannot hide it. The result is undefined when nothing matches.
  const [opened, setOpened] = useOpenRow<Level2Row>(
    async (id) => (await adminListLevel2RequestsV2({ search: id, limit: 1 })).rows[0],
  );
  // The days enter the key as numbers, since two Date objects for the same moment are not equal to
  // each other while their times are. An end that is not set gives undefined.
  const list = useQueue([status, search, fromDate?.getTime(), toDate?.getTime()], async (part) => {
    // Pending requests are asked for with false, while the other choices, "All" among them, put
    // the newest first.
    const newestFirst = status !== 'PENDING';
    // Built from the same state as the key above. A new filter has to be added in both places, or
    // changing it would not change the key.
    const filter = { status, fromDate, toDate, search, newestFirst };
    const { rows, total } = await adminListLevel2RequestsV2({ ...filter, ...part });
    // With the rows, as the answer for an earlier filter can come late.
    return rows.map((row) => ({ ...row, total }));
  });
  // The days are widened to their start or end as they are picked, so the state, the chips and the
  // query share one value. The count sets the loaded rows against the total carried by the first
  // row, with 0 when the list is empty.
  const header = (
    <>
      <Row gap={S.md}>
        <AdminText grow look="meta">
          Tap any row to view what the user submitted and approve / reject.
        </AdminText>
        <HelpButton metricKey="verification_queue" />
      </Row>
      <ChoiceChips<StatusFilter> bleed value={status} options={STATUS_CHIPS} onChange={setStatus} />
      <Row wrap gap={S.sm}>
        <DayChip
          title="From"
          label={fromDate ? fmtDateOnly(fromDate) : 'From'}
          value={fromDate}
          onPick={(day) => setFrom(startOf(day))}
        />
        <Icon name="arrow-forward" size={14} color={C.muted} />
        <DayChip
          title="To"
          label={toDate ? fmtDateOnly(toDate) : 'To'}
          value={toDate}
          onPick={(day) => setTo(endOf(day))}
        />
        {(fromDate || toDate) && (
          <Chip
            label="Clear"
            onPress={() => {
              // Both ends go together, and with them the chip itself, which shows while either is
              // set.
              setFrom(null);
              setTo(null);
            }}
          />
        )}
      </Row>
      <SearchField placeholder="Search handle / name / pincode" onSearch={setSearch} />
      {list.item && (
        <AdminText look="meta">{`${list.item.length} of ${plural(list.item[0]?.total ?? 0, 'request')}`}</AdminText>
      )}
    </>
  );
  return (
    <>
      <ReviewList
        of={list}
        items={list.item}
        header={header}
        failed="Could not load queue."
        empty={<EmptyState icon="shield-checkmark-outline" title="No requests in this filter." />}
        draw={(row) => (
          <RequestRow
            handle={row.user_handle}
            avatar={row.user_avatar}
            status={row.status}
            meta={dotted(nameOf(row), row.doc1_type.toUpperCase(), fmtDateOnly(row.submitted_at))}
            onPress={() => setOpened(row)}
          />
        )}
      />
      {opened && <Level2Detail row={opened} onClose={() => setOpened(null)} onDecided={list.reload} />}
    </>
  );
}

/**
 * The buttons exist only for a pending request, so a decided one can be read here but not decided
 * again.
 */
function Level2Detail({ row, onClose, onDecided }: { row: Level2Row; onClose(): void; onDecided(): unknown }) {
  // Whether the rejection sheet is open. It closes on cancel, or when run gives a truthy result,
  // so otherwise it stays with the reason still to hand.
  const [isRejecting, setRejecting] = useState(false);
  // Reported by Documents. It holds back "Approve" but not "Reject", as missing pictures are a
  // reason to reject.
  const [areSeen, setSeen] = useState(false);
  // Used by both decisions. The note is passed by the rejection sheet alone, so an approval sends
  // it as undefined.
  const { run, busy } = useWrite(
    async (approve: boolean, note?: string) => {
      const question = { title: 'Approve Level 2?', message: 'User becomes Level 2 verified.', yes: 'Approve' };
      // Asked for approvals only, because a rejection has already been confirmed in its sheet.
      // Declining returns before anything is sent.
      if (approve && !(await confirm(question))) return;
      // Must succeed before the steps below: if it throws, the overlay stays open and no reload is
      // asked for.
      await adminDecideLevel2Request({ requestId: row.id, approve, note });
      // Closes first and does not wait for the reload, so "Done" can appear while the list is
      // still being read.
      onClose();
      onDecided();
      tell('Done');
    },
    { failed: 'Decision failed' },
  );
  return (
    <DetailOverlay
      visible
      kicker={nameOf(row)}
      title={handleLine(row.user_handle)}
      badge={row.status}
      badgeTone={statusTone(row.status)}
      onClose={onClose}
      note={areSeen ? undefined : PICTURES_FIRST}
      actions={
        row.status === 'PENDING'
          ? [
              { label: 'Reject', kind: 'danger', disabled: busy, onPress: () => setRejecting(true) },
              { label: 'Approve', kind: 'primary', disabled: busy || !areSeen, onPress: () => run(true) },
            ]
          : []
      }
    >
      <ConfirmSheet
        visible={isRejecting}
        kicker="Confirm"
        title="Reject Level 2?"
        body="User can re-submit."
        requireReason={false}
        inputLabel="Reason (optional, the user reads it)"
        inputPlaceholder="e.g. The photo of the ID is blurred"
        ctaKind="danger"
        ctaLabel="Reject"
        busy={busy}
        onCancel={() => setRejecting(false)}
        onConfirm={async (reason) => (await run(false, reason)) && setRejecting(false)}
      />
      <Documents of={row} captions={{ doc1_image_url: 'ID Doc', selfie_image_url: 'Selfie' }} onSeen={setSeen} />
      <FactCard
        title="Documents"
        rows={[
          ['Doc type', row.doc1_type],
          ['Doc number', row.doc1_number],
          !!row.warnings?.length && ['Look closely', row.warnings.map((warning) => LEVEL2_WARNINGS[warning]).join(' ')],
        ]}
      />
      <FactCard
        title="Identity captured"
        rows={[
          ['Name', row.name_from_l1],
          ['Address', row.address_from_l1],
          ['Pincode', row.pincode_from_l1],
        ]}
      />
      <FactCard
        title="Submission"
        rows={[
          ['City', row.city_id],
          ['Submitted', fmtDT(row.submitted_at)],
          !!row.reviewed_at && ['Reviewed', fmtDT(row.reviewed_at)],
          !!row.review_note && ['Note', row.review_note],
        ]}
      />
      <FactCard
        title="Profile"
        rows={[
          ['Current level', `L${row.current_verification_level ?? 0}`],
          ['User ID', row.user_id],
          ['Consent', row.consent ? 'Granted' : 'Not granted'],
        ]}
      />
    </DetailOverlay>
  );
}
