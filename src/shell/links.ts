import { type TextKey, tl } from '@/design/language/text';
import { afterStart } from '@/lib/afterStart';
import { currentAuthHandoff, profileNeedsCompletion } from '@/lib/api/auth';
import { itemRoute, parseItemLink } from '@/lib/items/itemLinks';
import { resolveDeepLink } from '@/lib/notifications/routing';
import { consumeIntent, screensAfterSignIn, setIntent, takeKeptIntent } from '@/lib/session/authIntent';
import { takeAskedReset } from '@/lib/session/passwordReset';
import { supabase } from '@/lib/supabase';
import { showAlert } from '@/platform/alert';
import type { RootRoutes } from '@/shared/navigation/routes';
import { navigationRef, navReset } from './navigationRef';
import { screens } from './screens';

const SIGN_IN_PARAMS = ['code', 'token_hash', 'access_token', 'error', 'error_code'];

/** A link's parameters, from its query and its fragment; the query wins. */
export function parseQueryFromUrl(url: string | null | undefined): URLSearchParams {
  const [address = '', fragment = ''] = (url ?? '').split('#');
  const params = new URLSearchParams(address.split('?')[1] ?? '');
  for (const [name, value] of new URLSearchParams(fragment)) if (!params.has(name)) params.append(name, value);
  return params;
}

/** Opens what a link names: an item, a deal's chat, or what follows a sign-in, sign-up or reset mail. */
export async function handleIncomingUrl(url: string | null | undefined): Promise<void> {
  if (!url) return;
  const gallery = /\/gallery(?:\/(\w+))?$/.exec(url);
  if (gallery && screens.Gallery) return navReset({ name: 'Main' }, { name: 'Gallery', params: { area: gallery[1] } });
  if (/\/admin$/.test(url)) {
    // Above Home, which "Leave admin" goes back to. As parameters the two would get lost while the app starts.
    const home = { name: 'Home', state: { routes: [{ name: 'HomeScreen' }, { name: 'Admin2' }] } };
    return navReset({ name: 'Main', state: { routes: [home] } });
  }
  const item = parseItemLink(url);
  const route = item && itemRoute(item.module, item.id);
  if (route) return navReset({ name: 'Main' }, route);
  const chat = resolveDeepLink({ path: /\/chat\/(rental|marketplace)\/[^/?#]+/.exec(url)?.[0] });
  if (chat) return navReset({ name: 'Main' }, { name: chat.route as keyof RootRoutes, params: chat.params });

  const params = parseQueryFromUrl(url);
  if (!SIGN_IN_PARAMS.some((name) => params.has(name))) return;
  const handoff = currentAuthHandoff();
  const recovering = params.get('type') === 'recovery' || /reset-password|type=recovery/i.test(url);
  // Google sign-in waits for this very code and exchanges it itself.
  if (params.has('code') && handoff === 'oauth' && !recovering) return;

  const shown = screenShown();
  const kept = await takeKeptIntent();
  if (params.get('error_code') === 'otp_expired') explain('x_link_old_title', 'x_link_old_body');
  // Somebody who cancelled on Google's page is back where they started.
  if (params.has('error') && shown === 'Splash') {
    setIntent(kept);
    return navReset({ name: 'Main' }, { name: 'Auth' });
  }
  const session = await establishSession(params);
  if (!session) return;
  const isRecovery = recovering || session === 'recovery';
  // The sign-in screen sees the session and leads on by itself.
  if (shown === 'Auth' && !isRecovery) return;
  try {
    const { data, error } = await supabase.auth.getUser();
    if (error) return navReset({ name: 'Main' });
    if (isRecovery) {
      // The session's own event may have opened it already, and somebody be typing there.
      if (screenShown() !== 'ResetPassword') navReset({ name: 'ResetPassword' });
      return;
    }
    // The sign-up wizard goes on by itself once there is a session.
    if (handoff === 'signup' || currentAuthHandoff() === 'signup') return;
    const mustFinishSignUp = await profileNeedsCompletion(data.user.id);
    navReset(...screensAfterSignIn(mustFinishSignUp, consumeIntent() ?? kept));
  } catch {
    navReset({ name: 'Main' });
  }
}

/** A link can be what starts the app, which learns only then which language it speaks. */
const explain = (title: TextKey, body: TextKey) => afterStart(() => showAlert(tl(title), tl(body)));

const screenShown = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : 'Splash');

/**
 * Asks before a link signs somebody in, guests too, unless the backend says that its token is the reader's own, or the
 * guest waits for a link to a new password. It names the account where the token tells it.
 */
async function mayOpenAccount(token: string | null, isReset: boolean): Promise<boolean> {
  const { data } = await supabase.auth.getSession();
  if (isReset && !data.session && (await takeAskedReset())) return true;
  const owner = token ? (await supabase.auth.getUser(token).catch(() => null))?.data.user : null;
  if (data.session && owner?.id === data.session.user.id) return true;
  const [title, body, stay, go] = data.session
    ? ([tl('x_link_swap_title'), tl('x_link_swap_body'), tl('x_link_swap_stay'), tl('x_link_swap_go')] as const)
    : ([
        tl('x_link_open_title'),
        owner?.email ? tl('x_link_open_body_named', { account: owner.email }) : tl('x_link_open_body'),
        tl('x_link_open_stay'),
        tl('x_link_open_go'),
      ] as const);
  return new Promise((decide) =>
    afterStart(() =>
      showAlert(title, body, [
        { text: stay, style: 'cancel', onPress: () => decide(false) },
        { text: go, style: data.session ? 'destructive' : 'default', onPress: () => decide(true) },
      ]),
    ),
  );
}

async function establishSession(params: URLSearchParams): Promise<'signed in' | 'recovery' | null> {
  const code = params.get('code');
  const hash = params.get('token_hash');
  const access_token = params.get('access_token');
  const refresh_token = params.get('refresh_token');
  const refused = (step: string, error: { message: string } | null) => {
    if (!error) return false;
    console.warn(`[DeepLink] ${step} failed:`, error.message);
    // The link can't be used again, even if only the connection broke, so going back to where it was requested would
    // not help.
    if (/verifier/i.test(error.message)) explain('x_link_elsewhere_title', 'x_link_elsewhere_body');
    else explain('x_link_old_title', 'x_link_old_body');
    return true;
  };
  if (code) {
    const { error } = await supabase.auth.exchangeCodeForSession(code);
    return refused('exchangeCodeForSession', error) ? null : 'signed in';
  }
  // Anybody can send a link into an account of their own, and read there what the next person writes. A code is no
  // danger: it opens only where it was asked for.
  const isReset = Boolean(hash) && params.get('type') === 'recovery';
  if ((hash || (access_token && refresh_token)) && !(await mayOpenAccount(access_token, isReset))) return null;
  if (hash) {
    const type = (params.get('type') ?? 'recovery') as 'recovery' | 'email';
    const { error } = await supabase.auth.verifyOtp({ token_hash: hash, type });
    return refused('verifyOtp', error) ? null : type === 'recovery' ? 'recovery' : 'signed in';
  }
  if (access_token && refresh_token) {
    const { error } = await supabase.auth.setSession({ access_token, refresh_token });
    return refused('setSession', error) ? null : 'signed in';
  }
  return null;
}
