/*
 * Measures how much slower a page of the job search becomes when the cards grow from 500 to
 * 50,000. The function signs in, tops the table up to a total, sends the same search 200 times one
 * after another and takes the median. The smaller total has to be measured first, because filling
 * only adds rows to what is there. The figure is the second median divided by the first.
 */
import { connect } from '../../backend/local/database';
import { type Backend, type Figure, median } from './figure';
import { signIn } from './signIn';

const [FEW, MANY] = [500, 50_000];
const REQUESTS = 200;

/** What a page of job results costs somebody who is signed in, as a city's cards grow. */
export async function jobs({
  url,
  publicKey,
  database,
}: Pick<Backend, 'url' | 'publicKey' | 'database'>): Promise<Figure[]> {
  const db = connect(database);
  const { access_token } = await signIn(url, publicKey);
  // The body is a string, so this one object can be sent again for every request.
  const request = {
    method: 'POST',
    headers: { apikey: publicKey, authorization: `Bearer ${access_token}`, 'content-type': 'application/json' },
    body: JSON.stringify({ p_city_id: 'prayagraj', p_lat: 25.45, p_lng: 81.84 }),
  };

  async function pageTimeAmong(total: number) {
    await fill(db, total);
    const times: number[] = [];
    while (times.length < REQUESTS) {
      const start = performance.now();
      const answer = await fetch(`${url}/rest/v1/rpc/job_v3_search_cards`, request);
      // The clock stops only after the whole body is read and parsed. An error's object has no
      // length of 20 either, so it throws here too.
      if ((await answer.json()).length !== 20) throw new Error(`The search answers ${answer.status}.`);
      times.push(performance.now() - start);
    }
    return median(times);
  }

  try {
    const few = await pageTimeAmong(FEW);
    const ratio = (await pageTimeAmong(MANY)) / few;
    return [
      {
        what: `A page of jobs among ${MANY.toLocaleString('en')}, against ${FEW}`,
        found: `${ratio.toFixed(2)} times`,
        aim: `1.5 times the ${few.toFixed(1)} ms or less`,
        met: ratio <= 1.5,
      },
    ];
  } finally {
    await db.close();
  }
}

/** Copies the city's live cards until there are so many; without their triggers, which would offer each to workers. */
async function fill(db: ReturnType<typeof connect>, total: number) {
  const columns = `employer_id, city_id, neighborhood_id, title, description, preview, searchable, category_group, role,
    job_type, pay_min_paise, pay_max_paise, pay_unit, urgency, latitude, longitude`;
  await db.query('alter table job_cards_v2 disable trigger user');
  // With 500 live cards, 100 copies of each offer 50,000 rows, of which the limit takes 49,500.
  await db.query(
    `with live as (select * from job_live_cards where city_id = 'prayagraj')
    insert into job_cards_v2 (${columns}, expires_at)
    select ${columns}, expires_at - copy * interval '1 hour'
    from live, generate_series(1, 100) as copy limit $1::int - (select count(*) from live)`,
    [total],
  );
  await db.query('alter table job_cards_v2 enable trigger user');
  await db.query('vacuum analyze');
}
