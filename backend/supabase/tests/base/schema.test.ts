import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { connect, type Database } from '../../../local/database';
import { testDatabase } from '../../../local/testing';
import { typesOf } from '../../../local/typegen';
import { type List, namesIn } from './stranger/openOnPurpose';

let copy: Awaited<ReturnType<typeof testDatabase>>;
let db: Database;
beforeAll(async () => {
  copy = await testDatabase();
  db = connect(copy.url);
});
afterAll(async () => {
  await db.close();
  await copy.drop();
});

const RULES: { rule: string; breaks: string; except?: List }[] = [
  {
    rule: 'every table has row-level security',
    breaks: `select relname as name from pg_class
      where relnamespace = 'public'::regnamespace and relkind in ('r', 'p') and not relrowsecurity`,
  },
  {
    rule: 'policies ask for the caller once a query, as (select auth.uid())',
    breaks: `select tablename || ': ' || policyname as name from pg_policies
      where schemaname = 'public' and concat(qual, with_check) ~* '(?<!select )(auth\\.\\w+|is_admin|is_moderator)\\(\\)'`,
  },
  {
    rule: "a function with the owner's rights has a fixed search path",
    breaks: `select proname as name from pg_proc where pronamespace = 'public'::regnamespace
      and prosecdef and not exists (select from unnest(proconfig) as setting where setting like 'search_path=%')`,
  },
  {
    rule: 'somebody who is not signed in calls only what is meant for guests',
    breaks: `select proname as name from pg_proc
      where pronamespace = 'public'::regnamespace and has_function_privilege('anon', oid, 'execute')`,
    except: 'guestsCall',
  },
  {
    rule: "a view has the reader's rights",
    breaks: `select relname as name from pg_class where relnamespace = 'public'::regnamespace and relkind in ('v', 'm')
      and not coalesce(reloptions && '{security_invoker=true,security_invoker=on}', false)`,
    except: 'ownersView',
  },
  {
    rule: 'a function changes and deletes only where something holds: a hosted project refuses to touch every row',
    breaks: `select proname as name from pg_proc where pronamespace = 'public'::regnamespace and exists (
      select from regexp_matches(coalesce(pg_get_function_sqlbody(oid), prosrc),
        '\\m(?:update\\s+[\\w.]+(?:\\s+(?:as\\s+)?\\w+)?\\s+set|delete\\s+from)\\M[^;]*', 'gi') as change
      where change[1] !~* '\\mwhere\\M')`,
  },
  {
    // An approved place's owner pays, who has agreed when posting it; who posts an event as a scout pays nothing.
    rule: 'whoever pays says up to which price: what reaches charge() takes p_max_fee_nc',
    breaks: `with recursive calls as (
        select proname, found[1] as called
        from pg_proc, regexp_matches(coalesce(pg_get_function_sqlbody(oid), prosrc), '\\m(\\w+)\\(', 'g') as found
        where pronamespace = 'public'::regnamespace and proname not in ('decide_place', 'event_create_scout')
      ),
      charging as (select 'charge'::name as name union select proname from calls join charging on called = name)
      select name from charging join pg_proc on proname = name
      where pronamespace = 'public'::regnamespace and has_function_privilege('authenticated', oid, 'execute')
        and ('p_max_fee_nc' = any (proargnames)) is not true`,
  },
  {
    rule: "a table's check looks at its row alone: a backup brings the rows before rights and other tables",
    breaks: `select conrelid::regclass || ': ' || proname as name
      from pg_constraint join pg_depend on classid = 'pg_constraint'::regclass and objid = pg_constraint.oid
      join pg_proc on refclassid = 'pg_proc'::regclass and refobjid = pg_proc.oid
      where contype = 'c' and connamespace = 'public'::regnamespace and provolatile <> 'i'`,
  },
  {
    rule: 'every foreign key has an index',
    breaks: `select conrelid::regclass || ': ' || conname as name from pg_constraint as link
      where contype = 'f' and connamespace = 'public'::regnamespace and not exists (
        select from pg_index where indrelid = conrelid and indpred is null
          and (string_to_array(indkey::text, ' ')::int2[])[1:cardinality(conkey)] @> conkey)`,
  },
];

test.each(RULES)('$rule', async ({ breaks, except }) => {
  const { rows } = await db.query(`${breaks} order by 1`);
  const advice = except && `What is meant stands with its reason under "${except}" in tests/<your area>/open.ts`;
  expect([...new Set(rows.map(({ name }) => name))], advice).toEqual(except ? namesIn(except) : []);
});

test('src/lib/database.ts is what `npm run types` makes of the SQL', async () => {
  expect(readFileSync('src/lib/database.ts', 'utf8')).toBe(await typesOf(copy.url));
});
