/*
 * Answers the HTTP calls for sign-up, sign-in, sessions and account changes. One handler picks a
 * route by method, path and grant type, and the routes share the helpers for accounts, sessions,
 * flows and proofs, and one throttle. A request for a mail is read and counted against its address
 * before any account is looked up. What the mail carried returns through one of the two verify
 * routes and ends in a session or a redirect. Refusals are thrown from wherever they arise; the
 * handler marks them with a header and passes them on.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Context } from '../backend';
import { type Call, Refusal, type Reply, type Service } from '../http';
import { accounts as accountsOf, stranger, userRecord } from './accounts';
import { flows as flowsOf, type Way } from './flows';
import { googlePage } from './google';
import { proofs as proofsOf } from './proofs';
import { leadTo, wayBack } from './redirects';
import { refuse } from './refuse';
import { sessions as sessionsOf } from './sessions';
import { throttle } from './throttle';

/** A wrong password is answered this long after it came, like an unknown address: the time tells nothing. */
const REFUSAL_MS = 300;
/**
 * Both verify routes answer with this when a proof was good but settled no account, as only one of
 * the two addresses has agreed.
 */
const HALF_CHANGED = 'Confirmation link accepted. Please proceed to confirm link sent to the other email';

/** Sign-up, sign-in and accounts, as the hosted project's service answers its client. */
export function authService(context: Context): Service {
  const accounts = accountsOf(context);
  const sessions = sessionsOf(context, accounts);
  const flows = flowsOf(context, accounts, sessions);
  const proofs = proofsOf(context, accounts);
  // Created once for the service, so that its counts last from one call to the next.
  const limit = throttle();

  // An empty challenge means that the client can't exchange a code; the answer then goes into the
  // fragment.
  const wayOf = (call: Call, body: Body): Way => ({
    back: wayBack(call.url.searchParams.get('redirect_to'), context.site, call.header('origin')),
    challenge: text(body.code_challenge),
    method: text(body.code_challenge_method),
  });

  /** What every request for a mail brings. */
  async function mailWanted(call: Call) {
    // The limit comes before any look at the accounts, so an unknown address runs into it exactly
    // like a known one.
    const body = await bodyOf(call);
    const email = emailOf(body);
    limit(email);
    return { body, email, data: record(body.data), way: wayOf(call, body) };
  }

  // A key is the method, the path and, for tokens, the grant type, separated by spaces.
  const routes: Record<string, (call: Call) => Promise<Reply>> = {
    'GET health': async () => ({ body: { name: 'GoTrue', version: 'local', description: 'Nuvato local backend' } }),
    'GET settings': async () => ({
      body: {
        external: { email: true, google: true, phone: false, anonymous_users: false },
        disable_signup: false,
        mailer_autoconfirm: false,
        phone_autoconfirm: false,
        saml_enabled: false,
      },
    }),

    async 'POST signup'(call) {
      const { body, email, data, way } = await mailWanted(call);
      // A password that is too short or too long throws here, before anything is written.
      const account = await accounts.claim(email, data, { password: newPassword(body.password) });
      if (account) await proofs.send('signup', account, way);
      // Whoever signs up with somebody's address must not learn that it has an account.
      return { body: userRecord(account ?? stranger(email, data)) };
    },

    async 'POST otp'(call) {
      const { body, email, data, way } = await mailWanted(call);
      const known = await accounts.byEmail(email);
      if (!known && body.create_user === false) refuse(422, 'otp_disabled', 'Signups not allowed for otp');
      // An unconfirmed account is claimed again although it is known. That drops a password which
      // a stranger may have set.
      const account = known?.email_confirmed_at ? known : await accounts.claim(email, data);
      if (account) await proofs.send(account.email_confirmed_at ? 'magiclink' : 'signup', account, way);
      return { body: {} };
    },

    async 'POST recover'(call) {
      const { email, way } = await mailWanted(call);
      const known = await accounts.byEmail(email);
      // An unknown address stays undefined and gets no mail, but the answer below is the same
      // empty one.
      const account = !known || known.email_confirmed_at ? known : await accounts.claim(email, {});
      if (account) await proofs.send('recovery', account, way);
      return { body: {} };
    },

    async 'POST resend'(call) {
      const { body, email, way } = await mailWanted(call);
      const account = await accounts.byEmail(email);
      if (body.type === 'signup' && account && !account.email_confirmed_at) await proofs.send('signup', account, way);
      if (body.type === 'email_change' && account?.email_change) await proofs.sendToBoth(account, way);
      return { body: {} };
    },

    async 'POST verify'(call) {
      const { account } = await proofs.settle(await bodyOf(call));
      return { body: account ? await sessions.open(account) : { code: '200', msg: HALF_CHANGED } };
    },

    async 'GET verify'({ url: { searchParams: asked } }) {
      // Worked out before the `try`, so that a refusal also has a place to lead to.
      const back = wayBack(asked.get('redirect_to'), context.site);
      const token = asked.get('token') ?? '';
      const type = asked.get('type') ?? '';
      try {
        const { account, way } = await proofs.settle({ token_hash: token, type });
        if (!account) return leadTo(back, { message: HALF_CHANGED }, 'fragment');
        // The way kept with the proof wins over `back` from the link, which counts only if the
        // proof brings none.
        return await flows.finish(account, { back, ...way }, type);
      } catch (error) {
        // Only refusals become a redirect. Other errors go on to the caller.
        if (!(error instanceof Refusal)) throw error;
        const { error_code, msg } = error.body as { error_code: string; msg: string };
        const answer = { error: 'access_denied', error_code, error_description: msg };
        return leadTo(back, answer, token.startsWith('pkce_') ? 'query' : 'fragment');
      }
    },

    async 'POST token password'(call) {
      // Taken before the body is read, so that the work counts towards the 300 ms: after 80 ms of
      // it, 220 are left to wait.
      const arrived = Date.now();
      const body = await bodyOf(call);
      const account = await accounts.withPassword(emailOf(body), text(body.password));
      if (!account) {
        await wait(Math.max(0, arrived + REFUSAL_MS - Date.now()));
        refuse(400, 'invalid_credentials', 'Invalid login credentials');
      }
      // Only someone who gave the right password gets to hear this.
      if (!account.email_confirmed_at) refuse(400, 'email_not_confirmed', 'Email not confirmed');
      return { body: await sessions.open(account) };
    },

    async 'POST token refresh_token'(call) {
      return { body: await sessions.refresh(text((await bodyOf(call)).refresh_token)) };
    },

    async 'POST token pkce'(call) {
      const { auth_code, code_verifier } = await bodyOf(call);
      return { body: await flows.exchange(text(auth_code), text(code_verifier)) };
    },

    async 'GET user'(call) {
      return { body: userRecord((await sessions.current(call)).account) };
    },

    async 'PUT user'(call) {
      const { account, session } = await sessions.current(call);
      const body = await bodyOf(call);
      if (body.password) {
        await accounts.setPassword(account, newPassword(body.password));
        // The session that made the change stays open.
        await sessions.close(account, session, 'others');
      }
      // The same address in other letter case is no change and sends no mail.
      if (body.email && emailOf(body) !== account.email?.toLowerCase()) {
        limit(emailOf(body));
        await proofs.sendToBoth(await accounts.wantEmail(account, emailOf(body)), wayOf(call, body));
      }
      if (body.data) await accounts.describe(account, record(body.data));
      // Read again, because the steps above changed the row and not `account`.
      return { body: userRecord((await accounts.byId(account.id)) ?? account) };
    },

    async 'POST logout'(call) {
      const { account, session } = await sessions.current(call);
      await sessions.close(account, session, call.url.searchParams.get('scope') ?? 'global');
      return { status: 204 };
    },

    async 'GET authorize'({ url }) {
      if (url.searchParams.get('provider') !== 'google')
        refuse(400, 'validation_failed', 'Unsupported provider: provider is not enabled');
      if (url.searchParams.get('skip_http_redirect') !== 'true') return googlePage(context);
      const page = new URL(url);
      // With the parameter left in, the page's address would answer with JSON again.
      page.searchParams.delete('skip_http_redirect');
      return { body: { url: page.href } };
    },

    /** The choice made on the stand-in for Google's page. */
    async 'POST authorize'(call) {
      const asked = call.url.searchParams;
      const chosen = Object.fromEntries(new URLSearchParams((await call.bytes()).toString()));
      const way: Way = {
        back: wayBack(asked.get('redirect_to'), context.site),
        challenge: asked.get('code_challenge') ?? '',
        method: asked.get('code_challenge_method') ?? '',
      };
      if (chosen.cancel) {
        const answer = { error: 'access_denied', error_description: 'The user denied the request' };
        return leadTo(way.back, answer, way.challenge ? 'query' : 'fragment');
      }
      return flows.finish(await accounts.withGoogle(emailOf(chosen), text(chosen.name).trim()), way);
    },
  };

  return async (call) => {
    const grant = call.url.searchParams.get('grant_type') ?? '';
    // Without a grant type the key would end in a space, which `trim` removes.
    const route = routes[`${call.method} ${call.path.join('/')} ${grant}`.trim()];
    try {
      if (!route) refuse(404, 'not_found', 'The sign-in service has no such path.');
      // The `await` is needed: without it, a rejected route would bypass the `catch`.
      return await route(call);
    } catch (error) {
      if (error instanceof Refusal) error.headers['x-supabase-api-version'] = '2024-01-01';
      throw error;
    }
  };
}

type Body = Record<string, unknown>;
/**
 * Anything but a string counts as empty, so a number sent as a password is refused for its length.
 */
const text = (value: unknown) => (typeof value === 'string' ? value : '');
const isRecord = (value: unknown): value is Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const record = (value: unknown): Body => (isRecord(value) ? value : {});

async function bodyOf(call: Call): Promise<Body> {
  // Valid JSON isn't enough: a list or a bare string is refused too.
  const body = await call.json();
  return isRecord(body) ? body : refuse(400, 'bad_json', 'Could not parse request body as JSON');
}

function emailOf(body: Body): string {
  // Lower case is what the lookups in accounts.ts expect of an address.
  const email = text(body.email).trim().toLowerCase();
  if (email.length > 254 || !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email))
    refuse(400, 'validation_failed', 'Unable to validate email address: invalid format');
  return email;
}

/**
 * The minimum counts characters and the maximum bytes: forty times "é" is long enough, but its 80
 * bytes are too many.
 */
function newPassword(value: unknown): string {
  const password = text(value);
  if (password.length < 8) {
    const weak_password = { reasons: ['length'] };
    refuse(422, 'weak_password', 'Password should be at least 8 characters.', { weak_password });
  }
  // The hash reads no further.
  if (Buffer.byteLength(password) > 72)
    refuse(400, 'validation_failed', 'Password cannot be longer than 72 characters');
  return password;
}
