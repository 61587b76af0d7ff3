// `npm run bench`: what the system costs, each figure beside its aim. It only reports, and never fails a build.
// `npm run bench -- idle`: one measurement alone, by its name below.
// `npm run bench -- city`: what the app's requests and the timed jobs cost in a large city. `-- city FOLDER` keeps it for
// the next time.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { exportSite } from '../e2e/support/site';
import { broadcast } from './bench/broadcast';
import { calls } from './bench/calls';
import { city } from './bench/city/city';
import { comeBack } from './bench/comeBack';
import { feed } from './bench/feed';
import type { Backend, Figure } from './bench/figure';
import { idle } from './bench/idle';
import { jobs } from './bench/jobs';
import { places } from './bench/places';
import { renewal } from './bench/renewal';
import { reports } from './bench/reports';
import { search } from './bench/search';
import { start } from './bench/start';
import { weakLine } from './bench/weakLine';
import { serve } from './serve';

/** A new figure is a line in what one of these gives, or a file of its own here. The last six fill the database. */
const MEASUREMENTS = [calls, start, weakLine, comeBack, idle, feed, places, renewal, jobs, search, reports, broadcast];
const SITE = 'dist/bench';

const [subject, cityFolder] = process.argv.slice(2);
if (subject === 'city') {
  print(await city(cityFolder));
  process.exit();
}
console.error('This takes up to five minutes. Other work on this computer spoils the figures.\n');
const folder = temporaryFolder();
const database = await startPostgres(join(folder, 'db'));
try {
  const backend = await startBackend();
  exportSite(SITE);
  const site = await serve(SITE, () => ({ BACKEND_URL: backend.url, BACKEND_PUBLIC_KEY: backend.publicKey }));
  for (const measure of MEASUREMENTS.filter(({ name }) => !subject || name === subject)) {
    const figures = await measure({ ...backend, site: site.url }).catch((error) =>
      console.log(`✗ No figures on "${measure.name}":`, error),
    );
    print(figures ?? []);
  }
  site.close();
  process.kill(backend.pid);
} catch (error) {
  console.log(error);
} finally {
  await database.stop();
  rmSync(folder, { recursive: true, force: true });
}

function print(figures: Figure[]) {
  for (const { what, found, aim, met } of figures)
    console.log(`${met ? '✓' : '✗'} ${what.padEnd(58)}${found.padStart(13)}   ${aim}`);
}

/** As `npm run backend` does, in a process of its own. */
async function startBackend(): Promise<Omit<Backend, 'site'>> {
  const command = ['--import', 'tsx', 'backend/local/main.ts', '--port', '0', '--data', join(folder, 'data')];
  const backend = spawn(process.execPath, command, {
    env: { ...process.env, DATABASE_URL: database.url },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const log = text(backend.stderr);
  const [line] = await Promise.race([once(backend.stdout, 'data'), once(backend, 'exit')]);
  if (!line?.length) throw new Error(`The backend did not start: ${await log}`);
  return { ...JSON.parse(line), database: database.url };
}
