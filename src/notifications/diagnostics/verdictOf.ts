/**
 * Reduces the facts about push to one verdict, where the first failing test wins: someone signed
 * out with a blocked permission gets 'signedOut'.
 */
type Check = {
  nativeModule: boolean;
  signedIn: boolean;
  permission: string;
  token: string | null;
  serverSaved: boolean | null;
};

/** A token that the backend refused brings no push. */
export const isConnected = ({ token, serverSaved }: Check) => token !== null && serverSaved !== false;

export function verdictOf(check: Check) {
  if (!check.signedIn) return 'signedOut';
  if (!check.nativeModule) return 'browser';
  if (check.permission === 'blocked') return 'blocked';
  if (check.permission !== 'granted') return 'off';
  // A null serverSaved still counts as connected; only false does not.
  return isConnected(check) ? 'ok' : 'stuck';
}
