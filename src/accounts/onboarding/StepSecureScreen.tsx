import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Banner, C, GhostButton, PrimaryButton, StepHeading, useUiStyles } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { besideLine } from '@/design/theme/icons';
import { type FontTable, RADIUS } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { CodeField } from '../fields/CodeField';
import { PasswordChecklist } from '../fields/PasswordChecklist';
import { PasswordField } from '../fields/PasswordField';
import { IDENTITY } from './onboardingTexts';
import type { StepProps } from './signupRecord';
import { type Secure, useSecure } from './useSecure';

export function StepSecureScreen(props: StepProps) {
  const form = useSecure(props);
  return props.state.codeSent ? <CodePage form={form} /> : <PasswordPage form={form} />;
}

function PasswordPage({ form }: { form: Secure }) {
  const { t, busy, emailVerified } = form;
  const { lang } = useLanguage();
  const ui = useUiStyles();
  const styles = useFontStyles(secureStyles);
  return (
    <View>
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
      <View style={styles.note}>
        <Ionicons name="information-circle-outline" size={16} color={C.textMuted} style={styles.noteIcon} />
        <Text style={[ui.message, styles.noteText]}>{t('phoneLater')}</Text>
      </View>
    </View>
  );
}

function CodePage({ form }: { form: Secure }) {
  const { t, busy, resendIn } = form;
  const styles = useFontStyles(secureStyles);
  const mayResend = resendIn === 0;
  return (
    <View>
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
        inputStyle={styles.code}
      />
      <Banner type="err" text={form.err} />
      <PrimaryButton label={t('finish')} icon="checkmark" busy={busy} onPress={form.verify} style={styles.action} />
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ disabled: busy || !mayResend }}
        disabled={busy || !mayResend}
        onPress={form.resend}
        style={styles.resend}
      >
        <Text style={[styles.resendLabel, !mayResend && styles.faint]}>
          {mayResend ? t('resend') : t('resendIn').replace('{s}', String(resendIn))}
        </Text>
      </Pressable>
      <GhostButton label={t('wrongEmail')} onPress={form.changeEmail} textStyle={styles.small} />
    </View>
  );
}

type RowProps = { caption: string; address: string; done: boolean };

function AddressRow({ caption, address, done }: RowProps) {
  const styles = useFontStyles(secureStyles);
  return (
    <View accessible style={[styles.row, done && styles.rowDone]}>
      <Ionicons name={done ? 'checkmark-circle' : 'mail-outline'} size={20} color={done ? C.ok : C.accentDark} />
      <View style={styles.rowTexts}>
        <Text style={styles.caption}>{caption}</Text>
        <Text style={styles.address}>{address}</Text>
      </View>
    </View>
  );
}

/** Eight larger ones would not fit beside each other on a small phone. */
const LARGEST_DIGITS = 32;

const secureStyles = (font: FontTable) => {
  const side = Math.max(48, font.minTap);
  return StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginTop: 16,
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderRadius: RADIUS.sm,
      backgroundColor: C.accentSoft,
    },
    rowDone: { backgroundColor: C.okSoft },
    rowTexts: { flex: 1, minWidth: 0 },
    caption: { fontSize: font.label, fontWeight: '700', textTransform: 'uppercase', color: C.textMuted },
    address: { fontSize: font.title, fontWeight: '700', color: C.text },
    code: {
      fontSize: Math.min(Math.round(font.h2 * 1.1), LARGEST_DIGITS),
      fontWeight: '700',
      letterSpacing: 8,
      textAlign: 'center',
    },
    action: { marginTop: 20 },
    note: { flexDirection: 'row', gap: 6, marginTop: 18 },
    noteIcon: { marginTop: besideLine(font.meta * 1.4, 16) },
    noteText: { flex: 1, marginTop: 0, color: C.textMuted },
    resend: { minHeight: side, alignItems: 'center', justifyContent: 'center', marginTop: 8 },
    resendLabel: { fontSize: font.title, fontWeight: '700', textAlign: 'center', color: C.accentDark },
    faint: { color: C.textFaint },
    small: { fontSize: font.body, color: C.textFaint },
  });
};
