/*
 * Gets the secret for one handover of a request, turns it into a code generator and shows the
 * running code. The dialog has three faces: the code once it has loaded, an error with a retry, or
 * a spinner. The stage picks both the secret and the wording, though the wording makes one
 * exception for services. The button at the bottom closes the dialog in all three.
 */
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import type { HandoverStage, RentalRequest } from '@/lib/api/rentals/records';
import { clearCachedSecret, ensureHandoffSecret } from '@/lib/handover/totp';
import { totpFromSecret } from '@/lib/handover/totpFromSecret';
import { useItem } from '@/lib/loading/useItem';
import { LiveCode } from '@/shared/deals/LiveCode';
import { isService } from '../manage/requestFacts';
import { HandoverHeading } from './HandoverHeading';

type Props = { request: RentalRequest; stage: HandoverStage; onClose: () => void };

/** The code that the renter shows at a handover. */
export function HandoffCodeView({ request, stage, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const requestId = request.id;
  // A service has nothing to pick up, so its pickup is worded as a start: the title key becomes
  // handoff_start_title. This changes words only, and the secret is still requested for 'pickup'.
  const moment = stage === 'pickup' && isService(request) ? 'start' : stage;
  const title = t(`handoff_${moment}_title`);
  // Both parts belong in the key, as pickup and return of the same request each have a secret of
  // their own to ask for.
  const code = useItem([requestId, stage], async () => {
    const secret = await ensureHandoffSecret(requestId, stage);
    // LiveCode receives these two fields as props, so their names have to match what it expects.
    return { generator: totpFromSecret(secret), periodSeconds: secret.period_seconds };
  });

  // The loaded code is checked before the status, so a code that is there stays on screen even if
  // the status says failed. The retry clears the stored secret first and reloads only when that is
  // done; otherwise the reload could pick up the same stored secret again.
  return (
    <SafeModal visible label={title} showCloseButton={false} onClose={onClose}>
      <Stack gap="md" padY="md">
        {code.item ? (
          <>
            <HandoverHeading
              icon="key"
              title={title}
              body={t(moment === 'pickup' ? 'handoff_show_cta' : `handoff_show_${moment}_cta`)}
            />
            <LiveCode {...code.item} />
            <Pill
              tone="success"
              icon="cloud-offline-outline"
              label={t('handoff_offline_hint')}
              style={{ alignSelf: 'center' }}
            />
          </>
        ) : code.status === 'failed' ? (
          <>
            <HandoverHeading
              icon="alert-circle"
              title={t('x_handoff_code_view_couldn_t_issue_handoff_code')}
              body={friendlyError(code.error, lang)}
            />
            <Button
              icon="refresh"
              label={t('x_handoff_code_view_clear_cache_retry')}
              onPress={() => clearCachedSecret(requestId, stage).then(code.reload)}
            />
          </>
        ) : (
          <Stack center gap="md" pad="xxl">
            <ActivityIndicator aria-hidden color={COLOR.brand} />
            <Text tone="muted">{t('x_handoff_code_view_generating_secure_handoff_code')}</Text>
          </Stack>
        )}
        <Button look={code.item ? 'filled' : 'text'} label={t(code.item ? 'done' : 'close')} onPress={onClose} />
      </Stack>
    </SafeModal>
  );
}
