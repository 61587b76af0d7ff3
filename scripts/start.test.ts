/*
 * Runs scripts/start.ts as a child process, requests what a browser and a phone would get from its
 * dev server, then ends it by signal and waits until database, page server and backend are gone.
 * Both runs use the same data folder, so the first must have let go of the database before the
 * second begins.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, rmSync } from 'node:fs';
import { get } from 'node:http';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { runInNewContext } from 'node:vm';
import { afterAll, expect, test, vi } from 'vitest';
import { freePort, temporaryFolder } from '../backend/local/postgres';

const folder = temporaryFolder();
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/** What the dev server answers to somebody who reached this computer as `host`. */
async function ask(port: number, path: string, headers: Record<string, string>): Promise<string> {
  const request = get({ port, path, headers });
  const [response] = await once(request, 'response');
  return text(response);
}

test.each(['SIGTERM', 'SIGKILL'] as const)(
  'page and phone find the backend; after %s nothing is left',
  async (signal) => {
    const port = await freePort();
    const backendPort = await freePort();
    const args = ['--port', `${port}`, '--backend-port', `${backendPort}`, '--data', join(folder, 'data')];
    const start = spawn(process.execPath, ['--import', 'tsx', join(import.meta.dirname, 'start.ts'), ...args], {
      env: { ...process.env, DATABASE_URL: '', JWT_SECRET: '', NODE_ENV: 'development' },
    });
    // Subscribed right after the spawn, as `once` doesn't report an exit that came before it was
    // called.
    const ended = once(start, 'exit');
    // An error status counts as an answer too: only a failed connection gives false.
    const answers = (port: number) =>
      fetch(`http://127.0.0.1:${port}/`).then(
        () => true,
        () => false,
      );
    await vi.waitUntil(() => answers(port), { timeout: 60_000, interval: 200 });

    const page = { location: { hostname: '192.0.2.7', origin: '' }, nuvatoSettings: { BACKEND_URL: '' } };
    runInNewContext(await ask(port, '/settings.js', {}), page);
    expect(page.nuvatoSettings.BACKEND_URL).toBe(`http://192.0.2.7:${backendPort}`);
    const manifest = JSON.parse(await ask(port, '/', { host: `192.0.2.7:${port}`, 'expo-platform': 'android' }));
    expect(manifest.extra.expoClient).toMatchObject({
      hostUri: `192.0.2.7:${port}`,
      extra: { backendPort: `${backendPort}`, backendPublicKey: expect.stringContaining('sb_publishable_') },
    });

    start.kill(signal);
    await ended;
    const database = join(folder, 'data/db/postmaster.pid');
    const left = async () => existsSync(database) || (await answers(port)) || (await answers(backendPort));
    await vi.waitUntil(async () => !(await left()), { timeout: 30_000 });
    // SIGKILL leaves start.ts no chance to run its `finally`, so its copy of public/ is removed
    // here. After SIGTERM the folder may be gone already, which `force` accepts.
    rmSync(`.expo/page-${port}`, { recursive: true, force: true });
  },
  120_000,
);
