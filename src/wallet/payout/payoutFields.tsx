/*
 * Holds the input fields for the two payout methods, bank and UPI. Each field cleans what is typed
 * and passes only its own change up through onChange; the form comes back from the parent, and the
 * errors are worked out from it on each render. An error shows only once its field has text. The
 * name score leads to a warning alone, as destinationOf() doesn't look at it.
 */
import { LONGEST } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT, SENSITIVE_INPUT } from '@/design/basics/inputPresets';
import { useText } from '@/design/texts/wallet';
import { Note } from '../walletParts';
import { BankPicker } from './BankPicker';
import { isValidAccountNumber, isValidIFSC, isValidUPI, nameMatchScore } from './bankChecks';
import { numbersDiffer, type PayoutForm } from './payoutForm';

/** Below it the backend flags a request for review. */
const GOOD_NAME_MATCH = 80;
/**
 * The numeric preset is spread last, so its value wins wherever both presets set the same
 * property.
 */
const ACCOUNT_NUMBER = { ...SENSITIVE_INPUT, ...NUMERIC_INPUT };

/**
 * onChange gets just the changed fields, so the parent must merge them into the form rather than
 * replace it.
 */
type Props = { form: PayoutForm; onChange(changes: Partial<PayoutForm>): void; profileName: string; editable: boolean };

/**
 * Picking a bank fills in its IFSC prefix only while fewer than 4 characters stand there, so a
 * code already typed isn't lost. Typed codes are stripped before they are cut to 11:
 * "abcd-0123456" becomes "ABCD0123456", and the hyphen costs no place. The account number is typed
 * hidden, its confirmation in plain sight, and the two are compared only when both have text.
 */
export function BankFields({ form, onChange, profileName, editable }: Props) {
  const t = useText();
  // A blank holder scores 0 as well, which is why the warning below also asks for some text. "Asha
  // Rani" against "Asha" shares 1 of 2 words, scores 50 and brings the warning up.
  const bankNameMatch = nameMatchScore(profileName, form.accountHolder);
  return (
    <>
      <BankPicker
        chosen={form.bankName}
        disabled={!editable}
        onPick={(bankName, prefix) => onChange({ bankName, ifsc: prefix && form.ifsc.length < 4 ? prefix : form.ifsc })}
      />
      <Field
        {...NO_AUTOFILL}
        editable={editable}
        label={t('x_bank_details_branch_name_optional')}
        placeholder={t('x_bank_details_e_g_civil_lines')}
        value={form.branch}
        onChangeText={(branch) => onChange({ branch })}
      />
      <Field
        {...SENSITIVE_INPUT}
        editable={editable}
        label={t('w_ifsc')}
        placeholder="ABCD0123456"
        value={form.ifsc}
        onChangeText={(text) =>
          onChange({
            ifsc: text
              .toUpperCase()
              .replace(/[^A-Z0-9]/g, '')
              .slice(0, 11),
          })
        }
        error={form.ifsc && !isValidIFSC(form.ifsc) ? t('x_bank_details_format_4_letters_0_6') : undefined}
      />
      <Field
        {...ACCOUNT_NUMBER}
        secureTextEntry
        editable={editable}
        label={t('w_account_number')}
        placeholder={t('x_bank_details_9_18_digits')}
        value={form.accountNumber}
        onChangeText={(text) => onChange({ accountNumber: digitsOnly(text, { maxLength: 18 }) })}
        error={
          form.accountNumber && !isValidAccountNumber(form.accountNumber)
            ? t('x_bank_details_account_number_must_be_9')
            : undefined
        }
      />
      <Field
        {...ACCOUNT_NUMBER}
        editable={editable}
        label={t('x_bank_details_confirm_account_number')}
        placeholder={t('x_bank_details_re_enter_to_confirm')}
        value={form.confirmation}
        onChangeText={(text) => onChange({ confirmation: digitsOnly(text, { maxLength: 18 }) })}
        error={numbersDiffer(form) ? t('x_bank_details_account_numbers_do_not_match') : undefined}
      />
      <Field
        {...NO_AUTOFILL}
        editable={editable}
        label={t('w_account_holder')}
        placeholder={t('x_bank_details_as_printed_on_bank_passbook')}
        maxLength={LONGEST['inr_withdraw_requests.payee_name']}
        value={form.accountHolder}
        onChangeText={(accountHolder) => onChange({ accountHolder })}
      />
      {form.accountHolder.trim() !== '' && bankNameMatch < GOOD_NAME_MATCH && (
        <Note icon="alert-circle" tint="warn">
          {t('x_bank_details_name_match_with_your_nuvato', { bankNameMatch })}
        </Note>
      )}
    </>
  );
}

export function UpiFields({ form, onChange, profileName, editable }: Props) {
  const t = useText();
  const upiNameMatch = nameMatchScore(profileName, form.upiHolder);
  return (
    <>
      <Field
        {...SENSITIVE_INPUT}
        autoCapitalize="none"
        keyboardType="email-address"
        editable={editable}
        label={t('w_upi_id')}
        placeholder="ramesh@upi"
        value={form.upiVpa}
        onChangeText={(text) => onChange({ upiVpa: text.replace(/\s/g, '').toLowerCase() })}
        error={form.upiVpa && !isValidUPI(form.upiVpa) ? t('x_bank_details_format_name_bank_e_g') : undefined}
      />
      <Field
        {...SENSITIVE_INPUT}
        autoCapitalize="words"
        editable={editable}
        label={t('w_upi_holder')}
        placeholder={t('x_bank_details_name_linked_to_upi_id')}
        maxLength={LONGEST['inr_withdraw_requests.payee_name']}
        value={form.upiHolder}
        onChangeText={(upiHolder) => onChange({ upiHolder })}
      />
      {form.upiHolder.trim() !== '' && upiNameMatch < GOOD_NAME_MATCH && (
        <Note icon="alert-circle" tint="warn">
          {t('x_bank_details_name_match_with_your_nuvato_2', { upiNameMatch })}
        </Note>
      )}
    </>
  );
}
