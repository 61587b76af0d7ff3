import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import {
  Banner,
  C,
  Field,
  GhostButton,
  PrimaryButton,
  SecondaryButton,
  StepHeading,
} from '@/design/forms/onboardingUi';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useFontSize, useScaledStyles } from '@/design/theme/textScale';
import { RADIUS } from '@/design/theme/theme';
import { CodeField } from '../fields/CodeField';
import { PasswordField } from '../fields/PasswordField';
import type { SignIn } from './useSignIn';

type Props = { form: SignIn };

export function EmailStage({ form }: Props) {
  const { t, busy, lookingUp } = form;
  return (
    <View>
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
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={useScaledStyles(texts).or}>{t('or')}</Text>
        <View style={styles.line} />
      </View>
      <SecondaryButton
        label={t('google')}
        icon="logo-google"
        disabled={busy || lookingUp}
        onPress={form.signInWithGoogle}
      />
    </View>
  );
}

export function PasswordStage({ form }: Props) {
  const { t, busy } = form;
  const sizeOf = useFontSize();
  return (
    <View>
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
      <GhostButton
        label={t('lostAccess')}
        onPress={form.openLostAccess}
        textStyle={{ fontSize: sizeOf(12.5), color: C.textFaint }}
      />
    </View>
  );
}

export function NewUserStage({ form }: Props) {
  const { t, unfinished } = form;
  return (
    <View>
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
    </View>
  );
}

export function ChooseStage({ form }: Props) {
  const { t } = form;
  return (
    <View>
      <StepHeading title={t('pickPath')} subtitle={t('pickPathSub')} />
      <EmailCard form={form} icon="mail-outline" caption={t('emailLabel')} />
      <PrimaryButton label={t('haveAccount')} onPress={() => form.go('password')} style={styles.action} />
      <SecondaryButton label={t('noAccount')} onPress={form.createAccount} style={styles.secondAction} />
    </View>
  );
}

export function ResetStage({ form }: Props) {
  const { t, busy } = form;
  return (
    <View>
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
    </View>
  );
}

export function CodeStage({ form }: Props) {
  const { t, busy, codeSent } = form;
  const sizeOf = useFontSize();
  return (
    <View>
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
    </View>
  );
}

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

/** Whose account it is about; a press leads back to choose another. */
function EmailCard({ form, icon, caption }: Props & { icon: Glyph; caption: string }) {
  const scaled = useScaledStyles(texts);
  const { tap } = useAccessibility();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${caption}: ${form.account}. ${form.t('useDifferent')}`}
      onPress={() => form.go('email', { password: '' })}
      style={[styles.card, { minHeight: tap }]}
    >
      <Ionicons name={icon} size={24} color={C.accentDark} />
      <View style={styles.cardTexts}>
        <Text style={scaled.caption}>{caption}</Text>
        <Text style={scaled.account}>{form.account}</Text>
      </View>
      <Ionicons name="swap-horizontal" size={20} color={C.textFaint} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { marginTop: 18 },
  secondAction: { marginTop: 12 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 16 },
  line: { flex: 1, height: 1, backgroundColor: C.borderStrong },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 18,
    paddingHorizontal: 14,
    paddingVertical: 10,
    backgroundColor: C.accentSoft,
    borderWidth: 1,
    borderColor: C.accentLine,
    borderRadius: RADIUS.sm,
  },
  cardTexts: { flex: 1 },
});
const texts = StyleSheet.create({
  or: { fontSize: 13, color: C.textFaint },
  caption: { fontSize: 11, fontWeight: '700', textTransform: 'uppercase', color: C.textMuted },
  account: { fontSize: 15, fontWeight: '700', color: C.text },
});
