import { getCachedUserId } from '../session/authCache';

/** The id of whoever is signed in. */
export async function requireAuth(): Promise<string> {
  const id = await getCachedUserId().catch(() => null);
  if (!id) throw new Error('Not authenticated');
  return id;
}

export function safeErr(error: unknown, fallback = 'Something went wrong'): string {
  if (!error) return fallback;
  if (typeof error === 'string') return error;
  const { message } = error as { message?: unknown };
  if (message) return String(message);
  try {
    return JSON.stringify(error) ?? fallback;
  } catch {
    return fallback;
  }
}

export type Refusal = { ok: false; error: string; [more: string]: unknown };
export const refusal = (error: string): Refusal => ({ ok: false, error });
