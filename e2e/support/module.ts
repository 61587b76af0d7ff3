/*
 * Bundles one module in memory with Vite and serves the chunks to a new phone page through routes,
 * so that a test can call its exports in a real browser. The routes must be in place before the
 * import asks for them, and the page is handed over only once the exports are there.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { build, type Rollup } from 'vite';
import type { App } from './app';

/** An empty page of the site with one module of ours in it, under the name `nuvato`. */
export async function pageWith(app: App, module: string): Promise<Page> {
  // With `lib.formats` given as a list, Vite answers one output for each format, so the only one
  // is the first.
  const [built] = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    define: {
      global: 'globalThis',
      __DEV__: 'false',
      'process.env': '{}',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    resolve: {
      extensions: ['.web.ts', '.web.tsx', '.web.js', '.ts', '.tsx', '.mjs', '.js', '.json'],
      alias: { '@': join(process.cwd(), 'src'), 'react-native': 'react-native-web' },
    },
    oxc: { jsx: { runtime: 'automatic', development: false } },
    build: {
      write: false,
      lib: { entry: module, formats: ['es'], fileName: 'nuvato' },
      rolldownOptions: { moduleTypes: { '.js': 'jsx' }, shimMissingExports: true, logLevel: 'silent' },
    },
  })) as Rollup.RollupOutput[];
  // `app.phone` keeps the phone in its list, and so closes it after the test.
  const page = await (await app.phone()).newPage();
  for (const file of built?.output ?? [])
    await page.route(`${app.url}/${file.fileName}`, (route) =>
      route.fulfill({ contentType: 'text/javascript', body: file.type === 'chunk' ? file.code : `${file.source}` }),
    );
  // Gives the page the site's origin; `setContent` keeps it, so `/nuvato.js` resolves to the
  // routed address.
  await page.goto(`${app.url}/settings.js`);
  await page.setContent('<!doctype html><title></title><script src="/settings.js"></script><button>Ask</button>');
  await page.addScriptTag({
    type: 'module',
    content: `import * as nuvato from '/nuvato.js'; Object.assign(globalThis, { nuvato });`,
  });
  // The tag is added before its import has finished.
  await page.waitForFunction(() => 'nuvato' in globalThis);
  return page;
}
