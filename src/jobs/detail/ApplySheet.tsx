import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { hasMetaCoverage } from '@/constants/jobs/workerMetaCategories';
import { Field } from '@/design/basics/Field';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { ask } from '@/design/overlays/ask';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { v2ApplyToCard } from '@/lib/api/jobs/applications';
import { v3GetMyTraits } from '@/lib/api/jobs/workerTraits';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { GhostButton, PrimaryButton, S, T } from '../kit/jobsKit';
import { useMine } from '../kit/useMine';
import type { JobPage } from './useJobPage';

type Props = { visible: boolean; page: JobPage; onOpen: () => void; onClose: () => void; onSent: () => void };

export function ApplySheet({ visible, page: { card, reload }, onOpen, onClose, onSent }: Props) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { trackEngage } = useInterestTracker('jobs');
  const [note, setNote] = useState('');
  const { item: mine, status } = useMine(async () => (visible ? v3GetMyTraits() : null), visible);
  const group = card.category_group;
  const setUp = () =>
    navigate('WorkerProfileCreate', {
      returnTo: 'JobCardDetail',
      returnParams: { jobId: card.id, cardId: card.id },
      hintGroup: group,
      role: card.role,
    });

  async function refused(error: Error & { code?: string }) {
    if (error.code === 'no_worker_profile') {
      onClose();
      const question = { title: t('jcd_need_profile'), message: t('jcd_need_profile_body'), yes: t('jcd_start_setup') };
      if (!(await ask(question))) return;
      setUp();
      // Whoever comes back has an application to send.
      return onOpen();
    }
    if (!/already applied/i.test(error.message)) throw error;
    onClose();
    showAlert('', t('jcd_already_applied'));
  }

  function sent() {
    trackEngage(group, card.role);
    setNote('');
    onSent();
    onClose();
    showAlert('', t('jcd_app_sent'));
  }

  const send = useAction(
    () => v2ApplyToCard(card.id, mine?.profile?.id, note.trim()).then(sent, refused).then(reload),
    { failed: t('jcd_failed') },
  );

  function submit() {
    if (!mine?.profile || hasMetaCoverage(mine.traits, group, card.role)) return send.run();
    const buttons = [
      { text: t('jcd_skip_apply'), onPress: () => void send.run() },
      { text: t('jcd_add_details'), onPress: setUp },
    ];
    showAlert(t('jcd_add_detail_q'), t('jcd_add_detail_body'), buttons, { cancelable: true });
  }

  return (
    <Sheet
      // It steps aside while the worker card is being filled in.
      visible={useIsFocused() && visible}
      busy={send.busy}
      title={t('jcd_apply_title')}
      onClose={onClose}
      footer={
        <Row gap={S.sm} align="stretch">
          <GhostButton label={t('cancel')} disabled={send.busy} onPress={onClose} />
          <PrimaryButton
            icon="paper-plane"
            label={t('jcd_submit')}
            // Sent sooner, it would pass by the question for details.
            loading={send.busy || status === 'loading'}
            onPress={submit}
            style={{ flex: 1 }}
          />
        </Row>
      }
    >
      <Stack gap={S.md}>
        <Text {...T.body} leading={1.5}>
          {t('jcd_apply_hint')}
        </Text>
        <Field
          multiline
          placeholder={t('jcd_cover_ph')}
          maxLength={300}
          inputStyle={{ minHeight: 96 }}
          value={note}
          onChangeText={setNote}
        />
      </Stack>
    </Sheet>
  );
}
