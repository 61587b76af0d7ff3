/*
 * Shows one moderator's latest submissions and penalties and lets an admin impose a fixed fine.
 * The record loads as a pair keyed by the user id. A fine goes from a button to an alert with two
 * amounts, then through the caller's fine helper, and on success back to the caller through
 * onFined.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminListModPenalties, adminListTaskSubmissions } from '@/lib/api/admin/taskCampaigns';
import type { ModScoreRow } from '@/lib/api/moderation/campaignRecords';
import { showAlert } from '@/platform/alert';
import { AdminText } from '../../kit/AdminText';
import { Hairline } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { dateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { colourOf, fmtDate, handleOf } from './taskFormats';
import { Buttons } from './taskWidgets';
import type { Fine } from './useFine';

/**
 * Both shown in the alert and sent with the fine, so the admin sees the very reason that is
 * submitted.
 */
const REASON = 'Admin penalty — conduct';
/**
 * The keys are the kind values sent with a fine, and they also appear in the alert's title.
 * Amounts run from mild to severe, because offerAmounts styles those after the first as
 * destructive.
 */
const KINDS = {
  NC: {
    amounts: [50, 200],
    label: (amount: number) => `${amount} NC`,
    effect: "NC debited from the moderator's wallet (shortfall recorded if balance was low).",
  },
  SALARY: {
    amounts: [500, 2000],
    // Formats the button text alone; the number sent is the one listed above, so 500 is shown as
    // ₹500 and passed on as 500.
    label: (rupees: number) => `₹${rupees}`,
    effect: 'Salary deduction recorded for payroll.',
  },
};

/** A moderator's recent work and penalties, and the two ways to fine them. */
export function ModeratorDetail({ person, fine, onFined }: { person: ModScoreRow; fine: Fine; onFined(): void }) {
  const userId = person.user_id;
  // Asks for up to 15 submissions and 20 penalties. The array order must match the [work,
  // penalties] destructuring below.
  const record = useReport([userId], () =>
    Promise.all([adminListTaskSubmissions({ userId, limit: 15 }), adminListModPenalties({ userId, limit: 20 })]),
  );

  function offerAmounts(kind: keyof typeof KINDS) {
    const { amounts, label, effect } = KINDS[kind];
    async function apply(amount: number) {
      // A falsy result from fine.run ends here: no success message appears and onFined is not
      // called, so the detail stays open for another try.
      if (!(await fine.run({ userId, kind, amount, reason: REASON }))) return;
      tell('Penalty applied', effect);
      onFined();
    }
    // For NC this offers Back, then 50 in the default style and 200 as destructive. Back has no
    // handler, so choosing it sends nothing.
    showAlert(`${kind} penalty for ${handleOf(person)}`, `Pick an amount (reason: '${REASON}'):`, [
      { text: 'Back', style: 'cancel' },
      ...amounts.map((amount, place) => ({
        text: label(amount),
        style: place > 0 ? ('destructive' as const) : ('default' as const),
        // `void` marks the promise as deliberately not awaited, since the alert's handler is not
        // meant to return one.
        onPress: () => void apply(amount),
      })),
    ]);
  }

  // The penalty buttons sit outside Loaded, so they do not depend on the record having arrived.
  // fine.busy comes from the caller and covers both kinds.
  return (
    <>
      <Hairline />
      <Loaded of={record}>
        {([work, penalties]) => (
          <Stack gap={S.sm}>
            <AdminText look="bodyStrong">Recent task work</AdminText>
            {work.length === 0 && <AdminText look="meta">No submissions yet.</AdminText>}
            {work.map((entry) => (
              <Row key={entry.id} gap={S.sm}>
                <AdminText look="meta" weight={700} color={colourOf(entry.status)}>
                  {entry.status}
                </AdminText>
                <AdminText grow numberOfLines={1}>
                  {entry.entry_title || entry.note || entry.campaign_title}
                </AdminText>
                <AdminText look="meta">{dateLabel(entry.created_at)}</AdminText>
              </Row>
            ))}
            <AdminText look="bodyStrong">Penalty history</AdminText>
            {penalties.length === 0 && <AdminText look="meta">Clean record.</AdminText>}
            {penalties.map(({ id, kind, amount, reason, status, created_at }) => (
              <AdminText key={id} look="meta">
                {`• ${kind} ${amount} — ${reason} (${status === 'REVERSED' ? 'reversed' : fmtDate(created_at)})`}
              </AdminText>
            ))}
          </Stack>
        )}
      </Loaded>
      <Buttons
        busy={fine.busy}
        buttons={[
          { label: 'NC penalty', kind: 'danger', onPress: () => offerAmounts('NC') },
          { label: 'Salary penalty', onPress: () => offerAmounts('SALARY') },
        ]}
      />
    </>
  );
}
