/*
 * Draws the first form of the sign-up: photo, name, email, username and birth date, with a Google
 * button above them when that is on offer. `useIdentity` holds the logic, and the fields only
 * report to it: each change goes through `edit` with the field's name and the part of the record
 * it alters. Messages come back through `errorOf` and the banner. The values shown are the
 * record's own, except for the name and the username, which `useIdentity` prepares for display.
 */
import { Image, StyleSheet } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import {
  Banner,
  C,
  Field,
  GhostButton,
  PrimaryButton,
  SecondaryButton,
  StepHeading,
} from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR } from '@/design/theme/theme';
import { OrDivider } from '../fields/OrDivider';
import { BirthDateField } from './BirthDateField';
import { IDENTITY } from './onboardingTexts';
import type { StepProps } from './signupRecord';
import { useIdentity } from './useIdentity';

export function StepIdentityScreen(props: StepProps) {
  const { state, onGoogle } = props;
  // Gets all the props, since it reads and changes the same record that this form shows.
  const form = useIdentity(props);
  const t = useText();
  // There are two sources of text: `own` has the words of this form, `t` the shared account texts.
  // `lang` is needed besides them, because a refusal of the username comes as one text per
  // language.
  const { lang, t: own, busy, inputs, focus, knowsEmail, handle, edit, errorOf } = form;
  // The return key leads from name to email to username, and skips the email when `knowsEmail` has
  // locked it. The name is one field: whatever is typed goes into `firstName`, and `lastName` is
  // emptied so that an old one isn't added to it. The email is trimmed at each change. A username
  // error from the form comes before the refusal found while checking, and a record with an
  // `originalHandle` can't change its username. Opening the birth date calls `edit` without a
  // change to the record.
  return (
    <Stack>
      <StepHeading
        title={t('x2_step_identity_tell_us_about_you')}
        subtitle={t('x2_step_identity_just_the_basics_you_can')}
      />
      {onGoogle && !state.emailVerified && (
        <GoogleBlock disabled={props.googleBusy || busy} error={props.googleErr} onPress={onGoogle} />
      )}
      <PhotoRow photo={state.avatarLocalUri ?? state.avatarUrl} onPress={form.pickPhoto} />
      <Field
        ref={inputs.firstName}
        label={own('name')}
        required
        icon="person-outline"
        placeholder={own('namePh')}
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
        label={own('email')}
        required
        icon="mail-outline"
        placeholder={own('emailPh')}
        value={state.email}
        onChangeText={(email) => edit('email', { email: email.trim() })}
        {...EMAIL_AUTOFILL}
        maxLength={254}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => focus('handle')}
        editable={!knowsEmail}
        inputStyle={knowsEmail && { color: C.textMuted }}
        hint={knowsEmail ? own('emailLocked') : undefined}
        error={errorOf('email')}
      />
      {form.hasAccount && <GhostButton label={t('sign_in')} onPress={form.signIn} />}
      <Field
        ref={inputs.handle}
        label={own('username')}
        required
        icon="at-outline"
        placeholder={own('usernamePh')}
        value={handle.bare}
        onChangeText={(typed) => edit('handle', handle.typed(typed))}
        suffix="@nuvato"
        maxLength={20}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        textContentType="username"
        editable={!state.originalHandle}
        hint={own(handle.isChecking ? 'checking' : 'usernameHint')}
        success={handle.display && own('available').replace('{h}', handle.display)}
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
        label={own('continue')}
        iconRight="arrow-forward"
        busy={busy}
        onPress={form.onNext}
        style={{ marginTop: 20 }}
      />
    </Stack>
  );
}

/**
 * `error` is an empty string when there is nothing to report.
 */
type GoogleProps = { disabled: boolean; error: string; onPress(): void };

/**
 * Includes the divider that leads over to the email form, so both vanish together once the email
 * is verified or Google isn't offered. Its error stands right below the button and apart from the
 * form's banner.
 */
function GoogleBlock({ disabled, error, onPress }: GoogleProps) {
  const { lang } = useLanguage();
  return (
    <Stack style={styles.google}>
      <Stack gap={6}>
        <SecondaryButton label={IDENTITY.google[lang]} icon="logo-google" disabled={disabled} onPress={onPress} />
        <Text size="meta" leading={1.4} tone="body" align="center">
          {IDENTITY.googleHint[lang]}
        </Text>
      </Stack>
      <Banner type="err" text={error} />
      <OrDivider label={IDENTITY.orEmail[lang]} />
    </Stack>
  );
}

/**
 * `photo` is the picture just picked on the phone if there is one, otherwise the one already on
 * the account; null shows a camera instead. The title changes along with it, from adding to
 * changing.
 */
function PhotoRow({ photo, onPress }: { photo: string | null; onPress(): void }) {
  const { lang } = useLanguage();
  // At least 56, and larger if the accessibility settings ask for larger targets: a `tap` of 44
  // gives 56, one of 64 gives 64. Half of it as the radius makes the picture a circle.
  const side = Math.max(56, useAccessibility().tap);
  // The picture is hidden from screen readers, as the row's title already says what pressing it
  // does.
  const picture = photo ? (
    <Image source={{ uri: photo }} style={{ width: side, height: side, borderRadius: side / 2 }} accessible={false} />
  ) : (
    <IconTile name="camera-outline" size={side} iconSize={24} color={COLOR.body} />
  );
  return (
    <ListRow
      left={picture}
      title={IDENTITY[photo ? 'photoChange' : 'photo'][lang]}
      subtitle={IDENTITY.photoHint[lang]}
      text={{ size: 'title', weight: 700 }}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ google: { marginTop: 18 } });
