/*
 * Checks how units get their names and defaults, and what is stored and reported when an edited
 * list is incomplete.
 */
import { expect, it } from 'vitest';
import { composeUnitLabel, hydrateUnits, newUnitFromPreset, serialiseUnits } from './unitTypes';

const template = {
  noun: 'room',
  label_from: ['sharing', 'has_ac', 'extras'],
  fields: [
    { key: 'sharing', label: 'Sharing', required: true },
    { key: 'has_ac', type: 'boolean', default: true },
  ],
};

// The empty `extras` adds nothing to the name, and a yes appears as its key in words. A price of 0
// becomes null, meaning not set.
it('names a unit by its answers, and completes a preset with the defaults', () => {
  expect(composeUnitLabel(template, { sharing: 'Double', has_ac: true, extras: [] })).toBe('Double · has ac');
  expect(
    newUnitFromPreset(template, { label: 'Single', specs: { sharing: 'Single' }, units_total: 3 }, 0, 500, 10),
  ).toMatchObject({
    label: 'Single',
    specs: { sharing: 'Single', has_ac: true },
    units_total: 3,
    price_paise: null,
    security_deposit_paise: 500,
  });
});

it('serialiseUnits keeps ids, cuts the taken count to the total and names what is missing', () => {
  const edited = hydrateUnits([
    {
      id: 'a',
      label: 'Top',
      price_paise: 100,
      units_total: 2,
      units_occupied: 3,
      specs: { sharing: 'Single', stray: 1 },
    },
    { label: ' ' },
  ]);
  // The second unit has a blank name, no price and no answers, so it yields three problems but is
  // still returned, named by its position. `stray` belongs to no field and is dropped.
  const { units, problems } = serialiseUnits(edited, template);
  expect(units).toMatchObject([
    { id: 'a', units_occupied: 2, sort_order: 10 },
    { id: null, label: 'room 2', sort_order: 20 },
  ]);
  expect(units[0]?.specs).toEqual({ sharing: 'Single' });
  expect(problems).toEqual(['Give room #2 a name', 'Set a price for "#2"', '"#2": Sharing is needed']);
});
