// Sends every call twice under one key, as the app does after a lost answer: the second must leave everything as it is.
// It finds the procedures in the catalogue, and guesses their arguments as the stranger's walk does.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { testDatabase } from '../../../local/testing';
import { guess, ROUNDS } from './stranger/guess';
import { changedIn } from './stranger/harm';
import { isMeant } from './stranger/openOnPurpose';
import { openWorld, quote, type World } from './stranger/world';

const PATIENCE = 300_000;

let copy: Awaited<ReturnType<typeof testDatabase>>;
let world: World;
beforeAll(async () => {
  copy = await testDatabase();
  world = await openWorld(copy.url);
}, PATIENCE);
afterAll(async () => {
  await world?.db.end();
  await copy.drop();
});

test(
  'what is sent again after a lost answer changes nothing more',
  async () => {
    const { rows } = await world.db.query(`select id from auth.users where email = 'admin@nuvato.test'`);
    const admin = { role: 'authenticated', id: rows[0].id, own: [] };
    const found = new Set<string>();
    for (const routine of world.routines.filter(({ roles }) => roles.includes('authenticated')))
      for (let round = 0; round < ROUNDS; round++) {
        const { name, parameters } = routine;
        const values = parameters.map((parameter) => guess(world, parameter, round, routine));
        const list = parameters.map((each, i) => `${each.name && `${quote(each.name)} => `}$${i + 1}::${each.type}`);
        const call = `select to_jsonb(${quote(name)}(${list}))`;
        const again = await world.attempt(
          /admin/.test(name) ? admin : world.actors.verified,
          call,
          values,
          `set local request.headers = '{"x-write-key": "the same"}'`,
          true,
        );
        if (again.rows[0]?.to_jsonb?.ok === false) continue; // what was heard of is undone
        for (const change of again.changes) {
          const isSame = change.old && change.now && changedIn(change).every((column) => /_at$/.test(column));
          if (!isSame && !isMeant('again', change.table)) found.add(`${name} changes ${change.table} again`);
        }
      }
    expect([...found].sort(), 'See 00_base/6_write_keys.sql, or give the reason under "again"').toEqual([]);
  },
  PATIENCE,
);
