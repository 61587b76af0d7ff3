// Sends every call twice under one key, as the app does after a lost answer: the second must leave everything as it is.
// It finds the procedures in the catalogue, and guesses their arguments as the stranger's walk does.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { guessCall, ROUNDS } from './stranger/guess';
import { changedIn } from './stranger/harm';
import { isMeant } from './stranger/openOnPurpose';
import { openWorld, type World } from './stranger/world';

const PATIENCE = 300_000;

let world: World;
beforeAll(async () => {
  world = await openWorld();
}, PATIENCE);
afterAll(() => world?.close());

test(
  'what is sent again after a lost answer changes nothing more',
  async () => {
    const found = new Set<string>();
    for (const routine of world.routines.filter(({ roles }) => roles.includes('authenticated')))
      for (let round = 0; round < ROUNDS; round++) {
        const { name } = routine;
        const { sql, values } = guessCall(world, routine, round);
        const again = await world.attempt(
          /admin/.test(name) ? world.actors.admin : world.actors.verified,
          sql,
          values,
          `set local request.headers = '{"x-write-key": "the same"}'`,
          true,
        );
        if (again.rows[0]?.answer?.ok === false) continue; // what was heard of is undone
        for (const change of again.changes) {
          const isSame = change.old && change.now && changedIn(change).every((column) => /_at$/.test(column));
          if (!isSame && !isMeant('again', change.table)) found.add(`${name} changes ${change.table} again`);
        }
      }
    expect([...found].sort(), 'See 00_base/6_write_keys.sql, or give the reason under "again"').toEqual([]);
  },
  PATIENCE,
);
