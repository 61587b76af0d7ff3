/*
 * Shows one PAN request in full and lets an admin approve or reject it, whether or not it was
 * decided before. Both buttons go through one write, which checks the note, asks for confirmation,
 * sends the decision, refreshes the caller's list and closes the overlay, in that order. The typed
 * note serves both decisions but is required for a rejection. Approval also waits until the
 * documents report that they have been seen.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { adminDecidePanRequest, type PanRequestRow } from '@/lib/api/verification/panVerification';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { DetailOverlay } from '../../kit/DetailOverlay';
import { Documents } from '../../kit/Documents';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { RuledList } from '../../kit/RuledList';
import { useWrite } from '../../kit/useWrite';
import { FactCard } from '../FactCard';
import { fmtDateOnly, fmtDT, withBlanks } from '../wording';
import { handleLine, PICTURES_FIRST, statusTone } from './requestParts';

/**
 * Uses || so that an empty name falls through to the snapshot as well as a missing one.
 */
export const nameOnPan = (row: PanRequestRow) => row.full_name || row.name_snapshot || 'Unknown';

/**
 * The rejection question quotes the note, so the admin reads once more exactly what the user will
 * receive before it goes out.
 */
const questionFor = (approve: boolean, note: string) =>
  approve
    ? {
        title: 'Approve this PAN?',
        message: 'The user will be able to withdraw immediately. This overrides any moderator votes.',
        yes: 'Approve',
      }
    : {
        title: 'Reject this PAN?',
        message: `The user will be notified with your note and can re-submit.\n\n"${note}"`,
        yes: 'Reject',
        isDestructive: true,
      };

/**
 * The row is a snapshot handed in by the list, and nothing here changes it. After a decision the
 * caller gets onDecided to read fresh rows, then onClose to drop this one.
 */
export function PanDetail({ row, onClose, onDecided }: { row: PanRequestRow; onClose(): void; onDecided(): unknown }) {
  // The note is kept untrimmed while it is typed, and trimmed when a button is pressed.
  const [typed, setTyped] = useState('');
  // Set by Documents through onSeen. While it is false, the overlay shows PICTURES_FIRST and
  // "Approve" is disabled.
  const [areSeen, setSeen] = useState(false);
  // Changes the wording around the note and adds a warning to decided requests. It does not hide
  // the buttons, as deciding again is allowed.
  const isPending = row.status === 'PENDING';
  // Both early returns leave the overlay open with the typed note in place, so the admin can add a
  // reason or think again without starting over.
  const { run, busy } = useWrite(
    async (approve: boolean) => {
      // Trimmed before the test, so a note of spaces counts as no note and cannot stand as the
      // reason for a rejection.
      const note = typed.trim();
      if (!approve && !note)
        return tell(
          'A reason is required',
          'The user is shown this note verbatim, so they know what to fix. Please write one before rejecting.',
        );
      // Comes after the check of the note, so nobody is asked to confirm a rejection that would
      // then be refused for lack of a reason.
      if (!(await confirm(questionFor(approve, note)))) return;
      // seenStage is the status the admin was looking at, taken from the row on screen and not
      // read again after the confirmation. An approval sends its note too, which may be an empty
      // string.
      await adminDecidePanRequest({ requestId: row.id, approve, note, seenStage: row.status });
      // Waited for before closing, so the overlay stays up until the caller's reload settles. If
      // it throws, onClose is not reached.
      await onDecided();
      onClose();
    },
    { failed: 'Decision failed.' },
  );
  return (
    <DetailOverlay
      visible
      kicker={nameOnPan(row)}
      title={handleLine(row.handle)}
      badge={row.status}
      badgeTone={statusTone(row.status)}
      onClose={onClose}
      note={areSeen ? undefined : PICTURES_FIRST}
      actions={[
        {
          label: row.status === 'REJECTED' ? 'Re-reject' : 'Reject',
          kind: 'danger',
          icon: 'close',
          disabled: busy,
          // Not held back by the pictures, since a picture that never loads is itself a ground for
          // rejecting.
          onPress: () => run(false),
        },
        {
          label: row.status === 'APPROVED' ? 'Re-approve' : 'Approve',
          kind: 'primary',
          icon: 'checkmark',
          disabled: !areSeen,
          busy,
          // Shows busy instead of being disabled by it, so "Approve" carries the progress of a
          // rejection as well.
          onPress: () => run(true),
        },
      ]}
    >
      <FactCard
        title="PAN"
        rows={[
          ['PAN number', row.pan_number],
          ['Name on file', row.name_snapshot],
          ['Consent', row.consent === false ? 'Not granted' : 'Granted'],
        ]}
      />
      <Documents of={row} captions={{ pan_image_url: 'PAN card', selfie_image_url: 'Live selfie' }} onSeen={setSeen} />
      <AdminText look="meta">
        Check the name and number on the card match each other and the profile, and that the selfie is the same person.
        Tap a thumbnail to enlarge.
      </AdminText>
      <FactCard
        title="Submission"
        rows={[
          ['City', row.city_id],
          ['Submitted', fmtDT(row.submitted_at)],
          !!row.decided_at && ['Decided', fmtDT(row.decided_at)],
          !!row.decision_source && ['Decided by', withBlanks(row.decision_source)],
          ['Source', row.source === 'migrated_l2' ? 'Carried over from Level 2' : 'Withdrawal flow'],
          !!row.review_note && ['Note sent to user', row.review_note],
        ]}
      />
      <FactCard
        title="Moderator consensus"
        rows={[
          ['Moderators in city', row.moderator_count],
          ['Votes needed', row.quorum_required],
          ['Cast so far', `${row.approve_votes} approve · ${row.reject_votes} reject`],
        ]}
      />
      {isPending && !row.quorum_required && (
        <AdminText color={C.badText}>
          {`This city has no active moderators, so consensus can never be reached. Decide it here or assign a moderator to ${row.city_id}.`}
        </AdminText>
      )}
      <Card padded={false}>
        <RuledList
          emptyLabel="No moderator has voted yet."
          rows={(row.votes ?? []).map(({ handle, vote, note, created_at }) => ({
            icon: vote === 'approve' ? 'checkmark' : 'close',
            iconTint: vote === 'approve' ? C.good : C.badText,
            title: `${handle ? `@${handle}` : 'moderator'} · ${vote}`,
            meta: note,
            right: fmtDateOnly(created_at),
          }))}
        />
      </Card>
      <FactCard
        title="Profile"
        rows={[
          ['Current level', `L${row.verification_level}`],
          ['User ID', row.user_id],
        ]}
      />
      <FormField
        kind="area"
        maxLength={1000}
        label={isPending ? 'Note to the user' : 'Add a note'}
        placeholder="e.g. The PAN photo is blurred — please retake it in better light."
        help="Required to reject. Sent to the user as a notification, word for word."
        editable={!busy}
        value={typed}
        onChange={setTyped}
      />
      {!isPending && (
        <AdminText look="meta">
          {`This request was already ${row.status.toLowerCase()}. Deciding again overrides it and re-notifies the user.`}
        </AdminText>
      )}
    </DetailOverlay>
  );
}
