/*
 * Lets somebody prove a phone number and an email address, the two contacts of the first level.
 * What is typed lives in the verification object, while the saved contacts and their verified
 * flags come from the profile and account. Those flags decide which inputs appear, and the actions
 * are handed straight to the verification object. The closing note turns good once both contacts
 * count as verified.
 */
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { IconTile } from '@/design/basics/IconTile';
import { InfoNote } from '@/design/basics/InfoNote';
import { EMAIL_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/verification';
import type { Glyph } from '@/design/theme/icons';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { areContactsVerified } from './details';
import type { StepProps } from './useVerification';

/**
 * The two halves differ on purpose: a verified phone can be reopened and changed, whereas the
 * email inputs disappear for good once the email is verified. Both rows prefer the saved contact
 * to the typed one, so while a number is being changed the row still shows the saved number and
 * the field below shows the new one.
 */
export function Level0Step({ account: { profile, email }, verification }: StepProps) {
  const t = useText();
  const { details, type, busy } = verification;
  // Three cases follow. Not verified: field and verify button. Verified: only the link to change
  // the number. Verified and reopened: the field again, with a save label on the button. The link
  // and the field exclude each other.
  const isChanging = verification.reopened.includes('phone_e164');
  return (
    <>
      <Stack gap="md">
        <ContactRow
          icon="call"
          label={t('va_phone')}
          value={profile.phone_e164 || details.phone_e164}
          verified={profile.phone_verified}
        />
        {profile.phone_verified && !isChanging && (
          <Button
            look="text"
            icon="create-outline"
            label={t('va_change_phone')}
            disabled={busy}
            onPress={() => verification.reopen('phone_e164')}
          />
        )}
        {(!profile.phone_verified || isChanging) && (
          <>
            <Field
              {...PHONE_AUTOFILL}
              accessibilityLabel={t('va_phone')}
              placeholder="+91 98765 43210"
              returnKeyType="done"
              value={details.phone_e164}
              onChangeText={type('phone_e164')}
              editable={!busy}
            />
            <Button
              label={t(isChanging ? 'va_save_phone' : 'va_verify_phone')}
              iconRight="checkmark"
              disabled={busy}
              onPress={verification.verifyPhone}
            />
          </>
        )}
      </Stack>
      <Stack gap="md">
        <ContactRow
          icon="mail"
          label={t('va_email')}
          value={email || details.email}
          verified={profile.email_verified}
        />
        {!profile.email_verified && (
          <>
            <Field
              {...EMAIL_AUTOFILL}
              placeholder={t('va_enter_email')}
              returnKeyType="done"
              value={details.email}
              onChangeText={type('email')}
              editable={!busy}
            />
            <Button label={t('va_send_link')} iconRight="mail" disabled={busy} onPress={verification.sendLink} />
            <Button
              look="outlined"
              icon="checkmark-done"
              label={t('x_verify_account_i_ve_verified_check_again')}
              disabled={busy}
              onPress={verification.checkEmail}
            />
          </>
        )}
      </Stack>
      {areContactsVerified(profile) ? (
        <InfoNote tone="good" text={t('x_verify_account_level_0_complete_continue_to')} />
      ) : (
        <InfoNote text={t('x_verify_account_both_phone_and_email_are')} />
      )}
    </>
  );
}

/**
 * A null in verified is treated like false and shows as pending.
 */
type ContactProps = { icon: Glyph; label: string; value: string; verified: boolean | null };

/**
 * Both looks are spread into the pill whole, so a prop set in one of them does not linger when the
 * state changes to the other.
 */
const VERIFIED = { icon: 'checkmark-circle', tone: 'success', color: COLOR.success } as const;
const PENDING = {
  icon: 'alert-circle',
  color: COLOR.warn,
  background: COLOR.brandTint,
  border: COLOR.brandBorder,
} as const;

/**
 * Trims the value before testing it, so a contact of spaces only reads as not provided instead of
 * leaving a blank line.
 */
function ContactRow({ icon, label, value, verified }: ContactProps) {
  const t = useText();
  // A phone number stays in one piece.
  const valueWidth = useWordWidth('body', 2.6);
  // The row may wrap: with large text the pill can drop below the value rather than squeeze it,
  // and rowGap applies only then.
  return (
    <Row wrap gap="md" style={{ rowGap: 4 }}>
      <IconTile name={icon} size={36} />
      <Stack grow style={{ flexBasis: valueWidth }}>
        <Text size="label" tone="muted">
          {label}
        </Text>
        <Text weight={700} lines={1}>
          {value.trim() || t('x2_verify_account_not_provided_yet')}
        </Text>
      </Stack>
      <Pill
        {...(verified ? VERIFIED : PENDING)}
        label={t(verified ? 'verified' : 'pending')}
        style={{ alignSelf: 'center' }}
      />
    </Row>
  );
}
