import { connect, type Database } from '../../backend/local/database';
import { type Backend, count, type Figure, median } from './figure';

const ROWS = 50_000;
const MOST_MS = 100;
/** A word, a Hindi one, two letters that begin many words, a slip, two words that nothing has together, and sentences. */
const TYPED = [
  ...['plumber', 'बाइक', 'ca', 'plumbr', 'single sofa', 'need a carpenter for a broken door in my house'],
  'घर में पानी नहीं आ रहा कोई प्लंबर बुलाओ',
];
const BOXES = ['rentals', 'market', 'jobs', 'workers', 'discover'];

/** What the slowest keystroke costs in a large city's database, in Home's search and in the modules' own boxes. */
export async function search({ database }: Pick<Backend, 'database'>): Promise<Figure[]> {
  const db = connect(database);
  try {
    await fill(db);
    const inHome = TYPED.map((typed) => [typed]);
    const inBoxes = BOXES.flatMap((module) => TYPED.map((typed) => [typed, module]));
    return [
      figure('Home', await slowest(db, `select app_search($1, 'prayagraj')`, inHome)),
      figure('the modules', await slowest(db, `select search_found($2, 'prayagraj', $1)`, inBoxes)),
    ];
  } finally {
    await db.close();
  }
}

const figure = (where: string, ms: number): Figure => ({
  what: `The slowest keystroke in ${where}, ${count(ROWS)} rows a module`,
  found: count(ms, ' ms'),
  aim: `${MOST_MS} ms or less`,
  met: ms <= MOST_MS,
});

async function slowest(db: Database, question: string, asked: string[][]): Promise<number> {
  const medians: number[] = [];
  for (const values of asked) {
    const times: number[] = [];
    while (times.length < 7) {
      const start = performance.now();
      await db.query(question, values);
      times.push(performance.now() - start);
    }
    medians.push(median(times));
  }
  return Math.max(...medians);
}

/** Copies the city's rows of the index. Not the thoughts: one shows only while its post exists. */
async function fill(db: Database) {
  await db.query(
    `insert into search_index
    select module, gen_random_uuid(), city_id, created_at - copy * interval '1 hour', ends_at, category_ids,
      subcategory_ids, title, title_words, kind_words, words, card
    from (select *, count(*) over (partition by module) as seeded from search_index where city_id = 'prayagraj') as entry,
      generate_series(1, $1 / seeded) as copy
    where module <> 'posts'`,
    [ROWS],
  );
  await db.query('vacuum analyze search_index');
  await db.query('select count_search_words()');
}
