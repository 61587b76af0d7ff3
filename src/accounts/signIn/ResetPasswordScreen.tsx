import Ionicons from '@expo/vector-icons/Ionicons';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Banner, C, PrimaryButton, StepHeading } from '@/design/forms/onboardingUi';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { SPACE } from '@/design/theme/theme';
import { isPasswordValid } from '@/lib/session/passwordRules';
import { supabase } from '@/lib/supabase';
import { showAlert } from '@/platform/alert';
import { PasswordChecklist } from '../fields/PasswordChecklist';
import { PasswordField } from '../fields/PasswordField';

/** For somebody whom the link in a mail has signed in, because they forgot their password. */
export function ResetPasswordScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { top, left, right, bottom } = useSafeAreaInsets();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [busy, setBusy] = useState(false);
  const [problem, setProblem] = useState('');
  const again = useRef<TextInput>(null);

  async function submit() {
    setProblem('');
    if (!isPasswordValid(password)) return setProblem(at('rp_rules', lang));
    if (confirmation !== password) return setProblem(at('rp_mismatch', lang));
    setBusy(true);
    try {
      const { error } = await supabase.auth.updateUser({ password });
      if (error) setProblem(friendlyError(error, lang, at('rp_update_failed', lang)));
      else showAlert(at('rp_alert_title', lang), at('rp_alert_msg', lang), [goOn]);
    } catch {
      setProblem(at('rp_unknown', lang));
    } finally {
      setBusy(false);
    }
  }
  const goOn = {
    text: at('continue_btn', lang),
    onPress: () => navigation.dispatch(StackActions.replace('Main')),
  };

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: SPACE.xxl + bottom }]}
      >
        <Ionicons name="lock-closed-outline" size={Math.round(font.h1 * 1.8)} color={C.accent} style={styles.lock} />
        <StepHeading title={at('rp_title', lang)} subtitle={at('rp_sub', lang)} />
        <PasswordField
          isNew
          accessibilityLabel={at('rp_new_ph', lang)}
          placeholder={at('rp_new_ph', lang)}
          value={password}
          onChangeText={setPassword}
          returnKeyType="next"
          onSubmitEditing={() => again.current?.focus()}
          editable={!busy}
        />
        <PasswordChecklist password={password} lang={lang} />
        <PasswordField
          ref={again}
          isNew
          accessibilityLabel={at('rp_confirm_ph', lang)}
          placeholder={at('rp_confirm_ph', lang)}
          value={confirmation}
          onChangeText={setConfirmation}
          onSubmitEditing={submit}
          editable={!busy}
        />
        <Banner type="err" text={problem} />
        <View style={styles.action}>
          <PrimaryButton label={at('rp_update', lang)} busy={busy} onPress={submit} />
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: C.bg },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: 24,
    paddingTop: SPACE.xxl,
  },
  lock: { marginBottom: SPACE.md },
  action: { marginTop: 20 },
});
