/*
 * Shows the fee rows of one module and lets an admin add a row, change its fee or switch it on and
 * off. All these writes go through adminSetModuleFee, which is given module, side, category and
 * city, plus either a fee or null for off. The tab loads one report, filters it by the selected
 * chip and hands its reload to the form and to the rows. A row keeps its fee while it is off, and
 * switching it on again sends that same fee.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  type AppFeeRow,
  adminListModuleFees,
  adminSetModuleFee,
  FEE_MODULES,
  FEE_SIDES,
  type FeeSide,
} from '@/lib/api/admin/moduleFees';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card, RULE } from '../../kit/Card';
import { Chip, ChipRow } from '../../kit/Chip';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { isPaid } from '../../kit/feeRules';
import { dotted } from '../../kit/formats';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { Loaded } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { wholeNumber } from '../../modules/frame/wording';
import { SavingField, Toggle, TrashButton } from './controls';
import { saveRow } from './saveRow';

/**
 * The pickers take pairs of value and label, and here the side's key serves as both.
 */
const SIDES = FEE_SIDES.map((side) => ({ value: side, label: side }));
/**
 * The starting values of the add form, and what it goes back to after a row was added. An empty
 * cityId means that no city is picked.
 */
const EMPTY_FORM = { categoryId: '', cityId: '', side: 'unlock' as FeeSide, fee: '' };

/**
 * Title and message as a fixed pair, so that both the add form and the rows can spread it into
 * tell.
 */
const NO_FEE = ['Bad fee', 'Fee must be a non-negative integer.'] as const;

/** Every fee row of one module, also those that are switched off. */
export function V3FeesTab() {
  // Called without a module, and filtered below. Choosing another chip therefore shows its rows
  // without a new request.
  const report = useReport('fees', () => adminListModuleFees());
  const [module, setModule] = useState('jobs');
  const fees = report.item?.filter((fee) => fee.module === module) ?? [];
  return (
    <>
      <ChipRow bleed>
        {FEE_MODULES.map((key) => (
          <Chip key={key} label={key} active={key === module} onPress={() => setModule(key)} />
        ))}
        <Chip label="Refresh" onPress={report.reload} />
      </ChipRow>
      <Loaded of={report} title="Load error">
        {() => (
          <>
            <HelpedLabel
              label={`${fees.length} rows for ${module}. City all = default; city slug = override. Marketplace, Discover and Events unlock fees also have a named-category editor on each module's Manage page — same rows, same table.`}
              helpKey="v3_fees"
            />
            <AddFee module={module} onAdded={report.reload} />
            <Card
              title="Fees in NC"
              sub="category_id, city and side. A fee is saved when its box is left."
              padded={false}
            >
              {fees.map((fee, index) => (
                <FeeRow key={fee.id} fee={fee} first={index === 0} onChanged={report.reload} />
              ))}
            </Card>
          </>
        )}
      </Loaded>
    </>
  );
}

/**
 * Adds a row to the module whose chip is selected when the button is pressed. The form isn't tied
 * to that module, so texts already typed stay when another chip is chosen.
 */
function AddFee({ module, onAdded }: { module: string; onAdded(): unknown }) {
  const { form, isChanged, field, reset } = useForm(EMPTY_FORM);
  const add = useWrite(
    async () => {
      const categoryId = form.categoryId.trim();
      // Null stands for a text that is no usable fee. It has to be compared with null further
      // down, as a plain falsy test would also refuse a fee of 0.
      const feeNc = wholeNumber(form.fee);
      if (!categoryId) return tell('Need category', 'Enter a category_id first.');
      if (feeNc === null) return tell(...NO_FEE);
      await adminSetModuleFee({ module, side: form.side, categoryId, cityId: form.cityId, feeNc });
      // Comes after the write, so a failed one leaves the form filled in for another try.
      reset();
      // Awaited, so that the reload is still part of this write.
      await onAdded();
    },
    { title: 'Save failed', failed: 'Could not save.' },
  );
  return (
    <Card title="Add fee row">
      <FormField placeholder="category_id (e.g. driver_private_car)" autoCapitalize="none" {...field('categoryId')} />
      <AdminCityPicker selectedCityId={form.cityId} onPick={(city) => field('cityId').onChange(city?.id ?? '')} />
      <FormField kind="pick" options={SIDES} {...field('side')} />
      <Row gap={S.md}>
        <FormField placeholder="NC" keyboardType="number-pad" {...field('fee')} style={{ flex: 1 }} />
        <Button
          flex={1}
          size="md"
          kind="primary"
          icon="add"
          label="Add"
          busy={add.busy}
          disabled={!isChanged}
          onPress={add.run}
        />
      </Row>
    </Card>
  );
}

/**
 * One fee row. The fee box, the toggle and the trash button all end in the same call and differ
 * only in what they pass as the fee.
 */
function FeeRow({ fee, first, onChanged }: { fee: AppFeeRow; first: boolean; onChanged(): unknown }) {
  const name = dotted(fee.category_id, fee.city_id, fee.side);
  // The row is addressed by its module, side, category and city, not by its id. A number sets the
  // fee, null switches the row off.
  const set = (feeNc: number | null) =>
    adminSetModuleFee({ module: fee.module, side: fee.side, categoryId: fee.category_id, cityId: fee.city_id, feeNc });

  // Sends the same null as turning the toggle off, but asks first and explains what applies
  // afterwards. Nothing is requested before the answer, since set(null) starts the write as soon
  // as it is called.
  async function switchOff() {
    const message =
      "The override stops applying immediately and the next row up (or 'all') takes over. The row is kept, switched off, so who set what is still on record.";
    if (await confirm({ title: 'Switch this fee off?', message, yes: 'Switch off', isDestructive: true }))
      saveRow(set(null), onChanged, 'Failed', 'Could not switch it off.');
  }

  // The fee box can be edited only while the row is active. The note below the category depends on
  // isPaid: a row that charges nobody points to the Manage page, with "jobs" written as "Jobs",
  // and a paid jobs row says that own prices win, except for the report side.
  return (
    <Row gap={S.sm} padX={S.lg} padY={S.md} style={!first && RULE}>
      <Stack grow gap={2}>
        <AdminText look="rowTitle" lines={2}>
          {fee.category_id}
        </AdminText>
        <AdminText look="mono">{dotted(fee.city_id, fee.side)}</AdminText>
        {!isPaid(fee) ? (
          <AdminText look="small" color={C.warn}>
            {`Nobody is charged by this row. The price is set in Modules › ${fee.module[0]?.toUpperCase()}${fee.module.slice(1)} › Manage.`}
          </AdminText>
        ) : (
          fee.module === 'jobs' &&
          fee.side !== 'report' && (
            <AdminText look="small">Categories and roles with a price of their own keep it.</AdminText>
          )
        )}
      </Stack>
      <SavingField
        name={`NC of ${name}`}
        keyboardType="number-pad"
        editable={fee.active}
        stored={String(fee.fee_nc)}
        onSave={(text) => {
          const feeNc = wholeNumber(text);
          // A refused text writes nothing, and the box falls back to the stored fee once it is
          // left.
          return feeNc === null ? tell(...NO_FEE) : saveRow(set(feeNc), onChanged);
        }}
        style={{ width: 64 }}
      />
      <Toggle
        label={`${name} is active`}
        on={fee.active}
        onChange={(on) => saveRow(set(on ? fee.fee_nc : null), onChanged)}
      />
      <TrashButton label={`Switch off ${name}`} onPress={switchOff} />
    </Row>
  );
}
