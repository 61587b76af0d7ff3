// Nobody decides what concerns them. Everything in the database is made an admin's own, and then they call whatever
// staff decide with: it must leave their things as they are. It finds the procedures in the catalogue.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { guessCall, ROUNDS } from '../base/stranger/guess';
import { namesIn } from '../base/stranger/openOnPurpose';
import { openWorld, quote, type World } from '../base/stranger/world';

const DECIDES = /^(admin|mod|moderator)_|_admin_|_mod_|resolve|decide|moderate/;
/** Columns that say who has decided, not whom it concerns. */
const BY_WHOM = /_by$|^(actor|admin|moderator|reviewer|voter)_id$/;
/** A refusal that is answered doesn't take back that these were heard of. */
const TOLD = ['notifications', 'push_queue'];
const PATIENCE = 300_000;

let world: World;
beforeAll(async () => {
  world = await openWorld();
}, PATIENCE);
afterAll(() => world?.close());

const personsOf = (table: string) =>
  world.tables
    .find(({ name }) => name === table)
    ?.columns.filter(({ name, target }) => target === 'profiles' && !BY_WHOM.test(name))
    .map(({ name }) => name) ?? [];

function decide(routine: World['routines'][number], round: number) {
  const { admin } = world.actors;
  const { sql, values } = guessCall({ ...world, victim: admin.id }, routine, round);
  return world.attempt(admin, sql, values);
}

test(
  'staff decide nothing that is their own',
  async () => {
    const { admin } = world.actors;
    await world.db.query('set session_replication_role = replica');
    for (const { name } of world.tables)
      for (const column of personsOf(name).filter((each) => each !== 'id')) {
        const give = `update ${quote(name)} set ${quote(column)} = '${admin.id}' where ${quote(column)} is not null`;
        const oneRow = `and ctid = (select min(ctid) from ${quote(name)})`; // where each person has but one
        await world.db.query(give).catch(() => world.db.query(`${give} ${oneRow}`).catch(() => {}));
      }
    await world.db.query('reset session_replication_role');

    const found = new Set<string>();
    for (const routine of world.routines)
      if (routine.roles.includes('authenticated') && DECIDES.test(routine.name))
        for (let round = 0; round < ROUNDS; round++)
          for (const { table, old, now } of (await decide(routine, round)).changes)
            if (!TOLD.includes(table) && personsOf(table).some((column) => (old ?? now)?.[column] === admin.id))
              found.add(`${routine.name}: ${table}`);
    expect([...found].sort()).toEqual(namesIn('ownMatter'));
  },
  PATIENCE,
);
