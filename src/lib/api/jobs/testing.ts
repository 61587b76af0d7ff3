/*
 * Builds a test setting for the jobs code: a backend, the jobs functions gathered in one object,
 * and helpers that look into the database directly. The api calls act as whoever signed in last
 * through signIn, while the SQL helpers take a person's name and need no sign-in. The post helper
 * combines these into a ready job card.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { appBackend } from '../../testing';

export const cityId = 'prayagraj';
export const REPAIRS = 'Technicians & Repairs (Blue Collar)';
/**
 * Pads the number to the twelve digits of an id's last group: 7 gives an id that ends in
 * 000000000007.
 */
export const sampleCard = (n: number) => `51000000-0000-4000-8000-${String(n).padStart(12, '0')}`;

/** The app's jobs data access on a backend of its own. People are named by the start of their address. */
export async function jobsApp(password: string) {
  // Awaited before the dynamic imports below, so that this function loads none of the api modules
  // until the backend is there.
  const backend = await appBackend();
  // All exports share one object: if two modules export the same name, the later one in this list
  // wins.
  const api = {
    ...(await import('../admin/jobCatalogue')),
    ...(await import('../admin/jobListings')),
    ...(await import('../admin/jobPrices')),
    ...(await import('./alerts')),
    ...(await import('./applications')),
    ...(await import('./board')),
    ...(await import('./bridges')),
    ...(await import('./cardDetail')),
    ...(await import('./catalogue')),
    ...(await import('./categoryRequests')),
    ...(await import('./chatTemplates')),
    ...(await import('./companies')),
    ...(await import('./deliveries')),
    ...(await import('./engagements')),
    ...(await import('./fees')),
    ...(await import('./firstGeneration')),
    ...(await import('./forms')),
    ...(await import('./hub')),
    ...(await import('./invitations')),
    ...(await import('./lists')),
    ...(await import('./myWork')),
    ...(await import('./overrides')),
    ...(await import('../admin/jobPenalties')),
    ...(await import('./posting')),
    ...(await import('./queryVector')),
    ...(await import('./questions')),
    ...(await import('./ratings')),
    ...(await import('./reports')),
    ...(await import('./search')),
    ...(await import('./unlocks')),
    ...(await import('./workerCards')),
    ...(await import('./workerContact')),
    ...(await import('./workerProfiles')),
    ...(await import('./workerSkills')),
  };
  // Imported like the api modules, so that signing in on this client is meant for their calls too.
  const { supabase } = await import('../../supabase');

  const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
  // The first column of the first row, or undefined if there is no row; meant for queries that
  // select a single value.
  const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
  const idOf = async (name: string) =>
    String(await one('select id from auth.users where email = $1', `${name}@nuvato.test`));
  const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password });
  // Written before the helpers are handed out, so that each test starts with this limit at 100.
  await rows(`insert into app_config (key, value) values ('jobs_daily_post_limit', '100')`);

  // The number goes into balance_paise without any conversion: 100 NC is stored as 100. It
  // replaces the balance and doesn't add to it.
  const setBalance = async (name: string, nc: number) =>
    rows('update wallets set balance_paise = $2 where id = user_wallet($1)', await idOf(name), nc);

  return {
    backend,
    api,
    rows,
    one,
    idOf,
    signIn,
    setBalance,
    /** A raw client of somebody else. */
    as: (name: string) => backend.as(`${name}@nuvato.test`) as Promise<SupabaseClient>,
    balance: async (name: string) =>
      Number(await one('select balance_paise from wallets where id = user_wallet($1)', await idOf(name))),
    // The query sets no order, so a test with several notifications of one type shouldn't count on
    // one.
    told: async (name: string, type: string) =>
      (await rows('select deep_link from notifications where user_id = $1 and type = $2', await idOf(name), type)).map(
        (row) => row.deep_link,
      ),
    /** Signs in as Harish with 100 NC, and posts a gig for an electrician. */
    async post(more: Parameters<typeof api.v2CreateJobCard>[0] = {}) {
      // The sign-in outlasts this call: whatever the test does next is done as this person until
      // it signs in somebody else.
      await signIn('harish_patel');
      // Set again on each post, so whatever an earlier step left in the wallet is overwritten.
      await setBalance('harish_patel', 100);
      const gig = { title: 'Wire a shed', description: 'Two lights and a socket for the pump.', payMinPaise: 90_000 };
      // The caller's fields come last and replace the defaults, so a test names only what matters
      // to it.
      return api.v2CreateJobCard({ cityId, categoryGroup: REPAIRS, role: 'Electrician', ...gig, ...more });
    },
  };
}
