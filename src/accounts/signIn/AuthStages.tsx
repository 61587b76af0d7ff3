/*
 * Draws the stages of signing in: address, password, new user, choice, reset and code. The stages
 * hold no form state; values, messages and flags come from `form`, and presses go back to it.
 * `form.go` names the next stage and can carry a patch for the fields that must start afresh
 * there. Errors about a field appear at the field, the others in a banner.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Banner, Field, GhostButton, PrimaryButton, SecondaryButton, StepHeading } from '@/design/forms/onboardingUi';
import type { Glyph } from '@/design/theme/icons';
import { useFontSize } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { AddressRow } from '../fields/AddressRow';
import { CodeField } from '../fields/CodeField';
import { OrDivider } from '../fields/OrDivider';
import { PasswordField } from '../fields/PasswordField';
import type { SignIn } from './useSignIn';

type Props = { form: SignIn };

/**
 * `lookingUp` and `busy` are kept apart: a lookup shows progress on the main button, while other
 * work, such as the Google sign-in, only disables it. The Google button is disabled by either, so
 * the two ways in can't be started side by side.
 */
export function EmailStage({ form }: Props) {
  const { t, busy, lookingUp } = form;
  return (
    <Stack>
      <StepHeading title={t('heroTitle')} subtitle={t('heroSub')} />
      <EmailField form={form} onChangeText={form.editEmail} returnKeyType="next" onSubmitEditing={form.lookUp} />
      <Banner type="err" text={form.err} />
      <PrimaryButton
        label={t(lookingUp ? 'checking' : 'continue')}
        iconRight="arrow-forward"
        busy={lookingUp}
        disabled={busy}
        onPress={form.lookUp}
        style={styles.action}
      />
      <OrDivider label={t('or')} />
      <SecondaryButton
        label={t('google')}
        icon="logo-google"
        disabled={busy || lookingUp}
        onPress={form.signInWithGoogle}
      />
    </Stack>
  );
}

/**
 * Besides the password it offers a reset, a code by mail and help for lost access. Going to the
 * code stage clears `codeSent` and the code, so that stage opens with its send button and not with
 * the field of an earlier attempt.
 */
export function PasswordStage({ form }: Props) {
  const { t, busy } = form;
  return (
    <Stack>
      <StepHeading title={t('welcomeBack')} />
      <EmailCard form={form} icon="person-circle-outline" caption={t('signingInAs')} />
      <PasswordField
        label={t('passwordLabel')}
        placeholder={t('passwordPh')}
        value={form.password}
        onChangeText={(password) => form.edit({ password })}
        onSubmitEditing={form.signIn}
        autoFocus
        editable={!busy}
        error={form.fieldErr}
      />
      <Banner type="err" text={form.err} />
      <PrimaryButton label={t('signIn')} busy={busy} onPress={form.signIn} style={styles.action} />
      <GhostButton label={t('forgot')} onPress={() => form.go('reset')} />
      <GhostButton label={t('emailCodeInstead')} onPress={() => form.go('code', { codeSent: false, code: '' })} />
      <Button
        look="text"
        color={COLOR.muted}
        label={t('lostAccess')}
        text={{ size: 'meta', weight: 600 }}
        onPress={form.openLostAccess}
      />
    </Stack>
  );
}

/**
 * One layout for two cases. With `unfinished` set the texts speak of a sign-up already begun, and
 * a way to the password stage appears for somebody who has set one. Both cases go on through the
 * same `createAccount`.
 */
export function NewUserStage({ form }: Props) {
  const { t, unfinished } = form;
  return (
    <Stack>
      <StepHeading
        title={t(unfinished ? 'unfinishedTitle' : 'newHere')}
        subtitle={t(unfinished ? 'unfinishedSub' : 'newHereSub')}
      />
      <EmailCard form={form} icon="mail-outline" caption={t('emailLabel')} />
      <PrimaryButton
        label={t(unfinished ? 'unfinishedCta' : 'createAccount')}
        iconRight="arrow-forward"
        onPress={form.createAccount}
        style={styles.action}
      />
      {unfinished && <GhostButton label={t('unfinishedHavePw')} onPress={() => form.go('password')} />}
      <GhostButton label={t('useDifferent')} onPress={() => form.go('email')} />
    </Stack>
  );
}

/**
 * Leaves it to the person to say whether they have an account: yes leads to the password stage, no
 * to the same `createAccount` as in the new-user stage.
 */
export function ChooseStage({ form }: Props) {
  const { t } = form;
  return (
    <Stack>
      <StepHeading title={t('pickPath')} subtitle={t('pickPathSub')} />
      <EmailCard form={form} icon="mail-outline" caption={t('emailLabel')} />
      <PrimaryButton label={t('haveAccount')} onPress={() => form.go('password')} style={styles.action} />
      <SecondaryButton label={t('noAccount')} onPress={form.createAccount} style={styles.secondAction} />
    </Stack>
  );
}

/**
 * The address can still be edited here, unlike in the stages that show it as a card. This field
 * writes through the plain `form.edit`, where the email stage uses `form.editEmail`. Success and
 * failure have a banner each, and the person stays on this stage after sending.
 */
export function ResetStage({ form }: Props) {
  const { t, busy } = form;
  return (
    <Stack>
      <StepHeading title={t('resetTitle')} subtitle={t('resetSub')} />
      <EmailField
        form={form}
        onChangeText={(email) => form.edit({ email })}
        returnKeyType="send"
        onSubmitEditing={form.sendReset}
      />
      <Banner type="err" text={form.err} />
      <Banner type="ok" text={form.ok} />
      <PrimaryButton
        label={t('sendReset')}
        icon="send-outline"
        busy={busy}
        onPress={form.sendReset}
        style={styles.action}
      />
      <GhostButton label={t('backToSignIn')} onPress={() => form.go('password')} />
    </Stack>
  );
}

/**
 * Has two faces, chosen by `codeSent`. Before sending there is one button; afterwards the subtitle
 * becomes the address, and the field, the verify button and the resend button appear. The error
 * banner stands outside the choice, so a failed first send is shown as well.
 */
export function CodeStage({ form }: Props) {
  const { t, busy, codeSent } = form;
  // The code's size is given as a raw style, so it has to go through the text scale by hand.
  const sizeOf = useFontSize();
  return (
    <Stack>
      <StepHeading title={t('codeTitle')} subtitle={codeSent ? form.account : t('codeSub')} />
      {codeSent ? (
        <>
          <CodeField
            label={t('codeLabel')}
            placeholder={t('codePh')}
            value={form.code}
            onChangeText={form.editCode}
            onSubmitEditing={form.verifyCode}
            editable={!busy}
            error={form.fieldErr}
            inputStyle={{ fontSize: sizeOf(22), fontWeight: '700', letterSpacing: 4 }}
          />
          <Banner type="ok" text={form.ok} />
          <PrimaryButton label={t('verify')} busy={busy} onPress={form.verifyCode} style={styles.action} />
          <GhostButton label={t('resend')} onPress={form.sendCode} />
        </>
      ) : (
        <PrimaryButton
          label={t('sendCode')}
          icon="mail-outline"
          busy={busy}
          onPress={form.sendCode}
          style={styles.action}
        />
      )}
      <Banner type="err" text={form.err} />
      <GhostButton label={t('usePassword')} onPress={() => form.go('password')} />
    </Stack>
  );
}

/**
 * Shared by the email and reset stages. It is locked during a lookup or other work, so the address
 * can't change while a request about it is under way. The caller's props are spread last and
 * therefore win: passing `editable`, for example, would replace that lock.
 */
function EmailField({ form, ...input }: Props & ComponentProps<typeof Field>) {
  const { t, busy, lookingUp } = form;
  return (
    <Field
      {...EMAIL_AUTOFILL}
      label={t('emailLabel')}
      icon="mail-outline"
      placeholder={t('emailPh')}
      value={form.email}
      submitBehavior="submit"
      editable={!busy && !lookingUp}
      error={form.fieldErr}
      {...input}
    />
  );
}

/**
 * Shows `form.account` and not the raw `form.email`. Changing the address empties the password on
 * the way, so what was typed for one account isn't carried over to another.
 */
function EmailCard({ form, icon, caption }: Props & { icon: Glyph; caption: string }) {
  const change = { label: form.t('useDifferent'), onPress: () => form.go('email', { password: '' }) };
  return <AddressRow icon={icon} caption={caption} address={form.account} change={change} />;
}

const styles = StyleSheet.create({
  action: { marginTop: 18 },
  secondAction: { marginTop: 12 },
});
