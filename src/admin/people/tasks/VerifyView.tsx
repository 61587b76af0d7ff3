/*
 * Lets an admin verify or reject submitted entries, one at a time or as a selected batch.
 * VerifyView holds the filter and mounts Entries under a key made from it, while Entries owns the
 * list, the selection and the writes. Single and bulk verdicts share one run, so they share its
 * busy flag and its reload callback, which also empties the selection.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  adminBulkReviewSubmissions,
  adminListTaskSubmissions,
  adminReviewSubmission,
} from '@/lib/api/admin/taskCampaigns';
import type { AdminSubmissionRow } from '@/lib/api/moderation/campaignRecords';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { Press } from '../../kit/Press';
import { useForm } from '../../kit/useForm';
import { useCaseList } from '../../shell/sentCase';
import { fmtDate } from './taskFormats';
import { Buttons, Heading, Pill, Seg } from './taskWidgets';
import { useListWrite } from './useListWrite';

type Verdict = 'VERIFIED' | 'REJECTED';

const STATUSES = [
  { value: 'PENDING', label: 'Pending' },
  { value: 'VERIFIED', label: 'Verified' },
  { value: 'REJECTED', label: 'Rejected' },
  { value: '', label: 'All' },
];

/**
 * The filter lives here, above the keyed Entries, because state inside Entries is lost on each
 * filter change. PENDING with no city gives the key "PENDING/".
 */
export function VerifyView() {
  const { form: filter, field } = useForm({ status: 'PENDING', cityId: '' });
  return (
    <>
      <Seg options={STATUSES} {...field('status')} />
      <AdminCityPicker selectedCityId={filter.cityId} onPick={(city) => field('cityId').onChange(city?.id ?? '')} />
      {/* Another filter begins with nothing selected. */}
      <Entries key={`${filter.status}/${filter.cityId}`} filter={filter} />
    </>
  );
}

/**
 * Expects to be remounted when the filter changes, as nothing in here clears the selection for a
 * new filter.
 */
function Entries({ filter }: { filter: { status: string; cityId: string } }) {
  const [selected, setSelected] = useState<string[]>([]);
  const list = useCaseList(filter, (part) => adminListTaskSubmissions({ ...filter, ...part }));
  // The selection is emptied before the reload, so ids of entries that have just been decided do
  // not linger and get sent again with the next batch.
  const { run, busy } = useListWrite(() => {
    setSelected([]);
    return list.reload();
  });
  // Circles and bulk buttons appear under the Pending filter alone. Under "All", a pending entry
  // still has its own Verify and Reject buttons.
  const canSelect = filter.status === 'PENDING';
  // Works from the latest ids rather than those of the current render, so quick taps do not undo
  // each other. With a and b selected, flipping a leaves b, and flipping c gives a, b, c.
  const flip = (id: string) =>
    setSelected((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));

  // Handles both bulk buttons. An empty selection gets a hint and a refusal at the confirmation
  // ends the function; in neither case is anything sent.
  async function decideSelected(verdict: Verdict) {
    if (selected.length === 0) return tell('Nothing selected', 'Tap the circles to select entries first.');
    if (!(await confirm({ title: `${verdict} ${selected.length} entries?`, message: '', yes: 'Confirm', no: 'Back' })))
      return;
    await run(async () => {
      // The message reports the count that the call returns, not the number selected, as the two
      // can differ. A returned 3 with VERIFIED reads "3 entries verified." If the call rejects, no
      // message is shown from here.
      const changed = await adminBulkReviewSubmissions(selected, verdict, 'Bulk review');
      tell('Done', `${changed} entries ${verdict.toLowerCase()}.`);
    });
  }

  return (
    <LoadedList
      of={list}
      empty="Queue is clear 🎉"
      intro={
        canSelect && (
          <Buttons
            busy={busy}
            buttons={[
              { label: '✓ Verify selected', kind: 'dark', onPress: () => decideSelected('VERIFIED') },
              { label: '✕ Reject selected', kind: 'danger', onPress: () => decideSelected('REJECTED') },
            ]}
          />
        )
      }
    >
      {(entry) => (
        <Card key={entry.id}>
          <Row align="flex-start" gap={S.sm}>
            {canSelect && (
              <Circle label={titleOf(entry)} isOn={selected.includes(entry.id)} onPress={() => flip(entry.id)} />
            )}
            <Summary entry={entry} />
          </Row>
          {entry.status === 'PENDING' && (
            <Buttons
              busy={busy}
              buttons={[
                { label: 'Verify', onPress: () => run(() => adminReviewSubmission(entry, 'VERIFIED')) },
                {
                  label: 'Reject',
                  kind: 'danger',
                  // Rejecting passes a fixed reason, while verifying passes none. The whole entry
                  // is handed over here, unlike the bulk call, which takes ids.
                  onPress: () => run(() => adminReviewSubmission(entry, 'REJECTED', 'Rejected by admin review')),
                },
              ]}
            />
          )}
          {/* The way back from a slip: "Reject" asks nothing. */}
          {entry.status === 'REJECTED' && entry.campaign_status === 'ACTIVE' && (
            <Buttons
              busy={busy}
              buttons={[{ label: 'Verify', onPress: () => run(() => adminReviewSubmission(entry, 'VERIFIED')) }]}
            />
          )}
        </Card>
      )}
    </LoadedList>
  );
}

/**
 * Shared by the heading and the checkbox label, so the spoken name of a circle matches the title
 * beside it. An empty title or note falls through to the next choice, as does a null one.
 */
const titleOf = (entry: AdminSubmissionRow) => entry.entry_title || entry.note || '(custom proof)';

/**
 * The 24-point icon sits in a 44-point press area to give the finger more room. It keeps no state:
 * isOn comes from the selection in Entries, and a press is passed back to flip.
 */
const Circle = ({ label, isOn, onPress }: { label: string; isOn: boolean; onPress(): void }) => (
  <Press center role="checkbox" label={label} selected={isOn} onPress={onPress} style={{ width: 44, height: 44 }}>
    <Icon name={isOn ? 'checkmark-circle' : 'ellipse-outline'} size={24} color={isOn ? C.good : C.faint} />
  </Press>
);

/**
 * An entry without a module key is shown as "custom", and a missing handle or city as "?". The
 * campaign title is held to one line so that long ones do not stretch the card.
 */
const Summary = ({ entry }: { entry: AdminSubmissionRow }) => (
  <Stack grow gap={3}>
    <Heading
      title={titleOf(entry)}
      meta={dotted(
        `@${entry.user_handle || '?'}`,
        entry.module_key || 'custom',
        entry.city_id || '?',
        entry.source,
        fmtDate(entry.created_at),
      )}
    >
      <Pill status={entry.status} />
    </Heading>
    <AdminText look="meta" numberOfLines={1}>{`task: ${entry.campaign_title}`}</AdminText>
  </Stack>
);
