import { appVersion } from '@/platform/appInfo';
import { storage } from '@/platform/storage';
import { getNewVersion } from '@/platform/update';
import { rpc } from './rpc';
import { STORE_PACKAGE } from './settings';

export const APP_VERSION = appVersion;
export const STORE_URL_NATIVE = `market://details?id=${STORE_PACKAGE}`;
export const STORE_URL_FALLBACK = `https://play.google.com/store/apps/details?id=${STORE_PACKAGE}`;

const DISMISSED = '@nuvato/update_nudge_dismissed';

export type KnownPolicy = {
  /** "soft" asks for an update, "hard" can't do without one. */
  status: 'ok' | 'soft' | 'hard';
  current: string;
  min: string;
  recommended: string;
  /** The operators' own words by language, in place of the standard text. */
  note: Record<string, string>;
  storeUrl: string;
};
/** Without an answer from the backend there is no `min`. */
export type VersionPolicy = KnownPolicy | { status: 'ok'; current: string; min?: undefined };

const numbers = (version: string | null | undefined) =>
  (version || '0').split(/[.+-]/).map((piece) => Number.parseInt(piece, 10) || 0);

/** 1 when a is the newer version, -1 when b is. Words such as "beta" count as 0. */
export function compareVersions(a?: string | null, b?: string | null): -1 | 0 | 1 {
  const [ours, theirs] = [numbers(a), numbers(b)];
  for (let place = 0; place < Math.max(ours.length, theirs.length); place++) {
    const difference = (ours[place] ?? 0) - (theirs[place] ?? 0);
    if (difference) return difference > 0 ? 1 : -1;
  }
  return 0;
}

/** What the operators want of this build. It never fails: without an answer the build is fine. */
export async function getVersionPolicy(): Promise<VersionPolicy> {
  const current = APP_VERSION;
  const { data } = current ? await rpc('app_version_policy', { p_platform: 'android' }) : { data: null };
  if (!data) return { status: 'ok', current };
  const min = String(data.min || '0');
  const recommended = String(data.recommended || '0');
  const below = (version: string) => compareVersions(current, version) < 0;
  return {
    status: below(min) ? 'hard' : below(recommended) ? 'soft' : 'ok',
    current,
    min,
    recommended,
    note: data.note ?? {},
    storeUrl: data.store_url || STORE_URL_FALLBACK,
  };
}

/** Goes to where a newer version is: to the given address if the phone has no store app. */
export const openStore = (url = STORE_URL_FALLBACK) => getNewVersion([STORE_URL_NATIVE, url]);

// A "later" holds for this version, until midnight UTC.
const dismissal = (version: string) => JSON.stringify({ version, day: new Date().toISOString().slice(0, 10) });

export async function wasDismissed(version: string): Promise<boolean> {
  return (await storage.get(DISMISSED).catch(() => null)) === dismissal(version);
}

export async function dismiss(version: string) {
  await storage.set(DISMISSED, dismissal(version)).catch(() => {});
}
