import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Run } from '../../../local/database';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;

/** Does something as a person of that level, past the rights of tables, and undoes it. Answers the code of a refusal. */
async function refusal(level: number, work: (run: Run) => Promise<unknown>): Promise<string | undefined> {
  const [person] = await rows(
    `update profiles set verification_level = $1 where handle = 'rahul_mishra' returning id, is_admin or is_moderator as staff`,
    [level],
  );
  expect(person?.staff).toBe(false);
  const undone = new Error('undone: all went well');
  const ended = backend.db.as({ role: 'service_role', sub: String(person?.id) }, async (run) => {
    await work(run);
    throw undone;
  });
  const error = await ended.catch((error: Error) => error);
  return error === undone ? undefined : String((error as Error).message).split(':')[0];
}

/** The columns below which a gate stands, by the catalogue: a new table is tried too. */
const behind = async (gate: string) =>
  (
    await rows(
      `select tgrelid::regclass || '.' || attname as name from pg_trigger join pg_attribute
         on attrelid = tgrelid and attnum = any (tgattr) where tgname = $1 order by 1`,
      [gate],
    )
  ).map(({ name }) => String(name));

const inColumn = (name: string, code?: string) => code && `${code}_in_${name.split('.')[1]}`;
const LINK = 'Confirm your KYC at kyc-desk.in today';
const ORDINARY = 'TEDx@IIIT: iPhone 69990 aur 74990 mein';
test.each<[gate: string, words: string, level: number, code?: string]>([
  ['take_words', LINK, 0, 'link_needs_level'],
  ['take_words', LINK, 1],
  ['take_words', 'Flood helpline 0532-2460123', 0],
  ['take_words', ORDINARY, 0],
  ['take_sent_words', ORDINARY, 1],
  ['take_sent_words', LINK, 1, 'contact_blocked'],
  ['take_sent_words', 'Flood helpline 0532-2460123', 1, 'contact_blocked'],
  ['take_sent_words', 'Nuvato refund desk', 1, 'name_reserved'],
  ['take_sent_words', 'Support', 1],
])('%s: “%s” at level %i', async (gate, words, level, code) => {
  const sent = await behind('take_sent_words');
  const columns = gate === 'take_sent_words' ? sent : (await behind(gate)).filter((column) => !sent.includes(column));
  expect(columns.length).toBeGreaterThan(2);
  const answers: Record<string, string | undefined> = {};
  for (const name of columns) {
    const [table, column] = name.split('.');
    const change = `update ${table} set ${column} = $1 where ctid = (select min(ctid) from ${table}) returning ${column} as said`;
    let said: unknown;
    const refused = await refusal(level, async (run) => {
      said = (await run(change, [words])).rows[0]?.said;
    });
    // A job's texts lose their numbers by themselves.
    answers[name] = refused ?? (said === words ? undefined : inColumn(name, code));
  }
  expect(answers).toEqual(Object.fromEntries(columns.map((name) => [name, inColumn(name, code)])));
});

test('an old title with a number stands until it changes', async () => {
  await rows(`update city_events set title = 'Mela, call 98765 43210'`);
  const save = (title: string) =>
    refusal(1, (run) => run(`update city_events set description = 'New', title = $1`, [title]));
  expect(await save('Mela, call 98765 43210')).toBeUndefined();
  expect(await save('Mela! Call 98765 43210')).toBe('contact_blocked_in_title');
});

/** How the app reads what many write in one place. */
const READS: Record<string, string> = {
  city_news_comments: 'select get_news_comments(id, auth.uid(), 50) from city_news_posts',
  event_comments: 'select body from event_comments',
  event_corrections: 'select note from event_enrichments',
  job_card_comments: 'select comment_text from job_card_comments',
  job_profile_comments: 'select comment_text from job_profile_comments',
  job_requests: 'select title from job_requests',
  marketplace_comments: 'select text from marketplace_comments',
  rental_comments: 'select text from rental_comments',
  social_comments: `select social_comments_get((thought ->> 'id')::uuid)
    from cities, jsonb_array_elements(social_feed_get(id, 50) -> 'posts') as thought`,
  social_posts: 'select social_feed_get(id, 50) from cities',
};

test('what many write in one place has a day’s limit, and nobody but staff reads it over a block', async () => {
  const tables = await rows(
    `select tgrelid::regclass::text as name from pg_trigger where tgname = 'take_comment'
    union select tablename::text from pg_policies where policyname = 'Nobody reads over a block' order by 1`,
  );
  expect(tables.map(({ name }) => name)).toEqual(Object.keys(READS));
  const [ids] = await rows(`select
    (select id from profiles where handle = 'ritu_saxena') as reader, (select id from profiles where is_admin order by id limit 1) as admin`);
  await rows(`update social_posts set is_anonymous = false`); // a block leaves the others alone
  const sayings = (await behind('take_words')).map((name) => name.split('.'));
  for (const { name } of tables) {
    const columns = sayings.filter(([table]) => table === name).map(([, column]) => `${column} = 'Words of others'`);
    await rows(`update ${name} set ${columns} where to_jsonb(${name})::text not like '%${ids?.reader}%'`);
    await rows(`insert into app_config (key, value) values ('${name}_a_day', '1')`);
  }

  const reads = async (who: unknown, block = '') => {
    const found: string[] = [];
    for (const [table, read] of Object.entries(READS)) {
      await rows('delete from chat_blocks');
      if (block) await rows(`insert into chat_blocks select ${block} from profiles where id <> $1`, [who]);
      const { rows: said } = await backend.db.once({ role: 'authenticated', sub: String(who) }, read);
      if (JSON.stringify(said).includes('Words of others')) found.push(table);
    }
    return found;
  };
  expect(await reads(ids?.reader)).toEqual(Object.keys(READS));
  expect(await reads(ids?.reader, 'id, $1')).toEqual([]);
  expect(await reads(ids?.reader, '$1, id')).toEqual([]);
  // Thoughts are hidden with all that is below them; staff have them in the console.
  const ofThoughts = (name: string) => name.startsWith('social');
  expect(await reads(ids?.admin, 'id, $1')).toEqual(Object.keys(READS).filter((name) => !ofThoughts(name)));

  const answers: Record<string, string | undefined> = {};
  for (const { name } of tables) {
    const [{ columns } = { columns: '' }] = await rows(
      `select string_agg(attname, ', ') as columns from pg_attribute
       where attrelid = $1::regclass and attnum > 0 and not attisdropped and attname not in ('id', 'write_key', 'form_key')`,
      [name],
    );
    const again = `insert into ${name} (${columns}) select ${columns} from ${name} limit 1`;
    expect(await refusal(1, (run) => run(again)), name).toBeUndefined();
    answers[name] = await refusal(1, async (run) => {
      await run(again);
      await run(again);
    });
  }
  // City news counts a day's comments by itself.
  expect(Object.keys(answers).filter((name) => answers[name] !== 'enough_for_today')).toEqual(['city_news_comments']);
});
