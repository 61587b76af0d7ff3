import { execFile } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { Script } from 'node:vm';
import type { TestProject } from 'vitest/node';
import { temporaryFolder } from '../../backend/local/postgres';

declare module 'vitest' {
  interface ProvidedContext {
    androidBundle: string;
  }
}

/** Once a run. */
export default async (project: TestProject) => {
  const folder = temporaryFolder();
  project.provide('androidBundle', await bundleAndroid(folder));
  return () => rmSync(folder, { recursive: true, force: true });
};

/** The app's code as Metro bundles it for Android. For development: only there React complains of text outside a Text. */
export async function bundleAndroid(folder: string): Promise<string> {
  const file = join(folder, 'android.js');
  const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
  const options = ['--platform', 'android', '--dev', 'true', '--entry-file', 'index.ts', '--bundle-output', file];
  await promisify(execFile)(process.execPath, [expo, 'export:embed', ...options], {
    // Without a key for maps the app would draw none.
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_GOOGLE_MAPS_KEY: 'any' },
  });
  return file;
}

export const compileBundle = (file: string) =>
  new Script(readFileSync(file, 'utf8').replace(/\/\/# sourceURL=.*\s*$/, ''), { filename: 'android.js' });
