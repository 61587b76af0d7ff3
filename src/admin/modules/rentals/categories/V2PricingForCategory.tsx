/*
 * Edits the prices of one rental category: its defaults, and the overrides of its leaf
 * subcategories. The parent component groups the flat price rows by subcategory and owns the
 * single save, while each price row keeps its own typed text and passes it up. A save looks up any
 * overriding rule, asks for confirmation, writes, reloads and then resets the field. Since the
 * save is shared, all rows are blocked while one is running.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type PricingGridRow, setRentalPrice } from '@/lib/api/admin/rentalCategories';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { confirmReach } from '../../../kit/confirmReach';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { ruleBefore, ruleWords } from '../../../kit/feeRules';
import { dotted } from '../../../kit/formats';
import { useForm } from '../../../kit/useForm';
import { useWrite } from '../../../kit/useWrite';
import { decimalOnly, paiseToNc } from '../formValues';
import { Panel, ToolHeader } from '../toolParts';

/**
 * A kind missing here is shown under its raw name, so a new one still gets a row.
 */
const FEE_KIND_LABELS: Record<string, string> = {
  listing: 'Listing fee',
  relist: 'Relist fee',
  unlock_listing: 'Unlock listing',
};

/**
 * Names the price in the terms used for rule lookups and the confirmation. There are just two
 * sides: unlock_listing is "unlock", while listing and relist both fall under "list" and so meet
 * the same rule.
 */
const priceOf = ({ fee_kind, category_id }: PricingGridRow) =>
  ({ module: 'rentals', side: fee_kind === 'unlock_listing' ? 'unlock' : 'list', category: category_id }) as const;

const UNIT_SUFFIX: Record<string, string> = { day: '/day', month: '/mo' };

type Props = { rows: PricingGridRow[]; scopeCityId: string; onSaved(): unknown };

export function V2PricingForCategory({ rows, scopeCityId, onSaved }: Props) {
  const [areLeavesShown, setLeavesShown] = useState(false);
  // The typed price is in NC, while stored prices are in paise. The row supplies the fee kind and
  // the subcategory, and reset belongs to the field that was typed in.
  const save = useWrite(
    async (row: PricingGridRow, price: number, reset: () => void, reached: string | null) => {
      const { category_id: category, subcategory_id: subcategory, subcategory_label, fee_kind } = row;
      // Looked up before the dialog, because the answer changes its wording and its stated reach.
      const rule = await ruleBefore(priceOf(row));
      // Under a rule the price in force is not the one that changes.
      const before = rule ? '' : `${paiseToNc(row.effective_price_paise) || '—'} → `;
      // Multiplying by 100 turns the new price into paise so both numbers pass through the same
      // formatter. Going from 1200 paise to a typed 25 reads "12 → 25 NC"; under a rule just "25
      // NC" is shown. An unset old price appears as a dash.
      const isSure = await confirmReach(
        `${subcategory === '*' ? category : subcategory_label}: ${FEE_KIND_LABELS[fee_kind] ?? fee_kind} ${before}${paiseToNc(price * 100)} NC`,
        { ...priceOf(row), cityId: scopeCityId, subcategory },
        // Where a rule holds in each city with such posts, the leaves don't count either.
        { changes: [rule], adds: ({ posts }) => (rule || !posts ? null : reached) },
      );
      // Declining leaves without a write or a reset, so the typed price stays in the field.
      if (!isSure) return;
      await setRentalPrice(scopeCityId, row, price);
      await onSaved();
      // Under a rule the price in force stays as it was, and the field would seem unsaved.
      reset();
    },
    { title: 'Save failed' },
  );
  // The subcategory "*" marks the category default; any other id is a leaf.
  const leafRows = rows.filter((row) => row.subcategory_id !== '*');
  // A leaf has one row per fee kind, and keying the map by id folds them into one entry. Three fee
  // rows for one leaf make one panel, placed where its first row stood and labelled by its last.
  const leaves = [...new Map(leafRows.map((row) => [row.subcategory_id, row.subcategory_label]))];
  // Draws the price rows of one subcategory, keyed by fee kind. Only the default rows are given
  // leaves, and just those of the same fee kind, because a leaf can override one fee and inherit
  // another.
  const pricesOf = (subcategory: string) =>
    rows
      .filter((row) => row.subcategory_id === subcategory)
      .map((row) => (
        <PriceRow
          key={row.fee_kind}
          row={row}
          leaves={subcategory === '*' ? leafRows.filter((leaf) => leaf.fee_kind === row.fee_kind) : []}
          isBusy={save.busy}
          onSave={(...typed) => save.run(row, ...typed)}
        />
      ));
  // Default prices are shown at once, while leaf panels wait behind the button. Hiding them
  // unmounts their rows, so unsaved leaf prices are dropped.
  return (
    <Stack gap={S.md}>
      <ToolHeader
        title="Pricing (NC) — category default"
        note="These prices apply only to leaves WITHOUT their own override. Leaves with an override win."
      />
      {rows.length ? pricesOf('*') : <EmptyLine>No pricing rows yet.</EmptyLine>}
      {leaves.length > 0 && (
        <Button
          kind="outline"
          label={`${areLeavesShown ? 'Hide' : 'Edit'} leaf prices (${leaves.length})`}
          onPress={() => setLeavesShown(!areLeavesShown)}
        />
      )}
      {areLeavesShown &&
        leaves.map(([id, label]) => (
          <Panel key={id} title={label || id}>
            {pricesOf(id)}
          </Panel>
        ))}
    </Stack>
  );
}

type RowProps = {
  row: PricingGridRow;
  /**
   * The leaf rows of the same fee kind. Empty for a row that is itself a leaf, which also turns
   * off the wording about reach.
   */
  leaves: PricingGridRow[];
  isBusy: boolean;
  /**
   * The row hands over its own reset so that the shared save can clear the field after the reload.
   * reached is null when there are no leaves to speak of.
   */
  onSave(price: number, reset: () => void, reached: string | null): unknown;
};

/**
 * Holds the typed price for one fee and checks it before handing it up. The note beneath depends
 * on where the price in force comes from: a fee matrix rule gets its own wording, otherwise the
 * reach over the leaves is shown.
 */
function PriceRow({ row, leaves, isBusy, onSave }: RowProps) {
  const stored = paiseToNc(row.effective_price_paise);
  const { form, isChanged, field, reset } = useForm({ price: stored });
  const label = FEE_KIND_LABELS[row.fee_kind] ?? row.fee_kind;
  // Leaves whose source is "unset" take the default. With 5 leaves, 3 of them unset, the note
  // reads "Applies to 3 of 5 leaves"; with none unset, a warning says that the default is unused.
  const unset = leaves.filter((leaf) => leaf.effective_source === 'unset').length;
  const reached = `Applies to ${unset} of ${leaves.length} leaves (the rest have overrides)`;
  function save() {
    // Empty text must become NaN by hand, since Number('') is 0 and clearing the field would
    // otherwise save a price of zero. A typed "0" is accepted.
    const price = form.price ? Number(form.price) : Number.NaN;
    if (!Number.isFinite(price)) return tell('Invalid', 'Enter a non-negative number.');
    onSave(price, reset, leaves.length ? reached : null);
  }
  return (
    <Stack gap={S.sm}>
      <Row gap={S.md}>
        <Stack grow>
          <AdminText look="rowTitle">{label}</AdminText>
          <AdminText look="meta">
            {dotted(row.pricing_unit + (UNIT_SUFFIX[row.pricing_unit] ?? ''), row.effective_source)}
          </AdminText>
        </Stack>
        <AdminText look="meta">NC</AdminText>
        <FormField
          accessibilityLabel={`${label}, ${row.subcategory_label}`}
          placeholder="0"
          keyboardType="numeric"
          {...field('price', decimalOnly)}
          style={{ width: 64 }}
        />
        <Button size="sm" kind="primary" label="Save" disabled={isBusy || !isChanged} onPress={save} />
      </Row>
      {row.effective_source === 'fee matrix' ? (
        <AdminText look="small" color={C.warn}>
          {ruleWords(priceOf(row), stored)}
        </AdminText>
      ) : (
        leaves.length > 0 && (
          <AdminText look="meta" color={unset ? C.good : C.badText}>
            {unset
              ? reached
              : `⚠ All ${leaves.length} leaves have their own price — this parent setting is currently unused`}
          </AdminText>
        )
      )}
    </Stack>
  );
}
