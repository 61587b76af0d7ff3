// `npm run check:upgrade -- --online <commit> --upgrade <file.sql>`: does the file turn the database that was made from
// that commit into the one that the SQL describes now? New values of an enum stand in `values.sql`, which runs before it.
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { command, options } from '../backend/local/command';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { Trouble } from '../backend/local/programs';
import { differencesAfter } from './upgrade';

const SCHEMAS = 'backend/supabase/schemas';

command(async () => {
  const { online, upgrade, values } = options({ online: 'online', upgrade: 'upgrade.sql', values: 'values.sql' });
  if (!existsSync(upgrade)) throw new Trouble(`There is no ${upgrade}. Name the file with --upgrade.`);
  const folder = temporaryFolder();
  const [before, after] = [join(folder, 'before'), join(folder, 'after')];
  mkdirSync(before);
  try {
    const packed = execFileSync('git', ['archive', `${online}:backend/supabase`, 'schemas'], { maxBuffer: 1e9 });
    execFileSync('tar', ['-x', '-C', before], { input: packed });
  } catch {
    throw new Trouble(`Git knows no "${online}". Name the commit that is online with --online, or tag it so.`);
  }
  cpSync(SCHEMAS, join(after, 'schemas'), { recursive: true });

  const server = await startPostgres(join(folder, 'db'), ['-c', 'fsync=off']);
  try {
    const { missing, left } = await differencesAfter(server.url, {
      before,
      upgrade,
      after,
      ...(existsSync(values) && { values }),
    });
    for (const line of missing) console.error(`missing: ${line}\n`);
    for (const line of left) console.error(`not wanted: ${line}\n`);
    if (missing.length || left.length) process.exitCode = 1;
    else console.log(`${upgrade} brings the database to where the SQL is now.`);
  } finally {
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
});
