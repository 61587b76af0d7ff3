/*
 * Checks which half-width fields share a row.
 */
import { expect, it } from 'vitest';
import { groupedRows } from './formLayout';

it('groupedRows pairs halves within a run of one group only', () => {
  // The third finds no partner, and Food parts the last from the ungrouped ones before.
  const groups = ['', '', '', 'Food', ''].map((group, place) => ({ key: `k${place}`, group, width: 'half' }));
  expect(groupedRows(groups).map(({ rows }) => rows.map((row) => row.map(({ key }) => key).join('+')))).toEqual([
    ['k0+k1', 'k2'],
    ['k3'],
    ['k4'],
  ]);
});
