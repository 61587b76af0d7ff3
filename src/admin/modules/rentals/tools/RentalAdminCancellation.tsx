/*
 * Lets admins add refund tiers and switch them on or off. A tier says what percentage is refunded
 * when a cancellation falls within a range of hours before pickup, for a category and subcategory
 * or '*' for all. The form keeps its numbers as text and converts them only when saving. Adding
 * and toggling both go through saveTier and then reload the list, so what is drawn comes from the
 * backend.
 */
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type CancellationTier, loadTiers, saveTier } from '@/lib/api/admin/rentalRules';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { LoadedList } from '../../../kit/Loaded';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';
import { digitsOnly } from '../../frame/wording';
import { numberOrNull } from '../formValues';
import { dimmedUnless, Panel, ScopeFields, ShortField, ToolHeader } from '../toolParts';

const titleOf = (tier: CancellationTier) =>
  `${tier.category}/${tier.subcategory} · ${tier.hours_before_pickup_min}–${tier.hours_before_pickup_max ?? '∞'} h → ${tier.refund_pct}%`;

export function RentalAdminCancellation() {
  const tiers = useReport([], loadTiers);
  // These starting values describe a full refund at any time for every category. The add button
  // stays disabled while isChanged is false.
  const { form, isChanged, field, reset } = useForm({
    category: '*',
    subcategory: '*',
    hoursMin: '0',
    hoursMax: '',
    refundPct: '100',
    notes: '',
  });
  const add = useWrite(
    async () => {
      // The empty text is tested first because Number('') is 0, so a cleared field would otherwise
      // be saved as a refund of 0%. A typed "0" is not empty and passes.
      if (!form.refundPct || Number(form.refundPct) > 100) return tell('Invalid', 'Refund % must be 0-100');
      // A null id marks a new tier, whereas toggle sends an existing one. An empty minimum becomes
      // 0 and an empty maximum becomes null, meaning no upper bound: "24" and "" cover 24 hours
      // and more. Notes of blanks only are stored as null.
      await saveTier({
        id: null,
        category: form.category,
        subcategory: form.subcategory,
        hours_before_pickup_min: Number(form.hoursMin),
        hours_before_pickup_max: numberOrNull(form.hoursMax),
        refund_pct: Number(form.refundPct),
        notes: form.notes.trim() || null,
        is_active: true,
      });
      // Comes after the save, so a failed one leaves the typed values in the form for another try.
      reset();
      await tiers.reload();
    },
    { title: 'Save failed' },
  );
  // Sends the whole tier back with only is_active reversed; its id and its other fields stay as
  // loaded. The switch takes its value from the tier, so the reload is what brings its new
  // position.
  const toggle = useWrite((tier: CancellationTier) =>
    saveTier({ ...tier, is_active: !tier.is_active }).then(tiers.reload),
  );
  return (
    <>
      <ToolHeader
        title="Cancellation matrix"
        note="Refund % depends on hours between cancellation and pickup. Most-specific match wins (subcategory > category > '*')."
      />
      <Panel title="Add tier">
        <ScopeFields category={field('category')} subcategory={field('subcategory')} />
        <Row gap={S.md}>
          <ShortField isNumber label="Hours min" placeholder="0" {...field('hoursMin', digitsOnly)} />
          <ShortField isNumber label="Hours max" placeholder="(unbounded)" {...field('hoursMax', digitsOnly)} />
          <ShortField isNumber label="Refund %" placeholder="0-100" {...field('refundPct', digitsOnly)} />
        </Row>
        <FormField
          maxLength={LONGEST['rental_cancellation_policy.notes']}
          label="Notes"
          placeholder="optional"
          {...field('notes')}
        />
        <Button kind="primary" label="Add tier" busy={add.busy} disabled={!isChanged} onPress={() => add.run()} />
      </Panel>
      <ToolHeader title="Active tiers" />
      <LoadedList of={tiers} empty="No tiers yet. Add one above.">
        {(tier) => (
          <Card key={tier.id} padded={false} style={dimmedUnless(tier.is_active)}>
            <SwitchRow
              first
              label={titleOf(tier)}
              meta={tier.notes ?? undefined}
              value={tier.is_active}
              onChange={() => toggle.run(tier)}
            />
          </Card>
        )}
      </LoadedList>
    </>
  );
}
