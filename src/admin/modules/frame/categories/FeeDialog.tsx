import { useState } from 'react';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { FormDialog, QuickAmounts } from '../FormDialog';
import { wholeNumber } from '../wording';
import type { FeeEdit } from './categories';

type Props = Omit<FeeEdit, 'save'> & {
  busy: boolean;
  /** Returns whether it went through. */
  save(amount: number): Promise<boolean>;
  onClose(): void;
};

export function FeeDialog({ title, sub, note, current, quickAmounts, busy, save, onClose }: Props) {
  const [typed, setTyped] = useState(String(current));

  async function submit() {
    const amount = wholeNumber(typed);
    if (amount === null) tell('Error', 'Enter a valid number (0 or more)');
    else if (await save(amount)) onClose();
  }

  return (
    <FormDialog
      title={title}
      sub={sub}
      submitLabel={busy ? 'Saving…' : 'Save'}
      disabled={busy}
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
        value={typed}
        onChange={setTyped}
      />
      {quickAmounts && <QuickAmounts amounts={quickAmounts} typed={typed} onPick={setTyped} />}
    </FormDialog>
  );
}
