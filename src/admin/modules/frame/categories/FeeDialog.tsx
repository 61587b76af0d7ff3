/*
 * Asks for a new price for one category and saves it after a confirmation. The typed text becomes
 * a whole number, the admin is shown what the change reaches, and only then does `save` run. The
 * dialog closes itself only after a save that went through, so a refusal or a failure leaves the
 * typed amount in place.
 */
import type { ItemModule } from '@/constants/modules';
import { confirmReach } from '../../../kit/confirmReach';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { ruleBefore } from '../../../kit/feeRules';
import { useForm } from '../../../kit/useForm';
import { FormDialog, QuickAmounts } from '../FormDialog';
import { RuleNote } from '../fees/RuleNote';
import { wholeNumber } from '../wording';
import type { FeeEdit } from './categories';

type Props = Omit<FeeEdit, 'save'> & {
  module: ItemModule;
  busy: boolean;
  /** Returns whether it went through. */
  save(amount: number): Promise<boolean>;
  onClose(): void;
};

export function FeeDialog({ title, sub, note, current, quickAmounts, busy, save, onClose, ...scope }: Props) {
  // The same key serves the confirmation, the rule lookup and the note below the field, so all
  // three speak of one price.
  const price = { module: scope.module, side: scope.side, category: scope.categoryId };
  const { form, isChanged, field } = useForm({ fee: String(current) });

  async function submit() {
    const amount = wholeNumber(form.fee);
    // Compares with null because 0 is a valid price that a plain truth test would reject.
    if (amount === null) return tell('Error', 'Enter a valid number (0 or more)');
    // With a current price of 50 and "20" typed, the question ends in "NC 50 → 20". The rule
    // lookup is passed on as a promise, together with the subtitle, and isn't awaited here.
    const isSure = await confirmReach(`${title}: NC ${current} → ${amount}`, price, {
      changes: Promise.all([sub, ruleBefore(price)]),
    });
    if (isSure && (await save(amount))) onClose();
  }

  return (
    <FormDialog
      title={title}
      sub={sub}
      submitLabel={busy ? 'Saving…' : 'Save'}
      disabled={busy || !isChanged}
      onSubmit={submit}
      onClose={onClose}
    >
      <FormField
        autoFocus
        selectTextOnFocus
        label="NC"
        placeholder="0"
        keyboardType="number-pad"
        help={note}
        {...field('fee')}
      />
      <RuleNote {...price} />
      {quickAmounts && <QuickAmounts amounts={quickAmounts} typed={form.fee} onPick={field('fee').onChange} />}
    </FormDialog>
  );
}
