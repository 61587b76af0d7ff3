/*
 * Brings together the editors that a rental listing uses: inventory panel, schema-driven form,
 * unit builder and duration picker. The panel works on a real listing, loaded for the signed-in
 * user and reloaded when the panel asks for it. The others edit local state, which is gone when
 * the page unmounts. The form and the unit builder are given the same field definitions.
 */
import { useState } from 'react';
import { getMyRentalItems } from '@/lib/api/rentals/listings';
import type { FormValues, MagicFormField } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import type { EditedUnit } from '@/lib/rentals/unitTypes';
import { DurationPicker } from '@/rentals/public/DurationPicker';
import { RentalInventoryPanel } from '@/rentals/public/RentalInventoryPanel';
import { UnitBuilder } from '@/rentals/public/UnitBuilder';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { useAuth } from '@/state/AuthProvider';
import { Sample } from '../Sample';

/**
 * 'meals' points to 'food' by key in show_if, so renaming one means changing the other; the
 * condition asks for a truthy answer to 'food'. A change here reaches both the form and the unit
 * builder.
 */
const FIELDS: MagicFormField[] = [
  { key: 'for_whom', label: 'For whom', type: 'select', options: ['Boys', 'Girls', 'Anyone'], required: true },
  { key: 'food', label: 'Food included', type: 'boolean', required: true, group: 'Food' },
  {
    key: 'meals',
    label: 'Meals',
    type: 'multiselect',
    options: ['Breakfast', 'Dinner'],
    group: 'Food',
    show_if: { key: 'food', truthy: true },
  },
  { key: 'beds', label: 'Beds', type: 'counter', min: 1, max: 6, width: 'half' },
  { key: 'floor', label: 'Floor', type: 'number', min: 0, max: 10, width: 'half' },
];
/**
 * label_from holds keys from FIELDS, so 'for_whom' has to exist there.
 */
const TEMPLATE = {
  noun: 'room',
  fields: FIELDS,
  label_from: ['for_whom'],
  presets: [{ label: 'Single room', units_total: 3 }],
};

/** The editors of a rental. The inventory panel is that of the signed-in person's newest listing. */
export default function RentalForms() {
  // Separate from the units below: the two editors share their field definitions but not their
  // answers.
  const [values, setValues] = useState<FormValues>({});
  const [units, setUnits] = useState<EditedUnit[]>([]);
  const [months, setMonths] = useState(3);
  // The user's id is undefined while no one is signed in.
  const mine = useItem(useAuth().user?.id, getMyRentalItems);
  // Takes the first entry, so showing the newest depends on the order in which the listings
  // arrive. Without an entry, be it still loading, failed or an empty list, the sample stays
  // empty.
  const listing = mine.item?.[0];
  return (
    <>
      <Sample name="RentalInventoryPanel">
        {listing && <RentalInventoryPanel item={listing} onRefresh={mine.reload} />}
      </Sample>
      <Sample name="MagicForm">
        <MagicForm progressive fields={FIELDS} values={values} onChange={setValues} />
      </Sample>
      <Sample name="UnitBuilder">
        <UnitBuilder mode="manage" template={TEMPLATE} pricingUnit="month" units={units} onChange={setUnits} />
      </Sample>
      <Sample name="DurationPicker">
        <DurationPicker valueMonths={months} onChangeMonths={setMonths} monthlyApprox={15000} />
      </Sample>
    </>
  );
}
