/*
 * Shows what a job category charges for unlocks and posts, and lets an admin change one category's
 * fees at a time. Categories and the fee grid are loaded together and joined by id, so a blank fee
 * can be shown with the value it inherits. The section holds the id of the category being edited;
 * that box swaps its summary for an editor. Saving validates, asks for confirmation, writes,
 * closes the editor and then reloads the list, in that order.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type FeeGridRow, v3AdminFeeGrid } from '@/lib/api/admin/jobPrices';
import { changeJobCategory } from '@/lib/api/admin/jobsPage';
import { type JobCategoryRow, v2GetCategories } from '@/lib/api/jobs/categoryRequests';
import { EmptyLine } from '../../../kit/AdminText';
import { KindTag } from '../../../kit/adminStatus';
import { Button } from '../../../kit/Button';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { orDash } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { confirmFees, editedFees, feeTexts, NO_FEE, readFees } from '../fees';
import { Box, Hint, LongList, Section } from '../Section';
import { WriteButton } from '../WriteButton';
import { categoryName } from '../wording';

type Priced = { category: JobCategoryRow; inherited: FeeGridRow | undefined };

/**
 * The order matters: feeLines unpacks the mapped result by position as worker, employer, gig and
 * regular. `column` is the category's own fee, while `name` builds the grid key, so 'gig' reads
 * global_gig_nc.
 */
const FIELDS = [
  { column: 'worker_unlock_fee_nc', name: 'worker_unlock', label: 'Worker Unlock (NC)' },
  { column: 'employer_unlock_fee_nc', name: 'employer_unlock', label: 'Employer Unlock (NC)' },
  { column: 'gig_post_fee_nc', name: 'gig', label: 'Gig Post Fee (NC)' },
  { column: 'regular_post_fee_nc', name: 'regular', label: 'Regular Post Fee (NC)' },
] as const;

/** The grid knows what a blank fee inherits: the all-cities grid for a global row, the city's for its own rows. */
async function readPriced(cityId: string | null): Promise<Priced[]> {
  const [categories, everywhere] = await Promise.all([v2GetCategories(cityId), v3AdminFeeGrid()]);
  // The city grid is requested just when some category belongs to a city; a list of global rows
  // needs one grid call.
  const local = categories.some((row) => row.city_id) ? await v3AdminFeeGrid(cityId) : [];
  // A later entry replaces an earlier one with the same id in a Map, so a row found in both grids
  // keeps its all-cities version. Swapping the two spreads would make the city's version win.
  const grid = new Map([...local, ...everywhere].map((row) => [row.id, row]));
  return categories.map((category) => ({ category, inherited: grid.get(category.id) }));
}

export function FeeConfigSection({ cityId }: { cityId: string | null }) {
  const report = useReport(['job category fees', cityId], () => readPriced(cityId));
  const [editedId, setEditedId] = useState<string | null>(null);
  return (
    <Section icon="cash" title="Fee Configuration" onRefresh={report.reload}>
      {report.item?.length === 0 && <EmptyLine>No categories found. Add categories below first.</EmptyLine>}
      <Loaded of={report}>
        {(rows) => (
          <LongList rows={rows}>
            {(priced) => {
              const { id, city_id } = priced.category;
              return (
                <Box
                  key={id}
                  title={categoryName(priced.category)}
                  right={<KindTag label={city_id ? 'City-specific' : 'Global'} />}
                >
                  {id === editedId ? (
                    <FeeEditor {...priced} onSaved={report.reload} onClose={() => setEditedId(null)} />
                  ) : (
                    <>
                      <Hint>{feeLines(priced)}</Hint>
                      <Button size="sm" label="Edit Fees" onPress={() => setEditedId(id)} />
                    </>
                  )}
                </Box>
              );
            }}
          </LongList>
        )}
      </Loaded>
    </Section>
  );
}

/**
 * Uses ?? so that a fee of 0 counts as set and is shown as 0; null falls through to the grid. With
 * a null worker fee and global_worker_unlock_nc at 5, the text reads "5 (inherited)".
 */
function feeLines({ category, inherited }: Priced) {
  const [worker, employer, gig, regular] = FIELDS.map(
    ({ column, name }) => category[column] ?? `${orDash(inherited?.[`global_${name}_nc`])} (inherited)`,
  );
  return `W→Job: NC ${worker}  •  E→Worker: NC ${employer}\nGig Post: NC ${gig}  •  Regular: NC ${regular}`;
}

function FeeEditor({ category, inherited, onSaved, onClose }: Priced & { onSaved(): unknown; onClose(): void }) {
  const { form, isChanged, field } = useForm(feeTexts(category));

  async function save() {
    const fees = readFees(form);
    if (!fees) return tell('Error', NO_FEE);
    // The same `edited` value goes to the confirmation and to the write, so what the admin agrees
    // to is what is sent.
    const edited = editedFees(fees, category);
    // Declining leaves the editor open with the typed texts intact.
    if (!(await confirmFees(categoryName(category), category.city_id, category, edited, inherited))) return;
    // A rejected write skips the steps below, so the editor stays open and no success message
    // appears.
    await changeJobCategory(category.id, edited);
    tell('Saved', 'Fee updated. Reflects in real-time.');
    onClose();
    await onSaved();
  }

  return (
    <>
      {FIELDS.map(({ column, name, label }) => (
        <FormField
          key={column}
          {...field(column)}
          label={label}
          keyboardType="number-pad"
          placeholder={String(inherited?.[`global_${name}_nc`] ?? '')}
        />
      ))}
      <Row gap={S.sm}>
        <WriteButton flex={1} kind="primary" label="Save" disabled={!isChanged} failed="Failed to save." write={save} />
        <Button flex={1} size="md" label="Cancel" onPress={onClose} />
      </Row>
    </>
  );
}
