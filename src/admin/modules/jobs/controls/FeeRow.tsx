import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type FeeGridRow, v3AdminClearCityOverride, v3AdminSetFees } from '@/lib/api/admin/jobPrices';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { areBlank, CLEAR, editedFees, FEES, feeChanges, feeTexts, NO_FEE, readFees } from '../fees';
import { useTexts } from '../useTexts';
import { WriteButton } from '../WriteButton';

type Props = { row: FeeGridRow; cityId: string | null; onSaved(): Promise<unknown> };

/** The four prices of a group or a role, each above what is really charged. */
export function FeeRow({ row, cityId, onSaved }: Props) {
  const stored = feeTexts(row);
  const { texts, field } = useTexts(stored);
  const isChanged = FEES.some(({ column }) => texts[column] !== stored[column]);
  const title = row.is_group_row ? row.category_group : row.role;

  async function save() {
    const fees = readFees(texts);
    if (!fees) return tell('Could not save', NO_FEE);
    const priced = { categoryGroup: row.category_group, role: row.role, cityId };
    if (cityId && areBlank(fees)) await v3AdminClearCityOverride(priced);
    else await v3AdminSetFees({ ...priced, ...feeChanges(editedFees(fees, row), CLEAR) });
    await onSaved();
  }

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
                fontStyle: texts[column].trim() ? 'normal' : 'italic',
              }}
            />
            <AdminText look="bodyStrong" align="center" color={texts[column].trim() ? C.good : C.info}>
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
