import { isIPv4 } from 'node:net';
import type { Reply } from '../http';

export const APP_SCHEME = 'nuvato:';
const NEARBY = /^(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))\./;

/** Whether an address is the app's: its own scheme, its site, a development server on this computer or network. */
function isOurs({ protocol, hostname, host }: URL, site: URL) {
  if (protocol === APP_SCHEME || (protocol === site.protocol && host === site.host)) return true;
  const nearby = hostname === 'localhost' || (isIPv4(hostname) && NEARBY.test(hostname));
  return nearby && ['http:', 'https:', 'exp:'].includes(protocol);
}

/**
 * Where a request wants people to be led back to, or the site if that is no address of the app. A browser cannot open
 * the app's scheme: there the app is the page that asked, at the same path.
 */
export function wayBack(wanted: string | null, site: string, page = ''): URL {
  const home = new URL(site);
  const back = wanted && URL.canParse(wanted) ? new URL(wanted) : home;
  if (!isOurs(back, home)) return home;
  const asker = URL.canParse(page) ? new URL(page) : undefined;
  if (back.protocol !== APP_SCHEME || !asker || !isOurs(asker, home)) return back;
  asker.pathname = back.host + back.pathname;
  asker.search = back.search;
  return asker;
}

export function leadTo(back: URL, answer: Record<string, string>, place: 'query' | 'fragment'): Reply {
  const to = new URL(back);
  if (place === 'fragment') to.hash = new URLSearchParams(answer).toString();
  else for (const [name, value] of Object.entries(answer)) to.searchParams.set(name, value);
  return { status: 303, headers: { location: to.href, 'cache-control': 'no-store' } };
}
