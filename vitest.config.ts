import { join } from 'node:path';
import { defineConfig } from 'vitest/config';

const alias = { '@': join(import.meta.dirname, 'src') };

// Modules with a browser form are tested in that form, as a bundler for the web would take them.
const resolve = {
  extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  alias: { ...alias, 'react-native': 'react-native-web' },
};

export default defineConfig({
  test: {
    projects: [
      {
        resolve,
        test: {
          name: 'node',
          include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts', 'scripts/**/*.test.ts'],
          globalSetup: ['backend/local/testing.ts'],
          setupFiles: ['scripts/test-setup.ts', 'scripts/test-patience.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
      {
        resolve: { alias },
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: ['backend/local/testing.ts', 'e2e/support/site.ts'],
          setupFiles: ['scripts/test-patience.ts'],
          testTimeout: 180_000,
          hookTimeout: 120_000,
          maxWorkers: Number(process.env.BROWSERS ?? 4),
          sequence: { groupOrder: 1 }, // after the others: browsers want the whole machine
        },
      },
    ],
  },
});
