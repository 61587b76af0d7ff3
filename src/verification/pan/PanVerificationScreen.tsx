/*
 * Runs the PAN verification from loading the current record to sending a new request. The record's
 * status decides between the form and the status card, and a rejected request shows both. Entries
 * live here and are edited through `PanForm`; a successful submission clears them and reloads the
 * record, which then decides anew what is shown. Load errors and submission errors share one place
 * for their message.
 */
import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Text } from '@/design/basics/Text';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { deedError } from '@/design/language/deedFailure';
import { friendlyError, isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/verification';
import { useAccessibility } from '@/design/theme/accessibility';
import { orThrow } from '@/lib/api/result';
import { getMyPanStatus, submitPanVerification } from '@/lib/api/verification/panVerification';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useAuth } from '@/state/AuthProvider';
import { deviceMeta } from '../kit/deviceMeta';
import { SubmitButton } from '../kit/formParts';
import { StatusText } from '../kit/StatusCard';
import { NO_ENTRIES, nextStepHint, type PanEntries, PanForm } from './PanForm';
import { PanStatusCard } from './PanStatusCard';

export function PanVerificationScreen() {
  const t = useText();
  const { lang } = useLanguage();
  const { isEasy } = useAccessibility();
  // `orThrow` turns an unsuccessful result into an exception, so it arrives as `record.error` like
  // a failed request.
  const record = useItem(useAuth().user?.id, async () => orThrow(await getMyPanStatus()));
  useReloadOnArrival(record);
  const [entries, setEntries] = useFormState('entries', NO_ENTRIES);
  const [failure, setFailure] = useState('');
  // A missing record counts as NONE, so the form also shows when loading failed for a reason other
  // than the connection. That one case is caught further down, before anything is drawn.
  const hasForm = ['NONE', 'REJECTED'].includes(record.item?.status ?? 'NONE');
  // Guards typed text and photos while the form is shown. An accepted declaration alone is not
  // worth a warning.
  useUnsavedGuard(hasForm && Boolean(entries.pan || entries.card || entries.selfie), { lang, kind: 'changes' });

  function change(changed: Partial<PanEntries>) {
    // Merges into the latest entries, so a photo that arrives late does not overwrite text typed
    // in the meantime.
    setEntries((before) => ({ ...before, ...changed }));
    // A new photo removes the old submission error; typing in the number or ticking the
    // declaration leaves it in view.
    if (changed.card || changed.selfie) setFailure('');
  }

  const submit = useAction(
    async () => {
      // Clears the last error first, so that it does not stand beside a new attempt.
      setFailure('');
      try {
        await submitPanVerification({
          panNumber: entries.pan,
          panPhotoUri: entries.card?.uri,
          panPhotoType: entries.card?.mimeType,
          selfieUri: entries.selfie?.uri,
          selfieType: entries.selfie?.mimeType,
          consent: entries.accepted,
          deviceMeta: deviceMeta(),
        });
      } catch (error) {
        // Kept in state and shown beside the button, then thrown again so that the action ends as
        // failed and the lines after the `try` do not run.
        setFailure(deedError(error, lang, t('errx_submit')));
        throw error;
      }
      // Emptied only after success, so a failed attempt keeps what was entered. It also lifts the
      // unsaved-changes guard.
      setEntries(NO_ENTRIES);
      // Awaited before the alert, so the status behind it has already been asked for again.
      await record.reload();
      showAlert(t('x_pan_verification_pan_submitted'), t('x_pan_verification_your_city_s_moderators_will'));
    },
    { inline: true },
  );

  // Waits for the first answer, because without a record `hasForm` is true and the form would
  // flash up for someone whose request is pending.
  if (record.status === 'loading')
    return (
      <Screen header={<AppHeader />} scroll={false}>
        <DetailSkeleton hero={false} sections={2} />
      </Screen>
    );

  // A request may be under review: an empty form would ask for it once more.
  if (record.status === 'failed' && isOffline(record.error))
    return (
      <Screen header={<AppHeader />} title={t('x_pan_verification_pan_verification')}>
        <LoadState status="failed" error={record.error} onRetry={record.reload} />
      </Screen>
    );

  // One value does two jobs: no hint makes the button ready, and a hint is the reason shown for
  // why it is not.
  const hint = nextStepHint(entries);
  // Where only the answer got lost, the request waits above, and the failure is no longer true.
  const problem = (hasForm && failure) || (record.error ? friendlyError(record.error, lang, t('errx_pan_load')) : '');
  // Placed once: inside `ending` when there is a form, otherwise under the status card.
  const problemText = problem ? (
    <Text role="alert" size="meta" weight={700} leading={1.4} tone="danger">
      {problem}
    </Text>
  ) : null;
  // False without a form, so pending and approved requests get no submit button.
  const ending = hasForm && (
    <Stack grow gap="sm">
      {/* Beside the button: at the form's end it could be out of sight. */}
      {problemText}
      <SubmitButton
        icon="shield-checkmark"
        label={t('x_verify_account_submit_for_verification')}
        ready={!hint}
        blocker={hint && t(hint)}
        busy={submit.busy}
        onPress={() => submit.run()}
      />
    </Stack>
  );
  // `ending` goes into the footer or, in easy mode, to the end of the scrolled content, never
  // both. The status card comes before the form, so after a rejection the reviewer's note is read
  // first.
  return (
    <Screen
      header={<AppHeader />}
      title={t('x_pan_verification_pan_verification')}
      // Between easy mode's tall bars a third one would leave the form half the screen.
      footer={!isEasy && ending}
    >
      <Card row align="flex-start">
        <IconTile name="cash" />
        <Stack grow gap={3}>
          <Text weight={800}>{t('x_pan_verification_one_time_step_before_your')}</Text>
          <StatusText>{t('x_pan_verification_indian_tax_rules_require_a')}</StatusText>
        </Stack>
      </Card>
      {record.item && <PanStatusCard record={record.item} refreshing={record.refreshing} onRefresh={record.refresh} />}
      {hasForm ? <PanForm entries={entries} onChange={change} disabled={submit.busy} /> : problemText}
      {isEasy && ending}
    </Screen>
  );
}
