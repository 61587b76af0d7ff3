import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import {
  Banner,
  C,
  Field,
  GhostButton,
  PrimaryButton,
  SecondaryButton,
  StepHeading,
  useUiStyles,
} from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import type { FontTable } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { BirthDateField } from './BirthDateField';
import { IDENTITY } from './onboardingTexts';
import type { StepProps } from './signupRecord';
import { useIdentity } from './useIdentity';

export function StepIdentityScreen(props: StepProps) {
  const { state, onGoogle } = props;
  const form = useIdentity(props);
  const { lang, t, busy, inputs, focus, knowsEmail, handle, edit, errorOf } = form;
  return (
    <View>
      <StepHeading
        title={at('x2_step_identity_tell_us_about_you', lang)}
        subtitle={at('x2_step_identity_just_the_basics_you_can', lang)}
      />
      {onGoogle && !state.emailVerified && (
        <GoogleBlock disabled={props.googleBusy || busy} error={props.googleErr} onPress={onGoogle} />
      )}
      <PhotoRow photo={state.avatarLocalUri ?? state.avatarUrl} onPress={form.pickPhoto} />
      <Field
        ref={inputs.firstName}
        label={t('name')}
        required
        icon="person-outline"
        placeholder={t('namePh')}
        value={form.name}
        onChangeText={(firstName) => edit('firstName', { firstName, lastName: '' })}
        autoCapitalize="words"
        autoComplete="name"
        textContentType="name"
        maxLength={50}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => focus(knowsEmail ? 'handle' : 'email')}
        error={errorOf('firstName')}
      />
      <Field
        ref={inputs.email}
        label={t('email')}
        required
        icon="mail-outline"
        placeholder={t('emailPh')}
        value={state.email}
        onChangeText={(email) => edit('email', { email: email.trim() })}
        {...EMAIL_AUTOFILL}
        maxLength={254}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => focus('handle')}
        editable={!knowsEmail}
        inputStyle={knowsEmail && { color: C.textMuted }}
        hint={knowsEmail ? t('emailLocked') : undefined}
        error={errorOf('email')}
      />
      {form.hasAccount && <GhostButton label={at('sign_in', lang)} onPress={form.signIn} />}
      <Field
        ref={inputs.handle}
        label={t('username')}
        required
        icon="at-outline"
        placeholder={t('usernamePh')}
        value={handle.bare}
        onChangeText={(typed) => edit('handle', handle.typed(typed))}
        suffix="@nuvato"
        maxLength={20}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username-new"
        textContentType="username"
        editable={!state.originalHandle}
        hint={t(handle.isChecking ? 'checking' : 'usernameHint')}
        success={handle.display && t('available').replace('{h}', handle.display)}
        error={errorOf('handle') ?? handle.refusal?.[lang]}
      />
      <BirthDateField
        date={state.dob}
        error={errorOf('dob')}
        onPress={() => edit('dob')}
        onPick={(dob) => edit('dob', { dob })}
      />
      <Banner type="err" text={form.banner} />
      <PrimaryButton
        label={t('continue')}
        iconRight="arrow-forward"
        busy={busy}
        onPress={form.onNext}
        style={{ marginTop: 20 }}
      />
    </View>
  );
}

type GoogleProps = { disabled: boolean; error: string; onPress(): void };

function GoogleBlock({ disabled, error, onPress }: GoogleProps) {
  const { lang } = useLanguage();
  const ui = useUiStyles();
  const styles = useFontStyles(identityStyles);
  return (
    <View style={styles.google}>
      <SecondaryButton label={IDENTITY.google[lang]} icon="logo-google" disabled={disabled} onPress={onPress} />
      <Text style={[ui.message, styles.centered]}>{IDENTITY.googleHint[lang]}</Text>
      <Banner type="err" text={error} />
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={[ui.message, styles.centered, styles.or]}>{IDENTITY.orEmail[lang]}</Text>
        <View style={styles.line} />
      </View>
    </View>
  );
}

function PhotoRow({ photo, onPress }: { photo: string | null; onPress(): void }) {
  const { lang } = useLanguage();
  const ui = useUiStyles();
  const styles = useFontStyles(identityStyles);
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.photoRow}>
      <View style={styles.frame}>
        {photo ? (
          <Image source={{ uri: photo }} style={styles.photo} accessible={false} />
        ) : (
          <Ionicons name="camera-outline" size={24} color={C.textMuted} />
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.photoLabel}>{IDENTITY[photo ? 'photoChange' : 'photo'][lang]}</Text>
        <Text style={[ui.message, styles.hint]}>{IDENTITY.photoHint[lang]}</Text>
      </View>
      <Ionicons name="chevron-forward" size={20} color={C.textFaint} />
    </Pressable>
  );
}

const identityStyles = (font: FontTable) => {
  const side = Math.max(56, font.minTap);
  return StyleSheet.create({
    google: { marginTop: 18 },
    centered: { textAlign: 'center', color: C.textMuted },
    divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
    line: { flex: 1, minWidth: 16, height: 1, backgroundColor: C.borderStrong },
    or: { flexShrink: 1, marginTop: 0 },
    photoRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
    frame: {
      width: side,
      height: side,
      borderRadius: side / 2,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bgSubtle,
    },
    photo: { width: side, height: side },
    texts: { flex: 1 },
    photoLabel: { fontSize: font.title, fontWeight: '700', color: C.text },
    hint: { marginTop: 2, color: C.textMuted },
  });
};
