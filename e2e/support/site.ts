import { execFileSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { launchBrowser } from '../../scripts/browser';

/** Runs that go side by side each name a folder of their own. */
export const SITE = process.env.SITE_FOLDER ?? 'dist/web';

/** Once a run: the web build that the browser tests open, with the gallery at /gallery. `KEEP_SITE=1` takes the last. */
export default async () => {
  await (await launchBrowser()).close(); // unpacks it, if need be, or says at once that there is none
  if (!process.env.KEEP_SITE) exportSite(SITE, { EXPO_PUBLIC_GALLERY: '1' });
};

/** The web build as operators make it. */
export function exportSite(folder: string, settings: Record<string, string> = {}) {
  const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
  execFileSync(process.execPath, [expo, 'export', '--platform', 'web', '--output-dir', folder], {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production', ...settings },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
