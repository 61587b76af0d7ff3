import { expect, test } from 'vitest';
import { parseFilter } from './filter';

test('a value that begins with a bracket stands in quotes', () => {
  expect(parseFilter('room=eq."(a, b",kind=in.("c, d",e)')).toEqual([
    { column: 'room', operator: 'eq', value: '(a, b' },
    { column: 'kind', operator: 'in', value: '{"c, d","e"}' },
  ]);
  expect(() => parseFilter('room=eq.(,'.repeat(3))).toThrow("can't be read");
});
