/*
 * Times the console's reports against a database with 20,000 more people and up to 500,000 more
 * events. The filling comes first and also answers which reports there are, by asking PostgreSQL's
 * catalogue. Then an admin signs in and calls each report three times in a row, and the median
 * counts. The result has a line for the slowest report and for any other above the limit.
 */
import { connect } from '../../backend/local/database';
import { type Backend, count, type Figure, median } from './figure';
import { signIn } from './signIn';

const PEOPLE = 20_000;
const EVENTS = 500_000;
const MOST_MS = 1000;

/** The reports are the admins' procedures that only read and need no argument; and these, with the one they need. */
const ARGUMENTS: Record<string, object> = {
  admin_tx_city_breakdown: { p_city_id: 'gwalior' },
  admin_module_funnel: { p_kind: 'rentals' },
  admin_module_category_breakdown: { p_kind: 'rentals' },
  app_perf_pulse: {},
};

/** What the console's reports cost once many people use the app. Each that is too slow gets a line. */
export async function reports({ url, publicKey, database }: Backend): Promise<Figure[]> {
  const names = await fill(database);
  const { access_token } = await signIn(url, publicKey, 'admin@nuvato.test');
  const headers = { apikey: publicKey, authorization: `Bearer ${access_token}`, 'content-type': 'application/json' };

  const timed: { name: string; ms: number }[] = [];
  // The set keeps a name that comes from both sources from being timed twice.
  for (const name of new Set([...names, ...Object.keys(ARGUMENTS)])) {
    const body = JSON.stringify(ARGUMENTS[name] ?? {});
    const times: number[] = [];
    while (times.length < 3) {
      const start = performance.now();
      const answer = await fetch(`${url}/rest/v1/rpc/${name}`, { method: 'POST', headers, body });
      const said = await answer.text();
      if (!answer.ok) throw new Error(`${name} answers ${answer.status}: ${said}`);
      times.push(performance.now() - start);
    }
    timed.push({ name, ms: median(times) });
  }
  // The slowest always stays, so there is a figure even when all is well. Medians of 1,400, 1,200
  // and 300 ms give two lines; 300 and 200 ms give one.
  return timed
    .sort((one, other) => other.ms - one.ms)
    .filter(({ ms }, place) => place === 0 || ms > MOST_MS)
    .map(({ name, ms }) => ({
      what: `Slowest of ${timed.length} reports: ${name}`,
      found: count(ms, ' ms'),
      aim: `${count(MOST_MS)} ms or less with ${count(PEOPLE)} people and ${count(EVENTS)} events`,
      met: ms <= MOST_MS,
    }));
}

/** Spreads people over a year and the seed's events over 90 days, and answers the reports' names. */
async function fill(database: string): Promise<string[]> {
  const db = connect(database);
  try {
    // Multiplying by 7919, which shares no factor with 20,000, makes any 20,000 steps in a row
    // reach each person once: step 1 goes to person 7919, step 3 to 23,757 % 20,000 = 3757. With a
    // full sample of 1,000 events everybody gets 500,000 / 20,000 = 25. The product reaches
    // 3,959,500,000, too much for an integer, hence the bigint.
    await db.query(`
      create temporary table crowd as select n, gen_random_uuid() as id from generate_series(0, ${PEOPLE - 1}) as n;
      insert into auth.users (id, email, created_at)
      select id, 'crowd' || n || '@nuvato.test', now() - interval '365 days' * n / ${PEOPLE} from crowd;
      update profiles set home_city_id = (array['gwalior', 'jabalpur', 'raipur'])[n % 3 + 1], onboarding_completed = true
      from crowd where crowd.id = profiles.id;
      insert into user_events (user_id, event_type, module, payload, city_id, created_at)
      select crowd.id, event_type, module, payload, city_id, now() - interval '90 days' * step / ${EVENTS}
      from generate_series(1, ${EVENTS}) as step
      join crowd on n = step::bigint * 7919 % ${PEOPLE}
      join (select row_number() over () - 1 as place, * from user_events limit 1000) as sample on place = step % 1000;
      drop table crowd`);
    await db.query('vacuum analyze');
    // The backslash makes the underscore a plain character; alone, it would match any. Volatility
    // 's' is stable, for functions that don't change the database, and the last condition holds
    // when every argument has a default.
    const { rows } = await db.query(
      `select proname from pg_proc where proname like 'admin\\_%' and provolatile = 's' and pronargs = pronargdefaults`,
    );
    return rows.map(({ proname }) => String(proname));
  } finally {
    await db.close();
  }
}
