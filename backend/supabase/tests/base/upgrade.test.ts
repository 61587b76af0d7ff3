import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { connect } from '../../../local/database';
import { filesOf } from '../../../local/definition';
import { DEFINITION, testDatabase } from '../../../local/testing';

test('a new column of any table reaches a filled database, through its views too', async ({ onTestFinished }) => {
  const copy = await testDatabase();
  const db = connect(copy.url);
  onTestFinished(async () => {
    await db.close();
    await copy.drop();
  });
  await db.query(`do $$
    declare name text;
    begin
      for name in select tablename from pg_tables where schemaname = 'public' loop
        execute format('alter table public.%1$I add new_in_%1$s integer', name);
      end loop;
    end $$`);
  const sql = filesOf(DEFINITION).map((file) => readFileSync(file, 'utf8'));
  const views = sql.join('\n').match(/^create view [^;]+;$/gm) ?? [];
  expect(views.length).toBeGreaterThan(20);
  for (const view of views) {
    const again = db.query(view.replace('create', 'create or replace'));
    await expect.soft(again, `${view.slice(0, 60)}: what is worked out stands before a *`).resolves.toBeDefined();
  }
});
