// `npm start`: the backend in this process and Expo's dev server beside it. Whichever ends first takes the other along.
import { exec, spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { setTimeout as pause } from 'node:timers/promises';
import { askedToEnd, command, options, portOf } from '../backend/local/command';
import { launch } from '../backend/local/launch';
import { Trouble } from '../backend/local/programs';

// Expo ends with the line to this process, so even when this one is killed.
const TETHER = 'data:text/javascript,process.on("disconnect",()=>process.exit())';

command(async () => {
  const defaults = { port: '8081', 'backend-port': '8765', data: '.local', definition: 'backend/supabase' };
  const { data, definition, ...ports } = options(defaults);
  const host = '0.0.0.0'; // phones on the same network come too
  const port = await portOf('--port', ports.port, host);
  const backendPort = await portOf('--backend-port', ports['backend-port'], host);
  if (port === backendPort) throw new Trouble('The app and the backend need two ports: --port and --backend-port.');
  const site = `http://localhost:${port}`;
  const backend = await launch({ data, definition, port: backendPort, host, site });
  const asked = askedToEnd();
  console.error(`The backend is ready at ${backend.url}, its mails at ${backend.mailbox}.`);

  // A copy of public/, as settings that hold for this run only must not slip into a build.
  const page = `.expo/page-${port}`;
  try {
    cpSync('public', page, { recursive: true });
    writeFileSync(`${page}/settings.js`, pageSettings(backendPort, backend.publicKey));
    const cli = createRequire(import.meta.url).resolve('expo/bin/cli');
    const expo = spawn(process.execPath, ['--import', TETHER, cli, 'start', '--port', `${port}`], {
      stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
      env: {
        EXPO_NO_TELEMETRY: '1',
        EXPO_NO_DEPENDENCY_VALIDATION: '1',
        ...process.env,
        BACKEND_PORT: `${backendPort}`,
        BACKEND_PUBLIC_KEY: backend.publicKey,
        EXPO_PUBLIC_FOLDER: page,
      },
    });
    const ended = once(expo, 'exit').then(([code]) => {
      process.exitCode = code ?? 1;
    });
    if (process.stdout.isTTY) show(site);
    const failure = await Promise.race([asked, backend.ended, ended]);
    if (expo.connected) expo.disconnect();
    await ended;
    if (failure) throw failure;
  } finally {
    rmSync(page, { recursive: true, force: true });
    await backend.stop();
  }
});

// Read by the page at run time, as values in the bundle outlive their truth in the bundler's cache. A second device
// opens the page by this computer's name in the network, and finds the backend under the same.
const pageSettings = (port: number, key: string) => `globalThis.nuvatoSettings = {
  BACKEND_URL: \`http://\${location.hostname}:${port}\`,
  BACKEND_PUBLIC_KEY: '${key}',
  R2_WORKER_URL: \`http://\${location.hostname}:${port}/files\`,
  VOICE_PROXY_URL: \`http://\${location.hostname}:${port}/voice\`,
  PINCODE_URL: \`http://\${location.hostname}:${port}/postal\`,
  SHARE_BASE_URL: location.origin,
};
`;

/** Opens the app in a browser, if this computer has one: Expo's own `--web` fails altogether where it has none. */
async function show(site: string) {
  const ready = () =>
    fetch(site).then(
      ({ ok }) => ok,
      () => false,
    );
  while (!(await ready())) await pause(300);
  const open = { darwin: 'open', win32: 'start' }[process.platform as string] ?? 'xdg-open';
  exec(`${open} ${site}`);
}
