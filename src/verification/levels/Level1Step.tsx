/*
 * Collects name, username, address and home city for the first level that needs a form. Fields
 * read and write the draft in the verification object, while the saved profile decides what is
 * locked, what is finished and what counts as unsaved. Saving goes through one button for the
 * draft; the home city is saved by its own picker, after which the account is refreshed. After the
 * level is reached, the button returns only while the draft differs from the profile.
 */
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/verification';
import { COLOR } from '@/design/theme/theme';
import type { MyProfile } from '@/lib/api/myProfile';
import { isValidPincode } from '@/lib/api/pincodeLookup';
import { HomeCityPicker } from '@/shared/city/HomeCityPicker';
import { FieldGroup, SubmitButton } from '../kit/formParts';
import {
  canSaveLevel1,
  chosenUsername,
  type Details,
  fullName,
  hasAnyValue,
  hasUnsavedDetails,
  initialsOf,
  level1Blocker,
} from './details';
import { LockableInput } from './LockableInput';
import type { StepProps } from './useVerification';

export function Level1Step({ account: { profile, cityName, neighborhoodName }, verification }: StepProps) {
  const t = useText();
  const { details, type, busy } = verification;
  // Ties an input to one key of the draft. Props written after this spread win, and two fields
  // rely on that: the pincode replaces onChangeText to keep digits only, and a chosen username
  // replaces the draft value with the saved handle. Spreading it last would undo both.
  const bound = (field: keyof Details) => ({ value: details[field], onChangeText: type(field), editable: !busy });
  // The lock looks at the saved profile, not at the draft; otherwise a field would lock at the
  // first letter typed. With a saved first name and no middle name, the first is locked and the
  // middle stays open. Reopening one name leaves the others locked.
  const name = (field: 'first_name' | 'middle_name' | 'last_name') => ({
    ...bound(field),
    label: t(`va_${field}`),
    maxLength: 60,
    locked: hasAnyValue(profile[field]) && !verification.reopened.includes(field),
    onEdit: () => verification.reopen(field),
  });
  const line = (n: 1 | 2 | 3) => ({
    ...NO_AUTOFILL,
    ...bound(`address_line${n}`),
    label: n === 1 ? t('va_addr1') : `${t(`va_addr${n}`)} ${t('x_verify_account_optional')}`,
    maxLength: 200,
  });
  // Once a username is chosen the field is locked as permanent and gets no onEdit, so there is no
  // way back to editing from here. The warning is shown only before that.
  const hasUsername = hasAnyValue(chosenUsername(profile));
  // A text key, or nothing when no reason is to be shown; it is translated only when present.
  // Whether the button works is decided separately by canSaveLevel1.
  const blocker = level1Blocker(details, profile);
  // Uses >= so that people on level 2 also count as done. They see a plain save label, and only
  // when they have edits to save.
  const isDone = profile.verification_level >= 1;

  return (
    <>
      <IdentityStrip profile={profile} />
      <FieldGroup title={t('va_your_name')} hint={t('va_name_hint')}>
        <LockableInput {...name('first_name')} />
        <LockableInput {...name('middle_name')} optional />
        <LockableInput {...name('last_name')} optional />
      </FieldGroup>
      <FieldGroup title={t('va_username')} hint={t('va_username_hint')}>
        <LockableInput
          {...bound('username')}
          {...(hasUsername && { value: profile.handle })}
          label={t('va_choose_username')}
          placeholder={t('va_username_example')}
          autoCapitalize="none"
          locked={hasUsername}
          permanent
        />
        {!hasUsername && <InfoNote tone="warn" text={t('va_username_warning')} />}
      </FieldGroup>
      <FieldGroup title={t('va_address')} hint={t('va_address_hint')}>
        <Field {...line(1)} />
        <Field {...line(2)} />
        <Field {...line(3)} />
        <Field
          {...NUMERIC_INPUT}
          {...bound('pincode')}
          onChangeText={(typed) => type('pincode')(digitsOnly(typed, { maxLength: 6 }))}
          label={t('va_pincode')}
          placeholder="211002"
          maxLength={6}
          error={details.pincode && !isValidPincode(details.pincode) ? t('va_must_6') : undefined}
        />
      </FieldGroup>
      <FieldGroup title={t('va_home_city')} hint={t('va_home_city_hint')}>
        <HomeCityPicker
          currentCityId={profile.home_city_id}
          currentCityName={cityName}
          pincode={details.pincode}
          editable={!profile.home_city_id}
          onSaved={verification.account.refresh}
        />
        {profile.home_city_id && (
          <InfoNote
            tone="good"
            text={t('x2_verify_account_home_city', {
              v: cityName || profile.home_city_id,
              v2: neighborhoodName && ` · ${neighborhoodName}`,
            })}
          />
        )}
      </FieldGroup>
      {isDone && <InfoNote tone="good" text={t('x_verify_account_level_1_active_your_profile')} />}
      {(!isDone || hasUnsavedDetails(details, profile)) && (
        <SubmitButton
          label={t(isDone ? 'save' : 'x_verify_account_save_activate_level_1')}
          iconRight={isDone ? undefined : 'arrow-forward'}
          ready={canSaveLevel1(details, profile)}
          blocker={blocker && t(blocker)}
          busy={busy}
          onPress={verification.saveLevel1}
        />
      )}
    </>
  );
}

/**
 * A radius of 24, half of 48, makes a circle. Picture and initials share the size, so swapping one
 * for the other moves nothing.
 */
const AVATAR = { width: 48, height: 48, borderRadius: 24 };

/**
 * The name falls back in steps: the one put together from its parts, then the stored full name,
 * then a general word.
 */
function IdentityStrip({ profile }: { profile: MyProfile }) {
  const t = useText();
  // Hidden from screen readers, since the name stands beside it as text. It is drawn by
  // CachedImage as the fallback for the picture.
  const initials = (
    <Stack aria-hidden center background={COLOR.brandTint} style={AVATAR}>
      <Text fixed size={17} weight={900} tone="brandDeep">
        {initialsOf(profile)}
      </Text>
    </Stack>
  );
  return (
    <Row gap="md">
      <CachedImage small source={{ uri: profile.avatar_url }} fallback={initials} style={AVATAR} />
      <Stack grow>
        <Text size="title" weight={800} lines={1}>
          {fullName(profile) || profile.full_name || t('hdr_profile')}
        </Text>
        <Text size="meta" tone="muted" lines={1}>{`${profile.handle}@nuvato`}</Text>
      </Stack>
    </Row>
  );
}
