/*
 * Takes a new password twice, checks it on the device and saves it to the account of the current
 * session. There are two ways on to `Main`: the button of the alert after a save made here, and
 * the `USER_UPDATED` event for a save made elsewhere. `save.busy` tells the two apart, and it also
 * locks both fields while the call runs.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import type { InputHandle } from '@/design/basics/Input';
import { Banner, PrimaryButton, StepHeading } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { SPACE } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { isPasswordValid } from '@/lib/session/passwordRules';
import { supabase } from '@/lib/supabase';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { AccountPage } from '../AccountPage';
import { PasswordChecklist } from '../fields/PasswordChecklist';
import { PasswordField } from '../fields/PasswordField';

/** For somebody whom the link in a mail has signed in, because they forgot their password. */
export function ResetPasswordScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const t = useText();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [problem, setProblem] = useState('');
  const again = useRef<InputHandle>(null);

  const save = useAction(
    async () => {
      const { error } = await supabase.auth.updateUser({ password });
      // Supabase returns its errors instead of throwing them. Thrown here, the error skips the
      // success alert and reaches the banner through `save.failure`.
      if (error) throw error;
      // Replacing the screen, rather than pushing `Main` on top, keeps the back button from
      // returning to this form.
      const goOn = { text: t('continue_btn'), onPress: () => navigation.dispatch(StackActions.replace('Main')) };
      showAlert(t('rp_alert_title'), t('rp_alert_msg'), [goOn]);
    },
    { inline: true, failed: t('rp_update_failed') },
  );

  // In a browser the mail's link opens a new tab, and the one where it was asked for comes here too.
  const onUserUpdated = useEffectEvent(() => {
    // Saving here raises the same event while the action is still busy. Leaving at that moment
    // would pull the screen away before the alert had its say, so only an idle screen moves on by
    // itself.
    if (!save.busy) navigation.dispatch(StackActions.replace('Main'));
  });
  // Subscribes once per mount. The effect event still sees the current `save.busy`, which a plain
  // closure would have frozen at its first value.
  useEffect(() => {
    const { data } = supabase.auth.onAuthStateChange((event) => {
      if (event === 'USER_UPDATED') onUserUpdated();
    });
    return () => data.subscription.unsubscribe();
  }, []);

  function submit() {
    // The first check that fails decides the message, so the rules come before the comparison and
    // nothing is sent in either case.
    if (!isPasswordValid(password)) return setProblem(t('rp_rules'));
    if (confirmation !== password) return setProblem(t('rp_mismatch'));
    // The banner prefers `problem` to `save.failure`, so a leftover message here would hide why
    // the save failed.
    setProblem('');
    void save.run();
  }

  return (
    <AccountPage style={styles.centred}>
      <Icon name="lock-closed-outline" size={Math.round(font.h1 * 1.8)} tone="brand" style={styles.lock} />
      <StepHeading title={t('rp_title')} subtitle={t('rp_sub')} />
      <PasswordField
        isNew
        accessibilityLabel={t('rp_new_ph')}
        placeholder={t('rp_new_ph')}
        value={password}
        onChangeText={setPassword}
        returnKeyType="next"
        onSubmitEditing={() => again.current?.focus()}
        editable={!save.busy}
      />
      <PasswordChecklist password={password} lang={lang} />
      <PasswordField
        ref={again}
        isNew
        accessibilityLabel={t('rp_confirm_ph')}
        placeholder={t('rp_confirm_ph')}
        value={confirmation}
        onChangeText={setConfirmation}
        onSubmitEditing={submit}
        editable={!save.busy}
      />
      <Banner type="err" text={problem || save.failure} />
      <PrimaryButton label={t('rp_update')} busy={save.busy} onPress={submit} style={styles.action} />
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
  lock: { marginBottom: SPACE.md },
  action: { marginTop: 20 },
});
