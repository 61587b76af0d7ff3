import type { Script } from 'node:vm';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { expect } from 'vitest';
import appConfig from '../../app.config';
import type { TestBackend } from '../../backend/local/testing';
import { signIn } from '../bench/signIn';
import { type Disk, newDisk } from './disk';
import type { Opening } from './nativeLinks';
import { buriesChild, textOf } from './nativeViews';
import { type Phone, startPhone } from './startPhone';
import { until } from './until';
import type { Visit, Words } from './visit';
import { targetOf } from './visits';

const SESSION = '@nuvato/session';

export const navigationOf = (phone: Phone) =>
  phone.exportsOf<typeof import('@/shell/navigationRef')>('src/shell/navigationRef.ts');

/** Starts the app as one of the seed's people, or as "guest", and waits for the end of the splash. */
export async function launch(
  bundle: Script,
  { url, publicKey }: Pick<TestBackend, 'url' | 'publicKey'>,
  person: string,
  { disk = newDisk(), ...opening }: Opening & { disk?: Disk } = {},
): Promise<Phone> {
  const { host, port } = new URL(url);
  const manifest = { ...appConfig(), hostUri: host, extra: { backendPort: port, backendPublicKey: publicKey } };
  if (person !== 'guest' && !disk.stored.has(SESSION))
    disk.stored.set(SESSION, JSON.stringify(await signIn(url, publicKey, person)));
  const phone = startPhone(bundle, { manifest, disk, ...opening });
  await settle(phone, () => expect(openRoutes(phone)[0] ?? 'Splash', 'the splash ends').not.toBe('Splash')).catch(
    (error) => {
      phone.stop();
      throw error;
    },
  );
  return phone;
}

/** Makes the route the only open screen, and goes through what the visit says. */
export async function walk(phone: Phone, backend: Pick<TestBackend, 'db'>, route: string, visit: Visit) {
  const target = await targetOf(backend, route, visit);
  navigationOf(phone).navReset(target as never);
  await settle(phone, () => {
    expect(openRoutes(phone)).toContain(visit.leadsTo ?? route);
    expectWords(phone, visit.shows);
  });

  for (const { on, shows } of visit.taps ?? []) {
    // A long list draws its rows in batches, so the one to tap may still be coming.
    const button = await until(() => {
      // The last one lies on top.
      const found = phone
        .views()
        .findLast((view) => view.props.focusable && fits(view.props.accessibilityLabel ?? textOf(view), on));
      if (!found) throw new Error(`Nothing to tap is called ${on}.`);
      return found;
    });
    phone.tap(button);
    await settle(phone, () => expectWords(phone, shows));
  }
}

/** Closes what the taps have opened, as it may lie above every route. Says whether all of it went. */
export const closeSheets = (phone: Phone) =>
  until(
    () => {
      const sheet = phone.views().findLast(({ name }) => name === 'RCTModalHostView');
      if (!sheet) return;
      phone.dismiss(sheet);
      throw new Error('A sheet is still open.');
    },
    { timeout: 1000, interval: 50 },
  ).then(
    () => true,
    () => false,
  );

/** Waits until the app is at rest and `check` passes. A fault ends the wait at once: it tells more than what is missing. */
async function settle(phone: Phone, check: () => void) {
  const since = Date.now();
  await until(
    () => {
      if (phone.faults.length) return;
      check();
      expect(phone.isQuietSince(since), 'the app comes to rest').toBe(true);
    },
    { interval: 10 },
  );
  if (phone.faults.length) throw new Error(`The Android app complains:\n\n${phone.faults.join('\n\n')}`);
  const burying = phone.views().filter(buriesChild).map(textOf);
  expect(burying, 'a view with a child of zIndex -1 needs a zIndex itself').toEqual([]);
}

const fits = (text: string, words: Words) => (typeof words === 'string' ? text.includes(words) : words.test(text));

function expectWords(phone: Phone, words: Words) {
  const texts = phone
    .views()
    .filter(({ name }) => /^(RCTText|AndroidTextInput)$/.test(name))
    .map(textOf);
  if (!texts.some((text) => fits(text, words)))
    throw new Error(`${words} is not among: ${texts.filter(Boolean).join(' | ')}`);
}

/** The route in front and those that hold it, such as Main, Home, HomeScreen. */
function openRoutes(phone: Phone) {
  const { navigationRef } = navigationOf(phone);
  const names: string[] = [];
  let state: NavigationState | PartialState<NavigationState> | undefined;
  if (navigationRef.isReady()) state = navigationRef.getRootState();
  for (let route = state?.routes[state.index ?? 0]; route; route = route.state?.routes[route.state.index ?? 0])
    names.push(route.name);
  return names;
}
