import { useState } from 'react';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { ask } from '@/design/overlays/ask';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { MAX_MESSAGE_LENGTH } from '@/lib/api/chat/chatService';
import { v2SetApplicationStatus } from '@/lib/api/jobs/employerInbox';
import { v2UpdateJobCardStatus, v3RepostCard } from '@/lib/api/jobs/posting';
import type { ApplicantCardView } from '@/lib/api/jobs/workerCards';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { hiredOf } from '../../detail/cardFacts';
import { GhostButton, PrimaryButton } from '../../kit/jobsKit';
import { type Decision, isFinal } from '../applicantStatus';

const WORDS = {
  shortlisted: { title: 'acx_shortlist', message: 'acx_hi_we_ve_shortlisted_your' },
  hired: { title: 'acx_hire', message: 'acx_congratulations_we_d_like_to' },
  rejected: { title: 'acx_decline', message: 'acx_thanks_for_applying_we_re' },
} as const;

type Props = {
  applicationId: string;
  card: ApplicantCardView;
  decision: Decision;
  onClose(): void;
  onChanged(): Promise<unknown>;
};

/** Confirms a decision, with the message that tells the worker of it. */
export function DecisionSheet({
  applicationId,
  card: { worker, job, application },
  decision,
  onClose,
  onChanged,
}: Props) {
  const t = useText();
  const [message, setMessage] = useState(t(WORDS[decision].message));
  const force = isFinal(application.status);
  // "Keep it live" looks for one more.
  const answerFull = useAction(async (closes: boolean) => {
    await (closes ? v2UpdateJobCardStatus(job.id, 'filled') : v3RepostCard(job.id));
    await onChanged();
  });

  const confirm = useAction(
    async () => {
      const options = { message: message.trim() || null, force };
      const first = await v2SetApplicationStatus(applicationId, decision, options);
      const { card_full, hired_count, openings } = first.ok
        ? first
        : orThrow(await v2SetApplicationStatus(applicationId, decision, { ...options, force: true }));
      await onChanged();
      onClose();
      if (!card_full) return;
      const question = {
        title: t('acx_all_positions_filled'),
        message: t('acsx_you_ve_hired_of_keep', hiredOf({ hired_count, openings })),
      };
      const answers = { yes: t('acx_close_listing'), no: t('acx_keep_it_live'), isDestructive: true };
      await answerFull.run(await ask({ ...question, ...answers }));
    },
    { title: t('acx_could_not_update') },
  );

  return (
    <Sheet
      visible
      title={`${t(WORDS[decision].title)} · ${worker.name || t('acx_them')}`}
      busy={confirm.busy}
      onClose={onClose}
      footer={
        <Row gap="md" align="stretch">
          <GhostButton label={t('cancel')} disabled={confirm.busy} onPress={onClose} />
          <PrimaryButton
            variant="hire"
            label={t('acx_confirm_send')}
            loading={confirm.busy}
            onPress={confirm.run}
            style={{ flex: 1 }}
          />
        </Row>
      }
    >
      <Stack gap="md">
        {force && !confirm.busy && <InfoNote tone="warn" text={t('acx_this_changes_a_final_decision')} />}
        <Field
          {...NO_AUTOFILL}
          multiline
          label={t('acx_this_message_a_notification_goes')}
          placeholder={t('acx_write_a_message')}
          maxLength={MAX_MESSAGE_LENGTH}
          value={message}
          onChangeText={setMessage}
          inputStyle={{ minHeight: 110 }}
        />
      </Stack>
    </Sheet>
  );
}
