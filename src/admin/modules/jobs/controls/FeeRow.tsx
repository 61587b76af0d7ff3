/*
 * Edits the prices of one grid row, which is either a whole category or a single role. Each price
 * shows three things: the admin's own entry, the all-cities price as its placeholder, and the
 * effective price underneath. Saving checks the fields, asks for confirmation, writes, and then
 * has the parent reload the grid. The effective prices come from the row, so they do not move
 * while someone types.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type FeeGridRow, v3AdminClearCityOverride, v3AdminSetFees } from '@/lib/api/admin/jobPrices';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { useForm } from '../../../kit/useForm';
import { areBlank, CLEAR, confirmFees, editedFees, FEES, feeChanges, feeTexts, NO_FEE, readFees } from '../fees';
import { WriteButton } from '../WriteButton';

type Props = { row: FeeGridRow; cityId: string | null; onSaved(): Promise<unknown> };

/** The four prices of a group or a role, each above what is really charged. */
export function FeeRow({ row, cityId, onSaved }: Props) {
  const { form, isChanged, field } = useForm(feeTexts(row));
  const title = row.is_group_row ? row.category_group : row.role;

  async function save() {
    const fees = readFees(form);
    if (!fees) return tell('Could not save', NO_FEE);
    const priced = { categoryGroup: row.category_group, role: row.role, cityId };
    const edited = editedFees(fees, row);
    if (!(await confirmFees(title, cityId, row, edited, row))) return;
    // Here the whole form counts, not just the edits. With a city chosen and all its fields blank,
    // the override is removed, so the city falls back to what it inherits. Without a city there is
    // no override to remove, and the blanks go out as CLEAR.
    if (cityId && areBlank(fees)) await v3AdminClearCityOverride(priced);
    else await v3AdminSetFees({ ...priced, ...feeChanges(edited, CLEAR) });
    await onSaved();
  }

  // The fallbacks use ?? so that a price of 0 shows as 0; the dash and the question mark are for a
  // missing one. With nothing typed, the placeholder is in italics to set it apart from an entry.
  return (
    <>
      <Row gap={S.xs} align="flex-start">
        {FEES.map(({ column, name, cell }) => (
          <Stack key={column} gap={2} style={{ flex: 1 }}>
            <AdminText look="meta" size={10.5} align="center" lines={1}>
              {cell}
            </AdminText>
            <FormField
              {...field(column)}
              accessibilityLabel={`${cell}: ${title}`}
              keyboardType="number-pad"
              placeholder={String(row[`global_${name}_nc`] ?? '—')}
              inputStyle={{
                paddingHorizontal: S.xs,
                textAlign: 'center',
                fontStyle: form[column].trim() ? 'normal' : 'italic',
              }}
            />
            <AdminText look="bodyStrong" align="center" color={form[column].trim() ? C.good : C.info}>
              {`= ${row[`effective_${name}_nc`] ?? '?'}`}
            </AdminText>
          </Stack>
        ))}
      </Row>
      <WriteButton
        size="sm"
        disabled={!isChanged}
        kind="primary"
        icon="checkmark"
        label="Save"
        accessibilityLabel={`Save ${title}`}
        failedTitle="Could not save"
        write={save}
      />
    </>
  );
}
