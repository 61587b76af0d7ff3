import { BACKEND_URL } from './settings';

const DATA_URL = `${BACKEND_URL}/rest/`;
/** Reads are among them: many that fail while somebody looks around offline must not push a write out. */
const MOST_KEPT = 500;

// What has had no answer yet, and the key that it was sent under.
const unanswered = new Map<string, string>();

/** It has the time of the press in it. */
const ABOUT_THE_PHONE = /"p_device_meta":\{[^{}]*\}/;

/** What is the same write when it is sent again: a posting form has a key, anything else is known by all that it says. */
const nameOf = (method: string | undefined, url: string, body: string) =>
  /"p_form_key":"([^"]+)"/.exec(body)?.[1] ?? [method, url, body.replace(ABOUT_THE_PHONE, '')].join(' ');

/** Whether the form was sent and no answer came: nobody knows then whether it is posted. */
export const isUnanswered = (formKey: string): boolean => unanswered.has(formKey);

/**
 * Sends a request so that the backend writes once what a person sends again after a lost answer: the same words go under
 * the same key (see 00_base/6_write_keys.sql) until an answer comes. A repeated insert is answered with the first row.
 */
export async function fetchOnce(url: string, init: RequestInit = {}): Promise<Response> {
  if (!url.startsWith(DATA_URL) || typeof init.body !== 'string') return fetch(url, init);
  const write = nameOf(init.method, url, init.body);
  const key = unanswered.get(write) ?? `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  unanswered.set(write, key);
  if (unanswered.size > MOST_KEPT) unanswered.delete([...unanswered.keys()][0] as string);

  const headers = new Headers(init.headers);
  headers.set('x-write-key', key);
  const send = () => fetch(url, { ...init, headers });
  let answer = await send();
  if (await isDeadlock(answer)) answer = await send();
  // A gateway that gave up doesn't know what the database has done.
  if (answer.status < 502) unanswered.delete(write);
  return (await isRepeated(answer)) ? firstRow(url, key, { ...init, headers }) : answer;
}

/** Two calls waited for each other, and PostgreSQL undid this one whole, so it can go again. */
const isDeadlock = async (answer: Response) =>
  answer.status >= 500 && (await answer.clone().text()).includes('"40P01"');

const isRepeated = async (answer: Response) =>
  answer.status === 409 && /write_key/.test((await answer.clone().json()).message);

function firstRow(url: string, key: string, { headers, signal }: RequestInit) {
  const row = new URL(url);
  if (!row.searchParams.has('select')) return new Response(null, { status: 201 });
  row.search = new URLSearchParams({
    select: row.searchParams.get('select') as string,
    write_key: `eq.${key}`,
  }).toString();
  return fetch(row.href, { headers, signal });
}
