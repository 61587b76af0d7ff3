/*
 * Keeps the secret behind a rental's handover codes in the phone's secure store, one per request
 * and stage, and makes codes from it. A request for a secret tries the store first and asks the
 * backend only when nothing usable is there. Getting a code goes the same way, so it needs the
 * network only until a secret has been stored.
 */
import { secureStore } from '@/platform/secureStore';
import { dataOf } from '../api/result';
import { rpc } from '../rpc';
import { type HandoffSecret, isHandoffSecret, totpFromSecret } from './totpFromSecret';

/**
 * Anything but letters, digits, underscores, dots and hyphens in the id becomes an underscore:
 * `a:b` with `pickup` gives `rental_totp_a_b_pickup`.
 */
const cacheKey = (requestId: string, stage: string) => `rental_totp_${requestId.replace(/[^\w.-]/g, '_')}_${stage}`;
const forget = (key: string) => secureStore.remove(key).catch(() => {});

/**
 * A store that can't be read counts as empty and nothing is removed; only an entry that was read
 * and is unusable is forgotten.
 */
async function cachedSecret(key: string): Promise<HandoffSecret | null> {
  const stored = await secureStore.get(key).catch(() => console.warn('[totp] SecureStore get failed (ignored):', key));
  if (!stored) return null;
  try {
    const secret: unknown = JSON.parse(stored);
    if (isHandoffSecret(secret)) return secret;
  } catch {
    // Damaged: fetched again, like one that is invalid.
  }
  await forget(key);
  return null;
}

/** Fetched once and then kept on the phone, so that the renter can show codes offline. */
export async function ensureHandoffSecret(requestId: string, stage: string): Promise<HandoffSecret> {
  if (!requestId) throw new Error('requestId required');
  if (stage !== 'pickup' && stage !== 'return') throw new Error('stage must be pickup|return');
  const key = cacheKey(requestId, stage);
  const cached = await cachedSecret(key);
  if (cached) return cached;

  const secret = await dataOf(
    rpc('rental_handover_issue_secret', { p_request_id: requestId, p_stage: stage }),
    'Server refused to issue handoff secret',
  );
  // Checked before it is stored, so that a malformed answer is never cached.
  if (!isHandoffSecret(secret)) throw new Error('Server returned a malformed handoff secret. Please retry.');
  // A failed write costs only the offline use: the secret is still returned, and the next call
  // fetches again.
  await secureStore
    .set(key, JSON.stringify(secret))
    .catch(() => console.warn('[totp] SecureStore set failed (ignored):', key));
  return secret;
}

export const getCurrentCode = async (requestId: string, stage: string) =>
  totpFromSecret(await ensureHandoffSecret(requestId, stage)).generate();

export async function clearCachedSecret(requestId: string, stage: string): Promise<void> {
  await forget(cacheKey(requestId, stage));
  await forget(`rental_totp:${requestId}:${stage}`); // where earlier versions of the app kept it
}
