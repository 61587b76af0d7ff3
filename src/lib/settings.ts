import { givenSettings as given } from '@/platform/givenSettings';

/**
 * What the operator chooses. A build takes these from its environment (EXPO_PUBLIC_…). What is given at run time comes
 * first: in a browser by the page's settings.js, so that one web build serves any backend.
 */
export const BACKEND_URL = (given.BACKEND_URL ?? process.env.EXPO_PUBLIC_BACKEND_URL ?? '').replace(/\/+$/, '');
export const BACKEND_PUBLIC_KEY = given.BACKEND_PUBLIC_KEY ?? process.env.EXPO_PUBLIC_BACKEND_PUBLIC_KEY ?? '';
/** The operator's web address: share links begin with it, and links under it open the app. */
export const SHARE_BASE_URL =
  given.SHARE_BASE_URL ?? process.env.EXPO_PUBLIC_SHARE_BASE_URL ?? 'https://nuvato.example';
/** The name under which Android's app store knows the app. */
export const STORE_PACKAGE = given.STORE_PACKAGE ?? process.env.EXPO_PUBLIC_STORE_PACKAGE ?? 'example.nuvato.app';
/** The service that knows India's postal codes. Without it people choose their city from the list. */
export const PINCODE_URL = (given.PINCODE_URL ?? process.env.EXPO_PUBLIC_PINCODE_URL ?? '').replace(/\/+$/, '');
/** Where people write to who need help. */
export const SUPPORT_EMAIL = given.SUPPORT_EMAIL ?? process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@nuvato.example';
/** Under which messages stored as encrypted were written; without it they show their stored text. */
export const CHAT_SALT = given.CHAT_SALT ?? process.env.EXPO_PUBLIC_CHAT_SALT ?? '';
