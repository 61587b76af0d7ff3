/*
 * Manages the overrides that multiply the unlock price and the rent for a city, category and
 * subcategory. A new one is read from the form, checked, confirmed, stored and then shown by
 * reloading the list. Each existing one gets a card that can switch or delete it and asks its
 * parent to reload afterwards. Creating and switching on share the same confirmation, because both
 * make prices change.
 */
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { addSurge, deleteSurge, loadOverrides, type Surge, switchSurge } from '@/lib/api/admin/rentalRules';
import { rightNow } from '@/lib/clock';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { confirmReach } from '../../../kit/confirmReach';
import { confirm, tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { dateLabel, dotted } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { useWrite } from '../../../kit/useWrite';
import { digitsOnly } from '../../frame/wording';
import { endAfterDays } from '../formValues';
import { Panel, ScopeFields, ShortField, ToolHeader } from '../toolParts';

/**
 * The texts a new override starts from, and returns to after a successful save. The '*' values
 * mean no limit on that part of the scope.
 */
const DEFAULT_SURGE_FORM = {
  label: '',
  days: '30',
  city: '*',
  category: '*',
  subcategory: '*',
  unlock: '1.5',
  rent: '1.0',
  notes: '',
};
const LIVE = { borderWidth: 1, borderColor: C.brand };
/**
 * Longer periods are cut to this without a message.
 */
const MAX_DAYS = 365;
/**
 * Both ends are allowed. NaN fails both comparisons, so an empty or unreadable multiplier is
 * refused as well.
 */
const isFactor = (factor: number) => factor >= 0.2 && factor <= 5;

/**
 * The part of an override that decides whom it reaches and by how much. A new override has no id
 * yet, so the confirmation asks for these fields alone and can serve a stored row too.
 */
type Effect = Pick<Surge, 'city_id' | 'category' | 'subcategory' | 'unlock_multiplier' | 'rent_multiplier'>;

/**
 * Names the scope from the parts that are not '*'. Category 'tools' with subcategory 'drills'
 * reads 'tools / drills', with '*' as subcategory it reads 'tools', and with '*' in both the
 * joined text is empty and 'All categories' takes its place.
 */
const confirmSurge = ({ city_id, category, subcategory, unlock_multiplier, rent_multiplier }: Effect) =>
  confirmReach(
    `Unlock × ${unlock_multiplier}, rent × ${rent_multiplier}`,
    { module: 'rentals', cityId: city_id, category, subcategory },
    { changes: [[category, subcategory].filter((id) => id !== '*').join(' / ') || 'All categories'] },
  );

export function RentalAdminSurge() {
  const surges = useReport([], loadOverrides);
  const { form, isChanged, field, reset } = useForm(DEFAULT_SURGE_FORM);
  // All checks come before the confirmation, so nobody is asked to confirm values that would then
  // be refused. Each early return leaves the form as typed.
  const create = useWrite(
    async () => {
      const unlock = Number.parseFloat(form.unlock);
      const rent = Number.parseFloat(form.rent);
      // '400' becomes 365. An empty text becomes 0, which is sent further down as no end date at
      // all, the same as a typed '0'.
      const days = Math.min(Number(form.days), MAX_DAYS);
      if (!form.label.trim()) return tell('Missing', 'Give this surge a label (e.g. "Diwali 2026").');
      if (!isFactor(unlock)) return tell('Bad multiplier', 'Unlock multiplier must be between 0.2 and 5.0');
      if (!isFactor(rent)) return tell('Bad multiplier', 'Rent multiplier must be between 0.2 and 5.0');
      const { city, category, subcategory } = form;
      // Built once and used for both the confirmation and the save, so what is confirmed is what
      // is stored.
      const surge = { city_id: city, category, subcategory, unlock_multiplier: unlock, rent_multiplier: rent };
      // Declining ends the write here, with nothing stored and the form kept.
      if (!(await confirmSurge(surge))) return;
      await addSurge({
        ...surge,
        label: form.label.trim(),
        active_until: days ? endAfterDays(String(days)) : null,
        notes: form.notes.trim() || null,
      });
      // Comes after the save, so a rejected save leaves the form filled in.
      reset();
      await surges.reload();
    },
    { title: 'Could not create' },
  );
  return (
    <>
      <ToolHeader
        title="Surge pricing overrides"
        note={`Each row applies multipliers to NC unlock + listing rent for matching (city × category × subcategory). Use '*' for "applies everywhere not already covered". Most-specific row wins at quote time.`}
      />
      <Panel title="New surge override">
        <Row gap={S.md}>
          <ShortField label="Label" placeholder="e.g. Diwali 2026" {...field('label')} />
          <ShortField isNumber label="Active for (days)" {...field('days', digitsOnly)} />
        </Row>
        <ScopeFields city={field('city')} category={field('category')} subcategory={field('subcategory')} />
        <Row gap={S.md}>
          <ShortField isNumber label="Unlock × (0.2–5)" {...field('unlock')} />
          <ShortField isNumber label="Rent × (0.2–5)" {...field('rent')} />
        </Row>
        <FormField
          kind="area"
          maxLength={LONGEST['rental_surge_overrides.notes']}
          label="Notes (optional)"
          {...field('notes')}
        />
        <Button
          kind="primary"
          label="Add surge override"
          busy={create.busy}
          disabled={!isChanged}
          onPress={() => create.run()}
        />
      </Panel>
      <ToolHeader title="Existing overrides" />
      <LoadedList of={surges} empty="No surge overrides yet.">
        {(surge) => <SurgeCard key={surge.id} surge={surge} onChanged={surges.reload} />}
      </LoadedList>
    </>
  );
}

/**
 * One stored override with its switch and delete button. It keeps no copy of the row: after each
 * change it calls onChanged, and the parent's reload brings the new state.
 */
function SurgeCard({ surge, onChanged }: { surge: Surge; onChanged(): unknown }) {
  const toggle = useWrite(
    async (isOn: boolean) => {
      // Only switching on asks first, since that is what puts the multipliers to work. Switching
      // off goes straight through. After a "no" nothing is written and the row keeps its state.
      if (isOn && !(await confirmSurge(surge))) return;
      await switchSurge(surge.id, isOn);
      await onChanged();
    },
    { title: 'Toggle failed' },
  );
  const remove = useWrite(
    async () => {
      const message = `"${surge.label}" will be removed permanently.`;
      // The reload hangs on the delete, so it runs only when the row was really removed.
      if (await confirm({ title: 'Delete surge?', message, yes: 'Delete', isDestructive: true }))
        await deleteSurge(surge.id).then(onChanged);
    },
    { title: 'Delete failed' },
  );
  // An override without an end date never expires. The comparison is made when the card is drawn.
  const isExpired = !!surge.active_until && Date.parse(surge.active_until) < rightNow();
  // Expiry is looked at first. A row that is still switched on but past its end date reads EXPIRED
  // and loses the LIVE border, while its switch still shows on.
  const state = isExpired ? 'EXPIRED' : surge.is_active ? 'LIVE' : 'OFF';
  return (
    <Card padded={false} style={state === 'LIVE' && LIVE}>
      <SwitchRow
        first
        label={surge.label}
        meta={`city=${surge.city_id}  cat=${surge.category}  sub=${surge.subcategory}  ·  ${state}`}
        value={surge.is_active}
        onChange={toggle.run}
      />
      <Row gap={S.md} padX={S.xl} padY={S.md}>
        <AdminText grow look="meta">
          {dotted(
            `unlock × ${surge.unlock_multiplier.toFixed(2)}`,
            `rent × ${surge.rent_multiplier.toFixed(2)}`,
            `until ${dateLabel(surge.active_until)}`,
            surge.notes,
          )}
        </AdminText>
        <Button size="sm" kind="danger" icon="trash" label="Delete" onPress={() => remove.run()} />
      </Row>
    </Card>
  );
}
