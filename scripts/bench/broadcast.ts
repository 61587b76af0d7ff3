import { connect } from '../../backend/local/database';
import { type Backend, count, type Figure, seconds } from './figure';
import { signIn } from './signIn';

const PEOPLE = 20_000;
const MOST_MS = 1000;

/** How long an admin waits for a broadcast to a large city. Telling them keeps the backend busy afterwards, so it goes last. */
export async function broadcast({ url, publicKey, database }: Backend): Promise<Figure[]> {
  await fill(database);
  const { access_token } = await signIn(url, publicKey, 'admin@nuvato.test');
  const headers = { apikey: publicKey, authorization: `Bearer ${access_token}`, 'content-type': 'application/json' };
  const body = JSON.stringify({ p_target_mode: 'city', p_city_id: 'pune', p_title: 'Mela', p_body: 'From today' });

  const start = performance.now();
  const answer = await fetch(`${url}/rest/v1/rpc/admin_send_broadcast`, { method: 'POST', headers, body });
  const said = await answer.text();
  const ms = performance.now() - start;
  if (!answer.ok || JSON.parse(said).recipients < PEOPLE) throw new Error(`The broadcast answers ${said}`);
  return [
    {
      what: `A broadcast to ${count(PEOPLE)} people`,
      found: seconds(ms),
      aim: `${seconds(MOST_MS, 0)} or less`,
      met: ms <= MOST_MS,
    },
  ];
}

/** Bare profiles: a broadcast needs neither their accounts nor their wallets. */
async function fill(database: string) {
  const db = connect(database);
  try {
    await db.query(`
      begin;
      set local session_replication_role = replica;
      insert into profiles (id, user_code, handle, home_city_id)
      select gen_random_uuid(), 'CROWD' || n, 'crowd' || n, 'pune' from generate_series(1, ${PEOPLE}) as n;
      commit;
      analyze profiles`);
  } finally {
    await db.close();
  }
}
