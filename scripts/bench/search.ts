import { connect } from '../../backend/local/database';
import { type Backend, count, type Figure, median } from './figure';
import { signIn } from './signIn';

const ROWS = 50_000;
const MOST_MS = 150;
/** A word, a Hindi one with its alternatives, two letters that begin many words, and a misspelling. */
const QUERIES = [{ p_q: 'plumber' }, { p_q: 'बाइक', p_alt: ['baik', 'bike'] }, { p_q: 'ca' }, { p_q: 'plumbr' }];

/** What the slowest kind of search costs in a large city. */
export async function search({
  url,
  publicKey,
  database,
}: Pick<Backend, 'url' | 'publicKey' | 'database'>): Promise<Figure[]> {
  await fill(database);
  const { access_token } = await signIn(url, publicKey);
  const headers = { apikey: publicKey, authorization: `Bearer ${access_token}`, 'content-type': 'application/json' };

  let slowest = 0;
  for (const query of QUERIES) {
    const body = JSON.stringify({ ...query, p_city_id: 'prayagraj' });
    const times: number[] = [];
    while (times.length < 20) {
      const start = performance.now();
      const answer = await fetch(`${url}/rest/v1/rpc/app_search`, { method: 'POST', headers, body });
      if (!(await answer.json()).ok) throw new Error(`The search answers ${answer.status}.`);
      times.push(performance.now() - start);
    }
    slowest = Math.max(slowest, median(times));
  }
  const what = `A search over ${count(ROWS)} rows, the slowest of ${QUERIES.length}`;
  return [{ what, found: count(slowest, ' ms'), aim: `${MOST_MS} ms or less`, met: slowest <= MOST_MS }];
}

/** Copies the city's rows of the index. Not the thoughts: one shows only while its post exists. */
async function fill(database: string) {
  const db = connect(database);
  try {
    await db.query(
      `insert into search_index
      select module, gen_random_uuid(), city_id, created_at - copy * interval '1 hour', ends_at, category_ids,
        subcategory_ids, title, title_words, words, card
      from search_index, generate_series(1, 200) as copy
      where city_id = 'prayagraj' and module <> 'posts' and ends_at > now() order by copy limit $1`,
      [ROWS],
    );
    await db.query('vacuum analyze search_index');
  } finally {
    await db.close();
  }
}
