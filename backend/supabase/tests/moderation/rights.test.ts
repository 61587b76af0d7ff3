import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { desk } from './support';

const { call, idOf, one, rows } = desk();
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

test('a private profile opens for the moderators of its home city, and no others', async () => {
  const id = await idOf('usha_rani');
  await rows(`update profiles set profile_visibility = 'private', home_city_id = 'prayagraj' where id = $1`, id);
  const seenBy = async (handle: string) => (await call(handle, 'profile_get_public', { p_user_id: id })).ok ?? false;
  expect([await seenBy('imran_s'), await seenBy('tariq_mod'), await seenBy('yash_khanna')]).toEqual([
    true,
    false,
    false,
  ]);
});
