/*
 * Draws the fields of one step of the application. Text fields come from the `TYPED` table in the
 * order that `STEPS` gives, photos are drawn as two tiles, and the last step adds the declaration.
 * Nothing is stored here: each edit goes up as a partial change, and the new `form` comes back
 * with its errors worked out again.
 */
import { Icon } from '@/design/basics/Icon';
import type { InputProps } from '@/design/basics/Input';
import { digitsOnly, NO_AUTOFILL, PHONE_AUTOFILL, SENSITIVE_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { useReturnedPhoto } from '@/design/forms/useFormState';
import friendlyError from '@/design/language/friendlyError';
import { modLang } from '@/design/language/language';
import { modAlert } from '@/design/language/phrases';
import { C, R, S, T } from '@/design/theme/moderation';
import { mayUseCamera, pick, type Source } from '@/platform/picker';
import { Checkbox } from '../kit/Checkbox';
import { FramedInput } from '../kit/FramedInput';
import { Micro } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { Press } from '../kit/Press';
import { type ApplicationForm, errorsOf, type FieldName, LAST_STEP, STEPS } from './applicationForm';

/**
 * Spread first in the entries that use it, so that an entry can still override a preset.
 */
const DIGITS = { ...SENSITIVE_INPUT, keyboardType: 'number-pad' } as const;
/**
 * `autoCapitalize` only steers the keyboard. Pasted small letters arrive here unchanged.
 */
const CAPITALS = { ...SENSITIVE_INPUT, autoCapitalize: 'characters' } as const;

/** `digits` is the most that are kept. A `maxLength` would cut a number that is pasted with its spaces. */
const TYPED: Partial<Record<FieldName, InputProps & { label: string; hint?: string; digits?: number }>> = {
  first_name: { label: 'First name', maxLength: 60 },
  last_name: { label: 'Last name', maxLength: 60 },
  mobile: { ...PHONE_AUTOFILL, label: 'Mobile', maxLength: 16, keyboardType: 'phone-pad' },
  email: { label: 'Email', maxLength: 120, keyboardType: 'email-address', autoCapitalize: 'none' },
  address_line1: { label: 'Address line 1', maxLength: 120, hint: 'House or flat. All three lines are needed.' },
  address_line2: { label: 'Address line 2', maxLength: 120, hint: 'Street and neighbourhood.' },
  address_line3: { label: 'Address line 3', maxLength: 120, hint: 'City and pincode.' },
  aadhar_number: { ...DIGITS, label: 'Aadhaar number', digits: 12, hint: '12 digits, no spaces.' },
  pan_number: { ...CAPITALS, label: 'PAN number', maxLength: 10, hint: '10 characters, e.g. ABCDE1234F.' },
  bank_name: { label: 'Bank name', maxLength: 80 },
  account_number: { ...DIGITS, label: 'Account number', digits: 18 },
  account_again: { ...DIGITS, label: 'Confirm account number', digits: 18 },
  ifsc: { ...CAPITALS, label: 'IFSC code', maxLength: 11 },
  account_holder_name: { label: 'Account holder name', maxLength: 80 },
};

/**
 * Ticking the box records `consent` as true and nothing about the wording.
 */
const DECLARATION =
  'I confirm the documents and details submitted are true and belong to me. I authorize Nuvato to verify them for identity and trust purposes. I understand that submitting false information may lead to rejection, account restrictions, or legal action. I consent to secure storage and processing of my information as per Nuvato’s Privacy Policy.';

type Props = {
  /**
   * The place in `STEPS`, from 0. One outside the list gives no fields and doesn't throw.
   */
  step: number;
  form: ApplicationForm;
  /**
   * The Level 1 name. When it is empty, the hint shows a dash in its place.
   */
  name: string;
  /**
   * Locks the inputs, tiles and checkbox while the application is being sent, so that what is
   * shown stays what was sent.
   */
  busy: boolean;
  /**
   * Gets only the fields that changed, and the parent must merge them. Replacing the form with
   * them would lose the rest.
   */
  onChange(change: Partial<ApplicationForm>): void;
};

export function StepFields({ step, form, name, busy, onChange }: Props) {
  const fields = STEPS[step]?.fields ?? [];
  // Covers the whole form, but only the errors of the fields in this step are looked up below.
  const errors = errorsOf(form, name);
  return (
    <>
      {fields.map((field) => {
        // Fields without an entry, such as the photos, draw nothing in this loop. The tiles below
        // handle those, so a new text field needs an entry here or it won't appear.
        const typed = TYPED[field];
        if (!typed) return null;
        // These three are not input props and must stay out of the spread. Where `digits` is set,
        // the text is reduced before it is stored: "1234 5678 9012" has 14 characters but keeps
        // all 12 of its digits.
        const { label, hint, digits, ...input } = typed;
        // An error takes the place of the hint, so only one line stands under the input. The
        // account holder's name has its hint built here because it depends on `name`, which the
        // table can't know.
        const below =
          errors[field] || (field === 'account_holder_name' ? `Must match your Level 1 name: ${name || '—'}` : hint);
        return (
          <Stack key={field} gap={S.xs}>
            <Micro>{label}</Micro>
            <FramedInput
              {...NO_AUTOFILL}
              {...input}
              accessibilityLabel={label}
              editable={!busy}
              value={form[field]}
              onChangeText={(text) => onChange({ [field]: digits ? digitsOnly(text, { maxLength: digits }) : text })}
            />
            {below ? <ModText style={[T.rowMeta, !!errors[field] && { color: C.dangerInk }]}>{below}</ModText> : null}
          </Stack>
        );
      })}
      {fields.includes('selfie') && (
        <Row align="stretch" gap={S.sm}>
          <UploadTile
            label="Live selfie"
            source="camera"
            isAdded={!!form.selfie}
            busy={busy}
            onPicked={(selfie) => onChange({ selfie })}
          />
          <UploadTile
            label="Passport photo"
            source="gallery"
            isAdded={!!form.passport}
            busy={busy}
            onPicked={(passport) => onChange({ passport })}
          />
        </Row>
      )}
      {step === LAST_STEP && (
        <Press
          role="checkbox"
          selected={form.consent}
          hint="I agree to the declaration"
          row
          align="flex-start"
          gap={S.md}
          scaleTo={0.995}
          disabled={busy}
          onPress={() => onChange({ consent: !form.consent })}
        >
          <Checkbox checked={form.consent} />
          <ModText grow style={T.body}>
            {DECLARATION}
          </ModText>
        </Press>
      )}
    </>
  );
}

/**
 * `label` is more than a caption: it also names the photo for the picker, so two tiles on the
 * screen must not share one.
 */
type Tile = { label: string; source: Source; isAdded: boolean; busy: boolean; onPicked(uri: string): void };

function UploadTile({ label, source, isAdded, busy, onPicked }: Tile) {
  // Takes a photo that comes back by way of the hook and not as the result of `pick`. The label
  // here must equal the `field` passed to `pick`, as it is what links the two.
  useReturnedPhoto(label, (photo) => onPicked(photo.uri));
  async function choose() {
    try {
      // Only the camera is asked about. The refusal is told and nothing is picked, so a photo
      // added earlier stays.
      if (source === 'camera' && !(await mayUseCamera())) return modAlert('Permission needed');
      // Only the first photo is used. If the person picks none, `photo` is undefined and the
      // earlier one is kept.
      const [photo] = await pick(source, { crop: true, quality: 0.85, camera: 'front', field: label });
      if (photo) onPicked(photo.uri);
    } catch (error) {
      // `onPress` doesn't wait for `choose`, so an error from the permission or the picker has to
      // be shown here or it would go unhandled.
      modAlert('Failed', friendlyError(error, modLang));
    }
  }
  // Colour, icon, border and text all follow `isAdded`, so the state doesn't rest on colour alone.
  const color = isAdded ? C.success : C.accentInk;
  return (
    <Press
      grow
      center
      gap={S.s}
      pad={S.base}
      radius={R.block}
      background={isAdded ? C.successTint : C.surfaceAlt}
      border={isAdded ? C.successTintBorder : C.uploadDashed}
      style={{ minHeight: 92, borderStyle: isAdded ? 'solid' : 'dashed' }}
      label={isAdded ? undefined : `${label}, not added yet`}
      disabled={busy}
      onPress={choose}
    >
      <Icon name={isAdded ? 'checkmark-circle' : source === 'camera' ? 'camera' : 'image'} size={24} color={color} />
      <ModText align="center" style={T.statValue}>
        {isAdded ? `${label} added` : label}
      </ModText>
    </Press>
  );
}
