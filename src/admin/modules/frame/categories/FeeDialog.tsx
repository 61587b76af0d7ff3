import { useState } from 'react';
import type { ItemModule } from '@/constants/modules';
import { confirmReach } from '../../../kit/confirmReach';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { FormDialog, QuickAmounts } from '../FormDialog';
import { wholeNumber } from '../wording';
import type { FeeEdit } from './categories';

type Props = Omit<FeeEdit, 'save'> & {
  module: ItemModule;
  busy: boolean;
  /** Returns whether it went through. */
  save(amount: number): Promise<boolean>;
  onClose(): void;
};

export function FeeDialog({ title, sub, note, current, quickAmounts, module, categoryId, busy, save, onClose }: Props) {
  const [typed, setTyped] = useState(String(current));

  async function submit() {
    const amount = wholeNumber(typed);
    if (amount === null) return tell('Error', 'Enter a valid number (0 or more)');
    const isSure = await confirmReach(
      `${title}: NC ${current} → ${amount}`,
      { module, category: categoryId },
      { changes: [sub] },
    );
    if (isSure && (await save(amount))) onClose();
  }

  return (
    <FormDialog
      title={title}
      sub={sub}
      submitLabel={busy ? 'Saving…' : 'Save'}
      disabled={busy || typed === String(current)}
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
