import type { PostgrestError } from '@supabase/supabase-js';
import { type CityRecord, fetchCityById, fetchNeighborhoodById, type NeighborhoodRecord } from '@/lib/api/city';
import { createListeners } from '@/lib/listeners';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { onNetworkChange } from '@/platform/network';
import { storage } from '@/platform/storage';
import { profileStore } from './profileStore';

const KEYS = {
  selectedCity: 'pelmora:selectedCity:v1',
  homeCity: 'pelmora:homeCity:v1',
  homeNeighborhood: 'pelmora:homeNeighborhood:v1',
  exploring: 'pelmora:isExploring:v1',
  explicit: 'pelmora:homeCityExplicit:v1',
};
const RELOAD_AFTER_MS = 500;

type Places = {
  /** The city that everything on screen belongs to. */
  selectedCity: CityRecord | null;
  homeCity: CityRecord | null;
  homeNeighborhood: NeighborhoodRecord | null;
};
export type Saved = { ok: true } | { ok: false; reason: string; error?: PostgrestError };

export type CityContextValue = Places & {
  setSelectedCity(city: CityRecord | null): Promise<void>;
  /** Without a neighbourhood the saved one stays as long as the city does; null clears it. */
  setHomeCity(city: CityRecord, neighborhood?: NeighborhoodRecord | null): Promise<Saved>;
  setHomeNeighborhood(neighborhood: NeighborhoodRecord | null): Promise<Saved>;
  /** The selected city is another one than the home city. */
  isExploring: boolean;
  returnHome(): Promise<void>;
  /** The cities are being brought into line with the profile, and may still change by themselves. */
  hydrating: boolean;
};

const NOWHERE: Places = { selectedCity: null, homeCity: null, homeNeighborhood: null };
const NO_MARKS = {
  /** The person went to another city on purpose, and stays there even if the home city changes elsewhere. */
  exploring: false,
  /** The home city was chosen on this phone. */
  explicit: false,
};
const NO_SESSION: Saved = { ok: false, reason: 'NO_SESSION' };

/** Where somebody lives and which city they look at: at once from the phone, then as their profile says. */
export function createCityStore() {
  const { subscribe, tell } = createListeners();
  /** The user whose places these are; null for a guest, and undefined until the phone was read. */
  let userId: string | null | undefined;
  let marks = NO_MARKS;
  let loading = false;
  /** Something has changed since the running load began: that one stops, and another follows. */
  let outdated = false;
  /** The profile or its city couldn't be read: what shows is what the phone kept. */
  let incomplete = false;

  let state: CityContextValue = {
    ...NOWHERE,
    isExploring: false,
    hydrating: true,
    async setSelectedCity(city) {
      // While loading, the home city may still be on its way.
      const exploring = city !== null && (state.homeCity ? city.id !== state.homeCity.id : loading);
      marks = { ...marks, exploring };
      show({ selectedCity: city });
      await save().catch((error) => console.warn('[CityContext] persist viewing city failed:', error.message));
    },
    returnHome: async () => (state.homeCity ? state.setSelectedCity(state.homeCity) : undefined),
    async setHomeCity(city, neighborhood) {
      if (!city?.id) return { ok: false, reason: 'NO_CITY' };
      const id = await signedInUser().catch(() => null);
      if (!id) return NO_SESSION;
      const row = {
        id,
        home_city_id: city.id,
        current_city_id: city.id,
        ...(city.state_id && { home_state_id: city.state_id }),
        ...(city.country_id && { home_country_id: city.country_id }),
        ...(neighborhood !== undefined && { home_neighborhood_id: neighborhood?.id ?? null }),
      };
      const write = supabase.from('my_profile').upsert(row, { onConflict: 'id' });
      const { data, error } = await write.select('home_neighborhood_id').single();
      if (error) return failed('home city write failed:', error);
      const kept = state.homeNeighborhood?.id === data.home_neighborhood_id ? state.homeNeighborhood : null;
      const homeNeighborhood = neighborhood === undefined ? kept : neighborhood;
      const homeCity = (await findCity(city.id, city)) ?? city;
      await settle(id, { homeCity, selectedCity: homeCity, homeNeighborhood }, { exploring: false, explicit: true });
      return { ok: true };
    },
    async setHomeNeighborhood(neighborhood) {
      const id = await signedInUser().catch(() => null);
      if (!id) return NO_SESSION;
      const saved = await saveNeighborhood(id, neighborhood?.id);
      if (saved.ok) await settle(id, { homeNeighborhood: neighborhood }, marks);
      return saved;
    },
  };

  function show(change: Partial<Places & Pick<CityContextValue, 'hydrating'>>) {
    const next = { ...state, ...change };
    next.isExploring = Boolean(next.selectedCity && next.homeCity && next.selectedCity.id !== next.homeCity.id);
    state = next;
    tell();
  }

  /** Keeps what the backend has accepted, unless somebody else has signed in meanwhile. */
  async function settle(id: string, places: Partial<Places>, newMarks: typeof marks) {
    if ((await signedInUser().catch(() => null)) !== id) return;
    outdated = true;
    marks = newMarks;
    userId = id;
    show(places);
    await save().catch(() => {});
  }

  /** Stores everything at once: what is no longer set is removed from the phone. */
  async function save() {
    const record = (kept: object | null) => kept && JSON.stringify({ ...kept, user_id: userId ?? undefined });
    const mark = (on: boolean) => (on ? '1' : null);
    const texts = {
      selectedCity: record(state.selectedCity),
      homeCity: record(state.homeCity),
      homeNeighborhood: record(state.homeNeighborhood),
      exploring: mark(marks.exploring),
      explicit: mark(marks.explicit),
    };
    const keep = (key: string, text: string | null) => (text ? storage.set(key, text) : storage.remove(key));
    await Promise.all(Object.entries(texts).map(([name, text]) => keep(KEYS[name as keyof typeof KEYS], text)));
  }

  async function hydrate() {
    outdated = true;
    if (loading) return;
    loading = true;
    show({ hydrating: true });
    while (outdated) {
      outdated = false;
      try {
        await load();
        await save().catch(() => {});
      } catch (error) {
        console.warn('[CityContext] hydrate exception:', (error as Error).message);
      }
    }
    loading = false;
    show({ hydrating: false });
  }

  async function load() {
    const id = await signedInUser();
    const isNewHere = id !== userId;
    if (isNewHere) {
      const phone = await readPhone(id);
      if (outdated) return;
      userId = id;
      marks = phone.marks;
      show(phone.places);
    }
    if (!id) return;

    // Read again, it may be because of a change: an answer from before that would undo it.
    const reading = isNewHere ? profileStore.read(id) : profileStore.refresh(id);
    incomplete = false;
    const profile = await reading.catch((error) => {
      incomplete = true;
      console.warn('[CityContext] profile read failed, keeping current city:', error.message);
    });
    if (profile === undefined || outdated) return;

    const { home_city_id = null, home_neighborhood_id = null } = profile ?? {};
    const known = state;
    const [homeCity, named] = await Promise.all([
      home_city_id ? findCity(home_city_id, known.homeCity) : known.homeCity,
      home_neighborhood_id && findNeighborhood(home_neighborhood_id, known.homeNeighborhood),
    ]);
    if (outdated) return;
    // A home city that can't be read leaves everything as it is.
    incomplete = Boolean(home_city_id && !homeCity);
    if (incomplete) return;
    const homeNeighborhood = named || (homeCity?.id === known.homeCity?.id ? known.homeNeighborhood : null);

    if (!home_city_id && homeCity && marks.explicit) {
      const own = supabase.from('my_profile').update({ home_city_id: homeCity.id, current_city_id: homeCity.id });
      await own.eq('id', id).is('home_city_id', null);
      if (outdated) return;
    }

    const { selectedCity } = state;
    const exploring = marks.exploring && homeCity !== null && selectedCity !== null && selectedCity.id !== homeCity.id;
    marks = { ...marks, exploring };
    show({ homeCity, homeNeighborhood, selectedCity: exploring ? selectedCity : (homeCity ?? selectedCity) });
  }

  return {
    get: () => state,
    subscribe,
    /** Follows whoever is signed in, until stopped. */
    start() {
      void hydrate();
      const { data } = supabase.auth.onAuthStateChange((event) => {
        // The client waits for its listeners: what asks the backend comes after them.
        if (['SIGNED_IN', 'SIGNED_OUT', 'TOKEN_REFRESHED'].includes(event)) setTimeout(hydrate, RELOAD_AFTER_MS);
      });
      // Started without a network, the app would know neither the person's name nor their home until its next start.
      const stopWaiting = onNetworkChange((type) => void (type !== 'none' && incomplete && hydrate()));
      return () => {
        stopWaiting();
        data.subscription.unsubscribe();
      };
    },
  };
}

async function signedInUser(): Promise<string | null> {
  const { data } = await supabase.auth.getSession();
  return data.session?.user.id ?? null;
}

/** What the phone keeps for this person, or for a guest. What a guest chose belongs to whoever signs in next. */
async function readPhone(userId: string | null) {
  async function record<Kept extends { id: string }>(key: string): Promise<Kept | null> {
    try {
      const { user_id = userId, ...kept } = JSON.parse((await storage.get(key)) ?? '{}');
      return kept.id && user_id === userId ? kept : null;
    } catch {
      return null;
    }
  }
  const mark = async (key: string) => (await storage.get(key).catch(() => null)) === '1';
  const [selectedCity, homeCity, homeNeighborhood, exploring, explicit] = await Promise.all([
    record<CityRecord>(KEYS.selectedCity),
    record<CityRecord>(KEYS.homeCity),
    record<NeighborhoodRecord>(KEYS.homeNeighborhood),
    mark(KEYS.exploring),
    mark(KEYS.explicit),
  ]);
  const marks = { exploring: exploring && selectedCity !== null, explicit: explicit && homeCity !== null };
  return { places: { selectedCity, homeCity, homeNeighborhood }, marks };
}

// Screens may hand over a city or a neighbourhood with little more than its id; then the rest is read.
async function findCity(id: string, known: CityRecord | null): Promise<CityRecord | null> {
  const same = known?.id === id ? known : null;
  return same?.state_name === undefined ? ((await fetchCityById(id)) ?? same) : same;
}
async function findNeighborhood(id: string, known: NeighborhoodRecord | null): Promise<NeighborhoodRecord> {
  if (known?.id === id && known.name) return known;
  return (await fetchNeighborhoodById(id)) ?? { id, name: null };
}

async function saveNeighborhood(userId: string, id: string | null = null): Promise<Saved> {
  if (id) {
    const { data: answer } = await rpc('quiz_save_home_neighborhood', { p_neighborhood_id: id });
    if (answer?.ok) return { ok: true };
    if (answer) {
      console.warn('[CityContext] quiz_save_home_neighborhood rejected:', answer.error);
      return { ok: false, reason: answer.error };
    }
  }
  const { error } = await supabase.from('my_profile').update({ home_neighborhood_id: id }).eq('id', userId);
  if (!error) return { ok: true };
  return failed(id ? 'home_neighborhood_id write failed:' : 'clear home_neighborhood_id failed:', error);
}

function failed(what: string, error: PostgrestError): Saved {
  console.warn(`[CityContext] ${what}`, error.code, error.message);
  return { ok: false, reason: 'DB_ERROR', error };
}
