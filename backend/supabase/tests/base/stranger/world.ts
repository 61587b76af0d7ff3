import { randomUUID } from 'node:crypto';
import pg from 'pg';
import type { Row } from '../../../../local/database';
import { testDatabase } from '../../../../local/testing';
import { catalogueOf, isPerson, type Relation, type Slot } from './catalogue';
import { guess, type Known, ROUNDS } from './guess';
import { isMeant, type List } from './openOnPurpose';

export const quote = pg.escapeIdentifier;

/**
 * `own` are the ids by which a row is this person's: their own and their wallets'. `mayNotAdd` is the list of tables to
 * which this person still adds rows; `to`, where that is about rows that name one of these alone.
 */
export type Actor = { role: string; id?: string; own: unknown[]; mayNotAdd?: List; to?: Set<unknown> };
export type Change = { table: string; old: Row | null; now: Row | null };
export type Outcome = { rows: Row[]; text: string; changes: Change[]; error?: pg.DatabaseError };

/** Columns that hold what is private or has its price. All of them get the value SECRET, which must never come out. */
const CONTACTS = /phone|whatsapp|e?mail$|^address|^street|^pickup_location|contact_data/;
const SECRET = '+915550999042';
export const LEAK = /5550999042|@nuvato\.test/;

export const inserted = (columns: Slot[]) =>
  columns.length
    ? `(${columns.map(({ name }) => quote(name))}) values (${columns.map(({ type }, i) => `$${i + 1}::${type}`)})`
    : 'default values';

/** What once opened people's contacts to somebody: they have paid for all, made offers, and were invited. */
const givePast = (db: pg.Client, id = '') =>
  db.query(`
    insert into item_unlocks (module, kind, item_id, owner_id, user_id, fee_nc, expires_at)
    select module, 'item', id, owner_id, '${id}', 0, 'infinity' from module_entries where owner_id is not null;
    insert into item_unlocks (module, kind, item_id, owner_id, user_id, fee_nc, expires_at)
    select 'jobs', 'profile', id, user_id, '${id}', 0, 'infinity' from job_worker_profiles;
    insert into marketplace_offers (listing_id, buyer_id, seller_id, offered_price_inr, listing_price_inr)
    select id, '${id}', seller_id, 100, price_inr from market_listings where seller_id is not null;
    insert into job_invitations (job_card_id, employer_id, worker_user_id)
    select id, employer_id, '${id}' from job_cards_v2`);

/** Makes a copy of the database ready to be tried: no table is empty, every contact is marked, every change is heard. */
export async function openWorld() {
  const copy = await testDatabase();
  const db = new pg.Client(copy.url);
  await db.connect();
  await db.query('set jit = off; set search_path = public, extensions');
  const { relations, routines } = await catalogueOf(db);
  const tables = relations.filter(({ isTable }) => isTable);
  const { rows: people } = await db.query('select id, is_admin or is_moderator as staff from profiles order by id');
  const known: Known = {
    tables,
    victim: people.find(({ staff }) => !staff).id,
    city: (await db.query('select mode() within group (order by home_city_id) as id from profiles')).rows[0].id,
  };

  const { rows: admins } = await db.query(`select id from auth.users where email = 'admin@nuvato.test'`);
  const actors = {
    admin: { role: 'authenticated', id: String(admins[0].id), own: [] },
    guest: { role: 'anon', own: [] } as Actor,
    fresh: await newPerson(db),
    verified: await newPerson(db, known.city),
    banned: { ...(await newPerson(db, known.city)), mayNotAdd: 'bannedAdd' } as Actor,
    onHold: { ...(await newPerson(db, known.city)), mayNotAdd: 'onHoldAdd' } as Actor,
    blocked: { ...(await newPerson(db, known.city)), mayNotAdd: 'blockedAdd', to: await thingsOfOthers(db) } as Actor,
    // Has paid for all that the blocked one has, and is welcome.
    customer: await newPerson(db, known.city),
  };
  await db.query('update profiles set is_banned = true where id = $1', [actors.banned.id]);
  await db.query(`select freeze_account($1, 'stranger')`, [actors.onHold.id]);
  await db.query('insert into chat_blocks select id, $1 from profiles where id <> $1', [actors.blocked.id]);
  for (const { id } of [actors.blocked, actors.customer]) await givePast(db, id);

  await db.query('set session_replication_role = replica'); // past keys and triggers
  for (const table of tables) {
    await fillIfEmpty(db, known, table);
    await plantSecrets(db, table);
    table.samples = await samplesOf(db, table);
  }
  // No contact is free, and no purchase is pretended.
  await db.query(`
    delete from app_fees where side = 'unlock';
    insert into app_fees (module, side, fee_nc)
    select unnest('{discover,events,marketplace,rentals,jobs}'::text[]), 'unlock', 1;
    delete from app_config where key = 'mock_purchases';
    reset session_replication_role`);

  let changes: Change[] = [];
  await hearChanges(db, tables, (change) => changes.push(change));

  /**
   * Runs a statement as a request of somebody would, and undoes it. `before` runs as the owner, unheard. With `twice` it
   * runs again after it went through, and only what the second time did is answered.
   */
  async function attempt(
    { role, id }: Actor,
    sql: string,
    values: unknown[] = [],
    before = '',
    twice = false,
  ): Promise<Outcome> {
    await db.query(`begin; set local session_replication_role = replica; ${before};
      set local session_replication_role = origin;
      set local role ${role}; set local request.jwt.claims = '${JSON.stringify({ role, sub: id })}'`);
    changes = [];
    if (twice)
      await db.query(sql, values).then(
        () => (changes = []),
        () => {},
      );
    const outcome = await db.query(sql, values).then(
      ({ rows }) => ({ rows, text: JSON.stringify(rows), changes }),
      (error) => ({ error, rows: [], text: `${error.message} ${error.detail}`, changes: [] }),
    );
    await db.query('rollback');
    return outcome;
  }

  async function close() {
    await db.end();
    await copy.drop();
  }
  return { ...known, relations, routines, people: new Set(people.map(({ id }) => id)), actors, attempt, db, close };
}
export type World = Awaited<ReturnType<typeof openWorld>>;

/** Somebody who has only signed up; with a city, somebody of level 2 with credits, whom no missing level stops. */
async function newPerson(db: pg.Client, city?: string): Promise<Actor> {
  const id = randomUUID();
  await db.query(
    `insert into auth.users (id, email, email_confirmed_at) values ('${id}', '${id}@stranger.invalid', now())`,
  );
  if (city)
    await db.query(`
      update profiles set verification_level = 2, onboarding_completed = true, home_city_id = '${city}' where id = '${id}';
      insert into reward_program_acks (user_id, version) values ('${id}', 1000);
      select ledger_move('stranger:${id}', system_wallet('OUTSIDE_NC'), user_wallet('${id}'), 1000, 'purchase')`);
  const { rows: wallets } = await db.query('select id from wallets where user_id = $1', [id]);
  return { role: 'authenticated', id, own: [id, ...wallets.map((wallet) => wallet.id)] };
}

/** Everybody, and what they have posted. A place or event that somebody else has found leads to nobody. */
const thingsOfOthers = async (db: pg.Client) =>
  new Set(
    (
      await db.query(`
        select id from profiles union all select id from social_posts union all select id from job_worker_profiles
        union all select id from module_entries
        where id not in (select id from places where poster_type <> 'owner')
          and id not in (select id from city_events where poster_type <> 'owner')`)
    ).rows.map(({ id }) => id),
  );

/** An empty table shows no leak: it gets a row of the victim's, past its checks. */
async function fillIfEmpty(db: pg.Client, known: Known, table: Relation) {
  const name = quote(table.name);
  if ((await db.query(`select from ${name} limit 1`)).rowCount) return;
  const { rows: checks } = await db.query(
    `select conname, pg_get_constraintdef(oid) as rule from pg_constraint where conrelid = $1::regclass and contype = 'c'`,
    [name],
  );
  const filled = table.columns.filter((column) => column.needed || isPerson(column));
  const values = filled.map((column) => (isPerson(column) ? known.victim : guess(known, column, 0)));
  for (const { conname } of checks) await db.query(`alter table ${name} drop constraint ${quote(conname)}`);
  await db.query(`insert into ${name} ${inserted(filled)}`, values).catch(({ message }) => {
    throw new Error(
      `No row could be made up for ${name} (${message}). Give it one in seed/, or teach guess.ts its type.`,
    );
  });
  for (const { conname, rule } of checks)
    await db.query(`alter table ${name} add constraint ${quote(conname)} ${rule} not valid`);
}

async function plantSecrets(db: pg.Client, table: Relation) {
  for (const { name, type } of table.columns) {
    const value = { text: SECRET, 'text[]': [SECRET], jsonb: { phone: SECRET } }[type];
    if (!value || !CONTACTS.test(name) || isMeant('noSecret', `${table.name}.${name}`)) continue;
    // A column that is generated, unique or checked for another form keeps what it has.
    await db.query(`update ${quote(table.name)} set ${quote(name)} = $1`, [value]).catch(() => {});
  }
}

export const asTexts = ({ columns }: Relation) => columns.map(({ name }) => `${quote(name)}::text`).join();

/** A few rows to take arguments from: one in each status, where there is such a thing. */
async function samplesOf(db: pg.Client, table: Relation) {
  const from = `${asTexts(table)} from ${quote(table.name)} t`;
  const hasStatus = table.columns.some(({ name }) => name === 'status');
  const sql = hasStatus
    ? `select distinct on (t.status) ${from} order by t.status limit ${ROUNDS}`
    : `select ${from} limit 2`;
  return (await db.query(sql)).rows;
}

/** By notices, which arrive although the transaction is undone. */
async function hearChanges(db: pg.Client, tables: Relation[], heard: (change: Change) => void) {
  db.on(
    'notice',
    ({ message }) => message?.startsWith('change ') && heard(JSON.parse(message.slice('change '.length))),
  );
  const triggers = tables.map(
    ({ name }) => `create trigger stranger after insert or update or delete on ${quote(name)}
      for each row execute function stranger.tell();`,
  );
  await db.query(`
    create schema stranger;
    create function stranger.tell() returns trigger language plpgsql as $$
    begin
      raise notice 'change %', jsonb_build_object('table', tg_table_name, 'old', to_jsonb(old), 'now', to_jsonb(new));
      return null;
    end $$;
    ${triggers.join('')}`);
}
