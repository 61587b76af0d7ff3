import { expect, test } from 'vitest';
import * as taxonomy from './jobTaxonomy';

const { searchTaxonomy, suggestPlacement, roleShort } = taxonomy;

test('every alias leads to a role, and no role stands twice', () => {
  expect(Object.values(taxonomy.SEARCH_ALIASES).filter((role) => !taxonomy.getRole(role))).toEqual([]);
  expect(Object.keys(taxonomy.ROLE_INDEX)).toHaveLength(taxonomy.ALL_ROLES_FLAT.length);
  expect(taxonomy.hotRoles(24)).toHaveLength(24);
});

test.each([
  ['bijli wala', 'Electrician', 131],
  ['Bijli mistri chahiye', 'Electrician', 136],
  ['AC mistri', 'AC Repair & Service', 136],
  ['raj mistri', 'Mason (Raj Mistry)', 136],
  ['मुझे दूध वाला चाहिए', 'Dairy Worker / Milkman', 130],
  ['PLUMBER!', 'Plumber', 106],
  ['physio', 'Physiotherapist', 80],
])('"%s" finds %s first', (text, en, score) => {
  expect(searchTaxonomy(text)[0]).toMatchObject({ en, score });
});

test('a search keeps to the kind of job, and ranks groups by their best role', () => {
  expect(searchTaxonomy('maid', { jobType: 'contract' })).toEqual([]);
  expect(searchTaxonomy('?!')).toEqual([]);
  expect(taxonomy.searchGroups('driver')[0]).toMatchObject({ key: 'Automotive & Vehicle', score: 126 });
});

test('a text is filed by its best role, else under the catch-all', () => {
  expect(suggestPlacement('nal theek karna hai')).toMatchObject({ role: 'Plumber', confidence: 1 });
  expect(suggestPlacement('xyzzy')).toEqual({ group: 'Others', role: taxonomy.CUSTOM_ROLE, confidence: 0 });
  expect(taxonomy.roleLabel('constructor', 'hi')).toBe('constructor');
});

test.each([
  ['Refrigerator / Washing Machine Repair', 'Refrigerator Repair'],
  ['Watchman / Security Guard', 'Watchman'],
  ['DJ / Sound Operator', 'DJ Operator'],
  ['Cook / Chef (Home)', 'Cook'],
  ['Typist (Hindi/English)', 'Typist'],
])('%s is shortened to %s', (role, short) => {
  expect(roleShort(role)).toBe(short);
});
