import { rightDate } from '../../clock';
import { requireCachedUser } from '../../session/authCache';
import { safeNum, textOrNull } from '../rowValues';
import { getMyUser as askForUser } from '../wallet';

export type Maybe<Value> = Value | null | undefined;

export const safeStr = (value: unknown): string => String(value ?? '').trim();
export const asUuidString = textOrNull;
export const safeInt = (value: unknown, fallback = 0): number => Math.floor(safeNum(value, fallback));
export const nowIso = () => rightDate().toISOString();

/** The trimmed text of an argument that a write can't do without. */
export function required(value: unknown, sentence: string): string {
  const text = safeStr(value);
  if (!text) throw new Error(sentence);
  return text;
}

export const requireAuth = () => requireCachedUser('Not signed in.');

/** Asks the sign-in service afresh. Nobody being signed in is no failure. */
export const getMyUser = () =>
  askForUser().catch((error: Error) => {
    if (error.name === 'AuthSessionMissingError') return null;
    throw error;
  });
