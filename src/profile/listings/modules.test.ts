import { expect, test } from 'vitest';
import { moduleNamed } from './modules';

test('a route names a module only by its known spellings', () => {
  expect(['market', 'marketplace', 'NEWS', 'Market', undefined].map(moduleNamed)).toEqual([
    'MARKETPLACE',
    'MARKETPLACE',
    'NEWS',
    undefined,
    undefined,
  ]);
});
