/*
 * Draws the last step of the sign-up, which has two pages: one to set a password and one to enter
 * the code sent by email. `codeSent` in the record decides which is shown. Both work on the one
 * `form` from `useSecure`, which holds what was typed, the messages, the busy state and the
 * countdown for sending again. The pages themselves keep no state and only pass on input and
 * presses.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Banner, GhostButton, PrimaryButton, StepHeading } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR } from '@/design/theme/theme';
import { AddressRow } from '../fields/AddressRow';
import { CodeField } from '../fields/CodeField';
import { PasswordChecklist } from '../fields/PasswordChecklist';
import { PasswordField } from '../fields/PasswordField';
import { IDENTITY } from './onboardingTexts';
import type { StepProps } from './signupRecord';
import { type Secure, useSecure } from './useSecure';

/**
 * The hook is called here, above the choice of page, so its state outlives the switch between
 * them. Called inside each page, it would start afresh whenever `codeSent` changes.
 */
export function StepSecureScreen(props: StepProps) {
  const form = useSecure(props);
  return props.state.codeSent ? <CodePage form={form} /> : <PasswordPage form={form} />;
}

function PasswordPage({ form }: { form: Secure }) {
  // An address that is already verified needs no code, so `emailVerified` changes the heading, the
  // caption and the button, which then saves and finishes instead of sending a code.
  const { t, busy, emailVerified } = form;
  const { lang } = useLanguage();
  // The keyboard's return key and the button share `leavePassword`, so both take the same path.
  // `fieldErr` belongs to the password and stands at its field, while `err` goes into the banner.
  // If the username was taken in the meantime, an extra button leads to choosing another.
  return (
    <Stack>
      <StepHeading
        title={t(emailVerified ? 'verifiedTitle' : 'setupTitle')}
        subtitle={t(emailVerified ? 'verifiedSub' : 'setupSub')}
      />
      {!emailVerified && form.resuming && <Banner type="info" text={t('resuming')} />}
      <AddressRow
        caption={emailVerified ? IDENTITY.email[lang] : t('emailRow')}
        address={form.email}
        done={emailVerified}
      />
      <PasswordField
        isNew
        label={t('password')}
        required
        placeholder={t('passwordPh')}
        value={form.password}
        onChangeText={form.editPassword}
        onSubmitEditing={form.leavePassword}
        editable={!busy}
        error={form.fieldErr}
      />
      <PasswordChecklist password={form.password} lang={lang} />
      <Banner type="err" text={form.err} />
      <PrimaryButton
        label={t(emailVerified ? 'saveFinish' : 'sendCode')}
        iconRight="arrow-forward"
        busy={busy}
        onPress={form.leavePassword}
        style={styles.action}
      />
      {form.handleTaken && <GhostButton label={t('pickHandle')} onPress={form.pickHandle} />}
      <Row gap={6} align="flex-start" style={styles.note}>
        <Icon name="information-circle-outline" size={16} />
        <Text grow size="meta" leading={1.4} tone="body">
          {t('phoneLater')}
        </Text>
      </Row>
    </Stack>
  );
}

/**
 * Entering the code, sending it again and changing the address are the three ways on from here.
 * The field is locked while a request runs, so the code can't change under it.
 */
function CodePage({ form }: { form: Secure }) {
  const { t, busy, resendIn } = form;
  const { font } = useAccessibility();
  // `resendIn` counts seconds. At 25 the button is disabled and its label contains 25; at 0 it can
  // be pressed and offers to send again, unless something else is busy.
  const mayResend = resendIn === 0;
  // The digits follow the font size up to a limit: an h2 of 24 gives 26.4, rounded to 26, while
  // one of 32 gives 35 and is held at 32. `LARGEST_DIGITS` is declared further down, which works
  // because it is read only when the page is drawn.
  return (
    <Stack>
      <StepHeading title={t('verifyTitle')} />
      <AddressRow caption={t('verifySubA')} address={form.email} done />
      <Banner type="info" text={t('verifyHint')} />
      <CodeField
        label={t('codeLabel')}
        placeholder={t('codePh')}
        value={form.otp}
        onChangeText={form.editCode}
        onSubmitEditing={form.verify}
        editable={!busy}
        error={form.fieldErr}
        inputStyle={[styles.code, { fontSize: Math.min(Math.round(font.h2 * 1.1), LARGEST_DIGITS) }]}
      />
      <Banner type="err" text={form.err} />
      <PrimaryButton label={t('finish')} icon="checkmark" busy={busy} onPress={form.verify} style={styles.action} />
      <Button
        look="text"
        size="large"
        color={mayResend ? COLOR.brandDark : COLOR.ink}
        label={mayResend ? t('resend') : t('resendIn').replace('{s}', String(resendIn))}
        disabled={busy || !mayResend}
        onPress={form.resend}
      />
      <Button
        look="text"
        color={COLOR.muted}
        label={t('wrongEmail')}
        text={{ weight: 600 }}
        onPress={form.changeEmail}
      />
    </Stack>
  );
}

/** Eight larger ones would not fit beside each other on a small phone. */
const LARGEST_DIGITS = 32;

/**
 * The wide letter spacing of `code` sets the digits apart and adds to the width of the line, so it
 * has to be weighed together with `LARGEST_DIGITS`.
 */
const styles = StyleSheet.create({
  code: { fontWeight: '700', letterSpacing: 8, textAlign: 'center' },
  action: { marginTop: 20 },
  note: { marginTop: 18 },
});
