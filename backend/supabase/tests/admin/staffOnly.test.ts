// Calls every staff procedure as people who may not. It finds them in the catalogue, so a new one needs no line here.
import pg from 'pg';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { testDatabase } from '../../../local/testing';
import { catalogueOf, type Routine } from '../base/stranger/catalogue';
import { isMeant } from '../base/stranger/openOnPurpose';

/** The procedures named `admin_…` that the moderators' desk and their votes need. */
const FOR_MODERATORS = [
  'admin_discover_list_corrections',
  'admin_discover_list_reports',
  'admin_discover_resolve_correction',
  'admin_discover_resolve_report',
  'admin_get_profiles_by_ids',
];

let copy: Awaited<ReturnType<typeof testDatabase>>;
let db: pg.Client;
let procedures: Routine[];

// The rest of the file works through this one list. A routine with an empty list of roles is left
// out of it, and so is a name that isMeant knows under 'notForStaff'.
beforeAll(async () => {
  copy = await testDatabase();
  db = new pg.Client(copy.url);
  await db.connect();
  const { routines } = await catalogueOf(db);
  procedures = routines.filter(
    ({ name, roles }) => /^(admin|mod)_/.test(name) && roles.length && !isMeant('notForStaff', name),
  );
});
afterAll(async () => {
  await db?.end();
  await copy.drop();
});

type Caller = { email?: string; isBanned?: boolean; isOnHold?: boolean };

/** With nulls for arguments: who the caller is must be checked before anything else. */
async function isRefused({ email, isBanned = false, isOnHold = false }: Caller, { name, parameters }: Routine) {
  // The transaction holds the change of the profile, the role, the claims and whatever the
  // procedure does, so the rollback clears them all before the next call.
  await db.query('begin');
  // A guest has no email, so $1 is null and matches no row. The claims then carry no sub, as
  // JSON.stringify drops an undefined value.
  const { rows } = await db.query(
    'update profiles set is_banned = $2, is_frozen = $3 where id = (select id from auth.users where email = $1) returning id',
    [email, isBanned, isOnHold],
  );
  const role = email ? 'authenticated' : 'anon';
  await db.query(
    `set local role ${role}; set local request.jwt.claims = '${JSON.stringify({ role, sub: rows[0]?.id })}'`,
  );
  // A refusal is either a reply with "ok": false and one of the five codes, or an error of code
  // 42501, PT401 or PT403. An error over a null argument is neither, so it counts as let in. The
  // casts tell overloads apart.
  const refused = await db
    .query(`select to_jsonb(${name}(${parameters.map(({ type }) => `null::${type}`)})::text) as reply`)
    .then(
      ({ rows }) =>
        /"ok": false/.test(rows[0]?.reply) &&
        /admins_only|not_admin|moderators_only|account_banned|account_frozen/.test(rows[0].reply),
      ({ code }) => /^(42501|PT40[13])$/.test(code),
    );
  await db.query('rollback');
  return refused;
}

/**
 * The calls run one by one because they share a connection and its transaction. The set lists
 * overloads of one name once.
 */
async function openTo(caller: Caller) {
  const open = new Set<string>();
  for (const procedure of procedures) if (!(await isRefused(caller, procedure))) open.add(procedure.name);
  return [...open];
}

test.each<[string, Caller]>([
  ['a guest', {}],
  ['a resident', { email: 'resident@nuvato.test' }],
  ['a banned admin', { email: 'admin@nuvato.test', isBanned: true }],
  ['a banned moderator', { email: 'moderator@nuvato.test', isBanned: true }],
  ['an admin on hold', { email: 'admin@nuvato.test', isOnHold: true }],
  ['a moderator on hold', { email: 'moderator@nuvato.test', isOnHold: true }],
])('every staff procedure refuses %s', async (_, caller) => expect(await openTo(caller)).toEqual([]));

// Names that start with mod_ may be open to a moderator and are not compared here.
test("a moderator gets only what the desk and the moderators' votes need", async () => {
  const open = await openTo({ email: 'moderator@nuvato.test' });
  expect(open.filter((name) => name.startsWith('admin_') && !FOR_MODERATORS.includes(name))).toEqual([]);
});

test('an admin is let into every one of the console', async () => {
  const ofConsole = procedures.map(({ name }) => name).filter((name) => name.startsWith('admin_'));
  // Without this line an empty list would pass, because arrayContaining([]) matches any array.
  expect(ofConsole).toContain('admin_mod_queue');
  expect(await openTo({ email: 'admin@nuvato.test' })).toEqual(expect.arrayContaining(ofConsole));
});
