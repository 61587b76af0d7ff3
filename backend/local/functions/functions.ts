import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import type { Context } from '../backend';
import { Refusal, type Service } from '../http';
import { type Isolate, startIsolate } from './isolate';

/** The app's own functions, written for the hosted runtime. Each runs in a thread, which it may block or crash. */
export function functionsService(context: Context): Service {
  const { definition, keys } = context;
  const folder = join(definition, 'functions');
  const isolates = new Map<string, Isolate>();
  const openToAll = withoutToken(textOf(join(definition, 'config.toml')));

  function start(name: string): Isolate {
    const env = {
      ...parseEnv(textOf(join(folder, '.env'))),
      SUPABASE_URL: context.url,
      SUPABASE_ANON_KEY: keys.publicKey,
      SUPABASE_SERVICE_ROLE_KEY: keys.secretKey,
      R2_WORKER_URL: `${context.url}/files`,
    };
    const isolate = startIsolate(name, join(folder, name, 'index.ts'), env, () => isolates.delete(name));
    isolates.set(name, isolate);
    return isolate;
  }

  function checkToken(authorization: string) {
    const token = /^bearer (.+)$/i.exec(authorization)?.[1];
    if (!token) return refuse(401, 401, 'Missing authorization header');
    try {
      keys.read(token);
    } catch {
      refuse(401, 401, 'Invalid JWT');
    }
  }

  return async (call) => {
    const { method, raw, url } = call;
    const [name = ''] = call.path;
    if (!/^[a-z][\w-]*$/i.test(name) || !existsSync(join(folder, name, 'index.ts')))
      return refuse(404, 'NOT_FOUND', 'Requested function was not found');
    // A browser asks without a token whether a page may call. The function itself answers that.
    if (method !== 'OPTIONS' && !openToAll.has(name)) checkToken(call.header('authorization'));
    const isolate = isolates.get(name) ?? start(name);
    return isolate.ask({
      url: `${context.url}/${call.path.map(encodeURIComponent).join('/')}${url.search}`,
      method,
      headers: Object.entries(raw.headers).map(([header, value]) => [header, `${value}`]),
      body: method === 'GET' || method === 'HEAD' ? undefined : await call.bytes(),
    });
  };
}

/** The gateway's own word, which any page may read; what the function answers says itself who may. */
function refuse(status: number, code: string | number, message: string): never {
  throw new Refusal(status, { code, message }, { 'access-control-allow-origin': '*' });
}

const textOf = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** The names of all sections such as `[functions.name]` that say `verify_jwt = false`. */
function withoutToken(config: string): Set<string> {
  const sections = config.split(/^\s*\[/m).filter((section) => /^\s*verify_jwt\s*=\s*false\b/m.test(section));
  return new Set(sections.map((section) => /^functions\."?([\w-]+)"?\]/.exec(section)?.[1] ?? ''));
}
