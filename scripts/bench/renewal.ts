/*
 * Measures how long somebody's unlock of a place takes while a job renews 5,000 listings. It first
 * gives the owners money and creates the listings, then asks for the job and keeps sending unlocks
 * until all the listings count as renewed. The slowest unlock is the figure, since one long wait
 * is what a median would hide.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { connect } from '../../backend/local/database';
import { type Backend, count, type Figure, seconds } from './figure';
import { signIn } from './signIn';

/**
 * Also the number that ends the loop: it runs until so many listings have a payment.
 */
const DUE = 5000;
const BETWEEN_UNLOCKS_MS = 200;
const LONGEST_RUN_MS = 180_000;
const NAME = 'Due for renewal';

/** How long a payment waits while the job that renews listings is paying into the same wallet. */
export async function renewal({ url, publicKey, database }: Backend): Promise<Figure[]> {
  const db = connect(database);
  try {
    const { access_token } = await signIn(url, publicKey);
    const headers = { apikey: publicKey, authorization: `Bearer ${access_token}`, 'content-type': 'application/json' };
    const { rows: places } = await makeDue(db);
    // Counting a column skips its nulls, so this is the number of listings that have been paid
    // for.
    const renewed = async (): Promise<number> =>
      (await db.query('select count(last_payment_at) from places where place_name = $1', [NAME])).rows[0]?.count;

    await db.query(`select run_job_soon('renew_due_places')`);
    const end = Date.now() + LONGEST_RUN_MS;
    const waits: number[] = [];
    for (let done = 0; done < DUE; done = await renewed()) {
      if (Date.now() > end) throw new Error(`Only ${done} listings were renewed.`);
      await pause(BETWEEN_UNLOCKS_MS);
      // Until the first renewal shows, the job may not have begun, and an unlock would wait for
      // nothing. The loop still asks again for the count.
      if (!done) continue;
      const start = performance.now();
      // Each success adds one wait, so the next unlock takes the next place: after three waits it
      // is places[3]. No place is unlocked twice.
      const body = JSON.stringify({ p_place_id: places[waits.length]?.id });
      const answer = await fetch(`${url}/rest/v1/rpc/unlock_discover_place`, { method: 'POST', headers, body });
      const said = await answer.text();
      if (!JSON.parse(said).ok) throw new Error(`The unlock answers ${said}`);
      waits.push(performance.now() - start);
    }
    // Without this check, the maximum of no waits would be -Infinity and would meet the aim.
    if (!waits.length) throw new Error('The renewal was over before an unlock was sent.');
    const slowest = Math.max(...waits);
    return [
      {
        what: `The slowest of ${waits.length} unlocks while ${count(DUE)} listings renew`,
        found: seconds(slowest, 2),
        aim: '1 s or less',
        met: slowest <= 1000,
      },
    ];
  } finally {
    await db.close();
  }
}

/** Listings in their last day, of owners who can pay, each with a contact that has its price. */
async function makeDue(db: ReturnType<typeof connect>) {
  // These statements go in one call because they take no parameters; the insert below has some, so
  // it is sent by itself.
  await db.query(`
    select ledger_move('bench:' || id, system_wallet('OUTSIDE_NC'), user_wallet(id), 1000000, 'purchase')
    from profiles where onboarding_completed;
    insert into app_fees (module, side, fee_nc) values ('discover', 'unlock', 1)
    on conflict (module, side, category_id, city_id) do update set fee_nc = 1, active = true`);
  // The series alone is long enough for 5,000 rows even if a single place matches. The resident's
  // own places are left out, because the resident is the one who signs in and unlocks.
  return db.query(
    `insert into places (
      city_id, category_id, neighborhood_id, place_name, short_description, contact_phones, pioneer_id, poster_type,
      status, subscription_end
    )
    select
      city_id, category_id, neighborhood_id, $2, short_description, '{9876543210}', pioneer_id, poster_type, status,
      now() + interval '20 hours'
    from places, generate_series(1, $1::int)
    where status = 'live' and poster_type = 'owner'
      and pioneer_id <> (select id from auth.users where email = 'resident@nuvato.test')
    limit $1::int
    returning id`,
    [DUE, NAME],
  );
}
