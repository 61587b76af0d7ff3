import { execFile } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { Script } from 'node:vm';

/** The app's code as Metro bundles it for Android. For development: only there React complains of text outside a Text. */
export async function androidBundle(): Promise<Script> {
  const folder = mkdtempSync(join(tmpdir(), 'nuvato-android-'));
  const file = join(folder, 'android.js');
  const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
  const options = ['--platform', 'android', '--dev', 'true', '--entry-file', 'index.ts', '--bundle-output', file];
  try {
    await promisify(execFile)(process.execPath, [expo, 'export:embed', ...options], {
      // Without a key for maps the app would draw none.
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_GOOGLE_MAPS_KEY: 'any' },
    });
    return new Script(readFileSync(file, 'utf8').replace(/\/\/# sourceURL=.*\s*$/, ''), { filename: 'android.js' });
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}
