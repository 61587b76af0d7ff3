/*
 * Shows one campaign's cities and participants, and offers the actions its status allows.
 * Publishing, settling and cancelling share one path: ask for confirmation, send through the
 * parent's write, then call onDone. Penalties go through the separate fine object but follow the
 * same pattern. The status from the campaign row controls the buttons, while the figures come from
 * a detail report fetched here.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  adminCancelTaskCampaign,
  adminPublishTaskCampaign,
  adminSettleTaskCampaign,
  adminTaskCampaignDetail,
} from '@/lib/api/admin/taskCampaigns';
import type { AdminCampaignRow } from '@/lib/api/moderation/campaignRecords';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { Hairline } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { budgetForRow, fmtAmt, handleOf } from './taskFormats';
import { Buttons, ProgressBar } from './taskWidgets';
import type { Fine } from './useFine';
import type { ListWrite } from './useListWrite';

/**
 * One constant feeds the dialog's message, its button and the request, so what the admin confirms
 * is the amount that is sent.
 */
const QUICK_PENALTY = 50;

/**
 * write and fine belong to the parent, so their busy state can outlast this component. onDone is
 * called after an action has succeeded.
 */
type Props = { campaign: AdminCampaignRow; write: ListWrite; fine: Fine; onDone(): void };

/** Who takes part in a campaign, and what an admin can do with it now. */
export function CampaignDetail({ campaign, write, fine, onDone }: Props) {
  const { id, status } = campaign;
  // The status is part of the key, so a campaign that goes from DRAFT to ACTIVE counts as a new
  // report instead of reusing the figures loaded before.
  const detail = useReport([id, status], () => adminTaskCampaignDetail(id));
  // Either kind of write blocks both. Otherwise an admin could press settle while a penalty that
  // should count towards it was still being sent.
  const busy = write.busy || fine.busy;
  const amount = (value: number) => fmtAmt(value, campaign.reward_currency);

  // The title doubles as the label of the confirming button. send is passed as a function so that
  // no request starts before the admin agrees.
  async function decide(title: string, message: string, send: () => Promise<unknown>) {
    // The look of the dialog hangs on the wording: "Cancel task" matches and is marked
    // destructive, while "Publish" and "Settle & pay" are not. Rewording the cancel title would
    // silently drop the mark.
    const isDestructive = title.startsWith('Cancel');
    if (!(await confirm({ title, message, yes: title, no: 'Back', isDestructive }))) return;
    // onDone is chained inside the write, so it runs only after send resolves. A rejection skips
    // it and reaches write.run.
    await write.run(() => send().then(onDone));
  }
  // A budget_amount of 0 or null falls back to the figure from budgetForRow. That figure is for
  // the message alone; the request carries just the campaign id.
  const publish = () =>
    decide(
      'Publish',
      `Escrow ${amount(campaign.budget_amount || budgetForRow(campaign))} will be locked from the admin NC wallet and the task opens for enrollment.`,
      () => adminPublishTaskCampaign(id).then(() => tell('Done')),
    );
  // The totals in the closing message come from the server's reply, not from the projections on
  // screen, so they show what was really paid and refunded.
  const settle = () =>
    decide(
      'Settle & pay',
      'Pays every participant proportionally to verified work (minus penalties) and refunds leftover escrow. Cannot be undone.',
      async () => {
        const { participants, total_paid, refunded } = await adminSettleTaskCampaign(id, 'Admin settlement');
        tell('Settled', `${participants} participants · paid ${amount(total_paid)} · refunded ${amount(refunded)}`);
      },
    );
  const cancel = () =>
    decide('Cancel task', 'Voids pending entries and refunds escrow.', () =>
      adminCancelTaskCampaign(id, 'Admin cancelled').then(() => tell('Done')),
    );

  async function penalize(userId: string) {
    const isSure = await confirm({
      title: 'Penalty',
      message: `It will be deducted at settlement. For other penalties use the tool under Mods. (Quick action: ${QUICK_PENALTY} NC — 'Admin penalty')`,
      yes: `Apply ${QUICK_PENALTY} NC`,
      no: 'Back',
      isDestructive: true,
    });
    // The || stops at the first failure: without confirmation fine.run is not called, and if it
    // yields a falsy result, neither the message nor onDone follows.
    if (!isSure || !(await fine.run({ userId, amount: QUICK_PENALTY, reason: 'Admin penalty', campaignId: id })))
      return;
    tell('Penalty recorded');
    onDone();
  }

  // The city summary needs at least two cities, as one would repeat the participants' totals. Each
  // person's last figure is the payout once the status is SETTLED and a projection before that.
  // Penalty icons appear only while ACTIVE. DRAFT offers publish and cancel, ACTIVE offers settle
  // and cancel, and other statuses have no buttons.
  return (
    <Loaded of={detail}>
      {({ city_rollup, participants }) => (
        <>
          <Hairline />
          {city_rollup.length > 1 && (
            <Stack gap={S.xs}>
              <AdminText look="bodyStrong">By city</AdminText>
              {city_rollup.map((city) => (
                <AdminText key={city.city_id} look="meta">
                  {`${city.city_id || '?'}: ${city.verified} verified · ${city.pending} pending · ${city.participants} ppl · proj. ${amount(city.projected_payout)}`}
                </AdminText>
              ))}
            </Stack>
          )}
          <AdminText look="bodyStrong">Participants</AdminText>
          {participants.length === 0 && <AdminText look="meta">Nobody enrolled yet.</AdminText>}
          {participants.map((person) => (
            <Row key={person.enrollment_id} gap={S.md}>
              <Stack grow gap={S.xs}>
                <AdminText>{`${handleOf(person)} (${person.city_id || '?'})`}</AdminText>
                <ProgressBar done={person.verified} total={campaign.target_count} />
                <AdminText look="meta">
                  {dotted(
                    `${person.submitted} submitted`,
                    `${person.rejected} rejected`,
                    person.penalty > 0 && `penalty ${amount(person.penalty)}`,
                    status === 'SETTLED' ? `paid ${amount(person.payout)}` : `proj. ${amount(person.projected)}`,
                  )}
                </AdminText>
              </Stack>
              {status === 'ACTIVE' && (
                <IconButton
                  icon="remove-circle-outline"
                  tint={busy ? C.disabledText : C.badText}
                  accessibilityLabel={`Penalty for ${handleOf(person)}`}
                  onPress={busy ? undefined : () => penalize(person.user_id)}
                />
              )}
            </Row>
          ))}
          {(status === 'DRAFT' || status === 'ACTIVE') && (
            <Buttons
              busy={busy}
              buttons={[
                status === 'DRAFT'
                  ? { label: 'Publish & fund', kind: 'dark', onPress: publish }
                  : { label: 'Settle & pay', kind: 'dark', onPress: settle },
                { label: 'Cancel', kind: 'danger', onPress: cancel },
              ]}
            />
          )}
        </>
      )}
    </Loaded>
  );
}
