import type { TestBackend } from '../../../local/testing';

/** Puts every moment in some rows so many days earlier, as if that time had gone by since. */
export async function earlier(db: TestBackend['db'], table: string, key: string, value: string, days: number) {
  const { rows } = await db.query(
    `select string_agg(format('%1$I = %1$I - $2 * interval ''1 day''', attname), ', ') as moved
     from pg_attribute where attrelid = $1::regclass and atttypid = 'timestamptz'::regtype and attgenerated = '' and not attisdropped`,
    [table],
  );
  await db.query(`update ${table} set ${rows[0]?.moved} where ${key} = $1`, [value, days]);
}
