import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { type Backend, openBackend } from '../../../backend/local/backend';
import { load } from '../../../backend/local/definition';
import { administer, startPostgres, temporaryFolder, withDatabase } from '../../../backend/local/postgres';
import { count, type Figure } from '../figure';
import { grow } from './grow';
import { timeJobs } from './jobs';
import { type Request, recordRequests } from './requests';
import { type Answer, time } from './timing';

const DEFINITION = 'backend/supabase';
const [RESIDENT_MS, CONSOLE_MS] = [100, 1000];

type Timed = Request & Record<'seed' | 'city', Answer>;

/**
 * What the app's requests cost in a city of 200,000 people, and with the seed, and how long the timed jobs take there. A
 * folder that is named keeps the city for the next time: it isn't grown again then, and timed.json in it holds the figures
 * of each request.
 */
export async function city(kept?: string): Promise<Figure[]> {
  const folder = kept ? resolve(kept) : temporaryFolder();
  const settings = ['fsync=off', 'shared_buffers=1GB', 'max_wal_size=4GB'].flatMap((setting) => ['-c', setting]);
  const postgres = await startPostgres(join(folder, 'db'), settings);
  async function using<Result>(name: string, work: (backend: Backend) => Promise<Result>) {
    const [database, files] = [withDatabase(postgres.url, name), join(folder, 'files')];
    const backend = await openBackend({ database, files, definition: DEFINITION, secret: 'bench' });
    return work(backend).finally(backend.close);
  }
  const copySeed = (name: string) =>
    administer(postgres.url, `drop database if exists ${name}`, `create database ${name} template seed`);

  const list = join(folder, 'requests.json');
  try {
    if (!existsSync(list)) {
      await administer(postgres.url, 'drop database if exists seed', 'create database seed');
      await load(withDatabase(postgres.url, 'seed'), DEFINITION);
      console.error('Walking through the app: two minutes …');
      await copySeed('small');
      const requests = await using('small', (backend) => recordRequests(backend, folder));
      console.error('Growing the city: five minutes and 10 GB …');
      await copySeed('city');
      await grow(withDatabase(postgres.url, 'city'));
      writeFileSync(list, JSON.stringify(requests));
    }
    const requests: Request[] = JSON.parse(readFileSync(list, 'utf8'));
    console.error(`Sending ${count(requests.length)} requests to both …`);
    await copySeed('small');
    const seed = await using('small', (backend) => time(backend, requests));
    const city = await using('city', (backend) => time(backend, requests));
    const timed = requests.map((request, i) => ({ ...request, seed: seed[i], city: city[i] }) as Timed);
    timed.sort((one, other) => other.city.ms - one.city.ms);
    if (kept) writeFileSync(join(folder, 'timed.json'), JSON.stringify(timed, null, 1));
    console.error('Running the timed jobs on a copy of the city …');
    await administer(
      postgres.url,
      'drop database if exists busy',
      'create database busy template city strategy file_copy',
    );
    const jobs = await timeJobs(withDatabase(postgres.url, 'busy'));
    await administer(postgres.url, 'drop database busy');
    return [...figuresOf(timed), ...jobs];
  } finally {
    await postgres.stop();
    if (!kept) rmSync(folder, { recursive: true, force: true });
  }
}

/** A line for each procedure or table that was too slow once, with the slowest request, and one for all. */
function figuresOf(timed: Timed[]): Figure[] {
  const late = new Map<string, Figure>();
  for (const { path, visit, seed, city } of timed) {
    const name = path.replace(/^\/rest\/v1\/(rpc\/)?|\?.*/g, '');
    const most = visit.includes(': Admin2 ') ? CONSOLE_MS : RESIDENT_MS;
    const fails = city.status >= 500 && seed.status < 500;
    if (late.has(name) || (city.ms <= most && !fails)) continue;
    const found = `${count(seed.ms)} → ${fails ? 'fails' : count(city.ms, ' ms')}`;
    late.set(name, { what: `${name}, at ${visit}`.slice(0, 78), found, aim: `${count(most)} ms or less`, met: false });
  }
  const what = `Of ${count(timed.length)} requests in a city of 200,000 people, too slow`;
  return [...late.values(), { what, found: count(late.size), aim: 'none', met: late.size === 0 }];
}
