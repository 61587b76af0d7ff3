import '@/platform/random';
import { isAuthApiError, type Session, SupabaseClient } from '@supabase/supabase-js';
import { AppState, type AppStateStatus } from 'react-native';
import { onNetworkChange } from '@/platform/network';
import { storage } from '@/platform/storage';
import { checkClock } from './clock';
import type { Database } from './database';
import { fetchFile, isForFiles } from './fetchFile';
import { fetchOnce } from './fetchOnce';
import { firstAnswer } from './firstAnswer';
import { BACKEND_PUBLIC_KEY, BACKEND_URL } from './settings';

const AUTH_URL = `${BACKEND_URL}/auth/`;
/** How the backend's services say it: the database's by a code, the others in words. */
const TOKEN_REFUSED = /"PGRST30[13]"|invalid jwt|"exp\\?" claim|signature verification failed/i;
const RENEWAL = 'grant_type=refresh_token';
const TOO_MANY = 429;
const SESSION_KEY = '@nuvato/session';
const WAIT_MS = 30_000;
/** Everything else waits for a renewal, and would be asked a second time as well. */
const RENEWAL_SILENCE_MS = 6000;
const RENEWAL_FAILING_MS = 3000;
const OTHER_TAB_MS = 2000;

// What the phone's store refuses (it is full, or a browser's window is private) is kept until the app ends.
const unsaved = new Map<string, string>();
const keep = (key: string, value: string, written: Promise<void>) =>
  written.then(
    () => void unsaved.delete(key),
    () => void unsaved.set(key, value),
  );
const sessionStore = {
  getItem: async (key: string) => unsaved.get(key) ?? (await storage.get(key).catch(() => null)),
  setItem: (key: string, value: string) => keep(key, value, storage.set(key, value)),
  removeItem: (key: string) => keep(key, '', storage.remove(key)),
};

/** Whose each token of this phone's sessions is. One that comes from elsewhere, as with a link, is never replaced. */
const owners = new Map<string, string>();

async function storedSession(): Promise<Session | null> {
  try {
    const session = JSON.parse((await sessionStore.getItem(SESSION_KEY)) || 'null');
    if (session) owners.set(session.access_token, session.user.id);
    return session;
  } catch {
    return null; // what is damaged counts as missing, as for the library
  }
}

/** Named as the library knows it: it would send a request that has stalled three more times. */
const unanswered = () => Object.assign(new Error('The network gave no answer in time.'), { name: 'AbortError' });

class Client extends SupabaseClient<Database> {
  override accessToken = async () => (await currentToken()) ?? BACKEND_PUBLIC_KEY;
}

/**
 * Null where nobody is signed in. Where an expired token can't be renewed, the library would send the request in nobody's
 * name: here it fails.
 */
async function currentToken(): Promise<string | null> {
  const { data, error } = await soon(renewedSession()).catch((error) => ({ data: { session: null }, error }));
  const kept = error && (await storedSession());
  // It is renewed a minute before it ends.
  if (kept && Number(kept.expires_at) * 1000 > Date.now()) return kept.access_token;
  if (kept) throw error;
  if (!data.session) return null;
  owners.set(data.session.access_token, data.session.user.id);
  return data.session.access_token;
}

/**
 * The app's one way to its backend. Procedures are called through `rpc`.
 *
 * On a weak network `supabase.auth` is truer than the library's own: `getSession` answers at once from the phone,
 * `getUser` throws when the backend gave no answer (an error in its reply means that the session is void), and `signOut`
 * always ends the session on this phone. "SIGNED_IN" is reported for a sign-in only.
 */
export const supabase = new Client(BACKEND_URL, BACKEND_PUBLIC_KEY, {
  auth: {
    storageKey: SESSION_KEY,
    storage: sessionStore,
    flowType: 'pkce',
    detectSessionInUrl: false,
    // Started by itself, the library reports a sign-in at every launch and whenever a browser's tab comes forward.
    skipAutoInitialize: true,
  },
  // Out of reach, a request would hang for minutes.
  db: { timeout: WAIT_MS },
  global: {
    fetch: (input, init) => {
      const url = String(input);
      const isAuth = url.startsWith(AUTH_URL);
      const sent = () => ask(url, isAuth ? { ...init, signal: AbortSignal.timeout(WAIT_MS) } : init);
      // The backend answers a repeated renewal with the same session.
      const answer = url.includes(RENEWAL) ? firstAnswer(sent, undefined, RENEWAL_SILENCE_MS) : sent();
      return answer.catch((error) => {
        isRenewalFailing ||= url.includes(RENEWAL);
        if (!init?.signal?.aborted) throw error;
        throw unanswered();
      });
    },
  },
});

async function send(url: string, init?: RequestInit): Promise<Response> {
  const askedAt = Date.now();
  const answer = await (isForFiles(url) ? fetchFile(url, init) : fetchOnce(url, init));
  checkClock(answer.headers.get('date'), askedAt);
  return answer;
}

/** Sends a request once more where only its token was refused: the phone's clock hid that it had expired. */
async function ask(url: string, init?: RequestInit): Promise<Response> {
  const answer = await send(url, init);
  if (url.includes(RENEWAL)) {
    // A mobile network gives thousands of people one address. The library would take this for the end of the session.
    if (answer.status === TOO_MANY || answer.status >= 500) throw unanswered();
    isRenewalFailing = false;
  }
  if (answer.ok) return url.startsWith(AUTH_URL) ? withoutExpiry(answer) : answer;
  const headers = new Headers(init?.headers);
  const token = headers.get('authorization')?.slice('Bearer '.length);
  const next =
    token && owners.has(token) && TOKEN_REFUSED.test(await answer.clone().text()) && (await tokenAfter(token));
  if (!next) return answer;
  headers.set('authorization', `Bearer ${next}`);
  return send(url, { ...init, headers });
}

/** The library compares a session's `expires_at` with the phone's clock. Without one it counts by that clock itself. */
async function withoutExpiry(answer: Response): Promise<Response> {
  if (answer.status !== 200) return answer;
  const { expires_at, ...session } = await answer.json();
  return new Response(JSON.stringify(session), answer);
}

/** The same person's token that takes the place of a refused one, or null where their session has ended. */
export async function tokenAfter(refused: string): Promise<string | null> {
  let session = await storedSession();
  if (session?.access_token === refused) {
    const { error } = await soon(auth.refreshSession(session));
    // By then another tab may have renewed it, or the person may have signed out.
    session = await storedSession();
    if (session?.access_token === refused) {
      if (!isAuthApiError(error)) throw error;
      // The library keeps a session that can't be renewed for as long as its token looks good to the phone.
      await auth.signOut();
      return null;
    }
  }
  return session && session.user.id === owners.get(refused) ? session.access_token : null;
}

const { auth } = supabase;
const renewedSession = auth.getSession.bind(auth);
const askForUser = auth.getUser.bind(auth);

/** Whether the session was to be renewed, and the sign-in service was busy or out of reach. */
let isRenewalFailing = false;

/** The library then tries for half a minute before it answers. It goes on, but nobody waits for it. */
function soon<Reply>(reply: Promise<Reply>): Promise<Reply> {
  let impatience: ReturnType<typeof setInterval>;
  const given = new Promise<never>((_, fail) => {
    impatience = setInterval(() => isRenewalFailing && fail(unanswered()), RENEWAL_FAILING_MS);
  });
  return Promise.race([reply, given]).finally(() => clearInterval(impatience));
}

const listen = auth.onAuthStateChange.bind(auth);
const forgetSession = auth.signOut.bind(auth);

// A channel joins with the token known at that moment. Who learns that somebody is signed in can open one.
const setChannels = (session: Session | null) => supabase.realtime.setAuth(session?.access_token ?? BACKEND_PUBLIC_KEY);
const channelsReady = storedSession().then(setChannels);

/** What happens in a browser's other tab is heard of before it can be read in this one. False if it is outdated. */
async function canBeRead(session: Session | null): Promise<boolean> {
  const end = Date.now() + OTHER_TAB_MS;
  while ((await storedSession())?.access_token !== session?.access_token) {
    if (Date.now() > end) return false;
    await new Promise((next) => setTimeout(next, 20));
  }
  await setChannels(session);
  return true;
}

// One event after the other. This listener is the first, so that all others find their event's answer here.
let lastEvent = channelsReady.then(() => true);
listen((event, session) => {
  if (event !== 'INITIAL_SESSION') lastEvent = lastEvent.then(() => canBeRead(session));
});

auth.getSession = async () => {
  await channelsReady;
  const session = await storedSession();
  return { data: { session }, error: null } as Awaited<ReturnType<typeof renewedSession>>;
};

auth.getUser = async (token) => {
  const reply = await askForUser(token ?? (await currentToken()) ?? undefined);
  if (reply.error && ![400, 401, 403, 404].includes(reply.error.status ?? 0)) throw reply.error;
  return reply;
};

auth.onAuthStateChange = (listener) =>
  listen(async (event, session) => {
    // After a failed renewal the library's first report would be that nobody is signed in.
    if (event === 'INITIAL_SESSION') return listener(event, (await auth.getSession()).data.session);
    if (!(await lastEvent)) return;
    // Whoever has opened the link to a new password is signed in, too.
    if (event === 'PASSWORD_RECOVERY') await listener('SIGNED_IN', session);
    return listener(event, session);
  });

auth.signOut = async () => {
  const session = await storedSession();
  await sessionStore.removeItem(SESSION_KEY);
  // With nothing stored it asks no server before it forgets the user.
  const reply = await forgetSession();
  if (session) void auth.admin.signOut(session.access_token, 'local');
  return reply;
};

const renewWhileInFront = (state: AppStateStatus) =>
  state === 'active' ? auth.startAutoRefresh() : auth.stopAutoRefresh();
AppState.addEventListener('change', renewWhileInFront);
renewWhileInFront(AppState.currentState);

// After a failed renewal the library fails everything for a minute, without asking. That is right only while the phone
// itself knows that it has no network: a weak line carries the next request.
let isCutOff = false;
let failedRenewal: unknown = null;
onNetworkChange((type) => {
  isCutOff = type === 'none';
});
Object.defineProperty(auth, 'lastRefreshFailure', {
  get: () => (isCutOff ? failedRenewal : null),
  set(failure) {
    failedRenewal = failure;
  },
});

type AuthSettings = { external?: { google?: boolean } };

/** What the backend says about its ways to sign in, or null when it can't be asked. */
export async function fetchAuthSettings(): Promise<AuthSettings | null> {
  try {
    const reply = await fetch(`${BACKEND_URL}/auth/v1/settings`, {
      headers: { apikey: BACKEND_PUBLIC_KEY },
      signal: AbortSignal.timeout(WAIT_MS),
    });
    return reply.ok ? await reply.json() : null;
  } catch {
    return null;
  }
}
