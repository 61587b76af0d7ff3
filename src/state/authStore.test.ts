/*
 * Tests the auth store with the app's Supabase client against a test backend: the sign-in sheet
 * and its intent, sign-out, chat drafts and saved marks. A fresh app start is imitated by
 * resetting the modules and importing them again while localStorage stays as it is. The shared
 * bindings are replaced at each launch, so tests read the store through them instead of holding on
 * to an earlier one.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

const NEWS = { screen: 'NewsDetail', params: { postId: '7' } } as const;

let backend: Awaited<ReturnType<typeof appBackend>>;
let supabase: typeof import('@/lib/supabase').supabase;
let saved: typeof import('@/lib/items/savedItems');
let createAuthStore: typeof import('./authStore').createAuthStore;
let auth: ReturnType<typeof createAuthStore>;
beforeAll(async () => {
  backend = await appBackend();
});
afterAll(() => backend.close());

/** The app starts anew with what is on the phone. */
async function launch() {
  // The launch-sheet flag and the saved marks live in modules, not in the store. Without the reset
  // they would survive the launch and a new store would see them.
  vi.resetModules();
  ({ supabase } = await import('@/lib/supabase'));
  saved = await import('@/lib/items/savedItems');
  ({ createAuthStore } = await import('./authStore'));
  auth = createAuthStore();
  auth.start();
  // Until the first read of the session has settled, the store reports neither a guest nor a
  // signed-in person, so a test must not begin earlier.
  await vi.waitFor(() => expect(auth.get().loading).toBe(false));
}
beforeEach(async () => {
  localStorage.clear();
  await launch();
});

const signIn = (email = 'resident@nuvato.test') => supabase.auth.signInWithPassword({ email, password: PASSWORD });

test('what needs an account opens the gate, and the sign-in closes it and gives the intent once', async () => {
  expect(auth.get()).toMatchObject({ isGuest: true, isAuthed: false });
  expect(auth.get().requireAuth(NEWS)).toBe(false);
  expect(auth.get().sheetState).toEqual({ visible: true, mode: 'gate', intent: NEWS });
  auth.get().closeSheet();
  auth.get().openGateSheet(NEWS);

  await signIn();
  expect(auth.get()).toMatchObject({ isAuthed: true, isGuest: false });
  expect(auth.get().sheetState).toEqual({ visible: false, mode: null, intent: null });
  expect(auth.get().requireAuth(NEWS)).toBe(true);
  // The first call takes the intent out, so the second finds none.
  expect([auth.get().consumeIntent(), auth.get().consumeIntent()]).toEqual([NEWS, null]);
});

test('the launch sheet is offered once until the next sign-out, and drops what was wanted before', async () => {
  auth.get().requireAuth(NEWS);
  expect(auth.get().maybeShowLaunchSheet()).toBe(true);
  expect(auth.get().sheetState).toEqual({ visible: true, mode: 'launch', intent: null });
  expect(auth.get().consumeIntent()).toBeNull();
  expect(auth.get().maybeShowLaunchSheet()).toBe(false);
  // A second store from the same module shares the flag with the first, so it may not offer the
  // sheet again.
  expect(createAuthStore().get().maybeShowLaunchSheet()).toBe(false);

  await signIn();
  await auth.get().signOut();
  expect(auth.get().user).toBeNull();
  // The sign-out has just cleared the flag. Skipping sets it again, although the sheet was not
  // offered in between.
  auth.get().markSheetSkipped();
  expect(auth.get().maybeShowLaunchSheet()).toBe(false);

  await signIn();
  expect(auth.get().maybeShowLaunchSheet()).toBe(false);
  await auth.get().signOut();
  expect(auth.get().maybeShowLaunchSheet()).toBe(true);
});

test('signing out closes the chats’ channels, and the next person’s open anew', async () => {
  // Imported only after the launch, so that this is the same instance that the store closes at
  // sign-out.
  const { realtimeManager } = await import('@/lib/chat/realtimeManager');
  const listen = () => realtimeManager.subscribeTyping('friend', 'a', () => {});
  const topics = () => supabase.getChannels().map(({ topic }) => topic);
  await signIn();
  listen();
  await vi.waitFor(() => expect(topics()).toEqual(['realtime:typing-friend-a']));
  await auth.get().signOut();
  expect(topics()).toEqual([]);
  listen();
  await vi.waitFor(() => expect(topics()).toEqual(['realtime:typing-friend-a']));
});

test.each([
  ['they sign out', () => auth.get().signOut()],
  ['somebody else signs in', () => signIn('admin@nuvato.test')],
])('what a person has begun to write in a chat outlives the app, until %s', async (_, change) => {
  const { data } = await signIn();
  const chat = `${data.user?.id} friend a`;
  const kept = () => localStorage.getItem('@nuvato/unsent');
  const before = await import('@/lib/chat/unsent');
  before.unsent.set(chat, 'Hello');
  before.keepUnsent();
  await vi.waitFor(() => expect(kept()).toContain('Hello'));

  await launch();
  // The launch has dropped the old modules, so a draft found in this new one must have come from
  // localStorage.
  const { unsent, bringBackUnsent } = await import('@/lib/chat/unsent');
  await bringBackUnsent();
  expect(unsent.get(chat)).toBe('Hello');
  // The same person signing in again raises a sign-in event too, and that must not cost them their
  // own draft.
  await signIn();
  expect(unsent.get(chat)).toBe('Hello');
  await change();
  await vi.waitFor(() => expect([unsent.size, kept()]).toEqual([0, null]));
});

test('a stored session is found at the start, and nobody sees the marks of somebody else', async () => {
  await signIn();
  await launch();
  expect(auth.get().user?.email).toBe('resident@nuvato.test');
  saved.primeSaved('rentals', 'a', true);
  // A refresh brings an event with the same user id, so the marks stay. The sign-in below brings a
  // different id, and that makes the store reset them.
  await supabase.auth.refreshSession();
  expect(saved.isSavedNow('rentals', 'a')).toBe(true);
  await signIn('admin@nuvato.test');
  expect(saved.isSavedNow('rentals', 'a')).toBe(false);
});
