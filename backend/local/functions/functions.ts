import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import type { Context } from '../backend';
import { Refusal, type Service } from '../http';
import { withFilesAt } from '../uploads';
import { type Isolate, startIsolate } from './isolate';
import { type FunctionSettings, localSettings } from './settings';

/** The app's own functions, written for the hosted runtime. Each runs in a thread, which it may block or crash. */
export function openFunctions(context: Context) {
  const { definition, keys } = context;
  const folder = join(definition, 'functions');
  const isolates = new Map<string, Isolate>();
  const openToAll = withoutToken(textOf(join(definition, 'config.toml')));
  const given: FunctionSettings = {};

  const settings = () => ({ ...localSettings(context), ...parseEnv(textOf(join(folder, '.env'))), ...given });

  function start(name: string): Isolate {
    const env = Object.fromEntries(Object.entries(settings()).filter(([, value]) => value !== undefined));
    const isolate = startIsolate(name, join(folder, name, 'index.ts'), env, () => {
      if (isolates.get(name) === isolate) isolates.delete(name);
    });
    isolates.set(name, isolate);
    return isolate;
  }

  function stop() {
    for (const isolate of isolates.values()) isolate.stop();
    isolates.clear();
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

  const service: Service = async (call) => {
    const { method, raw, url } = call;
    const [name = ''] = call.path;
    if (!/^[a-z][\w-]*$/i.test(name) || !existsSync(join(folder, name, 'index.ts')))
      return refuse(404, 'NOT_FOUND', 'Requested function was not found');
    // A browser asks without a token whether a page may call. The function itself answers that.
    if (method !== 'OPTIONS' && !openToAll.has(name)) checkToken(call.header('authorization'));
    const isolate = isolates.get(name) ?? start(name);
    const reply = await isolate.ask({
      url: `${context.url}/${call.path.map(encodeURIComponent).join('/')}${url.search}`,
      method,
      headers: Object.entries(raw.headers).map(([header, value]) => [header, `${value}`]),
      body: method === 'GET' || method === 'HEAD' ? undefined : await call.bytes(),
    });
    const { headers: { 'content-length': _, ...headers } = {}, body } = reply;
    if (!(body instanceof Uint8Array && headers['content-type']?.includes('json'))) return reply;
    return { ...reply, headers, body: withFilesAt(url.origin, Buffer.from(body).toString()) };
  };

  /** Functions start anew with these settings; `undefined` takes one away. */
  function setSettings(changes: FunctionSettings) {
    Object.assign(given, changes);
    stop();
  }

  return { service, settings, setSettings, stop };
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
