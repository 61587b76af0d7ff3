/*
 * Shows one kind of document that is to be verified through DigiLocker, and records that the
 * person wants it. The route's `docType` picks the label and icon, and goes with both backend
 * calls: the one that lists earlier attempts and the one that starts a new one. Pressing the first
 * button saves an attempt, reloads the list below and then says that the integration is still to
 * come; no document is fetched here.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Screen } from '@/design/basics/Screen';
import { Spinner } from '@/design/basics/Spinner';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { findText } from '@/design/language/text';
import { type TextKey, useText } from '@/design/texts/verification';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type KycAttempt, listMyKycAttempts, startKycAttempt } from '@/lib/api/verification/kycAttempts';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useMyProfile } from '@/state/useMyProfile';

type Document = { label: TextKey; icon: Glyph };
const AADHAAR: Document = { label: 'vdlsx_doc_aadhaar', icon: 'id-card' };
/**
 * By the `docType` of the route. `address` and `address_proof` look the same on screen, but their
 * attempts are listed and started under their own names.
 */
const OTHER_DOCUMENTS = new Map<string, Document>([
  ['pan', { label: 'vdlsx_doc_pan', icon: 'card' }],
  ['dl', { label: 'vdlsx_doc_dl', icon: 'car' }],
  ['address', { label: 'vdlsx_doc_address', icon: 'home' }],
  ['address_proof', { label: 'vdlsx_doc_address', icon: 'home' }],
  ['rc', { label: 'vdlsx_doc_rc', icon: 'document-text' }],
  ['passport', { label: 'vdlsx_doc_passport', icon: 'globe' }],
  ['voter_id', { label: 'vdlsx_doc_voter_id', icon: 'person' }],
]);

export function VerifyDigiLockerScreen() {
  const t = useText();
  const navigation = useNavigation();
  const { docType = 'aadhaar' } = useRoute<RouteProp<RootRoutes, 'VerifyDigiLocker'>>().params ?? {};
  // No `docType` means `aadhaar`, which isn't in the map and so gets its label and icon from this
  // fallback, as does a type that isn't listed. Only the looks fall back: the backend is still
  // given `docType` as it came.
  const document = OTHER_DOCUMENTS.get(docType) ?? AADHAAR;
  const label = t(document.label);
  // A profile that isn't known yet counts as level 0, so the photo button is there until a level
  // of 2 or more arrives and hides it.
  const isIdentified = (useMyProfile()?.verification_level ?? 0) >= 2;
  const attempts = useItem(docType, () => listMyKycAttempts({ docType, limit: 5 }));

  const ask = useAction(
    async () => {
      // The order matters: the list is reloaded after the attempt is saved, so that it can include
      // it, and the message comes last. If saving fails, the error leaves this function at once
      // and nobody is told that the request was recorded.
      await startKycAttempt({ docType, meta: { entry: 'profile_chip' } });
      await attempts.reload();
      showAlert(t('vdlsx_request_recorded'), t('vdlsx_our_digilocker_integration_goes_live'), [
        { text: t('vdlsx_got_it') },
      ]);
    },
    { title: t('vdlsx_error'), failed: t('vdlsx_please_try_again') },
  );

  // The list has three looks: a spinner while loading, a row for each attempt, or one line of
  // text. That line stands for an empty list as well as for no list at all.
  return (
    <Screen header={<AppHeader />} title={t('vdlsx_verify', { label })}>
      <Card center pad="xl">
        <IconTile name={document.icon} size={60} />
        <Text size="title" weight={900} align="center">
          {t('vdlsx_verify_via_digilocker', { label })}
        </Text>
        <Text size="meta" leading={1.5} tone="body" align="center">
          {t('vdlsx_digilocker_is_the_government_of')}
        </Text>
      </Card>
      <Card row radius={RADIUS.sm} background={COLOR.warnTint} border={COLOR.brandBorder}>
        <Icon name="time" tone="warn" />
        <Text grow size="meta" weight={700} tone="warn">
          {t('vdlsx_digilocker_integration_is_launching_soon')}
        </Text>
      </Card>
      <Button
        size="large"
        icon="shield-checkmark"
        label={t('vdlsx_notify_me_when_ready')}
        busy={ask.busy}
        onPress={() => ask.run()}
      />
      {!isIdentified && (
        <Button
          size="large"
          look="outlined"
          icon="camera"
          label={t('vdlsx_verify_with_photo')}
          onPress={() => navigation.navigate('VerifyAccount')}
        />
      )}
      <Text heading weight={800}>
        {t('vdlsx_your_recent_attempts')}
      </Text>
      {attempts.status === 'loading' ? (
        <Spinner />
      ) : attempts.item?.length ? (
        attempts.item.map((attempt) => <AttemptRow key={attempt.id} attempt={attempt} />)
      ) : (
        <Text tone="muted">{t('vdlsx_no_attempts_yet')}</Text>
      )}
    </Screen>
  );
}

/**
 * Only `succeeded` gets the check mark; any other status has the clock, even one that is final. A
 * status without a text of its own is shown in capitals, so `on_hold` would read `ON_HOLD`.
 */
function AttemptRow({ attempt }: { attempt: KycAttempt }) {
  const { lang } = useLanguage();
  const hasSucceeded = attempt.status === 'succeeded';
  return (
    <Card row radius={RADIUS.sm}>
      <Icon name={hasSucceeded ? 'checkmark-circle' : 'time'} tone={hasSucceeded ? 'success' : 'body'} />
      <Text size="meta" weight={800}>
        {findText(`vdlsx_status_${attempt.status}`, lang) ?? attempt.status.toUpperCase()}
      </Text>
      <Text grow size="meta" tone="muted" align="right">
        {formatDate(attempt.created_at, lang, 'dayTime')}
      </Text>
    </Card>
  );
}
