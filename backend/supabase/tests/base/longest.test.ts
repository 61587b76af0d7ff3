import { expect, test } from 'vitest';
import { LONGEST } from '@/constants/longest';
import { connect } from '../../../local/database';
import { testDatabase } from '../../../local/testing';

test('fields of the app take as many letters as the backend keeps', async () => {
  const copy = await testDatabase();
  const db = connect(copy.url);
  const { rows } = await db.query(`
    select format('%s.%s', conrelid::regclass, attname) as name,
      substring(pg_get_constraintdef(pg_constraint.oid) from '<= (\\d+)')::integer as longest
    from pg_constraint join pg_attribute on attrelid = conrelid and attnum = all (conkey)
    where contype = 'c' and pg_get_constraintdef(pg_constraint.oid) ~ 'length\\('`);
  await db.close();
  await copy.drop();
  const kept = new Map(rows.map(({ name, longest }) => [name, longest]));
  expect(Object.fromEntries(Object.keys(LONGEST).map((name) => [name, kept.get(name)]))).toEqual(LONGEST);
});
