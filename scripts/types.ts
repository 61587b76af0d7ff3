// `npm run types`: writes src/lib/database.ts, the types of every table, view and procedure, from the SQL.
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { command } from '../backend/local/command';
import { load } from '../backend/local/definition';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { typesOf } from '../backend/local/typegen';

command(async () => {
  const folder = temporaryFolder();
  const server = await startPostgres(join(folder, 'db'), ['-c', 'fsync=off']);
  try {
    await load(server.url, 'backend/supabase');
    writeFileSync('src/lib/database.ts', await typesOf(server.url));
  } finally {
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
});
