import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../backend/local/testing';
import { appBackend } from './testing';

const backend = await appBackend();
const { supabase } = await import('./supabase');
afterAll(() => backend.close());

const listings = supabase.from('marketplace_listings').select('id').limit(1).single();
const ask = async (text: string) =>
  supabase
    .from('marketplace_comments')
    .insert({ listing_id: (await listings).data?.id ?? '', text })
    .select('id, text')
    .single();
const asked = async (text: string) =>
  (await supabase.from('marketplace_comments').select('id').eq('text', text)).data?.map(({ id }) => id);

test('what is sent again after a lost answer is written once, and answered with the first row', async () => {
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });

  backend.loseAnswers((request) => request.startsWith('POST'));
  expect((await ask('Still there?')).error).toBeTruthy();
  backend.mend();
  const again = await ask('Still there?');
  expect(await asked('Still there?')).toEqual([again.data?.id]);

  // An answer came: the same words are meant as another question now.
  await ask('Still there?');
  expect(await asked('Still there?')).toHaveLength(2);
});

test('what PostgreSQL undid in a deadlock is sent again, once', async () => {
  const inDeadlock = (times: number) =>
    backend.db.query(`
      create sequence if not exists tries;
      select setval('tries', 1, false);
      create or replace function undo() returns trigger language plpgsql security definer as $$ begin
        if nextval('tries') <= ${times} then raise 'deadlock detected' using errcode = '40P01'; end if;
        return new;
      end $$;
      create or replace trigger undo before insert on marketplace_comments for each row execute function undo()`);
  await inDeadlock(1);
  expect((await ask('In one piece?')).error).toBeNull();
  expect(await asked('In one piece?')).toHaveLength(1);
  await inDeadlock(2);
  expect((await ask('With its box?')).error?.code).toBe('40P01');
});
