/**
 * What the operator chooses. A phone build takes these from its environment (EXPO_PUBLIC_…). In a browser the page's
 * settings.js comes first, so that one web build serves any backend.
 */
const given = (globalThis as { nuvatoSettings?: Partial<Record<string, string>> }).nuvatoSettings ?? {};

export const BACKEND_URL = (given.BACKEND_URL ?? process.env.EXPO_PUBLIC_BACKEND_URL ?? '').replace(/\/+$/, '');
export const BACKEND_PUBLIC_KEY = given.BACKEND_PUBLIC_KEY ?? process.env.EXPO_PUBLIC_BACKEND_PUBLIC_KEY ?? '';
/** The operator's web address: share links begin with it, and links under it open the app. */
export const SHARE_BASE_URL =
  given.SHARE_BASE_URL ?? process.env.EXPO_PUBLIC_SHARE_BASE_URL ?? 'https://nuvato.example';
