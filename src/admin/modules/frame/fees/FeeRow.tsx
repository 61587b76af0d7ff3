/*
 * Draws one category's fee with a field for the override, a button that saves it and one that
 * removes it. The text shows the normal price next to what is paid now and which rule that comes
 * from. Both buttons end in the caller's `setFee`, with a number to save and null to remove. The
 * field takes digits only, and it is locked while either write runs.
 */
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { confirm, tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Press } from '../../../kit/Press';
import { useForm } from '../../../kit/useForm';
import { usePageWrite } from '../ModulePage';
import { digitsOnly, wholeNumber } from '../wording';
import type { feeAtScope } from './feeAtScope';

/** `baseFee` is the normal price, which the module keeps with the category. */
export type FeeCategory = { id: string; label?: string | null; baseFee: number | null };

type Props = {
  category: FeeCategory;
  scope: string;
  applying: ReturnType<typeof feeAtScope>;
  /** Null removes the override. */
  setFee(feeNc: number | null): Promise<void>;
};

const SQUARE = { center: true, radius: R.md, style: { width: 36, height: 40 } };

export function FeeRow({ category, scope, applying: { override, fee, source }, setFee }: Props) {
  const label = category.label || category.id;
  const { baseFee } = category;
  // An override of 0 shows as "0", while no override leaves the field empty with the normal price
  // as its placeholder.
  const { form, isChanged, field } = useForm({ fee: String(override ?? '') });
  // Saving and removing call the same function but are kept as two writes, so that a failure is
  // reported in the right words.
  const saving = usePageWrite(setFee, { title: 'Not saved', failed: 'Could not save the fee.' });
  const removal = usePageWrite(setFee, { title: 'Not removed', failed: 'Could not remove the override.' });
  const isRunning = saving.isRunning || removal.isRunning;

  async function save() {
    // Emptying the field isn't a way to remove an override: it stops here, and only the remove
    // button sends null.
    if (!form.fee) return tell('Nothing to save', 'Enter an NC amount first.');
    const feeNc = wholeNumber(form.fee);
    // Compares with null so that 0, a free category, gets through.
    if (feeNc === null) return tell('Not a fee', 'Enter a whole number of NC — 0 or more.');
    await saving.run(feeNc);
  }

  async function remove() {
    const message = `${label} will go back to its normal price in ${scope}.`;
    const question = { title: 'Remove this override?', message, yes: 'Remove', no: 'Keep it', isDestructive: true };
    // The question is asked before the write starts, so answering no leaves the row untouched.
    if (await confirm(question)) await removal.run(null);
  }

  // A fee of 0 wins over the normal price, as `??` skips only null and undefined. With a normal
  // price of 50, a fee of 0 reads "pays nothing" and no fee at all reads "pays 50 NC". Null is
  // left when neither is known.
  const paid = fee ?? baseFee;
  // An override of 0 counts too, so a category that was made free can still be reset.
  const hasOverride = override !== undefined;
  // The checkmark button lights up once the text differs from the stored override, and its spinner
  // stands for a removal as well as a save.
  return (
    <Row gap={S.sm}>
      <Stack grow gap={2}>
        <AdminText look="rowTitle" lines={2}>
          {label}
        </AdminText>
        <AdminText look="meta">
          {baseFee === null ? 'Normal price unknown  •  ' : `Normal ${baseFee} NC  •  `}
          <AdminText look="meta" weight={700} color={paid === null ? C.badText : hasOverride ? C.good : C.muted}>
            {paid === null ? 'pays — ' : `pays ${paid === 0 ? 'nothing' : `${paid} NC`}`}
          </AdminText>
          {source ? ` (${source})` : ''}
        </AdminText>
      </Stack>
      <FormField
        accessibilityLabel={`Fee for ${label}`}
        placeholder={String(baseFee ?? 'NC')}
        keyboardType="number-pad"
        editable={!isRunning}
        {...field('fee', digitsOnly)}
        style={{ width: 60 }}
        inputStyle={[{ paddingHorizontal: S.sm, textAlign: 'right' }, isChanged && { borderColor: C.accent }]}
      />
      <Press
        label={`Save the fee for ${label}`}
        background={isChanged ? C.accent : C.fill}
        disabled={saving.busy || !isChanged}
        onPress={save}
        {...SQUARE}
      >
        {isRunning ? (
          <ActivityIndicator accessibilityLabel="Saving" color={C.onAccent} />
        ) : (
          <Icon name="checkmark" size={18} color={isChanged ? C.onAccent : C.chevron} />
        )}
      </Press>
      <Press
        label={`Remove the override for ${label}`}
        background={hasOverride ? C.badSoft : C.fill}
        disabled={!hasOverride || removal.busy}
        onPress={remove}
        {...SQUARE}
      >
        <Icon name="close" size={18} color={hasOverride ? C.badText : C.chevron} />
      </Press>
    </Row>
  );
}
