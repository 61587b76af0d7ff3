import { requireCachedUser } from '../../session/authCache';
import { supabase } from '../../supabase';
import { safeNum } from '../rowValues';

export { safeArr, safeNum } from '../rowValues';

export type Maybe<Value> = Value | null | undefined;

export const safeStr = (value: unknown): string => String(value ?? '').trim();
export const textOrNull = (value: unknown): string | null => safeStr(value) || null;
export const asUuidString = textOrNull;
export const safeInt = (value: unknown, fallback = 0): number => Math.floor(safeNum(value, fallback));
export const nowIso = () => new Date().toISOString();

/** The trimmed text of an argument that a write can't do without. */
export function required(value: unknown, sentence: string): string {
  const text = safeStr(value);
  if (!text) throw new Error(sentence);
  return text;
}

export const requireAuth = () => requireCachedUser('Not signed in.');

/** Asks the sign-in service afresh. */
export async function getMyUser() {
  const { data, error } = await supabase.auth.getUser();
  if (error?.name === 'AuthSessionMissingError') return null;
  if (error) throw error;
  return data.user;
}
