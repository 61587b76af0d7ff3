import { readdirSync, readFileSync } from 'node:fs';

const SCHEMAS = 'backend/supabase/schemas';

/** The whole schema without its comments, for tests that hold a list of the app to what the backend says. */
export const schemaText = readdirSync(SCHEMAS, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.sql'))
  .map((file) => readFileSync(`${SCHEMAS}/${file}`, 'utf8').replace(/^\s*--.*$/gm, ''))
  .join('\n');

const named = (pattern: RegExp) => [...new Set([...schemaText.matchAll(pattern)].map(([, name]) => String(name)))];
/** Parts of other addresses. */
const NOT_IN_THE_APP = ['/default', '/object/public/', '/object/sign/'];

/** All that notices lead to, as they carry it. A path that ends in a slash gets the id. */
export const noticeTargets = (id: string) => [
  ...named(/['"](\/[a-z][a-z/-]*)['"]/g)
    .filter((path) => !NOT_IN_THE_APP.includes(path))
    .map((path) => ({ path: path.endsWith('/') ? path + id : path })),
  ...named(/"screen": "(\w+)"/g).map((screen) => ({ screen })),
];
