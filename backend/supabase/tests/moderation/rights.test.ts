import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { desk } from './support';

const { call, one } = desk();
const FOLDER = 'backend/supabase/schemas/70_moderation';
const procedures = readdirSync(FOLDER).flatMap((file) =>
  [
    ...readFileSync(`${FOLDER}/${file}`, 'utf8').matchAll(
      /create function public\.((?:admin|mod|moderator|staff|fraud_case)_\w+)/g,
    ),
  ].map(([, name]) => String(name)),
);

test.each(procedures)('%s refuses who lacks the role', async (name) => {
  const names = await one('select proargnames[1:pronargs] from pg_proc where proname = $1', name);
  const args = Object.fromEntries(((names ?? []) as string[]).map((argument) => [argument, null]));
  const forAdmins = name.startsWith('admin_') && !name.startsWith('admin_discover_');
  expect(await call('yash_khanna', name, args)).toBe(forAdmins ? 'admins_only' : 'moderators_only');
  if (forAdmins) expect(await call('imran_s', name, args)).toBe('admins_only');
});
