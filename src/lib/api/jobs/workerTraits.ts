import { rightDate } from '../../clock';
import type { Json } from '../../database';
import { requireCachedUser } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { v3WorkerCard } from './workerCards';

/** What a worker says once for every job and that has no column of its own. Keys not named here survive every write. */
export type WorkerTraits = {
  vehicles: string[];
  license: Record<string, Json>;
  shifts: string[];
  areas: Json[];
  /** Shared by the wizard and the traits screen: each starts from what is stored and changes only its own entries. */
  preferences: Record<string, Json>;
  /** The kinds of work whose questions have been answered, in the order first answered. */
  meta_coverage?: string[];
};

export const emptyTraits = (): WorkerTraits => ({ vehicles: [], license: {}, shifts: [], areas: [], preferences: {} });

const SIGNED_OUT = 'Sign in to edit your profile.';

const without = <Record extends object>(empty: null | undefined, record: Record) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== empty)) as Partial<Record>;

async function readTraits() {
  // Taken for "no card yet", a failed read would let the next save wipe what is stored.
  const card = await v3WorkerCard();
  const profile = card.ok ? { ...card.worker, id: card.worker.worker_profile_id } : null;
  const traits: WorkerTraits = { ...emptyTraits(), ...without(null, profile?.traits_json ?? {}) };
  return { profile, traits, skills: card.ok ? card.skills : [] };
}
export type MyTraits = Awaited<ReturnType<typeof readTraits>>;

/** No profile for guests and for people without a worker card. */
export async function v3GetMyTraits(): Promise<MyTraits> {
  const { data } = await supabase.auth.getSession();
  return data.session ? readTraits() : { profile: null, traits: emptyTraits(), skills: [] };
}

type Paise = number | string | null;
type Changes = Partial<Omit<WorkerTraits, 'meta_coverage'>> & {
  cityId?: string | null;
  neighborhoodId?: string | null;
  languages?: string[];
  availableFor?: string[];
  workHours?: string | null;
  expectedPayMinPaise?: Paise;
  expectedPayMaxPaise?: Paise;
  expectedPayUnit?: string | null;
  /** Joins `meta_coverage`. */
  answeredWorkType?: string;
};

const ifGiven = <Given, Stored>(given: Given | undefined, store: (given: Given) => Stored) =>
  given === undefined ? undefined : store(given);
const wholePaise = (paise: Paise) =>
  paise === null || paise === '' || !Number.isFinite(Number(paise)) ? null : Math.round(Number(paise));

/** Writes what is given and keeps the rest. A new card gets the table's defaults. */
export async function v3UpsertMyTraits(changes: Changes = {}) {
  const { vehicles, license, shifts, areas, preferences, answeredWorkType } = changes;
  const user = await requireCachedUser(SIGNED_OUT);
  const { profile, traits } = await readTraits();
  const cityId = changes.cityId || profile?.city_id;
  if (!cityId) throw new Error('Pick a city first before saving your profile traits.');

  const meta_coverage = ifGiven(answeredWorkType, (key) => [...new Set([...(traits.meta_coverage ?? []), key])]);
  const unlessNewAndEmpty = (list?: string[]) => (profile || list?.length ? list : undefined);
  const columns = without(undefined, {
    neighborhood_id: ifGiven(changes.neighborhoodId ?? undefined, (id) => id.trim() || null),
    languages: unlessNewAndEmpty(changes.languages),
    available_for: unlessNewAndEmpty(changes.availableFor),
    work_hours: ifGiven(changes.workHours, (hours) => hours?.trim() || 'flexible'),
    expected_pay_min_paise: ifGiven(changes.expectedPayMinPaise, wholePaise),
    expected_pay_max_paise: ifGiven(changes.expectedPayMaxPaise, wholePaise),
    expected_pay_unit: ifGiven(changes.expectedPayUnit, (unit) => unit?.trim() || 'per_day'),
  });
  const traits_json = {
    ...traits,
    ...without(undefined, { vehicles, license, shifts, areas, preferences, meta_coverage }),
  };
  const row = { ...columns, user_id: user.id, city_id: cityId, traits_json, updated_at: rightDate().toISOString() };
  const cards = supabase.from('job_worker_profiles');
  // Not an upsert, which would have to read the traits in the table.
  const saved = profile ? cards.update(row).eq('user_id', user.id) : cards.insert(row);
  return { ...(await dataOf(saved.select('id, user_id').single())), traits_json };
}
