/*
 * Offers staff one button whose words and request depend on their role. A press only asks for
 * confirmation; confirming runs `report`, which calls `investigate` for an admin and `uphold` for
 * a moderator. Either one hands a refused reply back to `useAction`, or shows its own alert and
 * returns nothing.
 */
import { Button } from '@/design/basics/Button';
import { Stack } from '@/design/basics/Stack';
import { useText } from '@/design/texts/staff';
import { COLOR } from '@/design/theme/theme';
import { modUpholdReport, openInvestigation } from '@/lib/api/moderation/fraudApi';
import type { ReviewModule } from '@/lib/api/moderation/reviewQueue';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { INVESTIGATION } from './investigation';

/**
 * `label` is a key that `t` looks up at render, while the other texts go to the alert as written.
 */
const FOR_ADMIN = {
  label: 'x2_report_fraud_butto_open_fraud_investigation',
  ...INVESTIGATION,
} as const;
const FOR_MODERATOR = {
  label: 'x2_report_fraud_butto_flag_as_fraud_ring_uphold',
  title: 'Flag this as a fraud ring?',
  message: 'Your uphold counts toward the 3-moderator threshold that opens an automatic fraud investigation.',
  confirm: 'Uphold',
} as const;

type Props = { module: ReviewModule; contentId: string; isAdmin?: boolean; isModerator?: boolean };

/** For staff alone: an admin opens a fraud case on the listing, a moderator votes for one. */
export function ReportFraudButton({ module, contentId, isAdmin, isModerator }: Props) {
  const t = useText();

  async function investigate() {
    const reply = await openInvestigation({ module, contentId, reason: 'admin flag' });
    // Returning before the alert keeps a refused request from being announced as an opened case.
    if (!reply.ok) return reply;
    showAlert(
      t('x_report_fraud_butto_investigation_opened'),
      `${reply.frozen} account(s) frozen, ${reply.listings_pulled} listing(s) pulled for review.`,
    );
  }

  async function uphold() {
    const reply = await modUpholdReport({ module, contentId, reason: 'mod uphold' });
    if (!reply.ok) return reply;
    // With `consensus` this vote completed the count; otherwise the alert gives the tally so far,
    // such as `1/3`.
    if (reply.consensus)
      showAlert(t('x_report_fraud_butto_consensus_reached'), t('x_report_fraud_butto_your_uphold_completed_the_3'));
    else
      showAlert(
        t('x_report_fraud_butto_recorded'),
        `Uphold recorded (${reply.upholds}/3). A case opens automatically at 3 moderator upholds.`,
      );
  }

  // `isAdmin` wins when both flags are set, here and in the choice of wording below. The two must
  // stay in step, or the question would describe a different action from the one that is sent.
  const report = useAction(async () => (isAdmin ? investigate() : uphold()), { failed: t('errx_submit') });
  // Stands after the hooks, because React needs the same hooks to run on every render, whatever
  // the role.
  if (!isAdmin && !isModerator) return null;

  const { label, title, message, confirm } = isAdmin ? FOR_ADMIN : FOR_MODERATOR;
  const ask = () =>
    showAlert(title, message, [
      { text: t('cancel'), style: 'cancel' },
      { text: confirm, style: 'destructive', onPress: () => report.run() },
    ]);
  return (
    <Stack padX={16} padY={8}>
      <Button
        look="outlined"
        color={COLOR.danger}
        background={COLOR.dangerTint}
        icon="shield-half"
        label={t(label)}
        busy={report.busy}
        onPress={ask}
      />
    </Stack>
  );
}
