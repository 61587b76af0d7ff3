import type { Context } from '../backend';

export type FunctionSettings = Record<string, string | undefined>;

/**
 * What every edge function finds in its environment on this computer, the addresses of stand-in services among it.
 * `functions/.env` goes over these, and `setFunctionSettings` over both.
 */
export const localSettings = ({ url, keys }: Context): FunctionSettings => ({
  SUPABASE_URL: url,
  SUPABASE_PUBLISHABLE_KEYS: JSON.stringify({ default: keys.publicKey }),
  SUPABASE_SECRET_KEYS: JSON.stringify({ default: keys.secretKey }),
  SUPABASE_ANON_KEY: keys.olderKey('anon'),
  SUPABASE_SERVICE_ROLE_KEY: keys.olderKey('service_role'),
  R2_WORKER_URL: `${url}/files`,
  R2_UPLOAD_SECRET: keys.secretKey,
  PUSH_URL: `${url}/mailbox/pushes`,
});
