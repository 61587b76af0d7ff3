import type { User } from '@supabase/supabase-js';
import { supabase } from '../supabase';

const CONFIRMED_FOR_MS = 10_000;

let user: User | null = null;
let lookup: Promise<User | null> | null = null;
let confirmed = { id: '', at: 0 };
// Raised by every change of who is signed in: a lookup from before it must not bring the old user back.
let generation = 0;

function change(next: User | null) {
  generation += 1;
  user = next;
  lookup = null;
}

supabase.auth.onAuthStateChange((_event, session) => change(session?.user ?? null));

/** Forgets who is signed in, until the next question. */
export const clearAuthCache = () => change(null);

/** The signed-in user, without a request where the phone knows the answer. */
export function getCachedUser(): Promise<User | null> {
  if (user) return Promise.resolve(user);
  lookup ??= lookUp(generation);
  return lookup;
}

async function lookUp(start: number): Promise<User | null> {
  try {
    const { data } = await supabase.auth.getSession();
    const found = data.session?.user ?? (await supabase.auth.getUser()).data.user;
    if (generation === start) user = found;
    return user;
  } finally {
    if (generation === start) lookup = null;
  }
}

/** Who is signed in by the backend's own word, at most some moments old. It throws when the backend can't be asked. */
export async function confirmedUser(): Promise<User | null> {
  if (user?.id === confirmed.id && confirmed.at + CONFIRMED_FOR_MS > Date.now()) return user;
  const { data } = await supabase.auth.getUser();
  if (data.user) confirmed = { id: data.user.id, at: Date.now() };
  return data.user;
}

export async function getCachedUserId(): Promise<string | null> {
  return (await getCachedUser())?.id ?? null;
}

export async function requireCachedUser(message = 'Not signed in.'): Promise<User> {
  const found = await getCachedUser();
  if (!found) throw new Error(message);
  return found;
}
