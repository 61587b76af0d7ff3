import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Question } from '@/design/overlays/Question';
import { type TextKey, useText } from '@/design/texts/rentals';
import type { Wizard } from './useRentalForm';

/** Chips where it has options, else a text or a number. */
type QuickField = { key: string; label: TextKey; options?: string[]; example?: string; isNumber?: boolean };

const QUICK_FIELDS: Record<string, QuickField[]> = {
  residential: [
    { key: 'bhk', label: 'x2_add_rental_steps_bhk_type', options: ['1 RK', '1 BHK', '2 BHK', '3 BHK', '4+ BHK'] },
    {
      key: 'furnishing',
      label: 'x2_add_rental_steps_furnishing',
      options: ['Unfurnished', 'Semi-Furnished', 'Fully Furnished'],
    },
    {
      key: 'tenant_pref',
      label: 'x2_add_rental_steps_tenant_preference',
      options: ['Anyone', 'Family', 'Bachelor', 'Working Professional', 'Student'],
    },
  ],
  commercial: [
    { key: 'area_sqft', label: 'x2_add_rental_steps_area_sq_ft', example: '500', isNumber: true },
    { key: 'floor', label: 'x2_add_rental_steps_floor', options: ['Ground', '1st', '2nd', '3rd', '4th+', 'Basement'] },
  ],
  vehicles: [
    { key: 'brand', label: 'x2_add_rental_steps_brand', example: 'Honda, Maruti' },
    { key: 'model', label: 'x2_add_rental_steps_model', example: 'City, Swift' },
    {
      key: 'fuel_type',
      label: 'x2_add_rental_steps_fuel_type',
      options: ['Petrol', 'Diesel', 'Electric', 'CNG', 'Hybrid'],
    },
  ],
  electronics: [
    { key: 'brand', label: 'x2_add_rental_steps_brand', example: 'Canon, Dell, Sony' },
    { key: 'model', label: 'ar_model_spec', example: 'EOS R5, XPS 15' },
  ],
  event_gear: [
    {
      key: 'bundle_size',
      label: 'x2_add_rental_steps_bundle_size',
      options: ['Single Item', 'Small Set', 'Full Setup', 'Custom'],
    },
  ],
  furniture: [
    {
      key: 'material',
      label: 'x2_add_rental_steps_material',
      options: ['Wood', 'Metal', 'Plastic', 'Fabric', 'Other'],
    },
  ],
  fashion: [
    { key: 'size', label: 'x2_add_rental_steps_size', options: ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'Free Size'] },
    { key: 'gender', label: 'md_for', options: ['Men', 'Women', 'Unisex', 'Kids'] },
  ],
  manpower: [
    { key: 'experience_years', label: 'x2_add_rental_steps_experience_years', example: '3', isNumber: true },
    { key: 'availability_hours', label: 'ar_hours_a_day', example: '8', isNumber: true },
  ],
  other: [{ key: 'custom_name', label: 'x2_add_rental_steps_item_type', example: 'Drone, Projector, Tent' }],
};

/** A category's few built-in questions, except those that its schema has asked already. */
export function QuickFields({ draft: { category, dynamicSpecs, schema }, change }: Pick<Wizard, 'draft' | 'change'>) {
  const t = useText();
  const fields = (QUICK_FIELDS[category ?? ''] ?? []).filter(
    ({ key }) => !schema?.fields.some((asked) => asked.key === key),
  );
  return fields.map(({ key, label, options, example, isNumber }) => {
    const answer = (text: string) => change({ dynamicSpecs: { ...dynamicSpecs, [key]: text } });
    return options ? (
      <Question key={key} label={t(label)}>
        <Row wrap gap={8} role="radiogroup" aria-label={t(label)}>
          {options.map((option) => (
            <Chip
              key={option}
              moduleKey="rentals"
              role="radio"
              label={option}
              active={option === dynamicSpecs[key]}
              onPress={() => answer(option)}
            />
          ))}
        </Row>
      </Question>
    ) : (
      <Field
        key={key}
        {...(isNumber ? NUMERIC_INPUT : NO_AUTOFILL)}
        label={t(label)}
        placeholder={`e.g., ${example}`}
        maxLength={200}
        value={dynamicSpecs[key] ?? ''}
        onChangeText={(text) => answer(isNumber ? digitsOnly(text, { maxLength: 9 }) : text)}
      />
    );
  });
}
