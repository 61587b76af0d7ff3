/*
 * Checks the usernames suggested for a name, with chance fixed.
 */
import { expect, test } from 'vitest';
import { handlesFrom } from './handlesFrom';

// 0.5 * 900 + 100 gives 550. A name that leaves no valid username gives an empty list.
test.each([
  ['सुनीता देवी', ['suneeta_devi', 'suneeta_devi550']],
  ['राजेश पाल', ['rajesh_pal', 'rajesh_pal550']],
  ["Mary D'Souza", ['mary_dsouza', 'mary_dsouza550']],
  ['A Very Long Name Indeed', ['a_very_long_name', 'a_very_long_name550']],
  ['தமிழ்', []],
  ['  ', []],
])('usernames for %s', (name, handles) => expect(handlesFrom(name, () => 0.5)).toEqual(handles));
