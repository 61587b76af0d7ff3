import { mkdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { authService } from './auth/auth';
import { catalogOf } from './catalog';
import { connect, type TimeLimits } from './database';
import { openFunctions } from './functions/functions';
import { serve } from './http';
import { jobRunner } from './jobs';
import { mailbox } from './mailbox';
import { postalCodesService } from './postalCodes';
import { pushStandIn } from './pushes';
import { openRealtime } from './realtime/realtime';
import { restService } from './rest/rest';
import { storageService } from './storage/storage';
import { tokens } from './tokens';
import { uploadsService } from './uploads';
import { voiceService } from './voice';

export type Options = {
  /** A database that holds the loaded definition. */
  database: string;
  definition: string;
  /** Where uploaded files lie. */
  files: string;
  /** Signs the tokens; whoever knows it can be anybody. */
  secret: string;
  port?: number;
  host?: string;
  /** The app's own address, where mails and sign-in lead back to unless they name another. */
  site?: string;
  /** A hosted project's, unless others are given. */
  timeLimits?: TimeLimits;
};

/** The hosted project's services on this computer, over one PostgreSQL database. */
export async function openBackend({
  database,
  definition,
  files,
  secret,
  port = 0,
  host = '127.0.0.1',
  site,
  timeLimits,
}: Options) {
  const keys = tokens(secret);
  const db = connect(database, { timeLimits });
  mkdirSync(files, { recursive: true, mode: 0o700 });
  const mails = mailbox(db);
  const context: Context = { db, keys, mails, definition, files, url: '', site: site ?? 'http://localhost:8081' };
  const realtime = openRealtime(context);
  const functions = openFunctions(context);
  const jobs = jobRunner(context);
  const server = serve(
    {
      '/rest/v1': restService(context, await catalogOf(db)),
      '/auth/v1': authService(context),
      '/storage/v1': storageService(context),
      '/functions/v1': functions.service,
      '/realtime/v1': realtime.service,
      '/files': uploadsService(context),
      '/voice': voiceService(context, functions.settings),
      '/postal': postalCodesService,
      '/mailbox/pushes': pushStandIn(db),
      '/mailbox': mails.service,
    },
    keys.identify,
  );
  server.on('upgrade', realtime.upgrade);
  await new Promise<void>((listening, fail) => server.on('error', fail).listen(port, host, listening));
  const name = host === '0.0.0.0' || host === '::' ? '127.0.0.1' : host;
  context.url = `http://${name.includes(':') ? `[${name}]` : name}:${(server.address() as AddressInfo).port}`;
  await realtime.start();
  return {
    url: context.url,
    publicKey: keys.publicKey,
    secretKey: keys.secretKey,
    mailbox: `${context.url}/mailbox`,
    db,
    setFunctionSettings: functions.setSettings,
    runJob: jobs.run,
    startJobs: jobs.start,
    stopJobs: jobs.stop,
    async close() {
      jobs.stop();
      functions.stop();
      realtime.close();
      server.closeAllConnections();
      await new Promise((closed) => server.close(closed));
      await db.close();
    },
  };
}
export type Backend = Awaited<ReturnType<typeof openBackend>>;

/** What the services share. */
export type Context = {
  db: ReturnType<typeof connect>;
  keys: ReturnType<typeof tokens>;
  mails: ReturnType<typeof mailbox>;
  definition: string;
  files: string;
  /** Where this backend is reached; known once it listens. */
  url: string;
  site: string;
};
