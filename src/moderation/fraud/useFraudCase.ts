/*
 * Loads one fraud case and carries out what staff do in it: propose an action, uphold one, or
 * resolve the case. Proposals and votes report their outcome, then reload the case and tell the
 * host. A successful resolution tells the host and closes instead.
 */
import { deedError, isUnsure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { modAlert } from '@/design/language/phrases';
import {
  type FraudActionType,
  fraudCaseDetail,
  proposeAction,
  resolveCase,
  voteAction,
} from '@/lib/api/moderation/fraudApi';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';

export type FraudCaseHost = { caseId: string; onClose(): void; onChanged?(): void };

/** One case, and what staff do in it: one thing at a time. */
export function useFraudCase({ caseId, onClose, onChanged }: FraudCaseHost) {
  const { lang } = useLanguage();
  const detail = useItem(caseId, async () => {
    // A refusal arrives as a reply, so it is thrown here to count as a failed load.
    const reply = await fraudCaseDetail(caseId);
    if (!reply.ok) throw new Error(reply.error);
    return reply;
  });
  const work = useAction((step: () => Promise<void>) => step());
  const tellFailure = (error?: string) => modAlert(isUnsure(error) ? '' : 'Error', deedError(error, lang, 'Failed'));

  // After a refusal too: it mostly means that somebody else has changed the case.
  async function readAgain() {
    // Reloads before telling the host. Callers await this inside `work.run`, so their step lasts
    // until the reload is over.
    await detail.reload();
    onChanged?.();
  }

  // `cpAmount` stays 0 for actions that deduct nothing. An accepted proposal is either applied at
  // once or recorded with its tally, such as "net 1/3".
  const propose = (targetUserId: string, actionType: FraudActionType, cpAmount = 0) =>
    work.run(async () => {
      const reply = await proposeAction({ caseId, targetUserId, actionType, cpAmount });
      if (!reply.ok) tellFailure(reply.error);
      else if (reply.executed) modAlert('Executed', 'Action applied.');
      else modAlert(`Recorded (net ${reply.net}/${reply.need})`, 'Awaiting moderator consensus.');
      await readAgain();
    });

  // A vote that is accepted without completing the consensus raises no alert; the reloaded case
  // follows it.
  const uphold = (actionId: string) =>
    work.run(async () => {
      const reply = await voteAction({ actionId });
      if (!reply.ok) tellFailure(reply.error);
      else if (reply.executed) modAlert('Executed', 'The action reached consensus and has been applied.');
      await readAgain();
    });

  async function resolve() {
    const reply = await resolveCase({ caseId, resolution: 'admin resolved' });
    // A refusal keeps the case open and reads it again, so only a success reaches `onClose`.
    if (!reply.ok) {
      tellFailure(reply.error);
      return readAgain();
    }
    modAlert('Case resolved', reply.status);
    onChanged?.();
    onClose();
  }
  // The question stays outside `work.run`; the work begins only when Resolve is pressed.
  const askToResolve = () =>
    modAlert('Resolve this case?', 'Unfreezes every member who is not banned and restores their listings.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Resolve', onPress: () => work.run(resolve) },
    ]);

  return { detail, busy: work.busy, propose, uphold, askToResolve };
}
