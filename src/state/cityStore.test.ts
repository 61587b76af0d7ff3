/*
 * Tests the city store with the app's client against a test backend and its database: what a start
 * takes from the phone and what from the profile, what a change of account removes, and how
 * choices are written or refused. Each test begins signed out, with an empty phone and a known
 * home in the database. Helpers change the profile without going through the store, open stores
 * and reduce their state to four values. Opening another store stands for the next app start,
 * while those opened before keep running until the test ends.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

/**
 * Has to be the id of the account behind the default sign-in address: live and profile work on
 * this row, while the store works on the row of whoever is signed in.
 */
const ASHA = '00000000-0000-4000-8000-000000000001';
const LUCKNOW = { id: 'lucknow', name: 'Lucknow', state_id: 'IN-UP', country_id: 'IN' };
const INDORE = { id: 'indore', name: 'Indore' };

let backend: Awaited<ReturnType<typeof appBackend>>;
let supabase: typeof import('@/lib/supabase').supabase;
let createCityStore: typeof import('./cityStore').createCityStore;
const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
const running: (() => void)[] = [];

beforeAll(async () => {
  backend = await appBackend();
  ({ supabase } = await import('@/lib/supabase'));
  ({ createCityStore } = await import('./cityStore'));
});
afterAll(() => backend.close());
beforeEach(async () => {
  // One client serves all the tests here, so its session is ended first, before the storage is
  // emptied under it.
  await supabase.auth.signOut();
  localStorage.clear();
  warn.mockClear();
  await live({ city: 'prayagraj', neighborhood: 'civil_lines' });
});
afterEach(() => {
  for (const stop of running.splice(0)) stop();
});

/** What Asha's profile says, as if written on another phone. */
type Home = { city: string | null; neighborhood: string | null };
/**
 * Sets both columns each time, so a null neighbourhood clears the old one instead of leaving it
 * beside a new city.
 */
const live = ({ city, neighborhood }: Home) =>
  backend.db.query('update profiles set home_city_id = $2, home_neighborhood_id = $3 where id = $1', [
    ASHA,
    city,
    neighborhood,
  ]);
async function profile(): Promise<Home> {
  const sql = 'select home_city_id as city, home_neighborhood_id as neighborhood from profiles where id = $1';
  return (await backend.db.query(sql, [ASHA])).rows[0] as Home;
}

const signIn = async (email = 'resident@nuvato.test') =>
  expect((await supabase.auth.signInWithPassword({ email, password: PASSWORD })).error).toBeNull();
/** What the cities have left on the phone. */
const phone = () =>
  Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '')
    .filter((key) => key.startsWith('pelmora:'))
    .map((key) => [key, localStorage.getItem(key)]);

function open() {
  const store = createCityStore();
  running.push(store.start());
  return store;
}
/**
 * Waits for the load to end, not for it to succeed: it also passes when the backend has refused a
 * table.
 */
const settled = (store: ReturnType<typeof open>) => vi.waitFor(() => expect(store.get().hydrating).toBe(false));
/** Runs while the backend refuses to answer about a table. */
async function without<Result>(table: string, run: () => Promise<Result>) {
  // Only the role of signed-in people loses the right, so the query is refused while the network
  // and the sign-in go on working.
  await backend.db.query(`revoke select on ${table} from authenticated`);
  try {
    return await run();
  } finally {
    // Given back even if the run throws, since later tests use the same database.
    await backend.db.query(`grant select on ${table} to authenticated`);
  }
}
async function start() {
  const store = open();
  await settled(store);
  return store;
}
/**
 * Gives ids in the order selected city, home city, home neighbourhood, then the exploring flag. A
 * guest who looks at Indore gives indore, twice undefined and false, because there is no home to
 * be away from.
 */
const places = (store: ReturnType<typeof open>) => {
  const { selectedCity, homeCity, homeNeighborhood, isExploring } = store.get();
  return [selectedCity?.id, homeCity?.id, homeNeighborhood?.id, isExploring];
};

describe('at the start', () => {
  it('a new phone learns everything from the profile, the next start asks for nothing but that profile', async () => {
    await signIn();
    const { homeCity, homeNeighborhood } = (await start()).get();
    expect(homeCity).toMatchObject({
      id: 'prayagraj',
      name_hi: 'प्रयागराज',
      state_name: 'Uttar Pradesh',
      state_code: 'UP',
    });
    expect(homeNeighborhood).toMatchObject({ id: 'civil_lines', name: 'Civil Lines' });
    // Drops the requests of the sign-in and the first start, so that the list checked below holds
    // only what comes after them.
    backend.requests.length = 0;
    expect(places(await start())).toEqual(['prayagraj', 'prayagraj', 'civil_lines', false]);
    // The details of the city and the neighbourhood have to come from the phone here; asking for
    // either would make this list longer.
    expect(backend.requests).toEqual(['GET /rest/v1/my_profile']);
  });

  it('somebody who looks at another city still does, wherever their home has moved meanwhile', async () => {
    await signIn();
    await (await start()).get().setSelectedCity(LUCKNOW);
    expect(places(await start())).toEqual(['lucknow', 'prayagraj', 'civil_lines', true]);
    // The home moves in the database while the choice to look at Lucknow is kept on the phone. The
    // next start must take one from each.
    await live({ city: 'indore', neighborhood: null });
    const store = await start();
    expect(places(store)).toEqual(['lucknow', 'indore', undefined, true]);
    await store.get().returnHome();
    expect(places(await start())).toEqual(['indore', 'indore', undefined, false]);
  });

  it('somebody at home moves along when their home was changed on another phone', async () => {
    await signIn();
    await start();
    await live({ city: 'lucknow', neighborhood: null });
    expect(places(await start())).toEqual(['lucknow', 'lucknow', undefined, false]);
  });

  it.each([
    ['the profile', 'my_profile', ['prayagraj', 'prayagraj', 'civil_lines', false]],
    ['the new home city', 'cities', ['prayagraj', 'prayagraj', 'civil_lines', false]],
  ])('without an answer about %s the phone’s cities stay, and nothing is written', async (_, table, held) => {
    await signIn();
    // Makes Prayagraj a home chosen on this phone, which a start may write back to a profile that
    // names none. The profile check below shows that a missing answer is not mistaken for such a
    // profile.
    await (await start()).get().setHomeCity({ id: 'prayagraj', name: 'Prayagraj', state_name: 'Uttar Pradesh' });
    await live({ city: 'lucknow', neighborhood: null });
    const store = await without(table, start);
    expect(places(store)).toEqual(held);
    expect(await profile()).toEqual({ city: 'lucknow', neighborhood: null });
    expect(places(await start())).toEqual(['lucknow', 'lucknow', undefined, false]);
  });

  it('a start without a network learns the rest when that is back', async () => {
    await signIn();
    await start();
    await live({ city: 'lucknow', neighborhood: null });
    vi.stubGlobal('navigator', { onLine: true });
    // Put in place before the store starts, since it needs a window on which to hear the online
    // event.
    vi.stubGlobal('window', new EventTarget());
    backend.cut();
    const store = await start();
    expect(store.get().homeCity?.id).toBe('prayagraj');
    backend.mend();
    // The backend must answer again before this event goes out, or the load that it sets off would
    // fail as well.
    window.dispatchEvent(new Event('online'));
    await vi.waitFor(() => expect(store.get().homeCity?.id).toBe('lucknow'));
    vi.unstubAllGlobals();
  });

  it('a profile that names no home gets back the one that was chosen on this phone, and only that', async () => {
    await signIn();
    await start();
    await live({ city: null, neighborhood: null });
    const store = await start();
    expect(store.get().homeCity?.id).toBe('prayagraj');
    // Prayagraj was only learned from the profile and never chosen here, so the emptied profile
    // stays empty. Lucknow is chosen through setHomeCity below, and the next start therefore
    // writes it back.
    expect(await profile()).toMatchObject({ city: null });
    await store.get().setHomeCity(LUCKNOW);
    await live({ city: null, neighborhood: null });
    await start();
    expect(await profile()).toMatchObject({ city: 'lucknow' });
  });
});

describe('on a shared phone', () => {
  it('a sign-out leaves nothing behind', async () => {
    await signIn();
    const store = await start();
    await store.get().setSelectedCity(LUCKNOW);
    // Shows that there is something to remove; otherwise the empty list after the sign-out would
    // prove nothing.
    expect(phone()).toHaveLength(4);
    await supabase.auth.signOut();
    await vi.waitFor(() => expect(phone()).toEqual([]));
    expect(places(store)).toEqual([undefined, undefined, undefined, false]);
  });

  it('the next person gets nothing of the last one, even without a sign-out and with no answer', async () => {
    await signIn();
    const store = await start();
    await store.get().setHomeCity(LUCKNOW, { id: 'lucknow_hazratganj', name: 'Hazratganj' });
    await signIn('new@nuvato.test');
    // With the profile refused, the clearing cannot depend on an answer about the new account. The
    // change of person alone has to bring it about.
    await without('my_profile', () => vi.waitFor(() => expect(phone()).toEqual([])));
    expect(places(store)).toEqual([undefined, undefined, undefined, false]);
    expect(places(await start())).toEqual([undefined, undefined, undefined, false]);
  });

  it('a city that a guest looked at is still there at the next start, and for the account that they then make', async () => {
    const store = await start();
    await store.get().setSelectedCity(INDORE);
    expect(places(await start())).toEqual(['indore', undefined, undefined, false]);
    await signIn('new@nuvato.test');
    // Waits until the new account's profile has been asked for, so that the next start does not
    // come before the running store has noticed the sign-in.
    await vi.waitFor(() => expect(backend.requests.at(-1)).toContain('my_profile'));
    expect(places(await start())).toEqual(['indore', undefined, undefined, false]);
  });
});

describe('a choice', () => {
  // The second column is the table on whose lock the load has to wait. The last one is what must
  // hold both after that load and at the next start.
  it.each([
    ['a city to look at', 'profiles', 'setSelectedCity', ['lucknow', 'prayagraj', 'civil_lines', true]],
    ['a home city', 'states', 'setHomeCity', ['lucknow', 'lucknow', undefined, false]],
  ] as const)('of %s holds against a load that was under way', async (_, locked, choose, held) => {
    await signIn();
    const store = await backend.db.as({ role: 'service_role' }, async (run) => {
      // PostgreSQL keeps a table lock until its transaction ends. The load therefore stays held up
      // during the choice and goes on once this callback has returned the store.
      await run(`lock table public.${locked} in access exclusive mode`);
      const store = open(); // only now: a load that was faster than the lock would be over
      // One waiting query shows that the load has reached the lock, so the choice really falls in
      // the middle of it.
      await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
      await store.get()[choose]({ id: 'lucknow', name: 'Lucknow', state_name: 'Uttar Pradesh' });
      expect(store.get().selectedCity?.id).toBe('lucknow');
      return store;
    });
    await settled(store);
    expect(places(store)).toEqual(held);
    expect(places(await start())).toEqual(held);
  });

  it('of a home city clears the neighbourhood of the old one, but not of the same', async () => {
    await signIn();
    const { setHomeCity } = (await start()).get();
    expect(await setHomeCity({ id: 'prayagraj', name: 'Prayagraj' })).toEqual({ ok: true });
    expect(await profile()).toEqual({ city: 'prayagraj', neighborhood: 'civil_lines' });
    await setHomeCity(LUCKNOW);
    expect(await profile()).toEqual({ city: 'lucknow', neighborhood: null });
    const store = await start();
    // The chosen object carried no Hindi name, so this one was looked up and not copied from the
    // choice.
    expect(store.get().homeCity).toMatchObject({ name_hi: 'लखनऊ', state_code: 'UP' });
    expect(places(store)).toEqual(['lucknow', 'lucknow', undefined, false]);
    await store.get().setHomeCity(INDORE, { id: 'indore_rajwada', name: 'Rajwada' });
    expect(await profile()).toEqual({ city: 'indore', neighborhood: 'indore_rajwada' });
    await store.get().setHomeNeighborhood(null);
    expect(await profile()).toEqual({ city: 'indore', neighborhood: null });
  });

  it('of a home makes a profile that is missing', async () => {
    await signIn('new@nuvato.test');
    // Removes the profile row but not the account, so the session stays valid while there is no
    // row to update. The doubled backslash reaches SQL as one and makes the underscore literal
    // instead of a wildcard.
    await backend.db.query(`delete from profiles where handle like 'user\\_%'`);
    expect(await (await start()).get().setHomeCity(LUCKNOW)).toEqual({ ok: true });
    const { rows } = await backend.db.query(`select home_state_id from profiles where handle like 'user\\_%'`);
    expect(rows).toEqual([{ home_state_id: 'IN-UP' }]);
  });

  it('that is refused changes nothing', async () => {
    const guest = (await start()).get();
    expect(await guest.setHomeCity(LUCKNOW)).toEqual({ ok: false, reason: 'NO_SESSION' });
    expect(await guest.setHomeNeighborhood(null)).toEqual({ ok: false, reason: 'NO_SESSION' });
    await signIn();
    const store = await start();
    const { setHomeCity, setHomeNeighborhood } = store.get();
    // Taken once the start has settled, so a difference at the end can only come from the refused
    // choices.
    const kept = phone();
    expect(await setHomeCity({ id: '', name: '' })).toEqual({ ok: false, reason: 'NO_CITY' });
    expect(await setHomeCity({ id: 'atlantis', name: 'Atlantis' })).toMatchObject({ ok: false, reason: 'DB_ERROR' });
    // Hazratganj lies in Lucknow while the home is still Prayagraj, so the pair does not fit
    // together and is turned down.
    const elsewhere = await setHomeNeighborhood({ id: 'lucknow_hazratganj' });
    expect(elsewhere).toEqual({ ok: false, reason: 'neighborhood_not_in_home_city' });
    expect(places(store)).toEqual(['prayagraj', 'prayagraj', 'civil_lines', false]);
    expect(phone()).toEqual(kept);
    expect(await profile()).toEqual({ city: 'prayagraj', neighborhood: 'civil_lines' });
  });
});
