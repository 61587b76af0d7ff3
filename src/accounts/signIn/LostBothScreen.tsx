import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import { Banner, C, Field, PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { friendlyError } from '@/design/language/friendlyError';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import { type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { SUPPORT_EMAIL } from '@/lib/settings';
import { supabase } from '@/lib/supabase';
import { showAlert } from '@/platform/alert';
import { appLink } from '@/platform/links';
import { openLink } from '@/platform/openLink';
import { isEmail } from './useSignIn';

const TEXTS = {
  heroTitle: { en: "Can't get into your account?", hi: 'अपने खाते में नहीं पहुँच पा रहे?' },
  heroSub: {
    en: "Start with a password reset — it's instant if you still have your email.",
    hi: 'पासवर्ड रीसेट से शुरू करें — अगर आपका ईमेल आपके पास है तो यह तुरंत हो जाता है।',
  },
  step1: { en: 'Still have your email?', hi: 'क्या आपका ईमेल अब भी आपके पास है?' },
  step1Sub: {
    en: "We'll send you a link that takes you straight to setting a new password.",
    hi: 'हम आपको एक लिंक भेजेंगे जो सीधे नया पासवर्ड सेट करने ले जाएगा।',
  },
  emailLabel: { en: 'Email on your account', hi: 'आपके खाते का ईमेल' },
  emailPh: { en: 'name@example.com', hi: 'name@example.com' },
  sendReset: { en: 'Send reset link', hi: 'रीसेट लिंक भेजें' },
  resetSent: {
    en: 'Sent. Open the link in your email and the app will let you set a new password.',
    hi: 'भेज दिया। ईमेल में लिंक खोलें और ऐप आपको नया पासवर्ड सेट करने देगा।',
  },
  errEmail: { en: 'Enter the email address on your account.', hi: 'अपने खाते का ईमेल पता डालें।' },
  errSend: {
    en: "Couldn't send the link. Check the address and try again.",
    hi: 'लिंक नहीं भेजा जा सका। पता जाँचकर दोबारा कोशिश करें।',
  },
  step2: { en: 'Lost access to your email too?', hi: 'ईमेल तक भी पहुँच नहीं है?' },
  step2Sub: {
    en: 'Then we verify you the slow, careful way. Email our support team with a clear photo of a government-issued ID — Aadhaar, voter ID, passport or driving licence. We match it against the account on file and reply within 48 hours.',
    hi: 'तब हम आपकी पहचान सावधानी से जाँचते हैं। सरकारी पहचान पत्र — आधार, वोटर आईडी, पासपोर्ट या ड्राइविंग लाइसेंस — की साफ़ फ़ोटो के साथ हमारी सपोर्ट टीम को ईमेल करें। हम उसे खाते से मिलाकर 48 घंटे में जवाब देंगे।',
  },
  openTicket: { en: 'Email support', hi: 'सपोर्ट को ईमेल करें' },
  fineprint: {
    en: "We'll never ask for your password, an OTP, or a payment to restore an account. If anyone does, it isn't us.",
    hi: 'हम कभी आपका पासवर्ड, OTP या खाता बहाल करने के लिए पैसे नहीं माँगते। अगर कोई माँगे, तो वह हम नहीं हैं।',
  },
  mailFallbackTitle: { en: 'Contact support', hi: 'सपोर्ट से संपर्क करें' },
};

/** The ways back into an account: a new password by mail or, without the mailbox, by the support team. */
export function LostBothScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { top, left, right, bottom } = useSafeAreaInsets();
  const styles = useFontStyles(makeStyles);
  const t = (key: keyof typeof TEXTS) => TEXTS[key][lang];

  async function onOpenTicket() {
    const opened = await openLink(`mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent('Account Recovery Request')}`);
    if (!opened) showAlert(t('mailFallbackTitle'), SUPPORT_EMAIL);
  }

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
    >
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel('a11y_back')}
          hitSlop={10}
          onPress={() => navigation.goBack()}
          style={styles.back}
        >
          <Ionicons name="chevron-back" size={24} color={C.text} />
        </Pressable>
        <Text style={styles.screenTitle}>{at('x2_lost_both_account_help', lang)}</Text>
        <View style={styles.back} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: SPACE.xxl + bottom }]}
      >
        <Text accessibilityRole="header" style={styles.title}>
          {t('heroTitle')}
        </Text>
        <Text style={styles.text}>{t('heroSub')}</Text>
        <Step number={1} title={t('step1')} text={t('step1Sub')}>
          <ResetForm />
        </Step>
        <Step number={2} title={t('step2')} text={t('step2Sub')}>
          <SecondaryButton
            label={t('openTicket')}
            icon="mail-open-outline"
            onPress={onOpenTicket}
            style={styles.action}
          />
          {/* A browser without a mail program does nothing, and doesn't say so. */}
          <Text selectable style={[styles.text, styles.centered]}>
            {SUPPORT_EMAIL}
          </Text>
        </Step>
        <View style={styles.note}>
          <Ionicons name="shield-checkmark-outline" size={18} color={C.ok} />
          <Text style={[styles.text, styles.grow]}>{t('fineprint')}</Text>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

type StepProps = { number: number; title: string; text: string; children: ReactNode };

function Step({ number, title, text, children }: StepProps) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.card}>
      <View style={styles.cardHead}>
        <View style={styles.mark}>
          <Text style={styles.number}>{number}</Text>
        </View>
        <Text accessibilityRole="header" style={styles.cardTitle}>
          {title}
        </Text>
      </View>
      <Text style={styles.text}>{text}</Text>
      {children}
    </View>
  );
}

const NOTHING = { fieldErr: '', err: '', ok: '' };

function ResetForm() {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const [typed, setTyped] = useState('');
  const [busy, setBusy] = useState(false);
  /** Under the field, in the banner of failures, in the banner of successes. */
  const [said, setSaid] = useState(NOTHING);
  const t = (key: keyof typeof TEXTS) => TEXTS[key][lang];

  async function onSendReset() {
    const email = typed.trim().toLowerCase();
    if (!isEmail(email)) return setSaid({ ...NOTHING, fieldErr: t('errEmail') });
    setSaid(NOTHING);
    setBusy(true);
    try {
      const { error } = await supabase.auth.resetPasswordForEmail(email, { redirectTo: appLink('reset-password') });
      setSaid({ ...NOTHING, ...(error ? { err: friendlyError(error, lang, t('errSend')) } : { ok: t('resetSent') }) });
    } catch {
      setSaid({ ...NOTHING, err: t('errSend') });
    } finally {
      setBusy(false);
    }
  }

  return (
    <>
      <Field
        {...EMAIL_AUTOFILL}
        label={t('emailLabel')}
        icon="mail-outline"
        placeholder={t('emailPh')}
        value={typed}
        onChangeText={(email) => {
          setTyped(email);
          setSaid({ ...NOTHING, ok: said.ok });
        }}
        editable={!busy}
        error={said.fieldErr}
      />
      <Banner type="err" text={said.err} />
      <Banner type="ok" text={said.ok} />
      <PrimaryButton
        label={t('sendReset')}
        icon="send-outline"
        busy={busy}
        onPress={onSendReset}
        style={styles.action}
      />
    </>
  );
}

const makeStyles = (font: FontTable) => {
  const side = Math.max(56, font.minTap);
  const mark = Math.round(font.title * 1.9);
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: C.bg },
    header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACE.sm },
    back: { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
    screenTitle: { flex: 1, fontSize: font.title, fontWeight: '700', textAlign: 'center', color: C.text },
    content: { width: '100%', maxWidth: 520, alignSelf: 'center', gap: SPACE.lg, padding: SPACE.xl },
    title: { fontSize: font.h2, lineHeight: font.h2 * 1.35, fontWeight: '800', color: C.text },
    text: { fontSize: font.body, lineHeight: font.body * 1.5, color: C.textMuted },
    card: {
      gap: SPACE.sm,
      padding: SPACE.lg,
      borderWidth: 1,
      borderColor: C.borderStrong,
      borderRadius: RADIUS.card,
    },
    cardHead: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
    mark: {
      width: mark,
      height: mark,
      borderRadius: mark / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: C.accentSoft,
    },
    number: { fontSize: font.title, fontWeight: '800', color: C.accentDark },
    cardTitle: { flex: 1, fontSize: font.title, fontWeight: '800', color: C.text },
    action: { marginTop: SPACE.md },
    note: {
      flexDirection: 'row',
      gap: SPACE.md,
      padding: SPACE.lg,
      borderRadius: RADIUS.sm,
      backgroundColor: C.okSoft,
    },
    grow: { flex: 1 },
    centered: { textAlign: 'center' },
  });
};
