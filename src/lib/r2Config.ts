import { givenSettings as given } from '@/platform/givenSettings';

/** Where photos, videos and documents are uploaded to. */
export const R2_WORKER_URL = given.R2_WORKER_URL ?? process.env.EXPO_PUBLIC_R2_WORKER_URL ?? '';
/** Turns speech into text and translates. */
export const VOICE_PROXY_URL = given.VOICE_PROXY_URL ?? process.env.EXPO_PUBLIC_VOICE_PROXY_URL ?? '';
/**
 * Both services know people by their sign-in. Only an upload worker that can't do so needs this secret, and whoever takes
 * the app apart can read it: with it anybody can replace and delete anybody's files.
 */
export const R2_UPLOAD_SECRET = given.R2_UPLOAD_SECRET ?? process.env.EXPO_PUBLIC_R2_UPLOAD_SECRET ?? '';
export const CF_ACCOUNT_ID = given.CF_ACCOUNT_ID ?? process.env.EXPO_PUBLIC_CF_ACCOUNT_ID ?? '';
