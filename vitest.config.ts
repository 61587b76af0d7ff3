import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { LongestFirst } from './scripts/test-order.ts';

const alias = { '@': join(import.meta.dirname, 'src') };

// Modules with a browser form are tested in that form, as a bundler for the web would take them.
const resolve = {
  extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  alias: { ...alias, 'react-native': 'react-native-web' },
};

const expect = { poll: { timeout: 20_000 } }; // A busy machine is late.

const inNode = {
  setupFiles: ['scripts/test-setup.ts', 'scripts/test-patience.ts'],
  testTimeout: 60_000,
  hookTimeout: 60_000,
  expect,
};

/** What a journey takes at most, with its browser and its part of the backend. */
const GIGABYTES = 2;

export default defineConfig({
  test: {
    globalSetup: ['backend/local/testing.ts'],
    sequence: { sequencer: LongestFirst },
    maxWorkers: Math.max(1, Math.min(availableParallelism() - 1, Math.floor(totalmem() / 2 ** 30 / GIGABYTES))),
    projects: [
      {
        resolve,
        test: {
          name: 'node',
          include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'scripts/**/*.test.ts'],
          exclude: ['scripts/phone/**'],
          ...inNode,
        },
      },
      {
        resolve,
        test: {
          name: 'android',
          include: ['scripts/phone/**/*.test.ts'],
          globalSetup: ['scripts/phone/androidBundle.ts'],
          ...inNode,
        },
      },
      {
        resolve: { alias },
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: ['e2e/support/site.ts'],
          setupFiles: ['scripts/test-patience.ts'],
          testTimeout: 180_000,
          hookTimeout: 120_000,
          expect,
        },
      },
    ],
  },
});
