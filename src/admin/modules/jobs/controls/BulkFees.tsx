/*
 * Sets the same prices on all job categories in one write, either for one city or for the
 * all-cities default. The form starts blank and is checked, confirmed and then sent. After that it
 * is emptied and the grid is loaded again, so the rows below show the new prices.
 */
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { v3AdminSetFeesBulk } from '@/lib/api/admin/jobPrices';
import { confirm, tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { useForm } from '../../../kit/useForm';
import { areBlank, FEES, feeChanges, feeTexts, readFees } from '../fees';
import { Box } from '../Section';
import { WriteButton } from '../WriteButton';

type Props = {
  cityId: string | null;
  cityName: string;
  /** Unknown until the grid has come. */
  groupCount: number | undefined;
  onSaved(): Promise<unknown>;
};

/** Prices every group at once. A blank field leaves that price as it is. */
export function BulkFees({ cityId, cityName, groupCount, onSaved }: Props) {
  const { form, isChanged, field, reset } = useForm(feeTexts());

  async function apply() {
    // Clearing needs an explicit -1 here, since a blank already means "leave this price". A falsy
    // result means that some field could not be read as a fee.
    const fees = readFees(form, { mayClear: true });
    if (!fees) return tell('Could not apply', 'A fee is a whole number from 0 up, or -1 to clear it.');
    if (areBlank(fees)) return tell('Nothing to apply', 'Enter at least one amount.');
    // The button is disabled while the count is unknown or 0, so a number stands here. With no
    // city and 12 groups it says "the global price on all 12 categories".
    const message = `This overwrites the ${cityId ? cityName || 'city' : 'global'} price on all ${groupCount} categories.`;
    if (!(await confirm({ title: 'Apply to every category?', message, yes: 'Apply', isDestructive: true }))) return;
    // Blanks are passed on as null here, where a single row passes CLEAR, because there a blank
    // means inherit.
    const updated = await v3AdminSetFeesBulk({ cityId, ...feeChanges(fees, null) });
    reset();
    await onSaved();
    tell('Done', `Updated ${updated} categories.`);
  }

  return (
    <Box title="Set across every category">
      <Row wrap gap={S.sm}>
        {FEES.map(({ column, bulk }) => (
          <FormField
            key={column}
            {...field(column)}
            label={bulk}
            placeholder="NC"
            keyboardType="numeric"
            style={{ flexGrow: 1, width: '46%' }}
          />
        ))}
      </Row>
      <WriteButton
        kind="primary"
        label={groupCount ? `Apply to all ${groupCount} categories` : 'Apply to all categories'}
        disabled={!groupCount || !isChanged}
        failedTitle="Could not apply"
        write={apply}
      />
    </Box>
  );
}
