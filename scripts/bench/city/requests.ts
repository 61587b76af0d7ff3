/*
 * Drives the bundled app through its visits, person by person, while a replacement of the global
 * `fetch` notes what it asks of the database. The requests still go out unchanged, so the app gets
 * real answers and moves on to its next ones. What comes back is a list without repeats, in the
 * order of first asking, which can be sent again later.
 */
import { rmSync } from 'node:fs';
import type { Backend } from '../../../backend/local/backend';
import { bundleAndroid, compileBundle } from '../../phone/androidBundle';
import type { Phone } from '../../phone/startPhone';
import { peopleOf, visits, visitsOf } from '../../phone/visits';
import { closeSheets, launch, walk } from '../../phone/walk';

/** A call of the database, and who made it where. */
export type Request = {
  person: string;
  visit: string;
  method: string;
  path: string;
  headers: Record<string, string>;
  body?: string;
};

/** Opens every screen as the Android app's tests do, and answers what the app asked the database for meanwhile. */
export async function recordRequests(backend: Backend, folder: string): Promise<Request[]> {
  const requests = new Map<string, Request>();
  const at = { person: '', visit: '' };
  const { fetch } = globalThis;
  globalThis.fetch = (address, init) => {
    const path = String(address).replace(backend.url, '');
    // The token is left out of what is kept, so whoever sends the request again must add one for
    // `person`.
    const { authorization, ...headers } = Object.fromEntries(new Headers(init?.headers));
    // The backend's own parts ask it, too, with another key.
    if (path.startsWith('/rest/') && headers.apikey === backend.publicKey) {
      const body = init?.body ? Buffer.from(init.body as Uint8Array).toString() : undefined;
      const request = { ...at, method: init?.method ?? 'GET', path, headers, body };
      // The visit is no part of the key: the same question by the same person on a later screen is
      // dropped, and the first visit stays its label.
      const same = JSON.stringify([at.person, request.method, path, body]);
      if (!requests.has(same)) requests.set(same, request);
    }
    return fetch(address, init);
  };

  const file = await bundleAndroid(folder);
  const bundle = compileBundle(file);
  rmSync(file);
  for (const person of peopleOf(visits)) {
    let phone: Phone | undefined;
    for (const { title, route, visit } of visitsOf(person, visits)) {
      try {
        Object.assign(at, { person, visit: 'the start' });
        phone ??= await launch(bundle, backend, person);
        at.visit = title;
        await walk(phone, backend, route, visit);
        // Only a visit that ends with its sheets closed hands its phone on to the next. After any
        // other, or an error, the phone is stopped and the next visit launches a new one.
        if (await closeSheets(phone)) continue;
      } catch (error) {
        console.error(`✗ The visit "${title}" ended early: ${(error as Error).message.slice(0, 200)}`);
      }
      phone?.stop();
      phone = undefined;
    }
    phone?.stop();
  }
  globalThis.fetch = fetch;
  return [...requests.values()];
}
