import type { Script } from 'node:vm';
import { afterAll, beforeAll, describe, inject, onTestFailed, test } from 'vitest';
import { type TestBackend, testBackend } from '../../backend/local/testing';
import { compileBundle } from './androidBundle';
import { peopleOf, type visits, visitsOf } from './visits';
import { closeSheets, launch, walk } from './walk';

/** The Android app and a backend of its own, for all tests of a file. The answer starts a phone. */
export function androidApp() {
  let bundle: Script;
  let backend: TestBackend;
  beforeAll(async () => {
    bundle = compileBundle(inject('androidBundle'));
    backend = await testBackend();
  });
  afterAll(() => backend?.close());
  return async (person: string, more?: Parameters<typeof launch>[3]) => ({
    phone: await launch(bundle, backend, person, more),
    backend,
  });
}

/** One test a visit: it opens the route in the Android app, and looks at what shows. */
export function openScreens(mine: typeof visits) {
  const start = androidApp();
  for (const person of peopleOf(mine))
    describe(person, () => {
      // A start takes seconds, so one phone stays for all that this person opens, unless a test fails on it.
      let running: Awaited<ReturnType<typeof start>> | undefined;
      const switchOff = () => {
        running?.phone.stop();
        running = undefined;
      };
      afterAll(switchOff);

      for (const { title, route, visit } of visitsOf(person, mine))
        test(title, async () => {
          onTestFailed(switchOff);
          running ??= await start(person);
          await walk(running.phone, running.backend, route, visit);
          if (!(await closeSheets(running.phone))) switchOff();
        });
    });
}
