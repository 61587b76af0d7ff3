/*
 * Runs the text of asyncImport.web.js with a `require`, `module` and `globalThis` of the test's
 * own. The loader notes a file only after 5 ms, and a module returns the files noted by the time
 * it runs, so one that ran too early would show a shorter list.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

test('no module runs before the files that it shares with others are there', async () => {
  const here = new Set<string>();
  const page = {
    sharedCode: { 7: ['/shared-1.js', '/shared-2.js'] } as Record<number, string[]>,
    __loadBundleAsync: async (file: string) => {
      await new Promise((over) => setTimeout(over, 5));
      here.add(file);
    },
  };
  const runModule = (id: number) => ({ id, with: [...here].sort() });
  const module: { exports: (id: number, paths?: Record<number, string>) => Promise<unknown> } = {
    exports: runModule as never,
  };
  const code = readFileSync(join(import.meta.dirname, 'asyncImport.web.js'), 'utf8');
  new Function('require', 'module', 'globalThis', code)(() => runModule, module, page);

  // It lies in a shared file that another screen has brought, so it has no file of its own.
  expect(await module.exports(7)).toEqual({ id: 7, with: ['/shared-1.js', '/shared-2.js'] });
  // Module 8 has no shared files listed. The two in its result are still noted from the call
  // before.
  expect(await module.exports(8, { 8: '/own.js' })).toMatchObject({
    with: ['/own.js', '/shared-1.js', '/shared-2.js'],
  });
});
